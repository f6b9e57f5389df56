import { BaseStatusController } from '@atrio/toolkit';
import { Sections } from '@atrio/widgets';
import { observableRef } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { type BannerBean, BannerListBean } from '../../models/banner_bean';
import { formClient, optionV2 } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import {
  cacheBanners,
  cachedBanners,
  cachedMenus,
  cacheMenus,
  recentLabels,
  rememberLabel,
} from './category_cache';
import { type CategoryMenu, CategoryMenuData } from './category_menu';

export class CategoryListController extends BaseStatusController {
  @observableRef accessor menus: readonly CategoryMenu[] = [];
  @observableRef accessor banners: readonly BannerBean[] = [];
  /** The labels opened last, as they were when the tab was loaded. */
  @observableRef accessor histories: readonly CategoryMenu[] = [];
  /** The labels, a section for each entry of the menu. */
  readonly sections = new Sections();

  override onInit(): void {
    void this.loadData();
  }

  override onRetry = (): void => {
    this.toLoading();
    void this.loadData();
  };

  private async loadData(): Promise<void> {
    const [menus, banners, histories] = await Promise.all([
      this.loadMenu(),
      this.loadBanner(),
      recentLabels(),
    ]);
    this.menus = menus;
    this.banners = banners;
    this.histories = histories;
    this.changeStatus(menus.length ? 'content' : 'error');
  }

  /** None when they can't be had. */
  private async loadMenu(): Promise<CategoryMenu[]> {
    let menus = await cachedMenus();
    if (menus.length) return menus;
    await formClient.get('api/labels', {
      params: { filter_level: 2 },
      options: optionV2,
      bind: this.scope.signal,
      callBack: (reply) => {
        menus = new CategoryMenuData(reply).menus;
        cacheMenus(menus);
      },
    });
    return menus;
  }

  private async loadBanner(): Promise<BannerBean[]> {
    let banners = await cachedBanners();
    if (banners.length) return banners;
    await formClient.get('api/banners', {
      params: { cate_id: 8 },
      bind: this.scope.signal,
      callBack: (reply) => {
        banners = new BannerListBean(reply).data;
        cacheBanners(banners);
      },
    });
    return banners;
  }

  onSearchIconTap = (): void => {
    FirebaseEventV2.categoryListElement('搜索');
    void this.push('SearchPage', { searchIndex: 0, searchFrom: '學裝修' });
  };

  onMenuItemTap = (index: number): void => {
    FirebaseEventV2.categoryListElement(`導航_${this.menus[index].name}`);
    this.sections.glideTo(index);
  };

  onListItemTap = (label: CategoryMenu): void => {
    FirebaseEventV2.categoryListElement(`標籤_${label.name}`);
    rememberLabel(label);
    void this.push('CategoryDetailPage', { categoryId: label.id, categoryName: label.name });
  };

  onHistoryItemTap = ({ id, name }: CategoryMenu): void => {
    FirebaseEvent.add('ZX_BQ_XX_DJ', { parameter: name });
    void this.push('CategoryDetailPage', { categoryId: id, categoryName: name });
  };

  onBannerItemTap = ({ title, appJumpModel }: BannerBean): void => {
    FirebaseEvent.add('ZX_ZT_XX_DJ', { parameter: title });
    appJump(appJumpModel);
  };
}
