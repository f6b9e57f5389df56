/*
 * Drives the page of a single board: it loads the entries of the chosen kind and handles
 * filtering, ticking, sharing, linking to a home and adding. All loading goes through `list`,
 * whose success callback also writes the owner's avatar and the total onto the `board` record and
 * sets `profile`. Moving, removing, linking and adding wait for their outcome before the list is
 * touched. `isEditing` decides whether a tap on an entry ticks it or opens it.
 */
import { BaseController } from '@atrio/mvc';
import { type JsonMap, toMap } from '@atrio/network';
import { media, permissions } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import { RefreshNotifier, showBottomDialog } from '@atrio/widgets';
import { computed, observable, observableRef } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { DecorationItem, decorationDataManager } from '../../models/decoration_data';
import { ImageDetailModel } from '../../models/image_detail_model';
import { InspirationItem, type InspirationSource } from '../../models/inspiration_item';
import { InspirationSetItem } from '../../models/inspiration_set_item';
import { jsonClient, send } from '../../network';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { addToBoard, InspirationDialogManager } from '../../widgets/boards';
import { ActionSheet } from './action_sheet';
import { deleteBoard, renameBoard } from './board_dialogs';
import { photosOf } from './board_photos';
import { InspirationLinkDecorationDialog, InspirationViewDecorationDialog } from './board_profile';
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
export class InspirationDetailController extends BaseController {
  /** The record of whoever opened the page, who sees its changes. */
  readonly board = this.getArgument('inspirationItem') ?? new InspirationSetItem();
  /**
   * Built from `board`, so it has to stay below it: field initialisers run from top to bottom.
   */
  readonly photos = photosOf(this.board);
  readonly list = new RefreshNotifier<InspirationItem>({
    requestUrl: '/v1/new_album_detail/:albumsId',
    item: InspirationItem,
    // The arrow keeps `this`; handing over the bare method would lose the controller.
    onSuccess: (reply) => this.readAlbum(reply),
  });
  /** The home that the board is for. */
  @observableRef accessor profile: DecorationItem | undefined;
  @observable accessor selectedMenu = menuTypes[0];
  /** Entries are ticked, to be moved or removed. */
  @observable accessor isEditing = false;

  /** Kinds that this version doesn't know take no room. */
  @computed get entries(): InspirationItem[] {
    return this.list.items.filter(({ source }) => source);
  }

  /**
   * The ticks live on the entries themselves, so there is no second set of ids to keep in step.
   */
  @computed get selected(): InspirationItem[] {
    return this.list.items.filter(({ selected }) => selected);
  }

  /**
   * Goes through the tap handler, so the first load sends the same parameters as a later change of
   * filter, here with `source_type` 'all'.
   */
  override onReady(): void {
    this.onFilterItemTap(this.selectedMenu);
  }

  override onWillPop(): boolean {
    if (this.photos.isSending) ToastManager.show('正在上傳圖片，請等待上傳完成');
    return !this.photos.isSending;
  }

  /**
   * An arrow field, like the other tap handlers, so that it can be passed on as a callback without
   * losing `this`. One menu can cover several kinds: '圖片' sends 'img,image' in a single parameter.
   */
  onFilterItemTap = (menu: (typeof menuTypes)[number]): void => {
    this.selectedMenu = menu;
    void this.list.ask({ albumsId: this.board.id, source_type: menu.type });
  };

  private readAlbum({ meta }: JsonMap): void {
    const { album, pagination } = toMap(meta);
    // The reply is parsed into a throwaway record of which only the avatar is taken, so the name
    // and id of `board` stay as they are.
    const { ownerAvatar } = new InspirationSetItem(album);
    // A total of '12' becomes 12; a missing one gives NaN and so 0.
    const total = Number(toMap(pagination).total) || 0;
    Object.assign(this.board, { ownerAvatar, albumItemsCount: total });
    const profile = new DecorationItem(toMap(album).profile);
    // Without a positive id no home is linked. The header then has no profile button, and
    // `onDecorationTap` does nothing.
    this.profile = profile.id > 0 ? profile : undefined;
  }

  onShareTap = (): void => {
    const countShare = () => FirebaseEventV2.inspirationDetailInteractive();
    countShare();
    shareBoard(this.board, {
      onNotice: countShare,
      // Only the switch to 1, collaboration by named accounts, is counted here; switching it off,
      // which is 0, is not.
      onStateChanged: (state) => state === 1 && FirebaseEventV2.inspirationElement('打開協作'),
    });
  };

  onEditTap = (): void => {
    const actions = [
      { label: '重新命名', act: () => renameBoard(this.board) },
      { label: '關聯裝修檔案', act: this.linkProfile },
      { label: '管理靈感', act: () => (this.isEditing = true) },
      { label: '刪除靈感集', isDanger: true, act: () => void this.delete() },
    ];
    showBottomDialog(<ActionSheet actions={actions} />);
  };

  private async delete(): Promise<void> {
    if (await deleteBoard(this.board)) this.navigationPop();
  }

  onDecorationTap = (): void => {
    if (this.profile) showBottomDialog(<InspirationViewDecorationDialog profile={this.profile} />);
  };

  /** False while the user has no profile that could be linked. */
  private readonly linkProfile = async (): Promise<boolean> => {
    // Fetched anew on each call, because `edit` comes back here after the profile's page has
    // closed and has to show what was changed there.
    const profiles = await send(() => decorationDataManager.refresh());
    if (!profiles?.length) {
      ToastManager.show('請先創建裝修檔案');
      return false;
    }
    // May name `sheet` before its declaration, as it runs only once the sheet is up. The second
    // call opens a sheet with the fresh profiles, and then the old one beneath it closes.
    const edit = async (decorationItem: DecorationItem) => {
      await this.navigationPush('DecorationPage', { labelSet: true, decorationItem });
      if (await this.linkProfile()) sheet.close();
    };
    // A failed link leaves the sheet open, so the user can try again or choose another home.
    const link = async (profile: DecorationItem) => {
      if (await this.bindProfile(profile)) sheet.close();
    };
    const sheet = showBottomDialog(
      <InspirationLinkDecorationDialog
        profile={this.profile}
        profiles={profiles}
        onEdit={edit}
        onLink={link}
      />,
    );
    // True says that the sheet was shown, not that a home was linked; `edit` relies on this to
    // close the older sheet.
    return true;
  };

  /**
   * Doesn't set `profile` itself. The refresh fetches the album again, and `readAlbum` then takes
   * the linked home from the reply, which is how the header learns of it.
   */
  private async bindProfile({ id }: DecorationItem): Promise<boolean> {
    const params = { albumId: this.board.id, profile_id: `${id}` };
    const reply = await send(
      () => jsonClient.request('POST', 'v1/new_albums/:albumId/bind_profile', { params }),
      { failed: '關聯失敗' },
    );
    if (!reply) return false;
    ToastManager.show('關聯成功');
    void this.list.refresh();
    return true;
  }

  onEditFinishTap = (): void => {
    // The flags would otherwise still be set when editing starts again. `selected` is read once as
    // an array of its own, so clearing flags during the loop skips no entry.
    for (const item of this.selected) item.selected = false;
    this.isEditing = false;
  };

  onEditMoveToTap = async (): Promise<void> => {
    if (!this.selected.length) return;
    const hasMoved = await InspirationDialogManager.showSelectDialog(this.selected);
    this.isEditing = false;
    if (hasMoved) void this.list.refresh();
  };

  onEditRemoveTap = async (): Promise<void> => {
    // Taken before the request, so that count and list are corrected for just the entries that
    // were sent, even if others are ticked meanwhile. Ids 4, 7 and 9 go out as '4,7,9', and a
    // count of 12 drops to 9.
    const ids = this.selected.map(({ id }) => id);
    if (!ids.length) return;
    const params = { ids: ids.join(), album_id: this.board.id };
    const reply = await send(() => jsonClient.request('POST', '/v1/delete_from_new_album', { params }), {
      failed: '移除失敗',
    });
    if (!reply) return;
    ToastManager.show('移除成功');
    this.board.albumItemsCount -= ids.length;
    this.list.remove(ids);
  };

  onAddInspirationTap = (): void => {
    const actions = [
      { label: '相冊上傳', act: () => void this.pickPhotos() },
      { label: '瀏覽紀錄', act: () => void this.pickFromHistory() },
    ];
    showBottomDialog(<ActionSheet actions={actions} />);
  };

  private async pickPhotos(): Promise<void> {
    if (!(await permissions.request('photos'))) return ToastManager.show('請檢查相關權限');
    FirebaseEventV2.inspirationElement('添加靈感_相冊上傳');
    const files = await media.pick({ limit: mostPhotos });
    if (files.length) await this.reloadAfter(this.photos.add(files));
  }

  onRetryPhotosTap = (): void => void this.reloadAfter(this.photos.send());

  private async pickFromHistory(): Promise<void> {
    FirebaseEventV2.inspirationElement('添加靈感_瀏覽記錄');
    const picked = (await this.navigationPush('HistoryPickerPage')) as InspirationSource[] | undefined;
    if (picked) await this.reloadAfter(addToBoard(this.board, picked));
  }

  /**
   * Takes work that is already running. The abort check has to follow the await, since the page
   * may have been closed in the meantime.
   */
  private async reloadAfter(adding: Promise<boolean>): Promise<void> {
    if ((await adding) && !this.scope.signal.aborted) void this.list.refresh();
  }

  onListItemTap = (item: InspirationItem): void => {
    if (this.isEditing) {
      item.selected = !item.selected;
      return;
    }
    FirebaseEventV2.inspirationElement('內容卡片點擊');
    const { source } = item;
    // Only pictures are opened here; any other source says by its own `appJumpModel` where the tap
    // leads.
    if (!(source instanceof ImageDetailModel)) return appJump(source?.appJumpModel);
    const options = { type: 'fade', isOpaque: false } as const;
    // Pictures of this kind open in the plain browser, which gets no more than the address; the
    // others go to the viewer with their whole model.
    const isOwnPhoto = item.source_type === 'image';
    if (isOwnPhoto)
      void this.navigationPush('ImageBrowserWithDefaultBar', { imageUrls: [source.url] }, options);
    else
      void this.navigationPush(
        'PictureViewerPage',
        { imageSource: 'inspiration', imageListData: [source] },
        options,
      );
  };
}
