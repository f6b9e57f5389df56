/*
 * Runs the page of one work: its cover, its recommendations, the ways to its company and the
 * reports on what the user does. The work and the recommendations have a loader each, and it is
 * the work's first arrival that sets the starting page, counts the look and shows the hints, in
 * this order. The recommendations may fail without taking the page with them. The pager, the tabs
 * and the small pictures share coverIndex, which counts cover pages; a panorama in front shifts it
 * by one against the pictures that the full-screen browser counts.
 */
import { SpManager } from '@atrio/cache';
import { toList } from '@atrio/network';
import { BaseController, RecordLoader } from '@atrio/toolkit';
import { computed, observable } from 'mobx';
import { appJump, jumpCompanyDetailPage } from '../../actions/app_jump_manager';
import { recordScreenshots } from '../../actions/record_screenshots';
import type { OstraShareModel } from '../../actions/share_ext';
import { shellServices } from '../../actions/shell_services';
import { WorksBrowserManager } from '../../actions/works_browser_manager';
import { loadWork } from '../../models/load_work';
import { type ArticleItem, roomOf, type WorksDetailItem } from '../../models/works_detail_item';
import { jsonClient, tellFailure } from '../../network';
import type { AdUserAction } from '../../statistics/ad_event';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { statisticsVisit } from '../../statistics/statistics_visit';
import { logWorksAd } from '../../statistics/works_ad_event';
import { collect } from '../../widgets/boards';
import { AdBannerSlot } from '../../widgets/cards/ad_banner_slot';
import { FeedEvents } from '../../widgets/feed/feed_events';
import { RecommendItem } from './recommend_item';
import { WorksContact } from './works_contact';
import { type CoverPage, type CoverRoom, coverPages, coverRooms } from './works_detail_cover';

/** Hints for the first look go by themselves. */
const hintTime = 4000;

export class WorksDetailController extends BaseController<'WorksDetailPage'> {
  /**
   * Fields are set from top to bottom, and banners takes this id as it is built, so worksId has to
   * stay above it.
   */
  readonly worksId = this.args.worksId;
  /**
   * Only the first record leads to begin. After a refresh it would throw the user back to the
   * starting picture and count another look.
   */
  override readonly waitsFor = new RecordLoader(
    (bind) => loadWork(this.worksId, bind),
    (_work, isFirst) => isFirst && this.begin(),
  );
  readonly recommended = new RecordLoader(
    (bind) => this.requestRecommended(bind),
    (works) => {
      for (const { id } of works) FirebaseEvent.add('ALBG_ID', { parameter: `${id}` });
    },
    { isPicked: true },
  );
  readonly banners = new AdBannerSlot('works_detail_center', { type: 'work', id: this.worksId });
  readonly contact = new WorksContact(this);
  readonly recommendEvents = new FeedEvents();
  private readonly strategyName = this.args.strategyName ?? '';
  private readonly requestParams = this.args.worksRequestParams;

  @observable accessor coverIndex = 0;
  /** How far the last picture is pulled aside: its share of the screen. */
  @observable accessor coverPull = 0;
  /** Tells, once, that pictures open full screen. */
  @observable accessor showCoverMask = false;

  get detailItem(): WorksDetailItem | undefined {
    return this.waitsFor.record;
  }

  /**
   * An empty list can mean that nothing has arrived yet or that nothing was found; the loader
   * itself knows which.
   */
  get recommendList(): readonly RecommendItem[] {
    return this.recommended.record ?? [];
  }

  @computed get coverPages(): CoverPage[] {
    return this.detailItem ? coverPages(this.detailItem) : [];
  }

  @computed get rooms(): CoverRoom[] {
    return this.detailItem ? coverRooms(this.detailItem) : [];
  }

  get roomIndex(): number {
    return roomOf(this.coverIndex, this.rooms);
  }

  /** Let go now, the pictures open full screen. */
  @computed get isPulledFarEnough(): boolean {
    // It takes more than a fifth: on a screen 400 wide, a pull of 80 is not enough and one of 81
    // is.
    return this.coverPull > 1 / 5;
  }

  get shareModel(): OstraShareModel {
    const { worksId: sourceId, strategyName } = this;
    return { type: 'works', link: this.detailItem?.shareUrl, sourceId, strategyName };
  }

  override onInit(): void {
    recordScreenshots(this.scope, { type: 'works', sourceId: this.worksId });
    void this.banners.load(); // with the work, so that it doesn't push down what one reads
  }

  override onReady(): void {
    void this.recommended.refresh();
  }

  override onRetry(): void {
    void this.waitsFor.retry();
    void this.recommended.retry();
  }

  /** Others each time. */
  private async requestRecommended(bind: AbortSignal): Promise<RecommendItem[]> {
    try {
      const params = { workID: this.worksId };
      const { data } = await jsonClient.get('v1/works_recommend', { params, bind });
      return toList(data).map((item) => new RecommendItem(item));
    } catch (failure) {
      if (!this.waitsFor.hasFailed) tellFailure(failure); // else something that matters more is told
      // Thrown on so that the loader counts as failed; otherwise it would take undefined for a
      // list of works.
      throw failure;
    }
  }

  /** Where the user came from a picture, at that one. */
  private begin(): void {
    const from = this.args.imageId;
    // The panorama's page carries a picture too, whose id could match, so it is passed over.
    // Picture ids are turned into text to compare with the one from the arguments.
    const page = this.coverPages.findIndex(
      ({ picture, isPanorama }) => !isPanorama && `${picture.id}` === from,
    );
    // Without an imageId, or with one that no picture has, findIndex gives -1 and the page begins
    // at 0.
    this.coverIndex = Math.max(0, page);
    this.countLook();
    this.showHints();
  }

  private showHints(): void {
    // The mask is for a page that begins at its first picture; a user who comes from another
    // picture doesn't get it and doesn't use it up.
    if (this.coverPages.length && !this.coverIndex && !SpManager.getBool('WorkDetailGifMask')) {
      // Stored when the mask is shown, not when it is tapped, so the hint counts as given even if
      // the user leaves at once.
      SpManager.setBool('WorkDetailGifMask', true);
      this.showCoverMask = true;
      // The timer may come after a tap or a swipe has taken the mask away; setting false once more
      // changes nothing.
      this.scope.after(hintTime, this.onCoverMaskTap);
    }
    if (this.contact.showTip()) this.scope.after(hintTime, this.contact.onImBubbleClose);
  }

  /** Each picture that comes into view is a look at it. */
  private countLook(): void {
    // An index without a page, as in a work without pictures, gives the empty object, so there is
    // no picture and nothing is counted.
    const { picture } = this.coverPages[this.coverIndex] ?? {};
    if (!picture) return;
    statisticsVisit.imageVisit(`${picture.id}`);
    logWorksAd(this.detailItem, { SPACE: picture.spaceCn });
  }

  // The cover: its pictures, the rooms and the small pictures under it.

  onCoverPageChanged = (index: number): void => {
    // Tabs and small pictures lead here as well as swipes. Choosing the page that is already in
    // view is no move and no new look.
    if (index === this.coverIndex) return;
    FirebaseEventV2.worksDetailElement('圖片滑動');
    this.coverIndex = index;
    this.showCoverMask = false;
    this.countLook();
  };

  onCoverPull = (share: number, isLetGo: boolean): void => {
    // A pull the other way has a negative share and counts as none.
    this.coverPull = Math.max(0, share);
    if (!isLetGo) return;
    // The test reads coverPull, so it has to come before the reset. The browser takes over at the
    // last picture, index 2 of 3, and the guide is back at rest for the user's return.
    if (this.isPulledFarEnough) this.browse(this.detailItem!.roomPictures.length - 1);
    this.coverPull = 0;
  };

  onCoverImageTap = (index: number): void => {
    FirebaseEventV2.worksDetailElement('查看大圖');
    this.showCoverMask = false;
    // A panorama takes up page 0, so with one page 3 is picture 2, and without one it is picture
    // 3.
    this.browse(index - Number(this.detailItem!.isVr));
  };

  /** As a tap on the first picture, which may stand behind the panorama. */
  onCoverPreviewMoreTap = (): void => this.onCoverImageTap(Number(this.detailItem!.isVr));

  onPanoramicTap = (): void => {
    FirebaseEvent.add('ZPXQ_TB_QJDJ');
    void this.push('PanoramicDetailPage', {
      panoramic_url: this.detailItem!.vrLink,
      panoramic_work_id: this.worksId,
    });
  };

  onCoverMaskTap = (): void => {
    this.showCoverMask = false;
  };

  onCoverTabBarTap = (room: number): void => {
    FirebaseEvent.add('AX_KJ_TAB_DJ');
    // The panorama has an entry of its own in rooms, so tabs and pages both count it: behind it,
    // with rooms of 2 and 1 pictures, tab 2 leads to page 3.
    this.onCoverPageChanged(this.rooms[room].fromIndex);
  };

  onCoverPreviewItemTap = (index: number): void => {
    FirebaseEvent.add('AX_XT_DJ');
    this.onCoverPageChanged(index);
  };

  /**
   * Expects an index among the real pictures, so callers take the panorama off first. The loaded
   * work goes along, which lets the browser show pictures without waiting for a request.
   */
  private browse(pageViewIndex: number): void {
    WorksBrowserManager.browse({
      worksId: this.worksId,
      worksData: this.detailItem,
      pageViewIndex,
      isMulti: this.args.worksMulti,
      listViewIndex: this.args.worksListViewIndex,
      requestParams: this.requestParams,
      strategyName: this.strategyName,
    });
  }

  // The bar at the top.

  onBackIconTap = (): void => {
    FirebaseEvent.add('AX_HTANDJ_N');
    this.pop();
  };

  onCollectTap = async (): Promise<void> => {
    const { detailItem: work } = this;
    if (!work) return;
    this.sendAdEvent('COLLECT');
    FirebaseEventV2.worksDetailInteractive('保存到靈感集');
    await collect(work, { source_id: `${work.id}`, source_type: 'work' });
  };

  sendAdEvent(CONVERSION: AdUserAction): void {
    logWorksAd(this.detailItem, { CONVERSION });
  }

  // What the page says about the work.

  onWorksConceptExpandedChanged = (isExpanded: boolean): void => {
    FirebaseEvent.add(isExpanded ? 'AX_ZPLN_ZK_DJ' : 'AX_ZPLN_SQ_DJ');
  };

  onArticleItemTap({ appJumpModel }: ArticleItem): void {
    FirebaseEventV2.worksDetailElement('開箱文');
    appJump(appJumpModel);
  }

  onCompanyModuleTap = (): void => {
    const { name, id } = this.detailItem!.company;
    FirebaseEventV2.worksDetailElement(`公司卡片_${name}`);
    jumpCompanyDetailPage(id);
  };

  onRecommendDataRefresh = (): void => {
    FirebaseEvent.add('AX_TJ_HYHDJ_N');
    void this.recommended.refresh();
  };

  /**
   * This is a method and not an arrow like most handlers here, so it must be called on the
   * controller: passed on by itself it would lose this, and with it the request parameters that
   * the next page is given.
   */
  onRecommendItemTap({ id, click }: RecommendItem): void {
    FirebaseEventV2.worksDetailElement(`底部推薦_${id}`);
    shellServices.saveEventV1(click);
    void WorksBrowserManager.redirect(`${id}`, { requestParams: this.requestParams });
  }
}
