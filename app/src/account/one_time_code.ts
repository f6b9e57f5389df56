import { formClient, send } from '../network';

export type CodeMedium = 'sms' | 'email';

/** What the code is to prove. */
export type CodePurpose = 'login' | 'bind_mobile' | 'find_pwd' | 'logout_account';

/** Has a one-time code sent to a phone number or e-mail address; false, after a toast, when that fails. */
export async function sendCode(username: string, medium: CodeMedium, type: CodePurpose): Promise<boolean> {
  const params = { username, medium, type };
  return Boolean(await send(() => formClient.request('POST', 'v1/codes', { params })));
}
