/*
 * Runs the page of one video: it loads the video, the recommendations and the comments side by
 * side, and answers the taps on them. The comments have a controller of their own, which reports
 * changes in number back to the video's record. Taps that lead to another page first send an event
 * with the time stayed, counted from `stayStartTime`. That time starts with the controller and
 * again at each `resume`.
 */
import { clock } from '@atrio/basics';
import type { JsonMap } from '@atrio/network';
import { BaseController, RecordLoader } from '@atrio/toolkit';
import { Sections } from '@atrio/widgets';
import { computed } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { toConsultPage, toEditorsChat } from '../../actions/consult_manager';
import { toggleLike } from '../../actions/like';
import { recordScreenshots } from '../../actions/record_screenshots';
import type { OstraShareModel } from '../../actions/share_ext';
import { shellServices } from '../../actions/shell_services';
import { ESEventModel } from '../../models/es_event_model';
import { formClient } from '../../network';
import { AdEvent, type AdUserAction } from '../../statistics/ad_event';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { collect } from '../../widgets/boards';
import { youtubeId } from '../../widgets/media';
import { tellConversion, VideoCommentController } from './video_comment_controller';
import { VideoBean, type VideoRecommendItem, VideoRecommendList } from './video_detail_bean';
import { WatchTime } from './watch_time';

const videoPage = 204;
/** The page's second section; the first is all that stands above them. */
const commentSection = 1;

export class VideoDetailController extends BaseController<'VideoDetailPage'> {
  /**
   * Field initialisers run from top to bottom, so this and `strategyName` must stand above
   * `watchTime` and `comments`, which are built from them.
   */
  private readonly videoId = this.args.videoId;
  private readonly strategyName = this.args.strategyName ?? '';
  readonly jumpToComment = this.args.jumpToComment ?? false;

  /** The video itself plays without it, where its id is known. */
  readonly detail = new RecordLoader(
    async (bind) => new VideoBean(await this.load('api/videos/:videoId', bind)),
  );
  readonly recommends = new RecordLoader(
    async (bind) => new VideoRecommendList(await this.load('api/videos/:videoId/recommends', bind)).data,
  );

  readonly watchTime = new WatchTime(this.videoId);
  /**
   * The bar shows the count from the video's record. Until that record is there, no count exists
   * to be changed, and the change is dropped.
   */
  readonly comments = new VideoCommentController(this.videoId, this.strategyName, (change) => {
    if (this.videoBean) this.videoBean.commentCount += change;
  });
  readonly sections = new Sections();
  private stayStartTime = clock.now();

  get videoBean(): VideoBean | undefined {
    return this.detail.record;
  }

  /** Its id at the video platform, which whoever opens the page may know before the platform tells. */
  @computed get youtubeVideoId(): string {
    // The record wins once it is loaded. `??` passes over null and undefined but not over an empty
    // id, so a record without one leads the player to the link. Being computed, it stays unchanged
    // for observers when the record brings the same id.
    return this.videoBean?.youtubeVideoId ?? youtubeId(this.args.youtubeVideoId ?? '');
  }

  /**
   * Put together at every read, so the link is undefined until the video has loaded.
   */
  get shareModel(): OstraShareModel {
    const { videoId: sourceId, strategyName } = this;
    return { type: 'video', link: this.videoBean?.shareUrl, sourceId, strategyName };
  }

  override onReady(): void {
    const { videoId: sourceId, strategyName } = this;
    recordScreenshots(this.scope, { type: 'video', sourceId, strategyName });
    // None of the three waits for another, so a slow or failed one does not hold the rest back.
    void this.detail.refresh();
    void this.recommends.refresh();
    this.comments.load();
  }

  /** The viewer is back from another page or app. */
  resume(): void {
    // Without this, the time spent elsewhere would count as time stayed on this page.
    this.stayStartTime = clock.now();
  }

  private load(path: string, bind: AbortSignal): Promise<JsonMap> {
    return formClient.get(path, { params: { videoId: this.videoId }, bind });
  }

  onBackTap = (): void => {
    this.sendAdEvent();
    this.onNavigationBackClick();
  };

  // What belongs to the video.

  onCompanyTap = (): void => {
    this.sendAdEvent();
    FirebaseEvent.add('YX_GSDJ');
    appJump(this.videoBean?.company.appJumpModel);
  };

  onWorksItemTap = (): void => {
    this.sendAdEvent();
    FirebaseEvent.add('YX_BAZPDJ');
    appJump(this.videoBean?.work.appJumpModel);
  };

  onArticleItemTap = (): void => {
    this.sendAdEvent();
    FirebaseEvent.add('YX_BAWZDJ');
    appJump(this.videoBean?.article.appJumpModel);
  };

  onFindDesignerTap = ({ id: worksId, company }: VideoBean): void => {
    this.sendAdEvent('CONTACT');
    // The editors have a chat of their own. The early return keeps such a tap out of the saved
    // behaviour and the event below.
    if (company.isSelfEditorialDepartment) {
      void toEditorsChat(company, videoPage, this.scope.signal);
      return;
    }
    const event = { event_action: 'click', event_category: 'message', event_name: 'video_detail' };
    shellServices.saveBehavior(new ESEventModel({ ...event, page_type: `${videoPage}` }));
    FirebaseEvent.add('YX_ZTSJDJ');
    toConsultPage(company.id, 'video', { worksId, isOpenMessage: company.isOpenMessage });
  };

  /** The next video takes the place of this one, so that back leads to where the first was opened. */
  onVideoItemTap = ({ appJumpModel, click }: VideoRecommendItem, index: number): void => {
    this.sendAdEvent();
    // The first five places are reported, counted from 1: index 0 gives "1" and index 4 gives "5",
    // while index 5 gives nothing.
    if (index < 5) FirebaseEvent.add('YX_TJ_N_DJ', { parameter: `${index + 1}` });
    shellServices.saveEventV1(click);
    // The names shift here: `page_id` is the app's own id, `video_id` the one at the video
    // platform. Passing the latter lets the next page play before its record has loaded.
    const { page_id: videoId, video_id: youtubeVideoId } = appJumpModel;
    void this.push('VideoDetailPage', { videoId, youtubeVideoId }, { isReplace: true });
  };

  // The bar at the bottom.

  /** They may still be on their way, as what stands above them. */
  showComments = (): void => {
    // Given as a function, since the answer changes while the page glides. The recommendations
    // count too: they stand above the comments and push them down when they arrive.
    const isLoading = () => this.comments.isLoading || this.recommends.status === 'loading';
    this.sections.glideTo(commentSection, isLoading);
  };

  onCommentBoxTap = (): void => {
    this.showComments();
    this.comments.onCommentBoxTap();
  };

  onCommentIconTap = (): void => {
    FirebaseEvent.add('YX_PLTBDJ');
    this.showComments();
  };

  onFavorIconTap = async (video: VideoBean): Promise<void> => {
    tellConversion('PRAISE');
    const hasChanged = await toggleLike(video, 'video', this.videoId, this.strategyName);
    // `isFavor` is read after the change, so true means that the like was just given.
    if (hasChanged) FirebaseEvent.add(video.isFavor ? 'YX_DZDJ' : 'YX_DZQXDJ');
  };

  onCollectIconTap = (video: VideoBean): void => {
    // Here the flag is read before `collect` runs, the other way round from the like: true means
    // that the video is about to be taken out.
    FirebaseEvent.add(video.isCollect ? 'YX_SCQXDJ' : 'YX_SCDJ');
    void collect(video, { source_id: this.videoId, source_type: 'video' });
  };

  private sendAdEvent(CONVERSION?: AdUserAction): void {
    AdEvent.logEvent('VIEW_VIDEO', {
      LABEL: this.videoBean?.labelStrs,
      STAY_TIME: Math.trunc((clock.now() - this.stayStartTime) / 1000),
      CONVERSION,
      COMPANY: this.videoBean?.company.name,
    });
  }
}
