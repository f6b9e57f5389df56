/*
 * Takes one user through a good count, a failed one, two opened answers and a sign-out, with the
 * platform's answers ordered beforehand.
 */
import { badge } from '@atrio/plugins';
import { expect, it } from 'vitest';
import { startGround } from '../../test/start_ground';
import { signOut } from '../user';
import { userUnreadManager } from './user_unread';

const ground = await startGround();

it('counts what waits for the user, keeps that when it can’t be counted anew, and forgets it with the user', async () => {
  await ground.signIn('homeOwner');
  const body = { unread_notification_count: '3', suggestions_new_reply_count: 1 };
  await ground.order({ path: 'api/user/notifications/stats', body });
  await userUnreadManager.load();
  // From here counting fails: `load` returns before it touches `counts` or the badge, so 3 and 1
  // remain.
  await ground.order({ path: 'api/user/notifications/stats', status: 500 });
  await userUnreadManager.load();
  userUnreadManager.setUnFeedback();
  // The first call takes 1 to 0; this one stays there, because `setUnFeedback` stops at zero.
  userUnreadManager.setUnFeedback();
  expect(userUnreadManager.counts).toMatchObject({
    unread_notification_count: 3,
    suggestions_new_reply_count: 0,
  });
  expect(badge.get()).toBe(3);
  await signOut();
  expect(userUnreadManager.counts.unread_notification_count).toBe(0);
  expect(badge.get()).toBe(0);
});
