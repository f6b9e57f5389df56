/*
 * Checks who hears an event, how often and in what order, with a new bus for each test.
 * Subscribers are known by identity: the same one may register for several names, but once for
 * each.
 */
import { expect, test } from 'vitest';
import { NotificationManager } from './notification_manager';

interface Events {
  Shown: boolean;
  Refresh: undefined;
}

test('each subscriber hears once, in order, with its first callback', () => {
  const bus = new NotificationManager<Events>();
  const heard: unknown[] = [];
  const [page, list] = [{}, {}];
  bus.add('Shown', page, (shown) => heard.push(['page', shown]));
  bus.add('Shown', list, (shown) => heard.push(['list', shown]));
  // Ignored, since `page` already has a registration for this name.
  bus.add('Shown', page, () => heard.push('second callback'));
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
  const endFirst = bus.add('Refresh', 1, () => {
    heard.push('first');
    // Leaves the running delivery as it is, because `remove` stores a new list while `send` walks
    // through the old one; the same holds for the `add` that follows.
    endFirst();
    bus.add('Refresh', 3, () => heard.push('late'));
  });
  bus.add('Refresh', 2, () => heard.push('second'));
  bus.send('Refresh');
  bus.send('Refresh');
  expect(heard).toEqual(['first', 'second', 'second', 'late']);
});
