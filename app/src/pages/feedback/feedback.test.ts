/*
 * Tests sending feedback and reading the answers to it, with the controllers opened on a ground
 * that plays the platform. The first case walks one page through its complaints up to the thanks,
 * the second follows the unread count.
 */
import { ToastManager } from '@atrio/toolkit';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { userUnreadManager } from '../../account/user_unread';
import { FeedbackController } from './feedback_controller';
import { FeedbackListController } from './feedback_list_controller';

const ground = await startGround();
/**
 * Replaced by a silent spy for the whole file, so the texts can be checked without drawing a
 * toast.
 */
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();

it('says what is missing, one thing after the other', async () => {
  const page = ground.open('FeedbackPage', {}, () => new FeedbackController());
  // The entries add up on the same page, so a step relies on those before it and their order
  // matters. The space after the last address is deliberate: it must not count as a fault.
  const steps: [Partial<FeedbackController>, string][] = [
    [{}, '請輸入反饋內容'],
    [{ opinion: '想看更多老屋' }, '請勾選服務條款'],
    [{ isAgree: true }, '請輸入聯繫方式'],
    [{ contact: '02-2345-6789' }, '請輸入正確的聯繫方式'],
    [{ contact: 'home@example' }, '請輸入正確的聯繫方式'],
    [{ contact: 'home@example.com ' }, '感謝你的反饋'],
  ];
  for (const [entered, answer] of steps) {
    Object.assign(page, entered);
    await page.sendSelect();
    expect(toast).toHaveBeenLastCalledWith(answer);
  }
  // The page has closed itself after the thanks.
  expect(ground.pages).toEqual(['TabPage']);
});

it('counts an answer as read once, however often it is opened', async () => {
  await ground.signIn('homeOwner');
  const page = ground.open('FeedbackListPage', {}, () => new FeedbackListController());
  void page.list.refresh();
  await vi.waitFor(() => expect(page.list.items.length).toBe(2));
  await ground.order({
    path: 'api/user/notifications/stats',
    body: { suggestions_new_reply_count: 2 },
  });
  await userUnreadManager.load();
  const answered = page.list.items.find(({ reply }) => reply)!;

  await ground.order({ path: 'api/suggestions/read', status: 500 });
  // The first opening meets the 500 and the count stays 2; the second gets through and makes it 1;
  // the third finds the answer read and takes nothing more off.
  for (const left of [2, 1, 1]) {
    await page.onListExtend(answered);
    expect(userUnreadManager.counts.suggestions_new_reply_count).toBe(left);
  }
  expect(answered.hasNewReply).toBe(false);
});
