import { clock } from '@atrio/basics';
import { routeManager, ToastManager } from '@atrio/toolkit';
import { ask } from '@atrio/widgets';
import { changeWithCode } from '../../account/one_time_code';
import { send } from '../../network';
import { notificationManager } from '../../ui/notification';
import { signOut } from '../../user';

/** Asks once more, then deletes the account; the app goes on as a visitor's, at its first tab. */
export async function askToDelete(code?: string): Promise<void> {
  const isSure = await ask({
    insetPadding: '24px 48px',
    title: <span className="ink fw6">註銷賬戶</span>,
    content: <span className="ink3">為了防止誤操作，請再次確認是否 註銷賬戶，註銷賬戶後不可恢復</span>,
    yes: '確定註銷',
    yesColor: 'var(--danger)',
    no: '取消',
  });
  if (isSure) await deleteAccount(code);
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
