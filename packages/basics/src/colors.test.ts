/*
 * Checks that texts and numbers become CSS colours, with alpha moved to the end, and unreadable
 * texts `transparent`.
 */
import { expect, test } from 'vitest';
import { CM, hex, hexStr, rgb } from './colors';

// Index -1 counts from the end of the 15 placeholders, which is index 14.
test.each([
  [rgb('255,0,0'), '#ff0000'],
  [rgb('a,b,c'), '#000000'],
  [rgb('1,2'), 'transparent'],
  [hexStr('#4cd964'), '#4cd964'],
  [hexStr('804cd964'), '#4cd96480'],
  [hexStr('green'), 'transparent'],
  [hex(0xff25c489, 1.5), '#25c489'],
  [hex(0, -1), '#00000000'],
  [CM.randomWithIndex(-1), CM.randomWithIndex(14)],
])('colour %s', (color, expected) => expect(color).toBe(expected));
