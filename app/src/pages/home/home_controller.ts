import { BaseController, isAtRest } from '@atrio/toolkit';
import { SwiperController } from '@atrio/widgets';
import { observable, reaction } from 'mobx';
import { userUnreadManager } from '../../account/user_unread';
import { answerSurvey } from '../../actions/answer_survey';
import { appJump, jumpCompanyDetailPage } from '../../actions/app_jump_manager';
import { openCustomerService } from '../../actions/customer_service';
import { shellServices } from '../../actions/shell_services';
import type { ItemBannerModel } from '../../models/item_banner_model';
import type { ItemRankingTopTenCompanyModel, ItemWorkModel } from '../../models/item_work_model';
import { fetchCode, send, tellFailure } from '../../network';
import { regionControl } from '../../platform_settings/region_control';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { firstContent } from '../../ui/first_content';
import { notificationManager } from '../../ui/notification';
import { onUserChange } from '../../user';
import { FeedEvents } from '../../widgets/feed/feed_events';
import { type HomeFeed, takeHomeFeed } from './home_feed';
import { HomeHeader } from './home_header';
import { myHouseTab } from './home_model';
import { SearchWords } from './search_words';

/** The tips stand for so long before they fold away. */
const tipsTime = 3000;

/** What the home tab does: its app bar, and the taps in its feed. */
export class HomeController extends BaseController {
  readonly header = new HomeHeader();
  private readonly beginning = takeHomeFeed();
  readonly feed = this.beginning.feed;
  readonly events = new FeedEvents();
  /** Rests the feed's carousels while one doesn't see them. */
  readonly bannerSwiper = new SwiperController();
  /** How far the page is scrolled, in design units. */
  @observable accessor scrolled = 0;
  /** Moves the page; its view knows how. */
  readonly scroller = { toTop() {}, toFeed() {}, isInFeed: () => false };

  readonly searchWords = new SearchWords();
  @observable accessor isTipsOpen = true;
  private keepTips = () => {};

  override onInit() {
    void this.loadHomeData();
    const listen = notificationManager.add.bind(notificationManager);
    this.scope.own(listen('HomeBackTop', this, () => this.onBackTop()));
    // Homes like one's own are others now; the other tabs show everybody the same, and keep the place.
    this.scope.own(onUserChange(() => void (this.feed.tab === myHouseTab && this.startFeed())));
    // It can be picked on other pages as well.
    this.scope.own(
      reaction(
        () => regionControl.picks,
        () => void this.startFeed(),
      ),
    );
    this.scope.own(listen('TabSelected', this, (tab) => tab === 'Home' && this.loadUnreadMessageCount()));
    this.scope.own(
      listen('HomeBannerCarouselSwitch', this, (isOn) => {
        this.bannerSwiper.isAutoplaying = isOn;
      }),
    );
  }

  override onReady() {
    this.header.load();
    void this.searchWords.load();
    const region = regionControl.countedName;
    shellServices.showPopups(100, {});
    FirebaseEventV2.homeElement(`縣市_${region}`);
    FirebaseEventV2.browsePage(region, '首頁');
  }

  /** The feed goes first; what nobody waits for comes after it. */
  private async loadHomeData() {
    this.didLoadFeed(await this.beginning.loading);
    await firstContent.reach();
    void this.loadUnreadMessageCount();
    const { loadExtraData, locateUserLocation } = await import('./home_extras');
    loadExtraData(this.scope.signal);
    void locateUserLocation(this.scope);
  }

  // The app bar

  get showRegionName() {
    return regionControl.defaultRegion?.name ?? '台北市';
  }

  /** '' hides the badge. */
  get showUnreadMsgNum() {
    const count = userUnreadManager.counts.unread_notification_count;
    if (count < 1) return '';
    return count < 100 ? `${count}` : '99+';
  }

  loadUnreadMessageCount(): Promise<void> {
    return userUnreadManager.load();
  }

  onAddressTap = async () => {
    const dialogs = await send(() => fetchCode('regions', () => import('../../widgets/dialogs')), {
      mayStop: true,
    });
    const region = await dialogs?.changeDefaultRegion();
    if (region) FirebaseEventV2.homeElement(`縣市_${region.name}`);
  };

  onSearchTap = () => {
    void this.push('SearchPage', { searchHint: this.searchWords.current, searchFrom: '首頁' });
  };

  onServiceTap = openCustomerService;

  onMessageTap = async () => {
    await this.push('MessageMainPage');
    void this.loadUnreadMessageCount();
  };

  // The feed

  /** Pulling down, and the retry of the error view. */
  refreshList = async () => {
    void this.loadUnreadMessageCount();
    this.header.load();
    void this.searchWords.load();
    await this.loadFeed();
  };

  /** For another question: its list begins at the top, without what answered the last one. */
  private startFeed() {
    this.feed.list.reset();
    this.scroller.toFeed();
    return this.refreshList();
  }

  override onRetry = () => void this.startFeed();

  private async loadFeed() {
    this.didLoadFeed(await this.feed.refresh());
  }

  private didLoadFeed(outcome: Awaited<ReturnType<HomeFeed['refresh']>>) {
    if (outcome === 'superseded') return;
    if ('error' in outcome)
      tellFailure(outcome.error); // its place may lie below the edge of the screen
    else if (this.feed.isRecommended) {
      this.isTipsOpen = true;
      this.foldTipsLater();
      const [first] = this.feed.leftBanners;
      if (first) shellServices.saveBehavior(first.appJumpModel.exposure);
    }
  }

  /** The line above the feed folds away by itself, but neither during a scroll nor above what one looks at. */
  private foldTipsLater() {
    this.keepTips();
    this.keepTips = this.scope.after(tipsTime, () => {
      if (this.scroller.isInFeed() || !isAtRest()) this.foldTipsLater();
      else this.isTipsOpen = false;
    });
  }

  onClassTabBarTap = (index: number) => {
    if (index === this.feed.tabIndex) return;
    this.feed.tabIndex = index;
    this.isTipsOpen = this.feed.isRecommended;
    FirebaseEventV2.homeElement(`信息流tab_${this.feed.tab?.name}`);
    void this.startFeed();
  };

  onBackTop() {
    this.scroller.toTop();
  }

  onNotInterest = (model: ItemWorkModel) => this.feed.remove(model);

  onSurveyItemTap = async (model: ItemWorkModel, score: number) => {
    if (await answerSurvey(model, score)) this.feed.remove(model);
  };

  onBannerTap = ({ appJumpModel }: ItemBannerModel) => appJump(appJumpModel);

  onRankingCompanyTap = ({ id }: ItemRankingTopTenCompanyModel, index: number) => {
    FirebaseEventV2.homeElement(`信息流_信息流服務榜版位${index + 1}`);
    jumpCompanyDetailPage(String(id));
  };
}
