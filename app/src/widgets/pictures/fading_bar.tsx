import type { ReactNode } from 'react';
import css from './fading_bar.module.css';

type FadingBarProps = { at: 'top' | 'bottom'; isShown: boolean; children: ReactNode };

/** A bar over a picture that goes when one wants to see nothing but the picture. */
export const FadingBar = ({ at, isShown, children }: FadingBarProps) => (
  <div className={css[at]} inert={!isShown}>
    {children}
  </div>
);
