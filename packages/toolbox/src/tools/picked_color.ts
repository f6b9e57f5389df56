/** Alpha, red, green and blue, each from 0 to 255. */
export type Argb = readonly [alpha: number, red: number, green: number, blue: number];
export type ReadoutMode = 'hex' | 'decimal' | 'percent';

/** What lies beside the picture, or couldn't be drawn in it. */
const nothing: Argb = [0, 0, 0, 0];

/** The magnifier shows so many pixels in each direction, beginning with the one under the finger. */
export const gridSize = 9;
export const gridCentre = (gridSize * gridSize - 1) / 2;

export function pixelColor({ width, height, data }: ImageData, x: number, y: number): Argb {
  if (!(x >= 0 && y >= 0 && x < width && y < height)) return nothing;
  const at = (Math.trunc(y) * width + Math.trunc(x)) * 4;
  return [data[at + 3], data[at], data[at + 1], data[at + 2]];
}

export const pixelColors = (picture: ImageData, x: number, y: number): Argb[] =>
  Array.from({ length: gridSize * gridSize }, (_, i) =>
    pixelColor(picture, x + (i % gridSize), y + Math.floor(i / gridSize)),
  );

const writers: Record<ReadoutMode, (channel: number) => string> = {
  hex: (channel) => channel.toString(16).padStart(2, '0'),
  decimal: String,
  percent: (channel) => `${Math.round((channel / 255) * 100)}%`,
};

export const readouts = (color: Argb, mode: ReadoutMode): string[] => color.map(writers[mode]);

/** As it goes to the clipboard. */
export function colorText(color: Argb, mode: ReadoutMode): string {
  const [alpha, ...others] = readouts(color, mode);
  if (mode === 'percent') return `${alpha} ${others.join('')}`;
  return [alpha, ...others].join(mode === 'hex' ? '' : ' ');
}
