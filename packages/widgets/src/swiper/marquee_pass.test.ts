/*
 * Checks `marqueePass`: at speed 30 a text covers 51.6 pixels a second, so 258 pixels take 5
 * seconds.
 */
import { expect, it } from 'vitest';
import { marqueePass } from './marquee_pass';

it('moves only a text that is too long, until its end is 10 pixels inside the line', () => {
  expect(marqueePass(100, 100, 30)).toBeUndefined();
  expect(marqueePass(258, 100, 30)).toEqual({ distance: 168, duration: 5000 });
  expect(() => marqueePass(258, 100, 0)).toThrow('must be greater than 0');
});
