import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import css from './snap_pager.module.css';
import type { TabPosition } from './tab_position';

export type SnapPagerProps = {
  /** The page in view; a change from outside slides there. */
  index: number;
  /** After a swipe has passed the middle between two pages. */
  onPageChange: (index: number) => void;
  /** Lets a tab bar follow the finger. */
  position?: TabPosition;
  /** Draws a page only once it has come into view, and keeps it from then on. */
  isLazy?: boolean;
  /** The pages change with `index` only, at once. */
  isLocked?: boolean;
  className?: string;
  children: readonly ReactNode[];
};

type PagerMoves = {
  /** Before the pages begin to move. */
  onStart?: () => void;
  /** When they have come to rest. */
  onRest?: (index: number) => void;
};

/** Widths are rounded: less than this of a page doesn't bring it into view. */
const hair = 0.02;

/** Full-width pages side by side; a swipe moves on by one. */
export function SnapPager(props: SnapPagerProps & PagerMoves) {
  const {
    index,
    onPageChange,
    position,
    isLazy,
    isLocked,
    className = '',
    children,
    onStart,
    onRest,
  } = props;
  const pager = useRef<HTMLDivElement>(null);
  const [seen, setSeen] = useState<readonly number[]>([index]);
  // `known`: the page that the owner knows of. `isSliding`: the pages move there without a finger.
  const state = useRef({ known: index, isMoving: false, isSliding: false }).current;

  const see = (...pages: number[]) =>
    setSeen((now) => (pages.every((page) => now.includes(page)) ? now : [...now, ...pages]));
  useEffect(() => see(index), [index]);

  const start = () => {
    if (!state.isMoving) onStart?.();
    state.isMoving = true;
  };

  useLayoutEffect(() => {
    pager.current!.scrollLeft = index * pager.current!.clientWidth;
  }, []);

  useLayoutEffect(() => {
    if (index === state.known) return;
    state.known = index;
    const { clientWidth, scrollLeft } = pager.current!;
    const left = index * clientWidth;
    if (Math.abs(left - scrollLeft) < 1) return;
    start();
    state.isSliding = true;
    pager.current!.scrollTo({ left, behavior: isLocked ? 'instant' : 'smooth' });
  }, [index]);

  const report = (page: number) => {
    if (page === state.known) return;
    state.known = page;
    onPageChange(page);
  };

  const onScroll = () => {
    const at = pager.current!.scrollLeft / pager.current!.clientWidth;
    start();
    position?.tell(at, !state.isSliding);
    if (state.isSliding) return;
    see(Math.floor(at + hair), Math.ceil(at - hair));
    report(Math.round(at));
  };

  const onScrollEnd = () => {
    const page = Math.round(pager.current!.scrollLeft / pager.current!.clientWidth);
    state.isMoving = state.isSliding = false;
    onRest?.(page);
    report(page);
  };

  return (
    <div
      ref={pager}
      className={`${css.pager} ${className}`}
      data-locked={isLocked || undefined}
      onScroll={onScroll}
      onScrollEnd={onScrollEnd}
    >
      {children.map((page, i) => (
        <div key={i} inert={i !== index}>
          {(!isLazy || i === index || seen.includes(i)) && page}
        </div>
      ))}
    </div>
  );
}
