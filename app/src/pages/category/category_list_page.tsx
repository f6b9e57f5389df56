/*
 * Draws the tab with a menu of groups at the side and, next to it, banners, recent labels and the
 * groups with their labels. Menu and groups are tied by position: a tap on an entry glides to the
 * section of that index, and the index of the current section marks and centres its entry. Banners
 * and recent labels take no room when there are none.
 */
import { BasePage, u } from '@atrio/toolkit';
import {
  FittingText,
  useSections,
  WrapperAppBar,
  WrapperCachedNetworkImage,
  WrapperImage,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { CategoryListController } from './category_list_controller';
import css from './category_list_page.module.css';
import type { CategoryMenu } from './category_menu';

type ListProps = { list: CategoryListController };

/** The tab to learn from: all labels in their groups, beside a menu of these. */
export const CategoryListPage = BasePage({
  name: 'CategoryListPage',
  binding: () => new CategoryListController(),
  backgroundColor: 'var(--ground)',
  appBar: (list) => (
    <WrapperAppBar
      title="學裝修"
      automaticallyImplyLeading={false}
      actions={
        <button type="button" className={css.search} aria-label="搜索" onClick={list.onSearchIconTap}>
          <WrapperImage name="search/search_icon" size={u(48)} color="var(--ink)" />
        </button>
      }
    />
  ),
  body: (list) => (
    <div className={css.body}>
      <Menu list={list} />
      <div className={css.list}>
        <Entrance list={list} />
        <History list={list} />
        <Groups list={list} />
      </div>
    </div>
  ),
});

/** Keeps the entry of the shown group in the middle, where it is too long for the screen. */
const Menu = observer(({ list }: ListProps) => {
  const menu = useRef<HTMLElement>(null);
  const current = list.sections.index;
  // Runs after drawing and whenever the current section changes. It needs at least one entry,
  // which `loadMenus` provides: the recommended group is there even if the platform sends no
  // others.
  useEffect(() => {
    const { children, clientHeight } = menu.current!;
    // The entries have to be direct children of the menu, in the order of the groups, for the
    // index to find the right one.
    const { offsetTop, offsetHeight } = children[current] as HTMLElement;
    // An entry at 900, 100 high, in a menu showing 600 gives 900 + (100 - 600) / 2 = 650, so it
    // sits from 250 to 350, around the middle. Near the top the result is negative, and the
    // browser stops at 0.
    menu.current!.scrollTo({ top: offsetTop + (offsetHeight - clientHeight) / 2, behavior: 'smooth' });
  }, [current]);

  return (
    <nav ref={menu} className={css.menu} aria-label="分類">
      {list.menus.map(({ name }, index) => (
        <button
          key={index}
          type="button"
          className={css.entry}
          aria-current={index === current}
          onClick={() => list.onMenuItemTap(index)}
        >
          <span className="line2">{name}</span>
        </button>
      ))}
    </nav>
  );
});

/** Ways to what the editors want to show. */
const Entrance = observer(
  ({ list }: ListProps) =>
    list.banners.length > 0 && (
      <div className={css.entrance}>
        {list.banners.map((banner) => (
          <button
            key={banner.id}
            type="button"
            className={css.banner}
            onClick={() => list.onBannerItemTap(banner)}
          >
            <WrapperCachedNetworkImage url={banner.imgUrl} background="var(--ink3)" />
            <span>{banner.title}</span>
          </button>
        ))}
      </div>
    ),
);

/**
 * Has a tap handler of its own, because labels opened from here are counted differently and not
 * remembered anew.
 */
const History = observer(
  ({ list }: ListProps) =>
    list.histories.length > 0 && (
      <Labels name="最近瀏覽" labels={list.histories} onTap={list.onHistoryItemTap} />
    ),
);

/**
 * Keys are positions, since the recommended group has no id. The sections follow the order of the
 * menu's entries, which gliding by index depends on.
 */
const Groups = observer(({ list }: ListProps) => (
  <div ref={useSections(list.sections)}>
    {list.menus.map(({ name, childrenLabels }, index) => (
      <Labels key={index} name={name} labels={childrenLabels} onTap={list.onListItemTap} />
    ))}
  </div>
));

type LabelsProps = { name: string; labels: readonly CategoryMenu[]; onTap: (label: CategoryMenu) => void };

/**
 * Not an observer: the parents read the observable lists and pass them in. `data-highlight` is
 * undefined for ordinary labels so that React leaves the attribute out; `false` would be written
 * as text and still match a selector for the attribute.
 */
const Labels = ({ name, labels, onTap }: LabelsProps) => (
  <section aria-label={name}>
    <h2 className={css.title}>{name}</h2>
    <div className={css.labels}>
      {labels.map((label) => (
        <button
          key={label.id}
          type="button"
          className={css.label}
          data-highlight={label.isHighlight === 1 || undefined}
          onClick={() => onTap(label)}
        >
          <FittingText text={label.name} />
        </button>
      ))}
    </div>
  </section>
);
