import { BaseController } from '@atrio/toolkit';
import { askToDelete } from './delete_account';

export class ReminderController extends BaseController<'ReminderPage'> {
  /** Who has neither a phone number nor an e-mail address can't be sent a code. */
  onNextTap = (): void => {
    if (!this.args.account_delete_check_account) void askToDelete();
    else void this.push('DeletePage', this.args);
  };
}
