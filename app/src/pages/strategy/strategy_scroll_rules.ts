// How the three moving parts of the guide go together, in numbers. The header slides away first: a little faster
// than the items scroll under it, and twice as fast as the directory. All lengths are in pixels.

const perContent = 1.2;
const perDirectory = 2;

/** How far the items have moved inside their panel, which itself moves up as the page scrolls. */
export const contentOffset = (scrollTop: number, headerHeight: number) =>
  Math.max(scrollTop / (1 + perContent), scrollTop - headerHeight);

/** The opposite: where the page stands when the items have moved so far. */
export const scrollTopOf = (content: number, headerHeight: number) =>
  content + Math.min(perContent * content, headerHeight);

/** How far the header has slid away; whichever list is further decides. */
export const headerOffset = (content: number, directory: number, headerHeight: number) =>
  Math.min(Math.max(perContent * content, perDirectory * directory), headerHeight);

/** The app bar keeps the header's colour for two thirds of the header's way. */
export const appBarProgressAt = (header: number, headerHeight: number) =>
  Math.min(Math.max((3 * header) / headerHeight - 2, 0), 1);

type Scrolled = { offset: number; end: number };

/** Where the directory goes when the items move on to `next`: both reach their ends together, without a jump. */
export function followContent(directory: Scrolled, content: Scrolled, next: number): number {
  if (next <= 0) return 0;
  if (next >= content.end) return directory.end;
  if (next <= content.offset) return (directory.offset * next) / content.offset;
  const share = (next - content.offset) / (content.end - content.offset);
  return directory.offset + (directory.end - directory.offset) * share;
}

/** The last section whose top has reached the top of the panel. */
export const sectionAt = (anchors: readonly number[], content: number) =>
  Math.max(
    anchors.findLastIndex((anchor) => anchor <= content + 1),
    0,
  );
