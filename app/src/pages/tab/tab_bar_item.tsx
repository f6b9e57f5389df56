import css from './tab_bar_item.module.css';
import type { TabItem } from './tab_model';

/** A tab's picture above its name. */
export const TabBarItem = ({ item, isSelected }: { item: TabItem; isSelected: boolean }) => (
  <span className={css.item} data-selected={isSelected || undefined}>
    <img src={`/assets/images/tab/${isSelected ? item.selectedIcon : item.icon}.svg`} alt="" />
    {item.label}
  </span>
);
