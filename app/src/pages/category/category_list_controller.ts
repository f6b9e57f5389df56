/*
 * Holds the state of the tab that lists all labels: the menu's groups, the banners and the labels
 * opened last. One loader gathers all three and keeps the groups as its record, while the others
 * have their own fields. Menu and banners come from the tables where this run has cached them,
 * else from the platform, whose answer is then cached. Taps are counted, then open a page or move
 * the sections.
 */
import { BaseController, RecordLoader } from '@atrio/toolkit';
import { Sections } from '@atrio/widgets';
import { observableRef } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { type BannerBean, BannerListBean } from '../../models/banner_bean';
import { formClient, optionV2 } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { onSignOut } from '../../user';
import {
  cacheBanners,
  cachedBanners,
  cachedMenus,
  cacheMenus,
  recentLabels,
  rememberLabel,
} from './category_cache';
import { type CategoryMenu, CategoryMenuData } from './category_menu';

export class CategoryListController extends BaseController {
  /** The menu's groups. What stands above them is there before, so that nothing moves. */
  override readonly waitsFor = new RecordLoader(async (bind) => {
    // Only the groups are kept from the result; the other two store what they get themselves.
    // `bannerLoader` is declared further down, which works because this runs only once loading
    // starts, after the fields are set.
    const [menus] = await Promise.all([loadMenus(bind), this.bannerLoader.refresh(), this.loadHistories()]);
    return menus;
  });
  /** They stay as they came: the table keeps only a part of where they lead. */
  private readonly bannerLoader = new RecordLoader(async (bind) =>
    this.banners.length ? this.banners : loadBanners(bind),
  );
  /** The labels opened last, as they were when the tab was loaded. */
  @observableRef accessor histories: readonly CategoryMenu[] = [];
  /** The labels, a section for each entry of the menu. */
  readonly sections = new Sections();

  override onInit(): void {
    // Clears what is shown at once, without waiting for another load.
    this.scope.own(onSignOut(() => void (this.histories = [])));
  }

  get menus(): readonly CategoryMenu[] {
    return this.waitsFor.record ?? [];
  }

  get banners(): readonly BannerBean[] {
    return this.bannerLoader.record ?? [];
  }

  private async loadHistories(): Promise<void> {
    this.histories = await recentLabels();
  }

  onSearchIconTap = (): void => {
    FirebaseEventV2.categoryListElement('搜索');
    void this.push('SearchPage', { searchIndex: 0, searchFrom: '學裝修' });
  };

  onMenuItemTap = (index: number): void => {
    FirebaseEventV2.categoryListElement(`導航_${this.menus[index].name}`);
    // The same index serves menu and sections, so the sections must be drawn in the order of
    // `menus`.
    this.sections.glideTo(index);
  };

  onListItemTap = (label: CategoryMenu): void => {
    FirebaseEventV2.categoryListElement(`標籤_${label.name}`);
    // Goes to the table only; `histories` stays as it is until the next load.
    rememberLabel(label);
    void this.push('CategoryDetailPage', { categoryId: label.id, categoryName: label.name });
  };

  /**
   * Doesn't remember the label again, so opening one from here leaves the order of the recent ones
   * alone.
   */
  onHistoryItemTap = ({ id, name }: CategoryMenu): void => {
    FirebaseEvent.add('ZX_BQ_XX_DJ', { parameter: name });
    void this.push('CategoryDetailPage', { categoryId: id, categoryName: name });
  };

  onBannerItemTap = ({ title, appJumpModel }: BannerBean): void => {
    FirebaseEvent.add('ZX_ZT_XX_DJ', { parameter: title });
    appJump(appJumpModel);
  };
}

async function loadMenus(bind: AbortSignal): Promise<CategoryMenu[]> {
  const cached = await cachedMenus();
  // Nothing cached and an empty table look the same here, and both lead to a request.
  if (cached.length) return cached;
  const call = { params: { filter_level: 2 }, options: optionV2, bind };
  // `menus` builds a new array at each reading, so it is read once and the same groups are cached
  // and returned.
  const { menus } = new CategoryMenuData(await formClient.get('api/labels', call));
  cacheMenus(menus);
  return menus;
}

async function loadBanners(bind: AbortSignal): Promise<BannerBean[]> {
  const cached = await cachedBanners();
  if (cached.length) return cached;
  const call = { params: { cate_id: 8 }, bind };
  const { data } = new BannerListBean(await formClient.get('api/banners', call));
  cacheBanners(data);
  return data;
}
