/*
 * Draws the list of all works under a bar for sorting, with the menus scrolling along at its head.
 * The menus are drawn twice, once inside the scrolled list and once in a layer that opens over it;
 * both use the same filters, so a choice shows in either. `ScrolledMenus` measures how far the
 * first set has gone and writes that to the controller, from which `FilterBar` brings in the
 * button for the second.
 */
import { BasePage, u } from '@atrio/toolkit';
import {
  DropDownHeader,
  glide,
  ListView,
  useCssVariables,
  usePassing,
  WrapperAppBar,
  WrapperEasyRefresh,
  WrapperImage,
} from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { AdBannerSlot } from '../../widgets/cards/ad_banner_slot';
import { ItemAdBanner } from '../../widgets/cards/item_ad_banner';
import { WaterfallFlowSkeleton } from '../../widgets/cards/waterfall_flow_skeleton';
import { WorkListItemWidget } from '../../widgets/cards/work_list_item_widget';
import { ExpandableWidget } from './expandable_widget';
import { type SortKey, WorksListController } from './works_list_controller';
import { MenuView, StyleBar } from './works_list_menus';
import css from './works_list_page.module.css';

type ListProps = { list: WorksListController };

/** All works, sorted and filtered. Those of one company are on the `WorkListPage`. */
export const WorksListPage = BasePage({
  name: 'WorksListPage',
  title: () => '整屋案例',
  binding: () => new WorksListController(),
  backgroundColor: 'var(--ground)',
  appBar: (list) => (
    <WrapperAppBar
      className={css.appBar}
      title={
        <button type="button" className={css.search} onClick={list.onSearchBoxTap}>
          <WrapperImage name="search/search_icon" size={u(36)} />
          請輸入搜索詞
        </button>
      }
    />
  ),
  // The layer with the second set of menus and the panels of `MenuView` come after the works in
  // the same box, so they can lie over the list while the filter bar stays outside it.
  body: (list) => (
    <div className={css.page}>
      <FilterBar list={list} />
      <div className={css.list}>
        <Works list={list} />
        <ExpandableWidget isExpanded={list.isFilterMenuExpanded}>
          <Menus list={list} />
        </ExpandableWidget>
        <MenuView list={list} />
      </div>
    </div>
  ),
});

/** 篩選 comes into view as the menus above the list leave it. */
const FilterBar = observer(({ list }: ListProps) => {
  // The progress goes to the stylesheet as a CSS variable, so how the bar moves is decided there
  // and not here.
  const bar = useCssVariables(() => ({ '--scrolled-away': list.scrolledAway }));
  const { sortKey } = list;
  const isPrice = sortKey === 'budget_desc' || sortKey === 'budget_asc';
  // The cast allows a lookup with any sort. `similarity` and `new` have no entry and fall back to
  // the icon `sorting`; the `alt` below is then undefined.
  const priceIcon = { budget_desc: 'sort_desc', budget_asc: 'sort_asc' }[sortKey as string] ?? 'sorting';
  // The key is narrowed to the two sorts that `onSortMenuTap` accepts; the price has its own
  // button because it changes direction.
  const sort = (key: SortKey & ('similarity' | 'new'), label: string) => (
    <button type="button" aria-pressed={sortKey === key} onClick={() => list.onSortMenuTap(key)}>
      {label}
    </button>
  );
  return (
    <div ref={bar} className={css.filterBar}>
      {sort('similarity', '綜合')}
      {sort('new', '最新')}
      <button type="button" aria-pressed={isPrice} onClick={list.onPriceMenuTap}>
        價格
        <WrapperImage
          name={`work/${priceIcon}`}
          size={u(24)}
          color={isPrice ? 'var(--ink)' : 'var(--ink3)'}
          alt={{ budget_desc: '由高到低', budget_asc: '由低到高' }[sortKey as string]}
        />
      </button>
      <button
        type="button"
        className={css.filter}
        inert={list.areMenusWhole} // it stands beside the screen
        onClick={list.onFilterBtnTap}
      >
        篩選
        <WrapperImage name="icon/icon_filter" size={u(24)} color="var(--ink3)" />
      </button>
    </div>
  );
});

/** Stands above the list, and comes down over it when that is scrolled. */
const Menus = ({ list }: ListProps) => (
  <div className={css.menus}>
    <DropDownHeader
      look="pills"
      controller={list.filters.dropDownController}
      onTap={list.onMenuHeaderChanged}
    />
    <StyleBar filters={list.filters} />
  </div>
);

/**
 * Shows the works and the advertisement in two columns. `list.works` carries the state of loading,
 * while `list.items` is what gets drawn, advertisement included; that is why the child function
 * has to tell the two kinds apart. A retry goes through `refreshPage`, which starts from the top
 * again. While a menu is dropped down, the scroller gets the class `still`.
 */
const Works = observer(({ list }: ListProps) => {
  const scroller = useRef<HTMLDivElement>(null);
  // Hands the controller a way to scroll without giving it the element. Until this effect has run,
  // `scrollToTop` is the empty default, so an earlier refresh simply doesn't scroll. The element
  // is looked up at the call, not here.
  useEffect(() => {
    list.scrollToTop = () => void glide(scroller.current!, 0);
  }, [list]);

  return (
    <WrapperEasyRefresh
      ref={scroller}
      list={list.works}
      onRefresh={false}
      className={list.filters.dropDownController.isExpanded ? css.still : ''}
    >
      <div onPointerDown={list.onPointerDown}>
        <ScrolledMenus list={list} />
        <div className={css.works}>
          <ListView
            list={list.works}
            items={list.items}
            onRetry={list.refreshPage}
            columns={2}
            gap={u(24)}
            onAppear={list.listExposure}
            skeleton={<WaterfallFlowSkeleton gap={u(24)} padding="0" />}
            noticeClassName={css.notice}
          >
            {(item, index) =>
              item instanceof AdBannerSlot ? (
                <ItemAdBanner slot={item} aspectRatio={0.826} borderRadius={u(16)} />
              ) : (
                <WorkListItemWidget
                  index={index}
                  model={item}
                  onTap={list.onListItemTap}
                  onCompanyTap={list.onCompanyTap}
                />
              )
            }
          </ListView>
        </div>
      </div>
    </WrapperEasyRefresh>
  );
});

/**
 * Writes the progress to the controller without reading it, so scrolling doesn't draw the menus
 * again through this component. At exactly 0 the menus count as whole and the filter button is
 * inert.
 */
const ScrolledMenus = ({ list }: ListProps) => {
  const menus = usePassing((progress) => {
    list.scrolledAway = progress;
  });
  return (
    <div ref={menus}>
      <Menus list={list} />
    </div>
  );
};
