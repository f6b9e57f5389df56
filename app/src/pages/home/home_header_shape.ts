import { clamp } from '@atrio/basics';

// The header is a box that is shorter than what is in it. Scrolling up first moves the content inside the box:
// the small banner of the selected companies folds away and the block about them comes in from below, while
// the feed stands still. Only then does the page move. All lengths are in design units.

/** The blocks with their titles: entrances, guide, selected companies. */
const entrances = 160;
const strategy = 388;
const cherryPick = 332;

/** The small banner, as wide as the screen without its margins. */
const cherryPickSmallHeight = (686 * 62) / 340;
/** With the room above it. */
export const cherryPickSmallBox = cherryPickSmallHeight + 48;

/** The top banner with the room above it. */
const topBannerHeight = 20 + 686 / 2.54;

/** Under the small banner. */
const gap = 6;

/** What one sees of the header at a time: all but the last block. */
export const maxHeaderHeight = (hasTopBanner: boolean) =>
  (hasTopBanner ? topBannerHeight : 0) + entrances + strategy + cherryPickSmallBox + gap;

/** How far the content moves inside the box until it shows its end, the small banner having gone. */
export const headerTravel = cherryPick - cherryPickSmallBox - gap;

type HeaderShape = {
  /** How far the content has moved inside the box. */
  travelled: number;
  /** What the small banner has lost of its height; it folds faster than the finger moves. */
  folded: number;
  /** How far the page itself is scrolled. */
  pageOffset: number;
};

/** The header's shape for a scroll position. */
export function headerShape(scrollTop: number): HeaderShape {
  const travelled = clamp(scrollTop, 0, headerTravel);
  return {
    travelled,
    folded: Math.min(1.5 * travelled, cherryPickSmallBox),
    pageOffset: Math.max(scrollTop - headerTravel, 0),
  };
}
