/*
 * Loads what a user has sent in together with the answers, and tells the platform when an answer
 * is first opened. Both requests carry the parameters from `whose`, so the list and the read mark
 * refer to the same kind of account.
 */
import { flag, from, live, Model, text } from '@atrio/network';
import { BaseController } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { userUnreadManager } from '../../account/user_unread';
import { formClient, optionV2, quietly } from '../../network';
import { onUserChange, userInfoManager } from '../../user';

/** What somebody has written, and the platform's answer if there is one. */
export class FeedbackListItemModel extends Model({
  id: text,
  content: text,
  postDate: from('post_date', text),
  reply: text,
  replyReadStatus: live(from('reply_read_status', flag)),
}) {
  get hasNewReply(): boolean {
    return this.reply !== '' && !this.replyReadStatus;
  }
}

export class FeedbackListController extends BaseController {
  readonly list = new RefreshNotifier({
    path: 'api/suggestions/list',
    params: this.whose,
    item: FeedbackListItemModel,
  });

  private get whose() {
    return { type: userInfoManager.role === 'Designer' ? 'company' : 'user' };
  }

  override onReady(): void {
    // `whose` is read again here, because the value given to `list` was computed once, at
    // construction, and keeps the role of that moment.
    this.scope.own(onUserChange(() => void this.list.ask(this.whose)));
  }

  /** An answer that is seen for the first time counts as new no longer. */
  onListExtend = async (item: FeedbackListItemModel): Promise<void> => {
    if (!item.hasNewReply) return;
    // Set before the request, so the notice goes at once and a second tap meanwhile sends nothing;
    // a failed call sets it back to false.
    item.replyReadStatus = true;
    const call = { options: optionV2, params: { id: item.id, ...this.whose } };
    if (await quietly(formClient.post('api/suggestions/read', call))) userUnreadManager.setUnFeedback();
    else item.replyReadStatus = false;
  };
}
