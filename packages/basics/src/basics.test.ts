/*
 * Checks the clock, the event bus and the date functions as the package's index exports them. The
 * clock is one shared object, so its source is put back after each clock test, while each bus test
 * builds its own bus. Dates are made and printed in local time, so the expected texts do not
 * depend on the machine's zone.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { clock, DateManager, driveClock, formatDate, NotificationManager } from './index';

describe('clock', () => {
  // Without this the driven source would stay in the shared clock for the tests that follow.
  afterEach(() => clock.use());

  test('a driven clock runs each timer at its own time, and what it resolves before the next', async () => {
    const time = driveClock(0);
    const log: string[] = [];
    const end = clock.every(400, () => log.push(`tick ${clock.now()}`));
    // Its text shows the time at which the promise's callback runs: were the clock moved on to 800
    // first, it would read "waited 800".
    clock.wait(500).then(() => log.push(`waited ${clock.now()}`));
    const cancel = clock.after(700, () => log.push('never'));
    cancel();
    // The end counts as reached, so the tick due at exactly 800 still runs.
    await time.advance(800);
    end();
    // Goes on to 1600, where ticks at 1200 and 1600 would show up if `end` had not worked.
    await time.advance(800);
    expect(log).toEqual(['tick 400', 'waited 500', 'tick 800']);
  });
});

describe('NotificationManager', () => {
  interface Events {
    Shown: boolean;
    Refresh: undefined;
  }

  test('each subscriber hears once, in order, with its first callback', () => {
    const bus = new NotificationManager<Events>();
    const heard: unknown[] = [];
    // Both are empty, yet they are two subscribers, as the bus compares identity and not content.
    const [page, list] = [{}, {}];
    bus.add('Shown', page, (shown) => heard.push(['page', shown]));
    bus.add('Shown', list, (shown) => heard.push(['list', shown]));
    bus.add('Shown', page, () => heard.push('second callback'));
    // The count of 0 shows that an event without an argument passes nothing, not even `undefined`.
    bus.add('Refresh', page, (...args) => heard.push(['refresh', args.length]));
    bus.send('Shown', false);
    bus.remove(page, 'Shown');
    bus.send('Shown', true);
    bus.send('Refresh');
    expect(heard).toEqual([
      ['page', false],
      ['list', false],
      ['list', true],
      ['refresh', 0],
    ]);
  });

  test('who comes or goes during a delivery counts from the next one', () => {
    const bus = new NotificationManager<Events>();
    const heard: string[] = [];
    // The callback may use `endFirst` because it first runs in `send`, when the constant is
    // already set.
    const endFirst = bus.add('Refresh', 1, () => {
      heard.push('first');
      endFirst();
      bus.add('Refresh', 3, () => heard.push('late'));
    });
    bus.add('Refresh', 2, () => heard.push('second'));
    bus.send('Refresh');
    bus.send('Refresh');
    // The first delivery reaches «first» and «second», the other one «second» and «late».
    expect(heard).toEqual(['first', 'second', 'second', 'late']);
  });
});

describe('dates', () => {
  // Months count from 0, so 2 is March.
  const date = new Date(2024, 2, 7, 9, 5, 3, 7);

  test.each([
    ['yyyy-MM-dd HH:mm:ss.SSS', '2024-03-07 09:05:03.007'],
    ['yyyyMMddHH', '2024030709'],
    ['yyyy年M月d日', '2024年3月7日'],
  ])('%s', (pattern, text) => expect(formatDate(date, pattern)).toBe(text));

  test.each([
    ['local day', { dateStr: '2024-03-07' }, '2024-03-07 00:00'],
    ['local time', { dateStr: '2024-03-07 09:05:03' }, '2024-03-07 09:05'],
    ['milliseconds win', { dateStr: '2020-01-01', milliseconds: date.getTime() }, '2024-03-07 09:05'],
    ['nothing given', {}, ''],
    ['no date', { dateStr: '昨天' }, ''],
  ])('timeTransform: %s', (_, given, text) => {
    expect(DateManager.timeTransform('yyyy-MM-dd HH:mm', given)).toBe(text);
  });

  test('a text with a zone means that moment', () => {
    const text = DateManager.timeTransform('yyyy-MM-dd HH:mm', { dateStr: '2024-03-07T09:05:03+08:00' });
    // 09:05 at +08:00 is 01:05 UTC; formatting that moment locally gives the expected text in
    // whatever zone the test runs.
    expect(text).toBe(formatDate(new Date(Date.UTC(2024, 2, 7, 1, 5)), 'yyyy-MM-dd HH:mm'));
  });
});
