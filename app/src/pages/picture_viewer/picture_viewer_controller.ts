/*
 * Keeps the viewer's pictures and the place in them, and reports what the user looks at and does.
 * The pictures handed over fill the list at init; where the source has a list to go on with, more
 * are loaded as the user nears the end. The current picture is derived from list and index. The
 * handlers that need it assert that it exists, which rests on a page without one closing itself on
 * ready.
 */
import { BaseController } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { observable } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { savePicture } from '../../actions/save_picture';
import type { OstraShareModel } from '../../actions/share_ext';
import { type ShareType, shellServices } from '../../actions/shell_services';
import { WorksBrowserManager } from '../../actions/works_browser_manager';
import { ImageDetailModel } from '../../models/image_detail_model';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { statisticsVisit } from '../../statistics/statistics_visit';
import { collect } from '../../widgets/boards';
import { offerScreenshotCard } from '../../widgets/pictures';
import { picturesIn, sourceOf } from './picture_source';

/** So near the end of the pictures, more are asked for. */
const reserve = 2;

/** Shows the pictures of a board or a history, and goes on with its list. */
export class PictureViewerController extends BaseController<'PictureViewerPage'> {
  private readonly source = sourceOf(this.args.imageSource);
  private readonly list = new RefreshNotifier<ImageDetailModel>();
  @observable accessor index = this.args.imagePageViewIndex ?? 0;
  /** A tap on the picture takes the bars away, and brings them back. */
  @observable accessor hasBars = true;

  get pictures(): readonly ImageDetailModel[] {
    return this.list.items;
  }

  /** Nothing when the page was opened without pictures. */
  get picture(): ImageDetailModel | undefined {
    return this.pictures[this.index];
  }

  get shareModel(): OstraShareModel {
    const { id, shareUrl } = this.picture!;
    return { type: 'image', link: shareUrl, sourceId: `${id}` };
  }

  override onInit(): void {
    // A local constant keeps its narrowed type inside jsonParse below; this.source would count as
    // possibly undefined there.
    const { source } = this;
    if (source) {
      // A keyword 'a' with page 2 becomes params with the keyword alone, and page 2 apart from
      // them; a page that is missing, zero or not a number becomes 1.
      const { page, ...params } = this.args.imageRequestParams ?? {};
      this.list.setup({
        ...source,
        params,
        page: Number(page) || 1,
        growsAtTop: true,
        jsonParse: (reply) => picturesIn(reply, source).map((picture) => new ImageDetailModel(picture)),
      });
    }
    // A list of its own: the one that was handed over goes on by itself.
    this.list.items = [...this.args.imageListData];
    // The picture is passed as a function, so that the card gets the one shown at that moment, not
    // the first one.
    offerScreenshotCard(this.scope, { picture: () => this.picture, page: 'KT' });
  }

  override onReady(): void {
    // countLook needs a picture, so an empty list, or an index past its end, leaves here.
    if (!this.picture) return this.pop();
    this.countLook();
    this.loadMore();
  }

  private countLook(): void {
    statisticsVisit.imageVisit(`${this.picture!.id}`);
  }

  private loadMore(): void {
    // With 10 pictures this starts at index 8, with 3 at index 1; without a source nothing is
    // asked for.
    if (this.source && this.index >= this.pictures.length - reserve) void this.list.loadMore();
  }

  onPageTap = (): void => {
    this.hasBars = !this.hasBars;
  };

  onPageChanged = (index: number): void => {
    // Compared before the index moves on, as the direction is lost afterwards; the look and the
    // loading below need the new index.
    FirebaseEvent.add(index > this.index ? 'KT_TPZH_N' : 'KT_TPYH_N');
    FirebaseEvent.add('KT_TPZYHD_N');
    this.index = index;
    this.countLook();
    this.loadMore();
  };

  onCloseIconTap = (): void => {
    FirebaseEvent.add('KT_HTANDJ_N');
    this.pop();
  };

  onDownloadIconTap = async (): Promise<void> => {
    await this.save('download');
    FirebaseEventV2.imageViewInteractive('下載');
  };

  onSaveToPhone = async (): Promise<void> => {
    await this.save('save');
    FirebaseEventV2.imageViewInteractive('長按保存');
  };

  private async save(shareType: ShareType): Promise<void> {
    // Read before the wait, so that a swipe during the saving doesn't change which picture is
    // counted.
    const { id, watermarkUrl } = this.picture!;
    if (!(await savePicture(watermarkUrl))) return;
    shellServices.recordShare({ type: 'image', sourceId: `${id}` }, shareType);
  }

  onSaveBtnTap = (): void => {
    FirebaseEventV2.imageViewInteractive('保存到靈感集');
    const picture = this.picture!;
    void collect(picture, { source_id: `${picture.id}`, source_type: 'img' });
  };

  onWorksBtnTap = (): void => {
    FirebaseEventV2.imageViewElement('跳轉作品');
    const { id, work } = this.picture!;
    void WorksBrowserManager.redirect(`${work.id}`, { imageId: `${id}` });
  };

  onCompanyTap = (): void => {
    FirebaseEventV2.imageViewElement('公司');
    appJump(this.picture!.company.appJumpModel);
  };
}
