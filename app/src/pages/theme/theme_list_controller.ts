/*
 * Holds the topic list in its two orders and the banners of the carousel above it. List and
 * banners load independently, so neither waits for the other. A new tab asks the same list again
 * with another sort, while the banner index follows the carousel and decides whose exposure is
 * reported. That report goes out after the first load of the banners, when the carousel moves and
 * when the page is seen again.
 */
import { BaseController, RecordLoader, ToastManager } from '@atrio/toolkit';
import { RefreshNotifier, SwiperController } from '@atrio/widgets';
import { observable } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { shellServices } from '../../actions/shell_services';
import { type BannerBean, BannerListBean } from '../../models/banner_bean';
import { ThemeModel } from '../../models/theme_model';
import { formClient } from '../../network';
import { EnvConfig } from '../../settings/env_config';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { notificationManager } from '../../ui/notification';

/** The two orders of the list. */
export const themeTabs = [
  { title: '最新', sort: 'new' },
  { title: '最熱', sort: 'hot' },
];

export class ThemeListController extends BaseController {
  readonly list = new RefreshNotifier<ThemeModel>({
    path: 'api/topics',
    item: ThemeModel,
    pageSize: 10,
    didFail: () => ToastManager.show('數據載入失敗!'),
  });
  readonly bannerController = new SwiperController();
  readonly shareUrl = `${EnvConfig.mHost}theme`;
  /**
   * The first load reports the banner in view, as the carousel need not have moved yet; later
   * loads don't count it again.
   */
  readonly banners = new RecordLoader(
    async (bind): Promise<readonly BannerBean[]> => {
      const params = { cate_id: 6 };
      return new BannerListBean(await formClient.get('api/banners', { params, bind })).data;
    },
    (_, isFirst) => isFirst && this.sendBannerChangedEvent(),
  );
  @observable accessor tabIndex = 0;
  /**
   * Not observable, unlike the tab index: it only picks the banner to report, and nothing is drawn
   * from it.
   */
  private bannerIndex = 0;

  override onInit(): void {
    this.scope.own(notificationManager.add('ThemeBannerSwitch', this, this.switchBanner));
    // Has to match the tab index the page starts with, which is 0, or the bar would mark one order
    // while the list shows the other.
    void this.list.ask({ sort: themeTabs[0].sort });
    void this.banners.refresh();
  }

  onBackTap = (): void => {
    this.onNavigationBackClick();
    FirebaseEvent.add('ZL_HTDJ');
  };

  onTabBarSwitch = (index: number): void => {
    // A tap on the tab already shown is neither logged nor loaded again.
    if (index === this.tabIndex) return;
    const { title, sort } = themeTabs[index];
    FirebaseEventV2.themeListElement(`tab_${title}`);
    this.tabIndex = index;
    void this.list.ask({ sort });
  };

  onThemeItemClick = ({ id }: ThemeModel): void => {
    // Names the tab as well as the topic: topic 12 tapped in the first tab is logged as
    // "最新_專題卡片_12".
    FirebaseEventV2.themeListElement(`${themeTabs[this.tabIndex].title}_專題卡片_${id}`);
    void this.push('ThemeDetailPage', { themeId: id });
  };

  bannerOnIndexChanged = (index: number): void => {
    this.bannerIndex = index;
    this.sendBannerChangedEvent();
  };

  onBannerItemClick(index: number): void {
    // Only the first three banners are logged, counted from 1: index 2 sends "3", while index 3
    // opens its target without an event.
    if (index < 3) FirebaseEvent.add('ZL_BANNER_N_DJ', { parameter: `${index + 1}` });
    appJump(this.banners.record?.[index].appJumpModel);
  }

  /** The carousel rests while another page lies over this one, and its banner is seen anew afterwards. */
  private readonly switchBanner = (isSeen: boolean): void => {
    if (!isSeen) return this.bannerController.stopAutoplay();
    this.bannerController.startAutoplay();
    this.sendBannerChangedEvent();
  };

  private sendBannerChangedEvent(): void {
    // Undefined before the banners are there and when there are none, so the carousel and the
    // notification may call this at any time without a false report.
    const banner = this.banners.record?.[this.bannerIndex];
    if (banner) shellServices.saveBehavior(banner.appJumpModel.exposure);
  }
}
