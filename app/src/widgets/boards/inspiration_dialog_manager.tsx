import { toList } from '@atrio/network';
import { showBottomDialog } from '@atrio/widgets';
import { formClient, send, tellFailure } from '../../network';
import { loginManager } from '../../user/login_manager';
import { userInfoManager } from '../../user/user_info_manager';
import { type InspirationItem, InspirationSelectController } from './inspiration_select_controller';
import { InspirationSelectDialog } from './inspiration_select_dialog';
import { InspirationSetItem } from './inspiration_set_item';

/** The one entry for keeping things in a board. */
export const InspirationDialogManager = {
  /**
   * Lets the user pick a board for these things; true once they are in it. Visitors are sent to the sign-in
   * and have to ask again.
   */
  async showSelectDialog(items: readonly InspirationItem[]): Promise<boolean> {
    if (!userInfoManager.isLogin) {
      loginManager.jumpLogin('TabPage');
      return false;
    }
    if (!items.length) return false;
    const boards = await send((bind) => fetchInspirationList(items[0], bind), { mayStop: true });
    if (!boards || !userInfoManager.isLogin) return false; // the session may have ended; then the sign-in is open
    const controller = new InspirationSelectController(boards, items);
    const sheet = showBottomDialog<boolean>(<InspirationSelectDialog controller={controller} />, {
      radius: 20,
      backgroundColor: 'var(--ground)',
    });
    return (await sheet.closed) === true;
  },
};

/** The user's boards, with a mark on those that hold the item already. None when they can't be had. */
async function fetchInspirationList({ source_id, source_type }: InspirationItem, bind: AbortSignal) {
  const params = { per_page: 1000, source_id, source_type };
  try {
    const { data } = await formClient.request('GET', '/v1/new_albums', { params, bind });
    return toList(data).map((board) => new InspirationSetItem(board));
  } catch (failure) {
    tellFailure(failure, '加載失敗');
    return [];
  }
}
