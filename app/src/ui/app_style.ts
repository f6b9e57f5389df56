import { screenHeight, screenWidth } from '@atrio/toolkit';

/** Taller than 17:9; pages then widen their vertical gaps. */
export function isLongScreen(): boolean {
  const sides = [screenWidth(), screenHeight()];
  return Math.max(...sides) / Math.min(...sides) > 17 / 9;
}
