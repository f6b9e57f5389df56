/*
 * Holds the state of the works list and turns what the user does into reports, requests and jumps
 * to other pages. Sorting and filtering both end in `refreshPage`, which asks the loader anew with
 * `filterParams`. The loader keeps the works, the filters keep the answers of the menus, and
 * `items` mixes the advertisement into the works for display. The page supplies `scrollToTop` and
 * `scrolledAway`, which depend on its elements.
 */
import { BaseController } from '@atrio/toolkit';
import { computed, observable } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { shellServices } from '../../actions/shell_services';
import { WorksBrowserManager } from '../../actions/works_browser_manager';
import type { WorkModel } from '../../models/work_model';
import { regionControl } from '../../platform_settings/region_control';
import { serverConfigManager } from '../../platform_settings/server_config';
import type { EventType } from '../../statistics/event_type';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { AdBannerSlot } from '../../widgets/cards/ad_banner_slot';
import { FeedEvents } from '../../widgets/feed/feed_events';
import { WorksListFilters } from './works_list_filters';
import { WorksLoader } from './works_loader';

export type SortKey = 'similarity' | 'new' | 'budget_desc' | 'budget_asc';

/**
 * These names go into the statistics only; the page writes its own labels on the buttons.
 */
const sortNames: Record<SortKey, string> = {
  similarity: '綜合',
  new: '最新',
  budget_desc: '價格降序',
  budget_asc: '價格升序',
};

const menuEvents: EventType[] = [
  'AL_SXANDJ_DQ',
  'AL_SXANDJ_WK',
  'AL_SXANDJ_MJ',
  'AL_SXANDJ_YS',
  'AL_SXANDJ_MJ',
];

/** The advertisement stands third, after the first row. */
const bannerPlace = 2;

export class WorksListController extends BaseController {
  readonly works = new WorksLoader();
  /**
   * The arrow function puts off reading `refreshPage`, a field that is assigned only further down,
   * after this one.
   */
  readonly filters = new WorksListFilters(() => this.refreshPage());
  readonly banners = new AdBannerSlot('works_list_room');

  @observable accessor sortKey: SortKey = 'similarity';
  /** The menus over a list that is scrolled down. */
  @observable accessor isFilterMenuExpanded = false;
  /** How much of the menus above the list has been scrolled away, from 0 to 1. */
  @observable accessor scrolledAway = 0;
  /** The page fills it in. */
  scrollToTop = (): void => {};

  private readonly events = new FeedEvents();

  /**
   * `filter_sort` is there even when no filter is set, so the parameters are never empty. `items`
   * relies on this when it counts the keys.
   */
  get filterParams(): Record<string, string> {
    return { ...this.filters.params, filter_sort: this.sortKey };
  }

  /**
   * Computed, so that observers are drawn again when the answer flips and not at each step of
   * scrolling.
   */
  @computed get areMenusWhole(): boolean {
    return this.scrolledAway === 0;
  }

  /** The works, with the advertisement among them while nothing narrows the list. */
  @computed get items(): (WorkModel | AdBannerSlot)[] {
    // Goes by the question the loader holds and not by the current settings, so the advertisement
    // fits the works that were asked for.
    const { items, question } = this.works;
    // A single key means that only the sort was sent. With `filter_style` beside `filter_sort`
    // there are two, and the advertisement stays out.
    const isPlain = Object.keys(question ?? {}).length === 1 && question?.filter_sort === 'similarity';
    // At least three works are needed: with two, the advertisement would end the list instead of
    // standing among the works.
    const hasBanner = isPlain && items.length > bannerPlace && this.banners.banners.length > 0;
    return hasBanner ? [...items.slice(0, bannerPlace), this.banners, ...items.slice(bannerPlace)] : items;
  }

  /**
   * None of the loads waits for another, so slow menus or a slow advertisement don't hold up the
   * works.
   */
  override onReady(): void {
    FirebaseEventV2.browsePage(regionControl.countedName, '整屋案例');
    void this.loadMenuData();
    void this.banners.load();
    this.refreshPage();
  }

  refreshPage = (): void => {
    this.isFilterMenuExpanded = false;
    this.scrollToTop();
    void this.loadListData();
  };

  private async loadListData(): Promise<void> {
    const outcome = await this.works.ask(this.filterParams);
    // Only a valid, current answer without works is reported as an empty result. The comparison
    // with the string comes first because `in` throws on a string.
    if (outcome === 'superseded' || 'error' in outcome || this.works.items.length) return;
    FirebaseEventV2.worksListFilter('remark', '篩選無結果');
  }

  private async loadMenuData(): Promise<void> {
    const config = await serverConfigManager.loadData();
    // Without a configuration the menus stay empty, and `onMenuHeaderChanged` tries again at the
    // next tap on a menu.
    if (config) this.filters.fill(config);
  }

  onSearchBoxTap = (): void => {
    FirebaseEventV2.worksListElement('按鈕_搜索框');
    void this.push('SearchPage', { searchIndex: 1, searchFrom: '案列' });
  };

  onSortMenuTap(sort: 'similarity' | 'new'): void {
    FirebaseEventV2.worksListElement(`tab_${sortNames[sort]}`);
    this.sort(sort);
  }

  /**
   * Coming from any other sort, the price begins with the descending order; after that each tap
   * turns it round.
   */
  onPriceMenuTap = (): void => this.sort(this.sortKey === 'budget_desc' ? 'budget_asc' : 'budget_desc');

  private sort(sort: SortKey): void {
    FirebaseEventV2.worksListFilter('dv_sort', sortNames[sort]);
    this.sortKey = sort;
    this.refreshPage();
  }

  onFilterBtnTap = (): void => {
    FirebaseEvent.add('AL_SXANDJ_SX');
    this.isFilterMenuExpanded = !this.isFilterMenuExpanded;
  };

  /** Who touches the list wants to see it. */
  onPointerDown = (): void => {
    this.isFilterMenuExpanded = false;
  };

  onMenuHeaderChanged = (menu: number): void => {
    FirebaseEvent.add(menuEvents[menu]);
    // The menu opens under its title's place at the top.
    if (!this.isFilterMenuExpanded) this.scrollToTop();
    // An empty strip of styles is taken as the sign that the configuration hasn't been filled in
    // yet.
    if (!this.filters.styleList.length) void this.loadMenuData();
  };

  listExposure = (item: WorkModel | AdBannerSlot): void => {
    if (!(item instanceof AdBannerSlot)) this.events.expose(item);
  };

  /**
   * The same parameters and the place in the plain list go along, so that the neighbours of the
   * work can be asked for from there. A paid work hands over 0 unless the plain list has brought
   * that same object.
   */
  onListItemTap = (work: WorkModel): void => {
    FirebaseEventV2.worksListElement(`內容卡片點擊_${work.id}`);
    shellServices.saveEventV1(work.click);
    void WorksBrowserManager.redirect(work.id, {
      requestParams: this.filterParams,
      imageId: work.coverImg.id,
      isMulti: true,
      listViewIndex: this.works.placeOf(work),
    });
  };

  onCompanyTap = ({ company }: WorkModel): void => {
    FirebaseEventV2.worksListElement(`公司卡片點擊_${company.id}`);
    appJump(company.appJumpModel);
  };
}
