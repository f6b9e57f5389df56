import { showSheet } from '@atrio/widgets';
import type { InspirationSource } from '../../models/inspiration_item';
import { send } from '../../network';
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
    const controller = new InspirationSelectController([], known);
    const isAnswered = await send((bind) => controller.load(bind).then(() => true), { mayStop: true });
    if (!isAnswered || !userInfoManager.isLogin) return false; // the session may have ended; then the sign-in is open
    const sheet = showSheet<boolean>(<InspirationSelectDialog controller={controller} />, {
      radius: 20,
      backgroundColor: 'var(--ground)',
    });
    return (await sheet.closed) === true;
  },
};
