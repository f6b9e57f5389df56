/*
 * One MessageGroups gets a chat with falling ids, then the same chat grown at both ends, then one
 * with two messages swapped. The calls build on each other, since the instance remembers which
 * group a message went to.
 */
import { expect, test } from 'vitest';
import { Message } from '../../im/message';
import { MessageGroups } from './message_groups';

const messages = (from: number, count: number) =>
  Array.from({ length: count }, (_, index) => new Message({ id: from - index }));

test('groups stay as they are when messages come in at either end, and hold all in their order', () => {
  const groups = new MessageGroups();
  const first = messages(100, 30);
  const before = groups.of(first);
  // The 30 in the middle must be the same objects as before, for groups remember instances and not
  // ids.
  const longer = [...messages(103, 3), ...first, ...messages(70, 30)];
  const after = groups.of(longer);
  expect(after.flatMap((group) => group.messages)).toEqual(longer);
  // Thirty messages make groups of 8, 8, 8 and 6. Older ones fill up the last, newer ones open a
  // group of their own, so three of the four stay.
  expect(before.filter((group) => after.includes(group)).length).toBeGreaterThanOrEqual(before.length - 2);
  expect(Math.max(...after.map((group) => group.messages.length))).toBeLessThanOrEqual(8);

  const moved = [longer[1], longer[0], ...longer.slice(2)];
  expect(groups.of(moved).flatMap((group) => group.messages)).toEqual(moved);
});
