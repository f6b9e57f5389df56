/*
 * Pins the switch to hours at a duration of 3600, the dropping of fractions and drags cut toward
 * zero: -35 pixels give -3 seconds.
 */
import { expect, it } from 'vitest';
import { seekPosition, showPosition } from './play_times';

it.each([
  [3599, 3599, '59:59'],
  [3600, 3600, '01:00:00'],
  [5.9, 3600, '00:00:05'],
  [65, 300, '01:05'],
])('shows second %d of %d as %s', (position, duration, text) => {
  expect(showPosition(position, duration)).toBe(text);
});

it('seeks a second for every ten pixels', () => {
  expect([35, -35].map((pixels) => seekPosition(20, pixels))).toEqual([23, 17]);
});
