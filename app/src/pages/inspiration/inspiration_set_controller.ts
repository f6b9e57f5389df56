import { isRefusal, RequestFailure, toMap } from '@atrio/network';
import { BaseController, ToastManager } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { InspirationSetItem } from '../../models/inspiration_set_item';
import { formClient, getResponseMsg, send } from '../../network';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { notificationManager } from '../../ui/notification';
import { userInfoManager } from '../../user';
import { onSignOut } from '../../user/session';
import { createBoard } from './board_dialogs';
import { shareBoard } from './share_board';

/** The user's boards, and those that others share with the user. */
export class InspirationSetController extends BaseController {
  readonly list = new RefreshNotifier({
    path: '/v1/new_albums',
    item: InspirationSetItem,
    growsAtTop: true,
  });

  override onReady(): void {
    const load = () => void this.list.renew();
    this.scope.own(notificationManager.add('TabSelected', this, (tab) => tab === 'Collection' && load()));
    // The tab stays while somebody else signs in.
    this.scope.own(onSignOut(() => this.list.reset()));
  }

  onListItemTap = (board: InspirationSetItem): void => {
    FirebaseEventV2.inspirationElement('靈感集卡片點擊');
    void this.open(board);
  };

  onListItemShareTap = (board: InspirationSetItem): void => {
    const countShare = () => FirebaseEventV2.inspirationListInteractive();
    countShare();
    shareBoard(board, { onNotice: countShare });
  };

  onCreateTap = async (): Promise<void> => {
    const board = await createBoard();
    if (board) await this.open(board);
  };

  /** Lets the platform move what was kept before there were boards. */
  onSyncAlbumBtnTap = async (): Promise<void> => {
    const reply = await send(syncAlbumData, { failed: '同步失敗' });
    if (!reply) return;
    const isDone = reply.message === '操作成功';
    ToastManager.show(isDone ? '同步完成' : getResponseMsg(reply) || '您無歷史收藏數據');
    if (isDone) void this.list.refresh();
  };

  private async open(inspirationItem: InspirationSetItem): Promise<void> {
    await this.push('InspirationDetailPage', { inspirationItem });
    if (userInfoManager.isLogin) void this.list.renew(); // a board also closes with the session
  }
}

/** A refusal says that there is nothing to move; all else is a failure. */
const syncAlbumData = () =>
  formClient.post('v1/new_albums/sync').catch((failure) => {
    if (!(failure instanceof RequestFailure && isRefusal(failure.status))) throw failure;
    return toMap(failure.response?.data);
  });
