/*
 * Runs the page of one board: loads its entries, narrows them to a kind, and lets them be ticked,
 * moved, removed or added to. Replies of the list pass through `readAlbum`, which updates the
 * counts, the linked home and the shared board record. Ticks live on the entries themselves, and
 * `selected` gathers them for moving and removing. Adding, moving and linking load the list again,
 * while a removal is worked into the local state without a reload.
 */
import { type JsonMap, toMap } from '@atrio/network';
import { BaseController, ToastManager } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { computed, observable, observableRef } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { pickPhotos } from '../../actions/pick_photos';
import { DecorationItem } from '../../models/decoration_data';
import { ImageDetailModel } from '../../models/image_detail_model';
import { InspirationItem, type InspirationSource } from '../../models/inspiration_item';
import { InspirationSetItem } from '../../models/inspiration_set_item';
import { jsonClient, send } from '../../network';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { addToBoard, InspirationDialogManager } from '../../widgets/boards';
import { chooseAction } from '../../widgets/dialogs';
import { deleteBoard, renameBoard } from './board_dialogs';
import { photosOf } from './board_photos';
import { showProfile } from './board_profile';
import { linkProfile } from './link_profile';
import { shareBoard } from './share_board';

/** What of a board can be shown, and what the platform calls it. */
export const menuTypes = [
  { title: '全部', type: 'all' },
  { title: '作品', type: 'work' },
  { title: '圖片', type: 'img,image' },
  { title: '攻略', type: 'article' },
  { title: '影音', type: 'video' },
  { title: '公司', type: 'company' },
  { title: '專題', type: 'topic' },
];

/** So many photos can be picked at a time. */
const mostPhotos = 9;

/** One board: shows what is in it, and keeps it in order. */
export class InspirationDetailController extends BaseController<'InspirationDetailPage'> {
  /** The record of whoever opened the page, who sees its changes. */
  readonly board = this.args.inspirationItem;
  /**
   * Taken from a store by board id, so photos that failed on an earlier visit are still waiting
   * here.
   */
  readonly photos = photosOf(this.board);
  /**
   * Fields are set up from the top down, and `paramsFor` reads `board`, so `board` has to stay
   * above this one.
   */
  readonly list = new RefreshNotifier<InspirationItem>({
    path: '/v1/new_album_detail/:albumsId',
    params: this.paramsFor(menuTypes[0]),
    item: InspirationItem,
    growsAtTop: true,
    didLoad: (reply) => this.readAlbum(reply),
  });
  /** The home that the board is for. */
  @observableRef accessor profile: DecorationItem | undefined;
  /**
   * Compared by identity in `readAlbum`, so it must be an element of `menuTypes` and not a copy.
   */
  @observableRef accessor selectedMenu = menuTypes[0];
  /** Of the entries of that kind. */
  @observable accessor count = this.board.albumItemsCount;
  /** Entries are ticked, to be moved or removed. */
  @observable accessor isEditing = false;

  /** Kinds that this version doesn't know take no room. */
  @computed get entries(): InspirationItem[] {
    return this.list.items.filter(({ source }) => source);
  }

  @computed get selected(): InspirationItem[] {
    return this.list.items.filter(({ selected }) => selected);
  }

  /**
   * True when the page may be left. A running upload is checked first and holds the page even
   * during editing; otherwise the first step back ends editing and the next one leaves.
   */
  override onBackPress(): boolean {
    if (this.photos.isSending) ToastManager.show('正在上傳圖片，請等待上傳完成');
    else if (this.isEditing) this.onEditFinishTap();
    else return true;
    return false;
  }

  onFilterItemTap = (menu: (typeof menuTypes)[number]): void => {
    // Set before the request, because `readAlbum` looks at it to tell what the total in the reply
    // stands for.
    this.selectedMenu = menu;
    void this.list.ask(this.paramsFor(menu));
  };

  private paramsFor({ type }: (typeof menuTypes)[number]) {
    return { albumsId: this.board.id, source_type: type };
  }

  /**
   * The total belongs to the kind that was asked for. With 3 entries of which 2 are works, the
   * filter for works sets `count` to 2 and leaves the board's own number at 3.
   */
  private readAlbum({ meta }: JsonMap): void {
    const { album, pagination } = toMap(meta);
    const { ownerAvatar } = new InspirationSetItem(album);
    // A missing or unreadable total becomes 0 instead of `NaN`.
    const total = Number(toMap(pagination).total) || 0;
    this.board.ownerAvatar = ownerAvatar;
    this.count = total;
    if (this.selectedMenu === menuTypes[0]) this.board.albumItemsCount = total;
    const profile = new DecorationItem(toMap(album).profile);
    // A record is built even when the album has no profile, so its id decides: without a positive
    // one there is no linked home.
    this.profile = profile.id > 0 ? profile : undefined;
  }

  onShareTap = (): void => {
    // Counted once for the tap and again for each notice that the sharing reports.
    const countShare = () => FirebaseEventV2.inspirationDetailInteractive();
    countShare();
    shareBoard(this.board, {
      onNotice: countShare,
      // Opening the board to others is counted, closing it isn't.
      onStateChanged: (state) => state === 1 && FirebaseEventV2.inspirationElement('打開協作'),
    });
  };

  onEditTap = async (): Promise<void> => {
    const labels = {
      rename: '重新命名',
      link: '關聯裝修檔案',
      manage: '管理靈感',
      delete: '刪除靈感集',
    };
    const choice = await chooseAction(labels, { warning: 'delete' });
    if (choice === 'rename') renameBoard(this.board);
    if (choice === 'link' && (await linkProfile(this.board, this.profile))) void this.list.refresh();
    if (choice === 'manage') this.isEditing = true;
    if (choice === 'delete' && (await deleteBoard(this.board))) {
      // Photos still waiting for this board would otherwise stay in the store and on the phone
      // with no board to go to.
      this.photos.drop();
      this.pop();
    }
  };

  onDecorationTap = (): void => {
    if (this.profile) showProfile(this.profile);
  };

  /** The ticks go with the mode. */
  onEditFinishTap = (): void => {
    // `selected` is a filtered copy, so clearing ticks inside the loop doesn't make it skip
    // entries.
    for (const item of this.selected) item.selected = false;
    this.isEditing = false;
  };

  onEditMoveToTap = async (): Promise<void> => {
    if (!this.selected.length) return;
    // Waits until the sheet is done with. The ticks go in either case, but the list is loaded
    // again only after a move.
    const hasMoved = await InspirationDialogManager.showSelectDialog(this.selected);
    this.onEditFinishTap();
    if (hasMoved) void this.list.refresh();
  };

  onEditRemoveTap = async (): Promise<void> => {
    // Fixed before the request: entries ticked while it runs are neither counted off nor taken out
    // of the list.
    const ids = this.selected.map(({ id }) => id);
    if (!ids.length) return;
    const call = { params: { ids: ids.join(), album_id: this.board.id }, options: { isRepeatable: true } };
    const reply = await send(() => jsonClient.post('/v1/delete_from_new_album', call), {
      failed: '移除失敗',
    });
    if (!reply) return;
    ToastManager.show('移除成功');
    // Both numbers drop by what was removed: with 2 works ticked, a board of 3 goes to 1 and the
    // count for works from 2 to 0. A failed request has returned before this, leaving numbers,
    // entries and ticks as they were.
    this.board.albumItemsCount -= ids.length;
    this.count -= ids.length;
    this.list.remove(ids);
  };

  onAddInspirationTap = async (): Promise<void> => {
    const choice = await chooseAction({ album: '相冊上傳', history: '瀏覽紀錄' });
    if (choice === 'album') await this.pickPhotos();
    if (choice === 'history') await this.pickFromHistory();
  };

  private async pickPhotos(): Promise<void> {
    FirebaseEventV2.inspirationElement('添加靈感_相冊上傳');
    const files = await pickPhotos({ limit: mostPhotos });
    // Picking nothing sends nothing. `add` also tries photos that are still waiting from before,
    // not just the new ones.
    if (files.length) await this.reloadAfter(this.photos.add(files));
  }

  onRetryPhotosTap = (): void => void this.reloadAfter(this.photos.send());

  private async pickFromHistory(): Promise<void> {
    FirebaseEventV2.inspirationElement('添加靈感_瀏覽記錄');
    const picked = (await this.push('HistoryPickerPage')) as InspirationSource[] | undefined;
    // Without a result from the picker the board isn't touched.
    if (picked) await this.reloadAfter(addToBoard(this.board, picked));
  }

  private async reloadAfter(adding: Promise<boolean>): Promise<void> {
    // Sending may outlast the page, so the signal is checked after the wait. Without it a page
    // that was left would still load its list.
    if ((await adding) && !this.scope.signal.aborted) void this.list.refresh();
  }

  onListItemTap = (item: InspirationItem): void => {
    // While editing, a tap ticks or unticks the entry and opens nothing.
    if (this.isEditing) {
      item.selected = !item.selected;
      return;
    }
    FirebaseEventV2.inspirationElement('內容卡片點擊');
    const { source } = item;
    // Entries other than pictures carry their own jump target.
    if (!(source instanceof ImageDetailModel)) return appJump(source?.appJumpModel);
    const options = { type: 'fade', isOpaque: false } as const;
    // Both kinds of picture share one model, so the entry's type tells them apart. `image` is what
    // uploaded photos are added as; they open in a plain browser by their address, the others in
    // the viewer with their full record.
    const isOwnPhoto = item.source_type === 'image';
    if (isOwnPhoto) void this.push('ImageBrowserWithDefaultBar', { imageUrls: [source.url] }, options);
    else
      void this.push('PictureViewerPage', { imageSource: 'inspiration', imageListData: [source] }, options);
  };
}
