/*
 * Checks the scrolling rules as plain numbers, without a browser. The first cases turn list
 * offsets into a page offset and back; later ones walk followPage along a page in small steps.
 */
import { expect, it } from 'vitest';
import { appBarProgressAt, followPage, headerOffset, pageOffset, sectionAt } from './strategy_scroll_rules';

const header = 232;

it.each([
  ['the items by 10', 10, 0, 12],
  ['the directory by 10', 0, 10, 20],
  ['the items to the end of the header', 200, 0, header],
  ['the directory beyond it', 0, 300, header],
  ['both', 100, 30, 120],
])('slides the header away with %s', (_what, items, directory, expected) => {
  // With the items at 10 the header goes 1.2 × 10 = 12, so the page stands at 22, and 22 × 1.2 /
  // 2.2 gives the 12 back.
  const page = pageOffset(items, directory, header);
  expect(headerOffset(page, directory, header)).toBeCloseTo(expected);
  expect(page - expected).toBeCloseTo(items);
});

it('turns the app bar plain over the last third', () => {
  const shares = [0, 0.5, 0.8, 1].map((share) => appBarProgressAt(share * header, header));
  expect(shares.map((share) => Number(share.toFixed(3)))).toEqual([0, 0, 0.4, 1]);
});

/** Scrolls the page by steps, and tells where header and directory stood after each. */
function scroll(from: { page: number; directory: number }, by: number, steps: number) {
  const page = { offset: from.page, end: 5000 };
  const directory = { offset: from.directory, end: 400 };
  return Array.from({ length: steps }, () => {
    const next = page.offset + by;
    // Needs the page's old offset to tell direction and distance, so page.offset may move on only
    // afterwards.
    directory.offset = followPage(directory, page, next, header);
    page.offset = next;
    return { header: headerOffset(next, directory.offset, header), directory: directory.offset };
  });
}

it('brings a directory that was scrolled by itself back to the place of the items, step by step', () => {
  // Up to page 422 the directory waits at 400; then each step takes 10/400 off its lead, and more
  // near the end. The last step reaches 4992 of 5000.
  const states = scroll({ page: header, directory: 400 }, 10, 476);
  expect(states.every((state) => state.header === header)).toBe(true);
  const moves = states.slice(1).map((state, index) => Math.abs(state.directory - states[index].directory));
  expect(Math.max(...moves)).toBeLessThan(12);
  expect(Math.abs(states[200].directory - (400 * (header + 2010)) / 5000)).toBeLessThan(5);
  expect(states.at(-1)?.directory).toBeGreaterThan(399);
});

it('lets the finger on the items pull the header out again that the directory has pushed away', () => {
  // The directory's 100 has pushed the header out by 200, all of the page's way. Going back it
  // shrinks in proportion, to 90 at page 180, and the header follows to 180.
  const states = scroll({ page: 200, directory: 100 }, -20, 10);
  expect(states.map((state) => Math.round(state.header))).toEqual([
    180, 160, 140, 120, 100, 80, 60, 40, 20, 0,
  ]);
  expect(states.at(-1)?.directory).toBe(0);
});

it('selects the last section whose top has come up', () => {
  // There is one pixel of tolerance: 299 already selects the section at 300.
  expect([0, 299, 300, 900].map((items) => sectionAt([0, 300, 700], items))).toEqual([0, 1, 1, 2]);
});
