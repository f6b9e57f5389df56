import { BaseController } from '@atrio/toolkit';
import { formClient, send } from '../../network';
import { UserInfo, userInfoManager } from '../../user';

export class SafeController extends BaseController {
  /** Who came with a phone number has proved it; designers go by their e-mail address. */
  get canVerifyPhone(): boolean {
    return userInfoManager.role === 'User' && userInfoManager.regType !== 'mobile';
  }

  get isPhoneVerified(): boolean {
    return userInfoManager.mobile !== '';
  }

  /** The new password is proved by the phone, which accounts from outside may not have yet. */
  onPasswordTap = async (): Promise<void> => {
    const lacksPhone = () => userInfoManager.role === 'User' && !this.isPhoneVerified;
    if (lacksPhone()) await this.push('PhoneVerifyPage');
    // Both pages close when the session ends meanwhile.
    if (this.scope.layer?.isOpen && !lacksPhone()) void this.push('ChangePwdPage');
  };

  onPhoneTap = (): void => void this.push('PhoneVerifyPage');

  /** How the deletion is to be proved depends on what the platform knows of the user by now. */
  onDeleteTap = async (): Promise<void> => {
    const reply = await send((bind) => formClient.get('v1/user', { bind }), { mayStop: true });
    if (!reply) return;
    const { mobile, email } = new UserInfo(reply);
    void this.push('ReminderPage', {
      account_delete_check_type: mobile ? 'mobile' : email ? 'email' : '',
      account_delete_check_account: mobile || email,
    });
  };
}
