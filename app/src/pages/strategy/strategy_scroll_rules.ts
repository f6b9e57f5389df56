import { clamp } from '@atrio/basics';

// How the three moving parts of the guide go together, in numbers. The header slides away first: a little faster
// than the items scroll in the panel under it, and twice as fast as the directory. The page scrolls by both, the
// header's way and the items'. All lengths are in pixels.

const perItems = 1.2;
const perDirectory = 2;

/** How far the page has scrolled when the items and the directory stand at these offsets in the panel. */
export const pageOffset = (items: number, directory: number, headerHeight: number) =>
  items + Math.min(Math.max(perItems * items, perDirectory * directory), headerHeight);

/** How far the header has slid away; whichever list is further decides. The items have gone the rest. */
export const headerOffset = (page: number, directory: number, headerHeight: number) =>
  Math.min(Math.max((page * perItems) / (1 + perItems), perDirectory * directory), page, headerHeight);

/** The app bar keeps the header's colour for two thirds of the header's way. */
export const appBarProgressAt = (header: number, headerHeight: number) =>
  clamp((3 * header) / headerHeight - 2, 0, 1);

type Scrolled = { offset: number; end: number };

/** A directory that was moved by itself makes up for two thirds of that while the page scrolls so far. */
const catchUpWay = 400;

/** Where the directory goes when the page moves on to `next`: both reach their ends together, without a jump. */
export function followPage(directory: Scrolled, page: Scrolled, next: number, headerHeight: number): number {
  const placeAt = (offset: number) => (directory.end * offset) / page.end;
  const isBack = next < page.offset;
  // The header still hangs on the directory, too: it must go neither back nor ahead of the finger.
  if (next < pageOffset(headerHeight / perItems, 0, headerHeight))
    return isBack ? (directory.offset * next) / page.offset : Math.max(directory.offset, placeAt(next));

  const lead = directory.offset - placeAt(page.offset);
  const way = isBack ? catchUpWay : Math.min(catchUpWay, page.end - page.offset);
  return placeAt(next) + lead * Math.max(1 - Math.abs(next - page.offset) / way, 0);
}

/** The last section whose top has reached the top of the panel. */
export const sectionAt = (anchors: readonly number[], items: number) =>
  Math.max(
    anchors.findLastIndex((anchor) => anchor <= items + 1),
    0,
  );
