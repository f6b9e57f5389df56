const twoDigits = (value: number) => String(value).padStart(2, '0');

/** A time in a video; whether it shows hours depends on the whole video. */
export function showPosition(position: number, duration: number): string {
  const seconds = Math.trunc(position);
  const parts = [Math.trunc(seconds / 60) % 60, seconds % 60];
  if (duration >= 3600) parts.unshift(Math.trunc(seconds / 3600));
  return parts.map(twoDigits).join(':');
}

const pixelsPerSecond = 10;

/** Where a sideways drag of so many pixels leads to, in whole seconds from where it began. */
export const seekPosition = (start: number, pixels: number) => start + Math.trunc(pixels / pixelsPerSecond);
