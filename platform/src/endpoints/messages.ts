// The message centre: what others wrote to the user, and what the platform has to tell.

import { ApiError } from '../core/api_error';
import type { Call } from '../core/call';
import { get } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { commentMessage, commentsFor } from '../replies/comment_message';
import { dayAndTime } from '../replies/taiwan_time';
import type { Notification } from '../world';
import { markSeen } from './unread';

export const messageEndpoints = [
  get('api/usercenter/messages', (call) => {
    const { world, user } = call;
    // Comments are looked up for a user, so a visitor is turned away here; the notifications below
    // answer without one.
    if (!user) throw new ApiError(403, '請先登入');
    // Opening the first page counts as having seen them all; later pages leave the mark alone.
    if (call.fields.int('page') <= 1) markSeen(call, 'comments');
    return pageOf(call, commentsFor(world, user), (item) => commentMessage(world, item));
  }),

  get('api/notifications', (call) => {
    const { world, user } = call;
    if (call.fields.int('page') <= 1) markSeen(call, 'notifications');
    // Without a user this compares with `undefined`, so a visitor sees no notification that
    // belongs to a user.
    const own = world.notifications.filter(({ userId }) => userId === user?.id);
    return pageOf(call, own, (item) => notification(call, item));
  }),
];

/**
 * The company may be gone: the logo is then empty. `unix_time` is in whole seconds, so
 * 1700000000999 ms becomes 1700000000.
 */
function notification({ world }: Call, item: Notification) {
  const company = world.companies.find(({ id }) => id === item.companyId);
  return {
    message_id: `${item.id}`,
    logo: company?.logo ?? '',
    subject: item.subject,
    content: item.content,
    created_at: dayAndTime(item.createdAt),
    button: item.button,
    unix_time: Math.floor(item.createdAt / 1000),
    company_id: `${item.companyId}`,
    link: item.link.url ?? '',
    full_number: item.fullNumber,
    template: item.template,
  };
}
