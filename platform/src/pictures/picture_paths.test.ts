/*
 * Checks that a built path reads back to the same request and that near misses give no picture.
 */
import { expect, test } from 'vitest';
import { drawPicture } from '.';
import { readPicturePath, roomPath } from './picture_paths';

test('a path that was built is read back, with or without a size suffix', () => {
  const room = { style: 'nordic', space: 'living', color: 'green', shape: '4x3', home: 12, view: 3 } as const;
  const { url, width, height } = roomPath(room);
  expect(readPicturePath(url)).toEqual({ kind: 'room', ...room });
  expect(readPicturePath(`${url}!w600`)).toEqual({ kind: 'room', ...room });
  // The drawing has to have the very size that the path's builder promised.
  expect(drawPicture(url)).toContain(`viewBox="0 0 ${width} ${height}"`);
});

// Covers leading zeros, exponents, numbers over nine digits, wrong part counts and names that
// every object inherits. The banner called "constructor" does pass the path reader, so there the
// drawing function has to refuse it.
test.each([
  '/pictures/room/nordic/living/green/4x3/12-3.png',
  '/pictures/room/nordic/living/green/4x3/012-3.svg',
  '/pictures/room/nordic/living/green/4x3/1e2-3.svg',
  '/pictures/room/nordic/living/green/4x3/12.svg',
  '/pictures/room/nordic/living/green/4x3/12-3-4.svg',
  '/pictures/room/nordic/living/green/toString/12-3.svg',
  '/pictures/room/nordic/cellar/green/4x3/12-3.svg',
  '/pictures/room/nordic/living/green/4x3/../../12-3.svg',
  '/pictures/portrait/9999999999.svg',
  '/pictures/portrait/a/1.svg',
  '/pictures/banner/constructor/2x1.svg',
  '/pictures/',
  '/pictures/logo/1.svg/',
])('no picture: %s', (path) => {
  expect(drawPicture(path)).toBeUndefined();
});
