/*
 * Works out the colours and surface kinds that a home's rooms are drawn with. The style supplies
 * base colours and the floors and walls it allows, the colour name supplies the accents, and
 * `random` chooses and blends among them. An evening tint, if wanted, goes over the finished
 * palette. The order of the calls to `random` matters: one added or moved shifts what the later
 * ones get.
 */
import { darken, lighten, lightness, mix } from './colors';
import type { ColorName, StyleName } from './picture_paths';
import type { SeededRandom } from './seeded_random';

type FloorKind = 'planks' | 'herringbone' | 'tiles' | 'stone' | 'concrete';
type WallKind = 'plain' | 'panels' | 'slats' | 'brick' | 'marble' | 'arch' | 'two_tone';

/**
 * Colours have to start with "#" and the other values must not, because the evening tint tells
 * them apart by that character.
 */
export type Palette = {
  style: StyleName;
  wall: string;
  /** The wall behind the main piece of furniture. */
  feature: string;
  /**
   * Lightened from the wall after its blending, so the two keep the same cast.
   */
  ceiling: string;
  floor: string;
  floorKind: FloorKind;
  wallKind: WallKind;
  wood: string;
  darkWood: string;
  fabric: string;
  accent: string;
  /** A second lively colour beside the accent. */
  second: string;
  cabinet: string;
  stone: string;
  metal: string;
  /**
   * Made from the style's own fabric even when the sofa takes the accent; the accent is blended in
   * with a weight of 0, 0.2 or 0.4.
   */
  rug: string;
  leaf: string;
};

type Base = {
  wall: string;
  floor: string;
  /**
   * One entry is picked per palette, so neither this list nor `walls` may be empty. Naming an
   * entry twice makes it likelier, as with brick in the industrial style.
   */
  floors: FloorKind[];
  walls: WallKind[];
  wood: string;
  darkWood: string;
  fabric: string;
  cabinet: string;
  stone: string;
  metal: string;
};

/**
 * The starting point of each style; wall, floor and wood are varied around it, while dark wood,
 * stone and metal are taken over as they stand.
 */
const bases: Record<StyleName, Base> = {
  modern: {
    wall: '#e6e3dd',
    floor: '#b79c7c',
    floors: ['planks', 'stone'],
    walls: ['plain', 'slats', 'marble'],
    wood: '#a78260',
    darkWood: '#4a3d35',
    fabric: '#c3beb5',
    cabinet: '#dad6ce',
    stone: '#d8d4cd',
    metal: '#2f2d2c',
  },
  nordic: {
    wall: '#f3f0e8',
    floor: '#d8bb92',
    floors: ['planks'],
    walls: ['plain', 'two_tone'],
    wood: '#d9b588',
    darkWood: '#9a7350',
    fabric: '#d5d0c5',
    cabinet: '#f1eee6',
    stone: '#e9e6df',
    metal: '#3c3a37',
  },
  japanese: {
    wall: '#efe5d2',
    floor: '#cda676',
    floors: ['planks'],
    walls: ['slats', 'plain'],
    wood: '#bd9161',
    darkWood: '#7b5636',
    fabric: '#e0d4bd',
    cabinet: '#d3b084',
    stone: '#d9d0c0',
    metal: '#4a4036',
  },
  muji: {
    wall: '#f4ecde',
    floor: '#d7b588',
    floors: ['planks'],
    walls: ['plain', 'arch'],
    wood: '#d2aa79',
    darkWood: '#a67c50',
    fabric: '#e8decb',
    cabinet: '#ecdfc8',
    stone: '#ebe4d8',
    metal: '#8b7a63',
  },
  industrial: {
    wall: '#bcb5ac',
    floor: '#8f7660',
    floors: ['concrete', 'planks'],
    walls: ['brick', 'plain', 'brick'],
    wood: '#92643f',
    darkWood: '#4b3527',
    fabric: '#a2623b',
    cabinet: '#4a4744',
    stone: '#a7a29b',
    metal: '#2a2827',
  },
  american: {
    wall: '#e5e2d8',
    floor: '#ab8058',
    floors: ['planks', 'herringbone'],
    walls: ['panels'],
    wood: '#9a6e47',
    darkWood: '#5d3f2a',
    fabric: '#e2dbcc',
    cabinet: '#f3f0e8',
    stone: '#e7e3da',
    metal: '#b08c4d',
  },
  french: {
    wall: '#f5eae1',
    floor: '#d0a77b',
    floors: ['herringbone'],
    walls: ['panels', 'arch'],
    wood: '#c89c6d',
    darkWood: '#8a6444',
    fabric: '#efe1d5',
    cabinet: '#f4eae0',
    stone: '#f0e8df',
    metal: '#c6a161',
  },
  luxury: {
    wall: '#e2d9cd',
    floor: '#e6dfd4',
    floors: ['stone', 'herringbone'],
    walls: ['marble', 'panels', 'slats'],
    wood: '#7d5a42',
    darkWood: '#47332a',
    fabric: '#cfc0ae',
    cabinet: '#b7a591',
    stone: '#eee8df',
    metal: '#c1954f',
  },
  chinese: {
    wall: '#f0e8d9',
    floor: '#94694a',
    floors: ['planks', 'stone'],
    walls: ['slats', 'plain'],
    wood: '#7f5236',
    darkWood: '#4c2f20',
    fabric: '#e7ddca',
    cabinet: '#8d6143',
    stone: '#ddd4c5',
    metal: '#3a2b23',
  },
  mixed: {
    wall: '#f3e9d8',
    floor: '#c89866',
    floors: ['planks', 'herringbone', 'tiles'],
    walls: ['two_tone', 'arch', 'plain'],
    wood: '#b57f4d',
    darkWood: '#6d452b',
    fabric: '#e5d6bd',
    cabinet: '#e9d9bc',
    stone: '#e8dfd0',
    metal: '#4c3f35',
  },
};

/**
 * Shades of each colour a visitor can choose, one of which becomes the accent. Every list needs at
 * least one.
 */
const accents: Record<ColorName, string[]> = {
  white: ['#f2eee6'],
  beige: ['#d9c5a8', '#cfb797'],
  grey: ['#9b9c9b', '#85888a'],
  black: ['#45413e', '#3a3a3d'],
  wood: ['#b98a5c', '#a87a4e'],
  green: ['#7d9177', '#5f7a68', '#98a581'],
  blue: ['#7390a8', '#587791', '#93aab4'],
  pink: ['#d9aea2', '#cf9c8f'],
  yellow: ['#d9ac58', '#cf9c44'],
  red: ['#a95443', '#b6614a'],
};
/**
 * Picked without regard to style or accent, so the second colour can come close to the accent.
 */
const seconds = ['#c4764f', '#d5a854', '#6f8a78', '#6d8798', '#b98977', '#8a6a50'];

/** All rooms of a home share one palette. */
export function makePalette(
  style: StyleName,
  color: ColorName,
  random: SeededRandom,
  isEvening = false,
): Palette {
  const base = bases[style];
  const accent = random.pick(accents[color]);
  // The weight stays at 0.25 or less, so that homes of one style differ slightly but keep its
  // character.
  const wall = mix(base.wall, random.pick(['#fffdf8', '#e9dfd0', '#dfe2e0']), random.between(0, 0.25));
  // Three floors in ten turn darker, the others lighter.
  const floor = random.chance(0.3)
    ? darken(base.floor, random.between(0.05, 0.22))
    : lighten(base.floor, random.between(0, 0.2));
  // The accent has to be seen: on the sofa and textiles, on the wall or on the cupboards.
  const place = random.pick(['fabric', 'feature', 'cabinet', 'fabric'] as const);
  // A pale accent goes on the feature wall undiluted, since blending in the wall's colour would
  // leave too little contrast.
  const isPale = lightness(accent) > 0.86;
  // The accent replaces just one of the three base colours. If `place` is "cabinet", the cupboards
  // take it, the fabric stays the style's and the feature wall equals the other walls. "fabric" is
  // listed twice, so textiles get it most often.
  const palette: Palette = {
    style,
    wall,
    feature: place === 'feature' ? mix(accent, wall, isPale ? 0 : 0.25) : wall,
    ceiling: lighten(wall, 0.55),
    floor,
    floorKind: random.pick(base.floors),
    wallKind: random.pick(base.walls),
    wood: mix(base.wood, random.pick(['#e0bd8c', '#8c6040']), random.between(0, 0.2)),
    darkWood: base.darkWood,
    fabric: place === 'fabric' ? accent : base.fabric,
    accent,
    second: random.pick(seconds),
    cabinet: place === 'cabinet' ? accent : base.cabinet,
    stone: base.stone,
    metal: base.metal,
    rug: mix(lighten(base.fabric, 0.35), accent, random.pick([0, 0.2, 0.4])),
    leaf: random.pick(['#5f7d55', '#6c8a5e', '#4f7156', '#7b9166']),
  };
  // The tint comes after all the random choices, so a home has the same floor, walls and accent by
  // day and in the evening. Values such as "nordic" or "planks" pass through unchanged.
  if (!isEvening) return palette;
  // Blue hour: everything but the lamps takes its colour.
  const tinted = Object.entries(palette).map(([name, value]) => [
    name,
    value.startsWith('#') ? mix(value, '#4a4a70', 0.26) : value,
  ]);
  // The cast restores the type that going through entries loses; it holds because names stay as
  // they were and colours remain strings.
  return Object.fromEntries(tinted) as Palette;
}
