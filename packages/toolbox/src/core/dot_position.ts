// Where the floating button stands: its left and top, in pixels.
type Position = { x: number; y: number };
type Size = { width: number; height: number };

const dotSize = 55;
const margin = 10;
const firstMargin = 40;

/** The stored place, unless there is none or the screen has become too small for it. */
export function readDotPosition(stored: string, { width, height }: Size): Position {
  const [x, y, ...more] = stored.split(',').map((part) => (part.trim() ? Number(part) : Number.NaN));
  const isOnScreen = x <= width - dotSize && y <= height - dotSize;
  if (isOnScreen && !more.length) return { x, y };
  return { x: width - dotSize - firstMargin, y: height - dotSize - firstMargin };
}

/** Let go, it goes to the nearer side, and back onto the screen. */
export function dropDot({ x, y }: Position, { width, height }: Size): Position {
  const lowest = height - dotSize;
  return {
    x: x + dotSize / 2 < width / 2 ? margin : width - dotSize - margin,
    y: y > lowest ? lowest - margin : y < 0 ? margin : y,
  };
}
