import { random } from './random';

const unknown = 1 / 1.12;
const wide = [1 / 1.12, 1 / 1.22, 1 / 1.31];
const tall = [1 / 1.37, 1 / 1.47, 1 / 1.56];

/**
 * The ratio a picture is shown with in a waterfall: extreme ones are cut to one of three friendlier ones.
 * Each call draws anew, so draw once, when the item is read.
 */
export function imageAspectRatio(ratio: number): number {
  if (!ratio) return unknown;
  if (ratio > 1.2) return random.pick(wide)!;
  if (ratio < 1 / 1.4) return random.pick(tall)!;
  return ratio;
}
