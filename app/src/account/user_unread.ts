import { cancelTokenPool, int, Model } from '@atrio/network';
import { badge } from '@atrio/plugins';
import { observableRef } from 'mobx';
import { formClient, optionV2, whenPlatformIsBack } from '../network';
import { onSignIn, onSignOut } from '../user/session';
import { userInfoManager } from '../user/user_info_manager';

class UserUnreadModel extends Model({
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
  private stopWaiting = () => {};

  constructor() {
    onSignIn(() => this.load());
    onSignOut(() => {
      this.stop();
      this.counts = new UserUnreadModel();
      badge.set(0);
    });
  }

  /** The user has just seen something: so many are left, until the platform says it. */
  change(counts: Partial<UserUnreadModel>): void {
    this.counts = new UserUnreadModel({ ...this.counts, ...counts });
  }

  /** The user has opened an answer to a suggestion. */
  setUnFeedback(): void {
    const count = this.counts.suggestions_new_reply_count;
    this.change({ suggestions_new_reply_count: Math.max(0, count - 1) });
  }

  /** Counts anew. What is known stays when that fails, until the platform is back. */
  async load(): Promise<void> {
    this.stop();
    await formClient.get('api/user/notifications/stats', {
      bind: this,
      options: optionV2,
      params: { im_token: this.imToken, type: userInfoManager.role === 'Designer' ? 'company' : 'user' },
      callBack: (reply) => {
        this.counts = new UserUnreadModel(reply);
        badge.set(this.counts.unread_notification_count);
      },
      errorCallBack: () => {
        this.stopWaiting = whenPlatformIsBack(() => void this.load());
      },
    });
  }

  private stop(): void {
    cancelTokenPool.cancel(this);
    this.stopWaiting();
  }
}

export const userUnreadManager = new UserUnreadManager();
