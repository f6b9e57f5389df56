import { layers, PageTitle, u, useLayer } from '@atrio/toolkit';
import type { ReactNode } from 'react';
import { WrapperImage } from '../media/wrapper_image';
import css from './wrapper_app_bar.module.css';

type WrapperAppBarProps = {
  /** A text, or what takes its place. */
  title?: ReactNode;
  /** In place of the back button. */
  leading?: ReactNode;
  actions?: ReactNode;
  /** False leaves the place of the back button empty. */
  automaticallyImplyLeading?: boolean;
  /** Stands in for what the back key does. */
  onBackTap?: () => void;
  /** Lies behind the bar, under the status bar too. */
  flexibleSpace?: ReactNode;
  /** Sets background and colour; the back button takes the colour as well. */
  className?: string;
};

/** A page's app bar: white and flat, its title in the middle. */
export function WrapperAppBar({
  title,
  leading,
  actions,
  automaticallyImplyLeading = true,
  onBackTap,
  flexibleSpace,
  className = '',
}: WrapperAppBarProps) {
  const layer = useLayer();
  const back = (
    <button
      type="button"
      className={css.back}
      aria-label="返回"
      onClick={onBackTap ?? (() => void layers.back(layer))}
    >
      <WrapperImage name="icon/icon_arrow_left" size={u(48)} color="currentcolor" />
    </button>
  );
  return (
    <div className={`${css.bar} ${className}`}>
      {flexibleSpace && <div className={css.space}>{flexibleSpace}</div>}
      <div className={css.leading}>{leading ?? (automaticallyImplyLeading && back)}</div>
      {title && typeof title === 'string' ? (
        <PageTitle className={css.title}>{title}</PageTitle>
      ) : (
        <div>{title}</div>
      )}
      <div className={css.actions}>{actions}</div>
    </div>
  );
}
