/*
 * Runs `EditTextModel` on a driven clock, from a failed try to a countdown under a changed clock.
 */
import { clock } from '@atrio/basics';
import { driveClock } from '@atrio/basics/test/driven_clock';
import { expect, it, vi } from 'vitest';
import { EditTextModel } from './edit_text_model';

it('sends one code, then counts down for a minute; a failed try may be repeated at once', async () => {
  const time = driveClock();
  const input = new EditTextModel();
  const send = vi.fn(async () => false);
  await input.sendCode(send);
  expect(input.buttonText).toBe('發送');

  send.mockResolvedValue(true);
  // The second call meets `isSending`, the one after it the countdown; with the failed try that
  // makes two sends.
  await Promise.all([input.sendCode(send), input.sendCode(send)]);
  await input.sendCode(send);
  expect(send).toHaveBeenCalledTimes(2);

  const seen: string[] = [];
  // Adds up to 0, 1, 2, 59, 60 and 61 seconds.
  for (const seconds of [0, 1, 1, 57, 1, 1]) {
    await time.advance(seconds * 1000);
    seen.push(input.buttonText);
  }
  expect(seen).toEqual(['發送', '59 S', '58 S', '1 S', '0 S', '發送']);
  await input.sendCode(send);
  expect(send).toHaveBeenCalledTimes(3);

  // 1 + 30 seconds seem gone: 60 - 31 = 29.
  const away = vi.spyOn(clock, 'now').mockImplementation(() => time.now() + 30_000);
  await time.advance(1000);
  expect(input.buttonText).toBe('29 S');
  // The first tick moves `sentAt` back, the other ten count: 60 - 10 = 50.
  away.mockImplementation(() => time.now() - 3_600_000);
  await time.advance(11_000);
  expect(input.buttonText).toBe('50 S');
  away.mockRestore();
  time.release();
});
