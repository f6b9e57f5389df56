import { RegexManager } from '@atrio/basics';
import type { JsonMap } from '@atrio/network';
import { ToastManager } from '@atrio/toolkit';
import { formClient, send } from '../network';

export type CodeMedium = 'sms' | 'email';

/** What the code is to prove. */
type CodePurpose = 'login' | 'bind_mobile' | 'find_pwd' | 'logout_account';

/** Has a one-time code sent to a phone number or e-mail address; false, after a toast, when that fails. */
export async function sendCode(username: string, medium: CodeMedium, type: CodePurpose): Promise<boolean> {
  const params = { username, medium, type };
  return Boolean(await send(() => formClient.post('v1/codes', { params })));
}

/** The same for an account that was typed: what is no mobile number gets none. */
export async function sendCodeToTyped(
  account: string,
  medium: CodeMedium,
  type: CodePurpose,
): Promise<boolean> {
  if (medium === 'email' || RegexManager.isTaiWanPhone(account)) return sendCode(account, medium, type);
  ToastManager.show('請輸入正確的行動電話');
  return false;
}

/** Asks for a change that a one-time code proves, or has just proved: once, since the code is used up by then. */
export const changeWithCode = (method: 'PATCH' | 'DELETE', path: string, params: JsonMap) =>
  formClient.request(method, path, { params, options: { isRepeatable: false } });

/** For `send`: without an answer nobody knows whether such a change holds. Another try finds out. */
export const unknownOutcome = { failed: '暫時無法確認是否成功，請稍後再試一次' };
