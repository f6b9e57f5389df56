/*
 * Offers to edit or delete the post that the page was opened with, and closes once either has
 * succeeded.
 */
import { BaseController, ToastManager } from '@atrio/toolkit';
import { send } from '../../network';
import { notificationManager } from '../../ui/notification';
import { askToConfirm, chooseAction } from '../../widgets/dialogs';
import { deletePost } from './send_post';

/** Closes when the post has been changed or deleted. */
export class MeDynamicDetailController extends BaseController<'MeDynamicDetailPage'> {
  readonly post = this.args.dynamicMeItemModel;

  onMoreTap = async (): Promise<void> => {
    // A choice that is neither of the two does nothing. Only deleting asks for confirmation.
    const choice = await chooseAction({ edit: '編輯', delete: '刪除' }, { warning: 'delete' });
    if (choice === 'edit') await this.onEditTap();
    if (choice === 'delete' && (await askToConfirm('確認刪除動態?'))) await this.deleteDynamic();
  };

  private async onEditTap(): Promise<void> {
    // The editor answers true after a successful send; leaving it otherwise keeps this page open.
    if (await this.push('IssueDynamicPage', { dynamicMeItemModel: this.post })) this.pop();
  }

  private async deleteDynamic(): Promise<void> {
    // Without success the page stays open and no other page is notified.
    if (!(await send(() => deletePost(this.post.id), { failed: '刪除失敗' }))) return;
    ToastManager.show('刪除成功');
    notificationManager.send('OwnPostsChanged');
    this.pop();
  }
}
