/*
 * Asks for the same tips repeatedly on a driven clock, across a change of date.
 */
import { driveClock } from '@atrio/basics/test/driven_clock';
import { SpManager } from '@atrio/cache';
import { beforeAll, expect, it } from 'vitest';
import { imBubble } from './im_bubble';

const time = driveClock(new Date(2024, 2, 7, 23, 0));
beforeAll(() => SpManager.init());

it('shows each tip once a day', async () => {
  const ask = () => [
    imBubble.containWorks('7'),
    imBubble.containCompany('7'),
    imBubble.containCompanyQuote('7'),
  ];
  expect([ask(), ask()].flat()).toEqual([false, false, false, true, true, true]);
  // Contains the stored "7", so ids must be compared whole, not as text.
  expect(imBubble.containWorks('17')).toBe(false);
  // One hour from 23:00 reaches midnight, and the new date makes every tip unseen again.
  await time.advance(3_600_000);
  expect([ask(), ask()].flat()).toEqual([false, false, false, true, true, true]);
});
