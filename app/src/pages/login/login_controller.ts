/*
 * Holds the state of the login page and turns its taps into sign-ins. Credentials from a form and
 * tokens from outside accounts both pass the check of the terms and then meet in `signIn`, which
 * loads the user, begins the session and closes the page. The two forms keep their own input,
 * while the notice about the terms is shared.
 */
import type { SignInProvider } from '@atrio/plugins';
import { BaseController, LatestRequest, ToastManager } from '@atrio/toolkit';
import { TabPosition } from '@atrio/widgets';
import { observable } from 'mobx';
import { auth } from '../../account/auth';
import { beginSession } from '../../account/begin_session';
import { sendCodeToTyped } from '../../account/one_time_code';
import { send } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { LoginForm } from './login_form';
import { jumpPhoneVerifyPage, SignIn, type SignInPath } from './login_requests';

const outsideAccounts = {
  google: { event: 'DZ_GOOGLEZHDRDJ', loginFrom: 'Google' },
  facebook: { event: 'DZ_FBDRDJ', loginFrom: 'FB' },
} as const;

export class LoginController extends BaseController {
  /**
   * The position is the tab index, and the first form also answers for the terms when an outside
   * account is used.
   */
  readonly forms = [new LoginForm('user'), new LoginForm('designer')] as const;
  @observable accessor tabIndex = 0;
  readonly tabPosition = new TabPosition();
  /** Asks for the tick at the terms. */
  @observable accessor showServiceNotice = false;
  /** A sign-in to an outside account; only the newest counts, and none outlives the page. */
  private readonly outside = new LatestRequest();
  /**
   * One for the life of the page, so that a token gained in a failed try is there for the next.
   */
  private readonly attempts = new SignIn();

  override onClose() {
    this.outside.cancel();
  }

  onBackClick = () => {
    FirebaseEvent.add('DZ_GBDJ');
    this.pop();
  };

  /**
   * A tap is reported to the statistics; a change that comes from the pager only moves the index.
   */
  onTabBarSwitch = (index: number) => {
    FirebaseEventV2.loginElement(this.forms[index].side.tab);
    this.tabIndex = index;
  };

  onPageViewSwitch = (index: number) => {
    this.tabIndex = index;
  };

  onSendCodeClick = ({ account, side }: LoginForm): Promise<boolean> =>
    sendCodeToTyped(account, side.medium, 'login');

  onCheckBoxSelected = (form: LoginForm, isAgreed: boolean) => {
    form.isAgreed = isAgreed;
    this.showServiceNotice = !isAgreed;
  };

  onLoginBtnClick = (form: LoginForm) => {
    if (!this.checkAgreed(form)) return;
    const { account, password, code, loginType, side } = form;
    FirebaseEventV2.loginElement(form.isCodeLogin ? '驗證碼登入' : '帳戶密碼登入');
    // Code and password both go along, and `login_type` names the way. Together they are also the
    // key under which the token is kept, so a change to either asks for a new one.
    const credentials = { username: account, password, code, login_type: loginType };
    return this.signIn('v1/authorizations', credentials, side.loginFrom);
  };

  onOutsideLoginBtnClick = async (provider: SignInProvider) => {
    if (!this.checkAgreed(this.forms[0])) return;
    const { event, loginFrom } = outsideAccounts[provider];
    FirebaseEvent.add(event);
    const outcome = await this.outside.run(() => auth.signIn(provider));
    if (outcome === 'superseded') return;
    // False after a failure; an empty answer ends in the same toast.
    const access_token = 'answer' in outcome && outcome.answer;
    if (!access_token) return ToastManager.show('登入失敗，網絡錯誤');
    await this.signIn(`v1/socials/${provider}/authorizations`, { access_token }, loginFrom);
  };

  private checkAgreed({ isAgreed }: LoginForm): boolean {
    if (!isAgreed) this.showServiceNotice = true;
    return isAgreed;
  }

  private async signIn(path: SignInPath, credentials: Record<string, string>, loginFrom: string) {
    // An outside sign-in still under way must not finish later and sign in somebody else.
    this.outside.cancel();
    const { signal } = this.scope;
    // Either signal ends the request: the one from `send`, or the page's own when it closes.
    const user = await send(
      (stop) => this.attempts.requestUser(path, credentials, loginFrom, AbortSignal.any([stop, signal])),
      { mayStop: true, failed: '登入失敗，網絡錯誤' },
    );
    if (!user) return;
    // The order matters: the session stands before the opener hears true, and the phone page is
    // pushed only after the pop, which would otherwise meet that page instead of this one.
    beginSession(user);
    this.pop(true);
    jumpPhoneVerifyPage(user);
  }
}
