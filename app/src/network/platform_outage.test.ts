/*
 * Takes the wait for the platform through four stages on a clock that the test drives, with
 * `fetch` answering whatever `answer` holds at that moment. The stages share the module's state,
 * so their order counts: the third needs the return that the second has brought about.
 */
import { driveClock } from '@atrio/basics/test/driven_clock';
import { SpManager } from '@atrio/cache';
import { beforeAll, expect, it, vi } from 'vitest';
import { whenPlatformIsBack } from './platform_outage';

const time = driveClock();
beforeAll(() => SpManager.init());

it('asks once for all who wait, as long as somebody does, and tells those whom an outage has kept waiting', async () => {
  let answer: unknown = { time: 1 };
  const ask = vi.fn(async () => Response.json(answer));
  vi.stubGlobal('fetch', ask);
  const retried: string[] = [];
  const wait = (name: string, retry = () => {}) =>
    whenPlatformIsBack(() => {
      retried.push(name);
      retry();
    });

  wait('what has failed for another reason');
  await time.advance(60_000);
  expect([ask.mock.calls.length, retried]).toEqual([1, []]);

  ask.mockClear();
  answer = '<h1>Sign in to this hotspot</h1>';
  const names = Array.from({ length: 20 }, (_, index) => `part ${index}`);
  // Part 0 is called off at once and part 1's retry calls off part 2, so neither is retried.
  const ends = names.map((name) => wait(name, () => ends[2]()));
  ends[0]();
  await time.advance(9000);
  wait('a late one');
  // Asked at 0, 3, 6 and 9 seconds, once for all 20.
  expect(ask).toHaveBeenCalledTimes(4);
  answer = { time: 1 };
  await time.advance(3000);
  expect(retried).toEqual(['part 1', ...names.slice(3), 'a late one']);

  retried.length = 0;
  wait('what failed of the outage, but took its time');
  await time.advance(3000);
  expect(retried).toHaveLength(1);
  // Now 23 seconds after the return, past the aftermath of 15.
  await time.advance(20_000);
  wait('what has failed since');
  await time.advance(60_000);
  expect(retried).toHaveLength(1);

  ask.mockClear();
  answer = {};
  const end = wait('whoever has gone');
  await time.advance(3000);
  end();
  await time.advance(60_000);
  expect(ask).toHaveBeenCalledTimes(2);
});
