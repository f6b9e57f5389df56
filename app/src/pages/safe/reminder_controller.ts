import { BaseController } from '@atrio/toolkit';
import { askToDelete } from './delete_account';

export class ReminderController extends BaseController {
  /** Who has neither a phone number nor an e-mail address can't be sent a code. */
  onNextTap = (): void => {
    const account_delete_check_account = this.getArgument('account_delete_check_account');
    const account_delete_check_type = this.getArgument('account_delete_check_type');
    if (!account_delete_check_account) void askToDelete();
    else void this.push('DeletePage', { account_delete_check_account, account_delete_check_type });
  };
}
