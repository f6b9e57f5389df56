import { type ReactNode, type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { type SeenShare, watchAppearance } from './watch_appearance';

type ItemAppearProps = {
  /** What is shown here; it appears once, however often it is drawn. */
  item: object;
  onAppear: () => void;
  /** How much of it must be in view. */
  share?: SeenShare;
  className?: string;
  children: ReactNode;
};

const seen = new WeakSet<object>();

/** Tells when an item has come into view for the first time. */
export function ItemAppear({ item, onAppear, share, className, children }: ItemAppearProps) {
  const root = useRef<HTMLDivElement>(null);
  useFirstAppearance(root, item, onAppear, share);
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
  share?: SeenShare,
): void {
  const appear = useEffectEvent(() => onAppear?.());
  const isWatched = Boolean(onAppear);

  useEffect(() => {
    if (!isWatched || seen.has(item)) return;
    const didAppear = () => {
      end();
      seen.add(item);
      appear();
    };
    const end = watchAppearance(root.current!, didAppear, share);
    return end;
  }, [root, item, isWatched, share]);
}
