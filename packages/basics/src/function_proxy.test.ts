/*
 * Checks on a driven clock that repeated calls put a debounced run off.
 */
import { expect, test } from 'vitest';
import { driveClock } from '../test/driven_clock';
import { clock } from './clock';
import { FunctionProxy } from './function_proxy';

test('a debounced target runs once, half a second after the last call', async () => {
  const time = driveClock();
  const runs: number[] = [];
  const proxy = new FunctionProxy(() => runs.push(clock.now()));
  for (let i = 0; i < 10; i++) {
    proxy.debounce();
    await time.advance(100);
  }
  await time.advance(1000);
  // Calls come at 0, 100 and so on to 900; each cancels the timer before it, so only the last
  // one's fires.
  expect(runs).toEqual([900 + 500]);
  time.release();
});
