/*
 * Draws a sample of the pictures named in a generated world and parses each in a browser.
 */
import { expect, test } from 'vitest';
import { createWorld } from '../world';
import { drawPicture } from '.';

test('the pictures that the world names are there, well-formed and without broken numbers', () => {
  const paths = [
    ...new Set(JSON.stringify(createWorld(1, Date.UTC(2026, 4, 20))).match(/\/pictures\/[^"\\]+/g)),
  ];
  // All rooms would take long and differ little.
  const isRoom = (path: string) => path.startsWith('/pictures/room/');
  const chosen = [
    ...paths.filter((path) => !isRoom(path)),
    ...paths.filter(isRoom).filter((_, index) => index % 17 === 0),
  ];
  // The third piece of a path is its kind, and all eight have to be in the sample.
  expect(new Set(chosen.map((path) => path.split('/')[2])).size).toBe(8);

  // An undrawn picture becomes an empty string, which fails to parse. NaN in path data is still
  // well-formed XML, hence the text search.
  const broken = chosen.filter((path) => {
    const body = drawPicture(path) ?? '';
    const drawing = new DOMParser().parseFromString(body, 'image/svg+xml');
    return (
      drawing.documentElement.tagName !== 'svg' ||
      drawing.querySelector('parsererror') ||
      /NaN|Infinity|undefined/.test(body)
    );
  });
  expect(broken).toEqual([]);
});
