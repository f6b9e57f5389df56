import { toList } from '@atrio/network';
import { loadManager } from '@atrio/toolkit';
import { showBottomDialog } from '@atrio/widgets';
import { formClient, showErrorToast } from '../../network';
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
    const boards = await fetchInspirationList(items[0]);
    if (!userInfoManager.isLogin) return false; // the session has ended, the sign-in is open
    const controller = new InspirationSelectController(boards, items);
    const sheet = showBottomDialog<boolean>(<InspirationSelectDialog controller={controller} />, {
      radius: 20,
      backgroundColor: 'var(--ground)',
    });
    return (await sheet.closed) === true;
  },
};

/** The user's boards, with a mark on those that hold the item already. */
async function fetchInspirationList({ source_id, source_type }: InspirationItem) {
  let boards: InspirationSetItem[] = [];
  loadManager.show();
  await formClient.get('/v1/new_albums', {
    params: { per_page: 1000, source_id, source_type },
    callBack: ({ data }) => (boards = toList(data).map((board) => new InspirationSetItem(board))),
    errorCallBack: (error, status) => showErrorToast(error, status, { defaultMsg: '加載失敗' }),
  });
  loadManager.hide();
  return boards;
}
