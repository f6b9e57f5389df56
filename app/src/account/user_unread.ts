import { cancelTokenPool, int, Model } from '@atrio/network';
import { badge } from '@atrio/plugins';
import { observableRef } from 'mobx';
import { formClient, optionV2 } from '../network';
import { onSignIn, onSignOut } from '../user/session';
import { userInfoManager } from '../user/user_info_manager';

export class UserUnreadModel extends Model({
  unread_notification_count: int,
  unread_push_notification_count: int,
  unread_comment_notification_count: int,
  unread_im_notification_count: int,
  unreply_messages_count: int,
  unread_message_notifications: int,
  suggestions_new_reply_count: int,
}) {}

/** How much waits for the user to read or answer. */
class UserUnreadManager {
  @observableRef accessor counts = new UserUnreadModel();
  /** The messaging service puts its token here. */
  imToken = '';

  constructor() {
    onSignIn(() => this.load());
    onSignOut(() => {
      cancelTokenPool.cancel(this);
      this.counts = new UserUnreadModel();
      badge.set(0);
    });
  }

  /** Calls back with the counts, on request with new ones; all are 0 when these can't be had. */
  async get(callback?: (counts: UserUnreadModel) => void, { load = false } = {}): Promise<void> {
    if (load) await this.load();
    callback?.(this.counts);
  }

  /** The user has opened an answer to a suggestion. */
  setUnFeedback(): void {
    const { counts } = this;
    const suggestions_new_reply_count = Math.max(0, counts.suggestions_new_reply_count - 1);
    this.counts = new UserUnreadModel({ ...counts, suggestions_new_reply_count });
  }

  private async load(): Promise<void> {
    cancelTokenPool.cancel(this);
    await formClient.get('api/user/notifications/stats', {
      bind: this,
      options: optionV2,
      params: { im_token: this.imToken, type: userInfoManager.role === 'Designer' ? 'company' : 'user' },
      callBack: (reply) => {
        this.counts = new UserUnreadModel(reply);
        badge.set(this.counts.unread_notification_count);
      },
      errorCallBack: () => {
        this.counts = new UserUnreadModel();
      },
    });
  }
}

export const userUnreadManager = new UserUnreadManager();
