import { type ReactNode, type RefObject, useEffect, useEffectEvent, useRef } from 'react';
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
  useFirstAppearance(root, item, onAppear);
  return (
    <div ref={root} className={className}>
      {children}
    </div>
  );
}

/** The same for an element that is there anyway. Without `onAppear` nobody wants to know. */
export function useFirstAppearance(
  root: RefObject<HTMLElement | null>,
  item: object,
  onAppear?: () => void,
): void {
  const appear = useEffectEvent(() => onAppear?.());
  const isWatched = Boolean(onAppear);

  useEffect(() => {
    if (!isWatched || seen.has(item)) return;
    const end = watchAppearance(root.current!, () => {
      end();
      seen.add(item);
      appear();
    });
    return end;
  }, [root, item, isWatched]);
}
