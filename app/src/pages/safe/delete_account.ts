import { clock } from '@atrio/basics';
import { type JsonMap, RequestFailure } from '@atrio/network';
import { routeManager, ToastManager } from '@atrio/toolkit';
import { changeWithCode, unknownOutcome } from '../../account/one_time_code';
import { formClient, send, sendOnce } from '../../network';
import { notificationManager } from '../../ui/notification';
import { signOut } from '../../user';
import { askWhetherToDelete } from './delete_question';

/** Asks once more, then deletes the account; the app goes on as a visitor's, at its first tab. */
export async function askToDelete(code?: string): Promise<void> {
  if (await askWhetherToDelete()) await deleteAccount(code);
}

async function deleteAccount(code?: string): Promise<void> {
  const isDeleted = await send(async () => {
    const path = 'v1/user/logout_account';
    await sendOnce([path], () => changeWithCode('DELETE', path, code ? { code } : {}), findDeletion);
    // The session has ended with the account: there is nobody left to sign out on the platform.
    await signOut();
    return true;
  }, unknownOutcome);
  if (!isDeleted) return;
  routeManager.pop('TabPage');
  notificationManager.send('TabIndexSwitch', 0);
  if (code) clock.after(500, () => ToastManager.show('你的賬戶已刪除。很遺憾看到你離開'));
}

/** With the account the session has ended. */
const findDeletion = () =>
  formClient.get('v1/app_usercenter_index').then(
    () => undefined,
    (failure): JsonMap => {
      if (failure instanceof RequestFailure && failure.status === 401) return {};
      throw failure;
    },
  );
