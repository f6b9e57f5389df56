/*
 * Sends one-time codes and starts and ends sessions. A code is sent for a named purpose, once the
 * contact has been checked against it; signing in by code then checks it for 'login' and finds or
 * adds the account. Passwords and outside accounts lead to a user in their own ways, and each way
 * ends in startSession.
 */
import {
  addUser,
  findAccount,
  findOutsideUser,
  isEmail,
  isMobile,
  readContact,
  signInWithPassword,
} from '../accounts/accounts';
import { checkCode, sendCode } from '../accounts/one_time_codes';
import { ApiError, refuse } from '../core/api_error';
import type { Call } from '../core/call';
import { post, remove } from '../core/endpoint';
import { endSession, startSession } from '../core/sessions';
import { checkOutsideToken, type Provider } from '../stand_in/outside_accounts';

export const signInEndpoints = [
  post('v1/codes', (call) => {
    const { run, fields } = call;
    const contact = readContact(fields.text('username'));
    const purpose = fields.text('type');
    // The medium has to suit the contact: 'sms' for a mobile number, 'email' for anything else
    // that readContact lets through.
    if (fields.text('medium') !== (isMobile(contact) ? 'sms' : 'email')) refuse('無法以這種方式發送驗證碼');
    switch (purpose) {
      case 'login':
        // A new phone number joins by signing in; designers are registered by their company.
        if (isEmail(contact) && !findAccount(run, contact)) refuse('此信箱尚未註冊');
        break;
      case 'bind_mobile':
        if (call.member && !isMobile(contact)) refuse('請輸入正確的行動電話');
        break;
      case 'find_pwd':
      case 'logout_account':
        // For these two purposes the contact must lead to the caller's own account, so a code
        // can't be requested for somebody else's.
        if (findAccount(run, contact) !== call.member) refuse('請輸入此帳號綁定的行動電話或信箱');
        break;
      default:
        refuse('無法發送這種驗證碼');
    }
    sendCode(run, contact, purpose);
  }),

  post('v1/authorizations', (call) => {
    const { run, fields } = call;
    const contact = readContact(fields.text('username'));
    const loginType = fields.text('login_type');
    if (loginType === 'password') {
      return startSession(run, signInWithPassword(run, contact, fields.text('password')).id);
    }
    if (loginType !== (isMobile(contact) ? 'sms_code' : 'email_code')) refuse('不支援的登入方式');
    // The purpose has to be the same word that v1/codes passes on to sendCode for signing in.
    const useUp = checkCode(run, 'login', fields.text('code'), contact);
    // Adding with a mobile number fits because v1/codes refuses 'login' codes for an email without
    // an account.
    const user = findAccount(run, contact) ?? addUser(run, { registeredBy: 'mobile', mobile: contact });
    // The answer may get lost: as long as nobody comes with it, the code brings another.
    return startSession(run, user.id, useUp);
  }),

  post('v1/socials/google/authorizations', (call) => signInFromOutside(call, 'google')),
  post('v1/socials/facebook/authorizations', (call) => signInFromOutside(call, 'facebook')),

  // Also sent after an account was deleted, whose token is unknown by then.
  remove('v1/authorizations/current', ({ run, token }) => endSession(run, token)),
];

function signInFromOutside({ run, fields }: Call, provider: Provider) {
  const account = checkOutsideToken(run, provider, fields.text('access_token'));
  // Must come before findOutsideUser, which needs an account to look for.
  if (!account) throw new ApiError(401, '登入授權已失效，請重新登入');
  return startSession(run, findOutsideUser(run, account).id);
}
