import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { watchAppearance } from './watch_appearance';

type ItemAppearProps = {
  /** What is shown here; it appears once, however often it is drawn. */
  item: object;
  onAppear: () => void;
  className?: string;
  children: ReactNode;
};

const seen = new WeakSet<object>();

/** Tells when an item has come wholly into view for the first time. */
export function ItemAppear({ item, onAppear, className, children }: ItemAppearProps) {
  const root = useRef<HTMLDivElement>(null);
  const appear = useEffectEvent(onAppear);

  useEffect(() => {
    if (seen.has(item)) return;
    const end = watchAppearance(root.current!, () => {
      end();
      seen.add(item);
      appear();
    });
    return end;
  }, [item]);

  return (
    <div ref={root} className={className}>
      {children}
    </div>
  );
}
