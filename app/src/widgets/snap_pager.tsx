import { type ReactNode, useRef } from 'react';
import css from './snap_pager.module.css';

type SnapPagerProps = { children: ReactNode[]; onPageChange: (index: number) => void };

/** Full-width pages side by side; a swipe moves on by one. */
export function SnapPager({ children, onPageChange }: SnapPagerProps) {
  const index = useRef(0);
  return (
    <div
      className={css.pager}
      onScroll={({ currentTarget: { scrollLeft, clientWidth } }) => {
        const next = Math.round(scrollLeft / clientWidth);
        if (next === index.current) return;
        index.current = next;
        onPageChange(next);
      }}
    >
      {children}
    </div>
  );
}
