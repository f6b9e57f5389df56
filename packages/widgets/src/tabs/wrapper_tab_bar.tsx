import { r, u } from '@atrio/toolkit';
import type { CSSProperties, ReactNode } from 'react';
import { TabRow, type TabRowProps } from './tab_row';
import css from './wrapper_tab_bar.module.css';

/** Size in design units. */
type TabLabelStyle = { size?: number; weight?: number; color?: string };

type WrapperTabBarProps = TabRowProps & {
  labelStyle?: TabLabelStyle;
  unselectedLabelStyle?: TabLabelStyle;
  /** Room at either side of a label, in design units. */
  labelPadding?: number;
  /** Gives all labels the same width, in design units; they are as wide as their texts otherwise. */
  labelWidth?: number;
  /** The tabs keep their widths and scroll; they share the bar evenly otherwise. */
  isScrollable?: boolean;
  /** Lies under the chosen label: RoundTabIndicator or ImageTabIndicator. */
  indicator?: ReactNode;
};

/**
 * A row of titles. Labels grow, shrink and change colour with the finger, but keep the room of the smaller size,
 * so that nothing beside them moves.
 */
export function WrapperTabBar({
  labelStyle,
  unselectedLabelStyle,
  labelPadding = 32,
  labelWidth,
  isScrollable,
  ...row
}: WrapperTabBarProps) {
  const selected = { size: 28, weight: 600, color: 'var(--ink)', ...labelStyle };
  const unselected = { size: selected.size, weight: 400, color: 'var(--ink3)', ...unselectedLabelStyle };
  const look = {
    '--label-padding': u(labelPadding),
    '--label-width': labelWidth ? u(labelWidth) : 'auto',
    '--size': r(unselected.size),
    '--growth': selected.size / unselected.size - 1,
    '--color': unselected.color,
    '--selected-color': selected.color,
    '--weight': unselected.weight,
    '--selected-weight': selected.weight,
  } as CSSProperties;
  return (
    <TabRow
      {...row}
      className={`${css.bar} ${row.className ?? ''}`}
      tabClassName={css.tab!}
      style={look}
      isEven={!isScrollable}
      tabs={row.tabs.map((tab, i) => <span key={i}>{tab}</span>)}
    />
  );
}
