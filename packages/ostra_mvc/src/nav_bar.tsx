import { routeManager } from '@atrio/toolkit';
import type { ReactNode } from 'react';
import css from './nav_bar.module.css';

type NavBarProps = {
  title?: string;
  leading?: ReactNode;
  /** Takes the title's place. */
  middle?: ReactNode;
  actions?: ReactNode;
  onBackTap?: () => void;
  backgroundColor?: string;
  color?: string;
  /** A back button where there is a page to go back to. */
  automaticallyImplyLeading?: boolean;
};

/** The app bar of the observable pages; its title is centred on the whole bar as long as it fits. */
export function NavBar({
  title = '',
  leading,
  middle,
  actions,
  onBackTap = () => routeManager.pop(),
  backgroundColor = '#fff',
  color = '#000',
  automaticallyImplyLeading = true,
}: NavBarProps) {
  const hasBack = automaticallyImplyLeading && routeManager.routes.length > 1;
  return (
    <div className={css.bar} style={{ backgroundColor, color }}>
      <div className={css.leading}>
        {leading ??
          (hasBack && (
            <button type="button" className={css.back} aria-label="返回" onClick={onBackTap}>
              <img src="/assets/images/common/icon_arrow_left.svg" alt="" />
            </button>
          ))}
      </div>
      <div className={css.middle}>{middle ?? <h1 className={css.title}>{title}</h1>}</div>
      <div className={css.actions}>{actions}</div>
    </div>
  );
}
