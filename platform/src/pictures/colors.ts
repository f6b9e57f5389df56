// Colours are "#rrggbb" texts.

const channel = (color: string, place: number): number => Number.parseInt(color.slice(place, place + 2), 16);

/** `share` 0 gives the first colour, 1 the second. */
export function mix(one: string, other: string, share: number): string {
  let result = '#';
  for (const place of [1, 3, 5]) {
    const value = Math.round(channel(one, place) * (1 - share) + channel(other, place) * share);
    result += value.toString(16).padStart(2, '0');
  }
  return result;
}

// Daylight is a little warm, shade a little brown: pure white and black look like plastic.
export const lighten = (color: string, share: number): string => mix(color, '#fffaf0', share);
export const darken = (color: string, share: number): string => mix(color, '#2c211b', share);

/** How light a colour looks, 0 to 1. */
export const lightness = (color: string): number =>
  (channel(color, 1) * 0.3 + channel(color, 3) * 0.59 + channel(color, 5) * 0.11) / 255;
