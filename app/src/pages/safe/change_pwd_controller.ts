/*
 * Holds what is typed into the password form, has a one-time code sent, and sets the new password
 * with it. Completing goes from the check of the fields to the request and then back to the tab
 * page; a fault or a request without a result ends it with the form still open. A trial sign-in
 * can tell whether the new password already holds.
 */
import { RegexManager } from '@atrio/basics';
import { isRefusal, type JsonMap, type RequestFailure } from '@atrio/network';
import { BaseController, routeManager, ToastManager } from '@atrio/toolkit';
import { observable } from 'mobx';
import { changeWithCode, sendCodeToTyped, unknownOutcome } from '../../account/one_time_code';
import { formClient, send, sendOnce, silentClient } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { userInfoManager } from '../../user';

export class ChangePwdController extends BaseController {
  /** Home owners are known by their phone number, designers by their e-mail address. */
  readonly isByPhone = userInfoManager.role === 'User';
  @observable accessor account = '';
  @observable accessor code = '';
  @observable accessor password = '';
  @observable accessor passwordAgain = '';

  onSendCodeTap = async (): Promise<boolean> => {
    FirebaseEvent.add('ZM_HQYZMDJ');
    return sendCodeToTyped(this.account, this.isByPhone ? 'sms' : 'email', 'find_pwd');
  };

  onCompleteBtnTap = async (): Promise<void> => {
    FirebaseEvent.add('ZM_XYBDJ');
    const fault = this.findFault();
    if (fault) return ToastManager.show(fault);
    // Taken once, so that the change and the trial sign-in use the same texts even if the user
    // types on meanwhile.
    const { account, code, password, passwordAgain: password_confirmation } = this;
    const fields = { account, code, password, password_confirmation };
    const path = 'v1/user/reset_password';
    const change = () => changeWithCode('PATCH', path, fields);
    const find = () => findPassword(account, password);
    if (!(await send(() => sendOnce([path], change, find), unknownOutcome))) return;
    ToastManager.show('密碼修改成功');
    routeManager.pop('TabPage');
  };

  /**
   * The first fault wins: the code 12345 with no password yields the message about the code, since
   * its length of 5 is under 6.
   */
  private findFault(): string | undefined {
    const { account, code, password, passwordAgain } = this;
    if (this.isByPhone && !RegexManager.isTaiWanPhone(account)) return '請輸入正確的行動電話';
    if (!RegexManager.isNumber(code) || code.length < 6) return '請輸入正確的驗證碼';
    if (!password) return '請輸入新密碼';
    if (password.length < 6) return '新密碼不能少於6位';
    if (password !== passwordAgain) return '兩次密碼不一致';
    return undefined;
  }
}

/** Whoever can sign in with it has it. */
async function findPassword(username: string, password: string): Promise<JsonMap | undefined> {
  await formClient.get('v1/user'); // tells if there is no line
  const params = { login_type: 'password', username, password, code: '' };
  return silentClient.post('v1/authorizations', { params }).catch((failure: RequestFailure) => {
    // A refused sign-in means that the password doesn't hold; other failures tell nothing about it
    // and are passed on.
    if (isRefusal(failure.status)) return undefined;
    throw failure;
  });
}
