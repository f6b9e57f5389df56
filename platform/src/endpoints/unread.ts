/*
 * Counts what a caller hasn't seen, by kind and in total. Comments, pushes and notifications are
 * compared with the time that markSeen has stored for their stream, while consultations and
 * replies to suggestions carry their own read marks.
 */
import { chatsOf, unreadFor } from '../chat/conversations';
import { callerUid } from '../chat/people';
import type { Call } from '../core/call';
import { day } from '../core/durations';
import { get } from '../core/endpoint';
import { perRun } from '../core/run';
import { commentsFor } from '../replies/comment_message';

type Stream = 'comments' | 'pushes' | 'notifications';

/** When somebody last looked at a list of messages. */
const lastLooks = perRun(() => new Map<string, number>());

export function markSeen({ run, ownerKey }: Call, stream: Stream): void {
  // The key must be built just as in `since` below, or a look is never found again. Callers
  // without an owner key are skipped, as they would all share one entry.
  if (ownerKey) lastLooks(run).set(`${stream} ${ownerKey}`, run.now());
}

export const unreadEndpoints = [
  get('api/user/notifications/stats', (call) => {
    const { run, world, user, ownerKey } = call;
    // For a list never looked at, the last three days count as unread.
    const since = (stream: Stream) => lastLooks(run).get(`${stream} ${ownerKey}`) ?? world.now - 3 * day;

    const comments = user ? commentsFor(world, user, since('comments')).length : 0;
    const pushes = world.pushes.filter((item) => item.sentAt > since('pushes')).length;
    const notifications = world.notifications.filter(
      (item) => item.userId === user?.id && item.createdAt > since('notifications'),
    ).length;
    const uid = callerUid(call);
    const chats = chatsOf(world, uid).reduce((sum, chat) => sum + unreadFor(chat, uid), 0);
    // Consultations count for a designer who asks as the company; otherwise they are 0.
    const isCompany = user?.role === 'designer' && call.fields.text('type') === 'company';
    const consultations = isCompany
      ? world.consultations.filter((item) => item.companyId === user.companyId && !item.isRead).length
      : 0;
    const suggestions = world.suggestions.filter(
      (item) => item.userId === user?.id && item.reply && !item.isReplyRead,
    ).length;

    // Replies to suggestions stay out of the total: 2 comments, 1 push, 3 chat messages and 1
    // reply give 6.
    return {
      unread_notification_count: comments + pushes + notifications + chats + consultations,
      unread_comment_notification_count: comments,
      unread_push_notification_count: pushes,
      unread_im_notification_count: chats,
      unreply_messages_count: consultations,
      unread_message_notifications: notifications,
      suggestions_new_reply_count: suggestions,
    };
  }),
];
