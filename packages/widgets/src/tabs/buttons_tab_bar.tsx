import { sp, u } from '@atrio/toolkit';
import type { CSSProperties } from 'react';
import css from './buttons_tab_bar.module.css';
import { TabRow, type TabRowProps } from './tab_row';

/** `background` may be a gradient. */
type TabButtonDecoration = { background?: string; color?: string; border?: string };

type ButtonsTabBarProps = TabRowProps & {
  selectedDecoration?: TabButtonDecoration;
  unselectedDecoration?: TabButtonDecoration;
  /** This and the following sizes are in design units. */
  height: number;
  fontSize?: number;
  radius?: number;
  /** Room at either side of a button's text. */
  padding?: number;
  /** Between two buttons. */
  gap?: number;
};

/** A row of buttons, one for each tab; the choice blends from one to the other. */
export function ButtonsTabBar({
  selectedDecoration,
  unselectedDecoration,
  height,
  fontSize = 24,
  radius = 14,
  padding = 0,
  gap = 8,
  ...row
}: ButtonsTabBarProps) {
  const selected = { background: 'var(--brand)', color: '#fff', border: '0', ...selectedDecoration };
  const unselected = { background: '#e0e0e0', color: '#000', border: '0', ...unselectedDecoration };
  const look = {
    '--height': u(height),
    '--size': sp(fontSize),
    '--radius': u(radius),
    '--padding': u(padding),
    '--gap': u(gap),
    '--background': unselected.background,
    '--color': unselected.color,
    '--border': unselected.border,
    '--selected-background': selected.background,
    '--selected-color': selected.color,
    '--selected-border': selected.border,
  } as CSSProperties;
  return (
    <TabRow
      {...row}
      className={`${css.bar} ${row.className ?? ''}`}
      tabClassName={css.button!}
      style={look}
    />
  );
}
