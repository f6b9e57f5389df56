/*
 * Drives the message centre: it holds the chosen tab, the state behind five lists and the unread
 * counts for their badges. A tab tap logs the visit, stores the index and then lets refresh decide
 * how that list is brought up to date. A change of user empties what was loaded and runs the same
 * refresh for the tab that is open. The tab index ties everything together, so titles, counts,
 * lists and page records have to keep one order.
 */
import { BaseController } from '@atrio/toolkit';
import { computed, observable } from 'mobx';
import { userUnreadManager } from '../../account/user_unread';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { messagePages } from '../../ui/page_records';
import { onUserChange, userInfoManager } from '../../user';
import { ChatListController } from './chat_list_controller';
import { CommentMessages } from './comment_messages';
import { ConsultListController } from './consult_list_controller';
import { Notifications } from './notifications';
import { PushMessages } from './push_messages';

/**
 * The position is the tab's identity: 1 is the pushes here, in unreadCounts, in refresh and among
 * the children of the pager. Moving a title means moving its partners too.
 */
export const messageTabs = ['評論', '推播', '訊息', '私訊', '通知'];

/** All that others and the platform tell the user. */
export class MessageMainController extends BaseController<'MessageMainPage'> {
  /**
   * Without an argument the push tab opens; ?? lets an explicit 0 through, so the comments can be
   * opened directly.
   */
  @observable accessor index = this.args.messageIndex ?? 1;
  readonly comments = new CommentMessages();
  readonly pushes = new PushMessages();
  readonly chats = new ChatListController(this.scope);
  readonly consults = new ConsultListController();
  readonly notifications = new Notifications();

  @computed get unreadCounts(): number[] {
    const { counts } = userUnreadManager;
    return [
      counts.unread_comment_notification_count,
      counts.unread_push_notification_count,
      counts.unread_im_notification_count,
      counts.unreply_messages_count,
      counts.unread_message_notifications,
    ];
  }

  override onReady(): void {
    this.scope.own(onUserChange(this.startAnew));
    // Not awaited, so the refresh below works with the counts held at that moment.
    void userUnreadManager.load();
    this.refresh();
  }

  /** Nothing of the last user's stays. */
  private readonly startAnew = (): void => {
    for (const { list } of [this.comments, this.pushes, this.notifications]) list.reset();
    this.consults.forget();
    this.refresh();
  };

  readonly onTabBarItemClick = (index: number): void => {
    FirebaseEventV2.messageElement(`tab_${messageTabs[index]}`);
    FirebaseEvent.logScreenView(messagePages[index]);
    // Has to come before refresh, which reads the index from the field and not from an argument.
    this.index = index;
    this.refresh();
    void userUnreadManager.load();
  };

  /** Each tab keeps its list; one with news begins again. */
  private refresh(): void {
    const { index } = this;
    if (index === 2) return this.chats.onTabTap();
    if (index === 3) return this.consults.onRefresh();
    // The two gaps keep the notifications at 4; tabs 2 and 3 have already returned above.
    const list = [this.comments, this.pushes, undefined, undefined, this.notifications][index]?.list;
    // Visitors are asked to sign in, in place of the comments.
    if (!list || (index === 0 && !userInfoManager.isLogin)) return;
    // The first branch that fits wins. A list that has not loaded gets retry, whatever its count;
    // loaded pushes with 3 unread get ask; loaded pushes with 0 unread and some items are left as
    // they are.
    if (!list.hasLoaded) list.retry();
    else if (this.unreadCounts[index] > 0) void list.ask({});
    else if (index === 0 || !list.items.length) void list.refresh();
    // Stands after the branches because they read the same count: zeroed earlier, the tab would
    // never seem to have news.
    if (index === 4) userUnreadManager.change({ unread_message_notifications: 0 });
  }
}
