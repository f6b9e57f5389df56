import { toList } from '@atrio/network';
import { showSheet } from '@atrio/widgets';
import type { InspirationSource } from '../../models/inspiration_item';
import { InspirationSetItem } from '../../models/inspiration_set_item';
import { formClient, send, tellFailure } from '../../network';
import { loginManager } from '../../user/login_manager';
import { userInfoManager } from '../../user/user_info_manager';
import { InspirationSelectController } from './inspiration_select_controller';
import { InspirationSelectDialog } from './inspiration_select_dialog';

/** The one entry for keeping things in a board. */
export const InspirationDialogManager = {
  /**
   * Lets the user pick a board for these things; true once they are in it. Visitors are sent to the sign-in
   * and have to ask again.
   */
  async showSelectDialog(items: readonly InspirationSource[]): Promise<boolean> {
    if (!userInfoManager.isLogin) {
      loginManager.jumpLogin();
      return false;
    }
    const known = items.filter(({ source_id }) => source_id);
    if (!known.length) return false;
    const boards = await send((bind) => fetchInspirationList(known[0], bind), { mayStop: true });
    if (!boards || !userInfoManager.isLogin) return false; // the session may have ended; then the sign-in is open
    const controller = new InspirationSelectController(boards, known);
    const sheet = showSheet<boolean>(<InspirationSelectDialog controller={controller} />, {
      radius: 20,
      backgroundColor: 'var(--ground)',
    });
    return (await sheet.closed) === true;
  },
};

/** The user's boards, with a mark on those that hold the item already. None when they can't be had. */
async function fetchInspirationList({ source_id, source_type }: InspirationSource, bind: AbortSignal) {
  const params = { per_page: 1000, source_id, source_type };
  try {
    const { data } = await formClient.request('GET', '/v1/new_albums', { params, bind });
    return toList(data).map((board) => new InspirationSetItem(board));
  } catch (failure) {
    tellFailure(failure, '加載失敗');
    return [];
  }
}
