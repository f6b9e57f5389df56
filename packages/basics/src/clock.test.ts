/*
 * Checks that repeating, awaited and cancelled timers keep to their due times on a driven clock.
 */
import { expect, test } from 'vitest';
import { driveClock } from '../test/driven_clock';
import { clock } from './clock';

test('a driven clock runs each timer at its own time, and what it resolves before the next', async () => {
  const time = driveClock(0);
  const log: string[] = [];
  const end = clock.every(400, () => log.push(`tick ${clock.now()}`));
  void clock.wait(500).then(() => log.push(`waited ${clock.now()}`));
  const cancel = clock.after(700, () => log.push('never'));
  cancel();
  await time.advance(800);
  // Otherwise the next advance, up to 1600, would add ticks at 1200 and 1600.
  end();
  await time.advance(800);
  expect(log).toEqual(['tick 400', 'waited 500', 'tick 800']);
  time.release();
});
