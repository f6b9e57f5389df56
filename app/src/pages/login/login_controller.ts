import { RegexManager } from '@atrio/basics';
import { RequestFailure } from '@atrio/network';
import { BaseController } from '@atrio/ostra_mvc';
import type { SignInProvider } from '@atrio/plugins';
import { LatestRequest, ToastManager } from '@atrio/toolkit';
import { TabPosition } from '@atrio/widgets';
import { observable } from 'mobx';
import { auth } from '../../account/auth';
import { sendCode } from '../../account/one_time_code';
import { showErrorToast } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { LoginForm } from './login_form';
import { jumpPhoneVerifyPage, refreshDataAndNotify, requestUser, type SignInPath } from './login_requests';

const outside = {
  google: { event: 'DZ_GOOGLEZHDRDJ', loginFrom: 'Google' },
  facebook: { event: 'DZ_FBDRDJ', loginFrom: 'FB' },
} as const;

export class LoginController extends BaseController {
  readonly forms = [new LoginForm('user'), new LoginForm('designer')] as const;
  @observable accessor tabIndex = 0;
  readonly tabPosition = new TabPosition();
  /** Asks for the tick at the terms. */
  @observable accessor showServiceNotice = false;
  /** Only the newest try to sign in counts, and none outlives the page. */
  private readonly attempt = new LatestRequest();

  override widgetDispose() {
    this.attempt.cancel();
    this.hideLoading();
  }

  onBackClick = () => {
    FirebaseEvent.add('DZ_GBDJ');
    this.scope.close();
  };

  onTabBarSwitch = (index: number) => {
    FirebaseEventV2.loginElement(this.forms[index].side.tab);
    this.tabIndex = index;
  };

  onPageViewSwitch = (index: number) => {
    this.tabIndex = index;
  };

  onSendCodeClick = async ({ account, side: { medium } }: LoginForm): Promise<boolean> => {
    if (medium === 'email' || RegexManager.isTaiWanPhone(account)) return sendCode(account, medium, 'login');
    ToastManager.show('請輸入正確的行動電話');
    return false;
  };

  onCheckBoxSelected = (form: LoginForm, isAgreed: boolean) => {
    form.isAgreed = isAgreed;
    this.showServiceNotice = !isAgreed;
  };

  onLoginBtnClick = (form: LoginForm) => {
    if (!this.checkAgreed(form)) return;
    const { account, password, code, loginType, side } = form;
    FirebaseEventV2.loginElement(form.isCodeLogin ? '驗證碼登入' : '帳戶密碼登入');
    const credentials = { username: account, password, code, login_type: loginType };
    return this.signIn('v1/authorizations', credentials, side.loginFrom);
  };

  onOutsideLoginBtnClick = async (provider: SignInProvider) => {
    if (!this.checkAgreed(this.forms[0])) return;
    const { event, loginFrom } = outside[provider];
    FirebaseEvent.add(event);
    const outcome = await this.attempt.run(() => auth.signIn(provider));
    if (outcome === 'superseded') return;
    const access_token = 'answer' in outcome && outcome.answer;
    if (!access_token) return ToastManager.show('登入失敗，網絡錯誤');
    await this.signIn(`v1/socials/${provider}/authorizations`, { access_token }, loginFrom);
  };

  private checkAgreed({ isAgreed }: LoginForm): boolean {
    if (!isAgreed) this.showServiceNotice = true;
    return isAgreed;
  }

  private async signIn(path: SignInPath, credentials: Record<string, string>, loginFrom: string) {
    this.showLoading();
    const outcome = await this.attempt.run((signal) => requestUser(path, credentials, loginFrom, signal));
    if (outcome === 'superseded') return;
    this.hideLoading();
    if ('error' in outcome) return showSignInError(outcome.error);
    refreshDataAndNotify(outcome.answer);
    this.scope.close(true);
    jumpPhoneVerifyPage(outcome.answer);
  }
}

/** Nobody must wonder what became of the tap, so that a missing answer is told here, too. */
function showSignInError(error: unknown) {
  // The network itself tells of a lost connection.
  const isTold = error instanceof RequestFailure && (error.response || error.kind === 'connection');
  if (isTold) showErrorToast(error);
  else ToastManager.show('登入失敗，網絡錯誤');
}
