import { loadManager } from '@atrio/toolkit';
import { formClient, showErrorToast } from '../network';
import { signOut } from '../user/session';
import { userInfoManager } from '../user/user_info_manager';

/** The tapped sign-out: ends the session on the platform, then here. False, after a toast, when that fails. */
export async function logOut(): Promise<boolean> {
  let isOver = false;
  loadManager.show();
  await formClient.delete('v1/authorizations/current', {
    commonCallBack: loadManager.hide,
    callBack: () => {
      isOver = true;
    },
    errorCallBack: (failure) => {
      // A token that the platform no longer knows has ended the session as well.
      if (userInfoManager.isLogin) showErrorToast(failure);
    },
  });
  if (isOver) await signOut();
  return !userInfoManager.isLogin;
}
