// The paths of all drawn pictures, built and read in one place. A path says everything about its picture, so
// that it can be drawn on request and never needs to be stored. It ends in .svg for the drawing itself, in .webp
// for a photo of it.

export const styleNames = [
  'modern',
  'nordic',
  'japanese',
  'muji',
  'industrial',
  'american',
  'french',
  'luxury',
  'chinese',
  'mixed',
] as const;
export type StyleName = (typeof styleNames)[number];

export const spaceNames = [
  'living',
  'dining',
  'kitchen',
  'bedroom',
  'study',
  'bathroom',
  'entrance',
  'balcony',
  'kids',
] as const;
export type SpaceName = (typeof spaceNames)[number];

const colorNames = [
  'white',
  'beige',
  'grey',
  'black',
  'wood',
  'green',
  'blue',
  'pink',
  'yellow',
  'red',
] as const;
export type ColorName = (typeof colorNames)[number];

/** Width and height in pixels. */
export const shapes = {
  '1x1': [900, 900],
  '3x4': [900, 1200],
  '2x3': [800, 1200],
  '4x5': [960, 1200],
  '4x3': [1200, 900],
  '3x2': [1200, 800],
  '16x9': [1280, 720],
  '2x1': [1200, 600],
  '3x1': [1200, 400],
  '6x1': [1200, 200],
} as const;
export type Shape = keyof typeof shapes;

/** `home` picks what all rooms of one home share, `view` what is special about this picture. */
export type RoomPicture = {
  style: StyleName;
  space: SpaceName;
  color: ColorName;
  shape: Shape;
  home: number;
  view: number;
};

export type PictureRequest =
  | ({ kind: 'room' } & RoomPicture)
  | ({ kind: 'site' } & RoomPicture)
  | { kind: 'panorama'; style: StyleName; color: ColorName; home: number }
  | { kind: 'plan' | 'portrait' | 'logo'; seed: number }
  | { kind: 'board'; style: StyleName; shape: Shape; seed: number }
  | { kind: 'banner'; name: string; shape: Shape };

type SizedPath = { url: string; width: number; height: number };

const sized = (url: string, [width, height]: readonly [number, number]): SizedPath => ({
  url,
  width,
  height,
});

export const roomPath = ({ style, space, color, shape, home, view }: RoomPicture): SizedPath =>
  sized(`/pictures/room/${style}/${space}/${color}/${shape}/${home}-${view}.webp`, shapes[shape]);

/** The same room while it is being built. */
export const sitePath = ({ style, space, color, shape, home, view }: RoomPicture): SizedPath =>
  sized(`/pictures/site/${style}/${space}/${color}/${shape}/${home}-${view}.webp`, shapes[shape]);

/** The whole room around the viewer: 360 degrees wide, 180 high. */
export const panoramaPath = (style: StyleName, color: ColorName, home: number): SizedPath =>
  sized(`/pictures/panorama/${style}/${color}/${home}.svg`, [2400, 1200]);

export const planPath = (seed: number): SizedPath => sized(`/pictures/plan/${seed}.svg`, [1200, 900]);
export const portraitPath = (seed: number): string => `/pictures/portrait/${seed}.webp`;
export const logoPath = (seed: number): string => `/pictures/logo/${seed}.webp`;

/** Samples of wood, stone, cloth and paint, laid out for a photo. */
export const materialBoardPath = (style: StyleName, shape: Shape, seed: number): SizedPath =>
  sized(`/pictures/board/${style}/${shape}/${seed}.webp`, shapes[shape]);

export const bannerPath = (name: string, shape: Shape): SizedPath =>
  sized(`/pictures/banner/${name}/${shape}.webp`, shapes[shape]);

/** The picture as a card needs it: 600 pixels wide. */
export const forCard = ({ url }: { url: string }): string => `${url}!w600`;

const isOneOf = <T extends string>(names: readonly T[], text: string): text is T =>
  (names as readonly string[]).includes(text);
const isShape = (text: string): text is Shape => Object.hasOwn(shapes, text);

const wholeNumber = /^(0|[1-9]\d{0,8})$/;
const readNumber = (text: string): number => (wholeNumber.test(text) ? Number(text) : Number.NaN);

/** What a path asks for; undefined when no picture has this path. */
export function readPicturePath(pathname: string): PictureRequest | undefined {
  // A suffix such as "!w600" asks for a width.
  const match = /^\/pictures\/([\w/-]+)\.(?:svg|webp)(?:![\w-]*)?$/.exec(pathname);
  if (!match) return undefined;
  const [kind, ...parts] = match[1].split('/');
  if (kind === 'room' || kind === 'site') {
    const [style, space, color, shape, numbers] = parts;
    if (parts.length !== 5 || !isOneOf(styleNames, style) || !isOneOf(spaceNames, space)) return undefined;
    if (!isOneOf(colorNames, color) || !isShape(shape)) return undefined;
    const [home, view, ...rest] = numbers.split('-').map(readNumber);
    if (rest.length > 0 || !Number.isInteger(home) || !Number.isInteger(view)) return undefined;
    return { kind, style, space, color, shape, home, view };
  }
  const last = parts.at(-1) ?? '';
  if (kind === 'banner') {
    return parts.length === 2 && isShape(last) ? { kind, name: parts[0], shape: last } : undefined;
  }
  const seed = readNumber(last);
  if (!Number.isInteger(seed)) return undefined;
  if (kind === 'panorama') {
    const [style, color] = parts;
    if (parts.length !== 3 || !isOneOf(styleNames, style) || !isOneOf(colorNames, color)) return undefined;
    return { kind, style, color, home: seed };
  }
  if (kind === 'board') {
    const [style, shape] = parts;
    return parts.length === 3 && isOneOf(styleNames, style) && isShape(shape)
      ? { kind, style, shape, seed }
      : undefined;
  }
  if ((kind === 'plan' || kind === 'portrait' || kind === 'logo') && parts.length === 1)
    return { kind, seed };
  return undefined;
}
