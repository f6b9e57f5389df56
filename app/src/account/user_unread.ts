import { int, Model } from '@atrio/network';
import { badge } from '@atrio/plugins';
import { LatestRequest } from '@atrio/toolkit';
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
  private readonly latest = new LatestRequest();
  private stopWaiting = () => {};

  constructor() {
    onSignIn(() => this.load());
    onSignOut(() => {
      this.stop();
      this.counts = new UserUnreadModel();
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
    const params = { im_token: this.imToken, type: userInfoManager.role === 'Designer' ? 'company' : 'user' };
    const outcome = await this.latest.run((bind) =>
      formClient.get('api/user/notifications/stats', { params, options: optionV2, bind }),
    );
    if (outcome === 'superseded') return;
    if ('error' in outcome) {
      this.stopWaiting = whenPlatformIsBack(() => void this.load());
      return;
    }
    this.counts = new UserUnreadModel(outcome.answer);
    badge.set(this.counts.unread_notification_count);
  }

  private stop(): void {
    this.latest.cancel();
    this.stopWaiting();
  }
}

export const userUnreadManager = new UserUnreadManager();
