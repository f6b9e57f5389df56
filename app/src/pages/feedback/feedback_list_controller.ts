import { flag, from, live, Model, many, text } from '@atrio/network';
import { BaseListController } from '@atrio/ostra_mvc';
import { userUnreadManager } from '../../account/user_unread';
import { formClient, optionV2 } from '../../network';
import { notificationManager } from '../../ui/notification';
import { userInfoManager } from '../../user';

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

class FeedbackListBean extends Model({ data: many(FeedbackListItemModel) }) {}

export class FeedbackListController extends BaseListController<FeedbackListItemModel> {
  readonly loadApi = 'api/suggestions/list';
  readonly data = FeedbackListBean;
  private readonly type = userInfoManager.role === 'Designer' ? 'company' : 'user';
  override params = { type: this.type };

  override widgetDidLoad(): void {
    super.widgetDidLoad();
    this.scope.own(notificationManager.add('UserLoginState', this, () => this.ask(this.params)));
  }

  /** An answer that is seen for the first time counts as new no longer. */
  onListExtend = async (item: FeedbackListItemModel): Promise<void> => {
    if (!item.hasNewReply) return;
    item.replyReadStatus = true;
    const { type } = this;
    await formClient.post('api/suggestions/read', {
      options: optionV2,
      params: { id: item.id, type },
      callBack: () => userUnreadManager.setUnFeedback(),
      errorCallBack: () => {
        item.replyReadStatus = false;
      },
    });
  };
}
