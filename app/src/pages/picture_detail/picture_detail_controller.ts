/*
 * Keeps the cards of the picture page and which one is in view, and answers the gestures made on
 * them. Pictures start as a copy of the opener's list and go on with further pages of the same
 * request; `cards` is derived from them, and most handlers work on the card at `index`. Turning to
 * another card moves `index`, counts the look and may load more, while turning within a card
 * changes only that card's `page`. The getters that use `this.card!` need a card to exist.
 */
import { BaseController, ToastManager } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { computed, observable } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { toConsultPage, toIMPage } from '../../actions/consult_manager';
import { toggleLike } from '../../actions/like';
import { savePicture } from '../../actions/save_picture';
import type { OstraShareModel } from '../../actions/share_ext';
import { WebViewEntrance } from '../../actions/web_view_entrance';
import { ImageDetailModel } from '../../models/image_detail_model';
import { loadWork } from '../../models/load_work';
import { EnvConfig } from '../../settings/env_config';
import { eventSource } from '../../statistics/event_source';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { statisticsVisit } from '../../statistics/statistics_visit';
import { onSignIn } from '../../user';
import { collect } from '../../widgets/boards';
import { PictureCard } from './picture_card';

const picturePage = 206;
/** So near the end of the cards, more are asked for. */
const reserve = 2;
/** Milliseconds from the last picture of a work to its first one. */
const roundPause = 300;
/** Pixels beyond an end from which on a pull asks for more. */
const pullThatAsks = 25;
const quotationPage = 'decorationfrom?nav_share=1&nav_alpha=1&type=before_quoted_price_big_image_detail';

/** Pictures of a list, one card each, and the ways on from them. */
export class PictureDetailController extends BaseController<'PictureDetailPage'> {
  /**
   * Takes over the opener's params and the page to ask for next, so that loading goes on where
   * that list stood instead of bringing the same pictures again.
   */
  private readonly pictures = new RefreshNotifier<ImageDetailModel>({
    path: 'hyperf/images',
    item: ImageDetailModel,
    params: this.args.imageRequestParams,
    page: this.args.imageRequestPage,
  });
  /**
   * `cards` is worked out anew when pictures are added. Without this map every card would then be
   * a new one and lose the page it was turned to. Being weak, it doesn't keep pictures alive that
   * nothing else holds.
   */
  private readonly made = new WeakMap<ImageDetailModel, PictureCard>();
  /**
   * Keys carry their kind, as in "work 7" and "picture 7", so that equal ids of the two don't hide
   * each other.
   */
  private readonly visited = new Set<string>();
  @observable accessor index = this.args.imagePageViewIndex;

  @computed get cards(): PictureCard[] {
    return this.pictures.items.map((picture) => {
      const card = this.made.get(picture) ?? new PictureCard(picture);
      this.made.set(picture, card);
      return card;
    });
  }

  /** Nothing when the page was opened without pictures. */
  get card(): PictureCard | undefined {
    return this.cards[this.index];
  }

  get shareModel(): OstraShareModel {
    const { id, shareUrl } = this.card!.image;
    return { type: 'image', link: shareUrl, sourceId: `${id}` };
  }

  /**
   * The picture that the card was made for, even when it has been turned to another. Work and
   * company are read from here, whereas sharing and downloading take `card.image`, the one in
   * view.
   */
  private get picture(): ImageDetailModel {
    return this.card!.picture;
  }

  override onInit(): void {
    // A list of its own: the one that was handed over goes on by itself.
    this.pictures.items = [...this.args.imageListData];
  }

  override onReady(): void {
    // On an empty page the look has nothing to count, and `picture` would throw.
    if (!this.card) return;
    this.countLook();
    this.loadMore();
    this.scope.own(onSignIn(this.loadMarks));
  }

  /** The work in view may be liked or kept by who has signed in; all that show it learn of that. */
  private readonly loadMarks = async (): Promise<void> => {
    // The picture is looked up at the moment of signing in, so the work is the one in view then,
    // not the one that the page was opened with.
    await loadWork(`${this.picture.work.id}`, this.scope.signal);
  };

  /** Works and pictures count once for as long as the page is open. */
  private countLook(): void {
    const { work } = this.picture;
    // Set at each look, even at a work already counted, because it names the work in view now; the
    // visits below are counted once.
    Object.assign(eventSource, { type: '作品', id: `${work.id}` });
    this.once(`work ${work.id}`, () => statisticsVisit.workVisit(`${work.id}`, { source: 'img_detail' }));
    this.countPicture(this.card!);
  }

  private countPicture({ image: { id } }: PictureCard): void {
    this.once(`picture ${id}`, () => statisticsVisit.imageVisit(`${id}`, { source: 'detail' }));
  }

  private once(what: string, run: () => void): void {
    if (this.visited.has(what)) return;
    this.visited.add(what);
    run();
  }

  private loadMore(): void {
    // With 20 cards, index 18 is the first to ask. A page opened near the end of its list
    // therefore asks at once, from onReady.
    if (this.index >= this.cards.length - reserve) void this.pictures.loadMore();
  }

  onCardChanged = (index: number): void => {
    if (index === this.index) return;
    // The direction has to be told before `index` is overwritten, while countLook and loadMore
    // need the new value.
    FirebaseEventV2.imageDetailElement(index > this.index ? '上滑' : '下滑');
    this.index = index;
    this.countLook();
    this.loadMore();
  };

  onPull = (distance: number, isLetGo: boolean): void => {
    // Nothing happens until the pull is let go, and less than 25 pixels either way is ignored. A
    // negative distance belongs to the first card, a positive one to the last, where loadMore's
    // own check on `index` holds.
    if (!isLetGo || Math.abs(distance) < pullThatAsks) return;
    if (distance < 0) ToastManager.show('已是第一個作品');
    else if (this.pictures.footer === 'ended') ToastManager.show('無更多作品');
    else this.loadMore();
  };

  onImagePageChanged(card: PictureCard, page: number): void {
    if (page === card.page) return;
    FirebaseEventV2.imageDetailElement(page > card.page ? '左滑' : '右滑');
    card.page = page;
    this.countPicture(card);
    // With 3 pictures, page 4 shows the first one once more and becomes page 1 after the pause. If
    // the card has been turned again by then, the comparison fails and nothing jumps. On an
    // ordinary page the same number is set again.
    this.scope.after(roundPause, () => card.page === page && card.beginRoundAnew());
  }

  onTabBarTap(card: PictureCard, room: number): void {
    // Page 0 holds the last picture once more, so pages run one ahead of indexes: a room from
    // index 2 begins on page 3.
    card.page = card.picture.work.sortSpaceList[room].fromIndex + 1;
    this.countPicture(card);
  }

  onBackTap = (): void => {
    FirebaseEventV2.imageDetailElement('返回');
    this.pop();
  };

  onCompanyTap = (): void => this.openCompany('設計公司');
  onMoreWorksTap = (): void => this.openCompany('更多作品');

  private openCompany(effect: string): void {
    FirebaseEventV2.imageDetailEffect(effect);
    appJump(this.picture.company.appJumpModel);
  }

  onConsultTap = (): void => {
    FirebaseEventV2.imageDetailEffect('諮詢');
    const { id, userId, hasIm, isOpenMessage } = this.picture.company;
    // Only the number 1 counts as yes for both flags; with anything else in `hasIm` the consult
    // page opens.
    if (hasIm === 1) void toIMPage(`${id}`, picturePage, `${userId}`);
    else toConsultPage(`${id}`, 'big_image_detail', { isOpenMessage: isOpenMessage === 1 });
  };

  onDownloadTap = (): void => {
    FirebaseEventV2.imageDetailEffect('下載');
    void savePicture(this.card!.image.watermarkUrl);
  };

  onPraiseTap = (): void => {
    FirebaseEventV2.imageDetailEffect('點讚');
    const { work } = this.picture;
    void toggleLike(work, 'works', `${work.id}`);
  };

  onCollectTap = (): void => {
    FirebaseEventV2.imageDetailEffect('收藏');
    const { work } = this.picture;
    void collect(work, { source_id: `${work.id}`, source_type: 'work' });
  };

  onQuotedPriceTap = (): void => {
    FirebaseEventV2.imageDetailEffect('算同款報價');
    WebViewEntrance.jump(EnvConfig.mHost + quotationPage);
  };
}
