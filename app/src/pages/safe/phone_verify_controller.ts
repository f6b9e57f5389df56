import { RegexManager } from '@atrio/basics';
import { RequestFailure } from '@atrio/network';
import { BaseController, ToastManager } from '@atrio/toolkit';
import { ask } from '@atrio/widgets';
import { observable } from 'mobx';
import { changeWithCode, sendCode, unknownOutcome } from '../../account/one_time_code';
import { formClient, send, sendOnce } from '../../network';
import { UserInfo, userInfoManager } from '../../user';

export class PhoneVerifyController extends BaseController<'PhoneVerifyPage'> {
  readonly canSkip = this.args.canSkip ?? false;
  @observable accessor phone = userInfoManager.mobile;
  @observable accessor code = '';
  /** What has proved that this number is one's own, though another account has it. The code is used up by that. */
  private proof = '';

  onSendCodeClick = async (): Promise<boolean> => {
    if (!this.checkPhone() || !(await sendCode(this.phone, 'sms', 'bind_mobile'))) return false;
    ToastManager.show('驗證碼已發送');
    return true;
  };

  bindMobile = async (): Promise<void> => {
    const { phone: mobile, code } = this;
    if (!this.checkPhone()) return;
    if (!code) return ToastManager.show('驗證碼不能爲空');
    if (this.proof === `${mobile} ${code}`) return this.showUnbindDialog(mobile);
    const outcome = await send(async () => {
      try {
        await takeNumber('v1/user/bind_mobile', { mobile, code });
        return 'bound';
      } catch (failure) {
        // The code was right, but the number is another account's.
        if (failure instanceof RequestFailure && failure.status === 400) return 'taken';
        throw failure;
      }
    }, unknownOutcome);
    if (outcome === 'bound') this.finish(mobile, '綁定手機號成功');
    if (outcome !== 'taken') return;
    this.proof = `${mobile} ${code}`;
    this.showUnbindDialog(mobile);
  };

  private showUnbindDialog(mobile: string): void {
    void ask({
      title: '提示',
      content: '電話已被「第三方登錄賬戶名」綁定是否解綁',
      yes: '解除綁定',
      no: '取消',
      isDismissible: true,
      act: () => this.unbindMobile(mobile),
    });
  }

  /** Takes the number over from the other account, which the platform allows whoever has just proved to hold it. */
  private async unbindMobile(mobile: string): Promise<boolean> {
    const reply = await send(() => takeNumber('v1/user/unbind_mobile', { mobile }), unknownOutcome);
    if (reply) this.finish(mobile, '重新綁定手機號成功');
    return Boolean(reply);
  }

  private finish(mobile: string, words: string): void {
    userInfoManager.changeMobile(mobile);
    ToastManager.show(words);
    this.pop();
  }

  private checkPhone(): boolean {
    const isRight = RegexManager.isTaiWanPhone(this.phone);
    if (!isRight) ToastManager.show(this.phone ? '請輸入正確的行動電話' : '行動電話不能爲空');
    return isRight;
  }
}

/** Answers once the number is the user's. */
const takeNumber = (path: string, fields: { mobile: string; code?: string }) =>
  sendOnce(
    [path, fields],
    () => changeWithCode('PATCH', path, fields),
    async () => {
      const user = await formClient.get('v1/user');
      return new UserInfo(user).mobile === fields.mobile ? user : undefined;
    },
  );
