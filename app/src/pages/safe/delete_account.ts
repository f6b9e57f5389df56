import { clock } from '@atrio/basics';
import { routeManager, ToastManager } from '@atrio/toolkit';
import { changeWithCode } from '../../account/one_time_code';
import { send } from '../../network';
import { notificationManager } from '../../ui/notification';
import { signOut } from '../../user';
import { askWhetherToDelete } from './delete_question';

/** Asks once more, then deletes the account; the app goes on as a visitor's, at its first tab. */
export async function askToDelete(code?: string): Promise<void> {
  if (await askWhetherToDelete()) await deleteAccount(code);
}

async function deleteAccount(code?: string): Promise<void> {
  const isDeleted = await send(async () => {
    await changeWithCode('DELETE', 'v1/user/logout_account', code ? { code } : {});
    // The session has ended with the account: there is nobody left to sign out on the platform.
    await signOut();
    return true;
  });
  if (!isDeleted) return;
  routeManager.pop('TabPage');
  notificationManager.send('TabIndexSwitch', 0);
  if (code) clock.after(500, () => ToastManager.show('你的賬戶已刪除。很遺憾看到你離開'));
}
