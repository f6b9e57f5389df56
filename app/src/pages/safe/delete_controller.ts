/*
 * Has a one-time code sent to the account that the route handed over, and takes it for the
 * deletion.
 */
import { safe } from '@atrio/basics';
import { BaseController, ToastManager } from '@atrio/toolkit';
import { observable } from 'mobx';
import { sendCode } from '../../account/one_time_code';
import { askToDelete } from './delete_account';

export class DeleteController extends BaseController<'DeletePage'> {
  readonly isByPhone = this.args.account_delete_check_type === 'mobile';
  private readonly account = this.args.account_delete_check_account;
  @observable accessor code = '';

  get shownAccount(): string {
    return this.isByPhone ? safe(this.account) : this.account;
  }

  onSendTap = (): Promise<boolean> =>
    sendCode(this.account, this.isByPhone ? 'sms' : 'email', 'logout_account');

  onDeleteTap = (): void => {
    // askToDelete would go on without a code, as it does for accounts that can't be sent one, so
    // an empty one must stop here.
    if (this.code) void askToDelete(this.code);
    else ToastManager.show('請輸入驗證碼');
  };
}
