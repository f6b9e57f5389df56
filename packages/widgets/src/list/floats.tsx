import type { ReactNode } from 'react';
import css from './floats.module.css';

/**
 * What floats over a list or a page, placed from its lower edge up. It stands inside what scrolls, first or last:
 * a swipe that begins on a button in it scrolls, too.
 */
export const Floats = ({ children }: { children: ReactNode }) => (
  <div className={css.floats}>
    <div className={css.frame}>{children}</div>
  </div>
);
