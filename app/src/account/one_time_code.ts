import { loadManager } from '@atrio/toolkit';
import { formClient, showErrorToast } from '../network';

export type CodeMedium = 'sms' | 'email';

/** What the code is to prove. */
export type CodePurpose = 'login' | 'bind_mobile' | 'find_pwd' | 'logout_account';

/** Has a one-time code sent to a phone number or e-mail address; false, after a toast, when that fails. */
export async function sendCode(username: string, medium: CodeMedium, type: CodePurpose): Promise<boolean> {
  let isSent = false;
  loadManager.show();
  await formClient.post('v1/codes', {
    params: { username, medium, type },
    commonCallBack: loadManager.hide,
    callBack: () => {
      isSent = true;
    },
    errorCallBack: showErrorToast,
  });
  return isSent;
}
