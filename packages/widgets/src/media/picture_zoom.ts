import { clamp } from '@atrio/basics';
// How a picture is zoomed, moved and slid away: numbers in, numbers out.

export type Point = { x: number; y: number };
type Size = { width: number; height: number };

/** How large a picture is drawn, and where its middle lies, in pixels from the middle of its page. */
export type Zoom = Point & { scale: number };

export const atRest: Zoom = { x: 0, y: 0, scale: 1 };

/** Two fingers can squeeze a picture to this; let go, it grows back. */
const smallestScale = 0.5;

export const scaleAfterDoubleTap = (scale: number) => ({ 1: 2, 2: 3 })[scale] ?? 1;

/** Zooms so that what lies under `point` stays there. */
export function zoomAround({ x, y, scale: from }: Zoom, point: Point, scale: number): Zoom {
  const growth = scale / from;
  return { scale, x: point.x + (x - point.x) * growth, y: point.y + (y - point.y) * growth };
}

/** Two fingers that were at `before` are now at `after`. */
export function pinch(zoom: Zoom, before: [Point, Point], after: [Point, Point], maxScale: number): Zoom {
  const growth = distance(...after) / Math.max(1, distance(...before));
  const from = middle(...before);
  const to = middle(...after);
  const zoomed = zoomAround(zoom, from, clamp(zoom.scale * growth, smallestScale, maxScale));
  return { ...zoomed, x: zoomed.x + to.x - from.x, y: zoomed.y + to.y - from.y };
}

const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);
const middle = (a: Point, b: Point) => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });

/** How far a zoomed picture can be moved to either side before its edge comes in. */
export function freedom(picture: Size, page: Size, scale: number): Point {
  const fit = Math.min(page.width / picture.width, page.height / picture.height) || 0;
  return {
    x: Math.max(0, (picture.width * fit * scale - page.width) / 2),
    y: Math.max(0, (picture.height * fit * scale - page.height) / 2),
  };
}

/** Where a picture comes to rest once it is let go. */
export function settle(zoom: Zoom, picture: Size, page: Size): Zoom {
  if (zoom.scale <= 1) return atRest;
  const { x, y } = freedom(picture, page, zoom.scale);
  return { scale: zoom.scale, x: clamp(zoom.x, -x, x), y: clamp(zoom.y, -y, y) };
}

/** A pan let go at this speed, in pixels a second, glides on. */
const glideSpeed = 400;
const glideDistance = 100;

export function glide(zoom: Zoom, speed: Point): Zoom {
  const pace = Math.hypot(speed.x, speed.y);
  if (pace < glideSpeed) return zoom;
  const push = glideDistance / pace;
  return { ...zoom, x: zoom.x + speed.x * push, y: zoom.y + speed.y * push };
}

/** A picture dragged off its place: up or down only, since sideways drags turn the page. */
export function slideAway(drag: Point, page: Size, maxSideways = Number.POSITIVE_INFINITY) {
  const isRefused = Math.abs(drag.y) < 1.5 * Math.abs(drag.x);
  const share = Math.hypot(drag.x, drag.y) / Math.hypot(page.width, page.height);
  return {
    zoom: isRefused ? atRest : { ...drag, scale: Math.max(0.8, 1 - share) },
    /** Of the black behind the picture. */
    opacity: isRefused ? 1 : clamp(1 - Math.abs(drag.y) / page.height, 0, 1),
    /** Let go here, the picture closes. */
    closes: !isRefused && share > 1 / 6 && Math.abs(drag.x) <= maxSideways,
  };
}
