import { u } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import { memo } from 'react';
import css from './tab_bar_item.module.css';
import type { TabItem } from './tab_model';

/** A tab's picture above its name. */
export const TabBarItem = memo(({ item, isSelected }: { item: TabItem; isSelected: boolean }) => (
  <span className={css.item} data-selected={isSelected || undefined}>
    <WrapperImage name={`tab/${isSelected ? item.selectedIcon : item.icon}`} size={u(54)} />
    {item.label}
  </span>
));
