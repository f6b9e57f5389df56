import type { MouseEvent, ReactNode } from 'react';
import css from './scaffold.module.css';

export type ScaffoldStyle = {
  backgroundColor?: string;
  /** Height of the app bar below the status bar, in pixels. */
  appBarHeight?: number;
  /** The body begins behind the app bar instead of below it. */
  extendBodyBehindAppBar?: boolean;
  /** The body reaches behind the bottom bar. */
  extendBody?: boolean;
};

type ScaffoldProps = ScaffoldStyle & {
  appBar?: ReactNode;
  bottomBar?: ReactNode;
  /** A tap anywhere but on a field. */
  onTap?: () => void;
  children: ReactNode;
};

/** The frame of every page: bars at the top and bottom, the body scrolling between them. */
export function Scaffold({
  appBar,
  bottomBar,
  children,
  onTap,
  backgroundColor = '#fff',
  appBarHeight = 50,
  extendBodyBehindAppBar,
  extendBody,
}: ScaffoldProps) {
  return (
    // biome-ignore lint/a11y: a tap beside the fields only puts the keyboard away
    <div className={css.page} style={{ backgroundColor }} onClick={(event) => isOnField(event) || onTap?.()}>
      {appBar && (
        <header
          className={extendBodyBehindAppBar ? css.floatingTop : css.bar}
          style={{ height: `calc(${appBarHeight}px + var(--status-bar))` }}
        >
          {appBar}
        </header>
      )}
      <main className={css.body}>{children}</main>
      {bottomBar && <footer className={extendBody ? css.floatingBottom : css.bar}>{bottomBar}</footer>}
    </div>
  );
}

const fields = 'input, textarea, select, [contenteditable]';

const isOnField = ({ target }: MouseEvent) => (target as Element).closest(fields) !== null;

/** Takes the focus from the field that has it, which puts the on-screen keyboard away. */
export function hideKeyboard() {
  const focused = document.activeElement;
  if (focused instanceof HTMLElement && focused.matches(fields)) focused.blur();
}
