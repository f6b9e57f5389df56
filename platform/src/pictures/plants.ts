// Plants in pots and branches in vases.

import { type Canvas, type Range, shortText } from './canvas';
import { darken, lighten, mix } from './colors';
import type { Point } from './lens';
import type { Palette } from './room_palette';
import type { SeededRandom } from './seeded_random';

/**
 * `length`, `width` and `from` are in centimetres; `from` is the gap between the centre and the
 * start of the leaf.
 */
type Leaf = { angle: number; length: number; width: number; from: number };

/** Leaves around a point; angles count from straight up, in degrees, the light side brighter. */
export function drawLeaves(canvas: Canvas, at: Point, leaves: Leaf[], color: string): void {
  // Only the centre is projected. The leaves are laid out flat on the picture at its scale, so
  // they face the viewer from wherever the room is seen. `leaves` must not be empty, since the
  // first one is read below.
  const { x, y, scale } = canvas.lens.spot(at);
  // Leaves of one tone share a path, so where they overlap they are layered by tone and not by
  // their order in the list.
  const shades: Record<string, string[]> = {};
  // Whole pixels will do once the first leaf is longer than 14 pixels; its length decides for all
  // of them.
  const text = scale * leaves[0].length > 14 ? Math.round : shortText;
  for (const { angle, length, width, from } of leaves) {
    const turn = (angle * Math.PI) / 180;
    const [sin, cos] = [Math.sin(turn), Math.cos(turn)];
    // Turns a distance along the leaf and one across it into a place. At angle 0 a leaf grows
    // straight up, at 90 to the right; y is subtracted because the picture counts downwards.
    const place = (along: number, aside: number): string =>
      `${text(x + (sin * (from + along) + cos * aside) * scale)} ${text(y - (cos * (from + along) - sin * aside) * scale)}`;
    const shade = angle < -25 ? lighten(color, 0.2) : angle > 30 ? darken(color, 0.22) : color;
    // Brightens some leaves without asking `random`: with 11 leaves, a length of 22.3 gives 11 +
    // 22 = 33, which divides by 3.
    const tone = (leaves.length + Math.round(length)) % 3 === 0 ? lighten(shade, 0.12) : shade;
    (shades[tone] ??= []).push(
      `M${place(0, 0)}Q${place(length * 0.45, width)} ${place(length, 0)}Q${place(length * 0.45, -width)} ${place(0, 0)}Z`,
    );
  }
  for (const [shade, paths] of Object.entries(shades))
    canvas.add(`<path d="${paths.join('')}" fill="${shade}"/>`);
}

/**
 * Each leaf gets its own slice of the fan and stays off its edges, so angles rise without
 * coinciding. Five leaves over a spread of 36 have slices of 14.4 degrees, the first from -36 to
 * -21.6.
 */
export const fan = (
  random: SeededRandom,
  count: number,
  spread: number,
  length: Range,
  width: number,
  from = 0,
): Leaf[] =>
  Array.from({ length: count }, (_, index) => ({
    angle: -spread + (2 * spread * (index + random.between(0.1, 0.9))) / count,
    length: random.between(...length),
    width: width * random.between(0.75, 1.2),
    from,
  }));

/**
 * A pine comes only when the caller asks for it; the default choice leaves it out and lists the
 * tree twice to make it likelier.
 */
type PlantKind = 'tree' | 'palm' | 'sword' | 'bush' | 'pine';

/** A pot plant on the floor (`y` 0) or on a piece of furniture; `size` is its height without the pot. */
export function drawPlant(
  canvas: Canvas,
  palette: Palette,
  random: SeededRandom,
  x: number,
  z: number,
  size: number,
  y = 0,
  kind: PlantKind = random.pick(['tree', 'palm', 'sword', 'bush', 'tree']),
): void {
  // A size of 100 gives a pot radius of 20 and a rim 34 above `y`; the plant's height counts from
  // that rim.
  const pot = size * 0.16 + 4;
  const potTop = y + pot * 1.7;
  const color = random.pick([palette.stone, palette.second, darken(palette.wall, 0.16), palette.accent]);
  canvas.shadow([x - pot * 1.5, x + pot * 1.5], [z - pot, z + pot], 0.9, y);
  canvas.turned(
    x,
    z,
    [
      [pot, potTop],
      [pot * 0.94, y + pot * 0.9],
      [pot * 0.72, y],
    ],
    color,
    { inside: '#4a3828' },
  );
  const leaf = mix(palette.leaf, random.pick(['#8da06a', '#3f6350', '#9aa874']), random.between(0, 0.3));
  if (kind === 'sword') {
    drawLeaves(canvas, [x, potTop - 2, z], fan(random, 13, 22, [size * 0.4, size * 0.72], size * 0.04), leaf);
  } else if (kind === 'palm') {
    // A wider, darker fan goes first, as the shaded back of the crown.
    drawLeaves(
      canvas,
      [x, potTop, z],
      fan(random, 9, 70, [size * 0.6, size * 0.95], size * 0.07),
      darken(leaf, 0.12),
    );
    drawLeaves(canvas, [x, potTop, z], fan(random, 8, 52, [size * 0.5, size * 0.9], size * 0.08), leaf);
  } else if (kind === 'bush') {
    // Three clumps, the highest last. Their spread of 128 degrees lets leaves droop below the
    // centre.
    for (const [aside, up] of [
      [-0.1, 0.05],
      [0.12, 0.1],
      [0, 0.28],
    ]) {
      drawLeaves(
        canvas,
        [x + aside * size, potTop + up * size, z],
        fan(random, 11, 128, [size * 0.22, size * 0.42], size * 0.07),
        leaf,
      );
    }
  } else {
    // Offsets to the side and upwards, as shares of `size`. The fifth has leaves but no branch,
    // which fills out the crown.
    const tips = [
      [-0.2, 0.62],
      [0.2, 0.7],
      [0.02, 0.88],
      [-0.11, 0.78],
      [0.12, 0.5],
    ];
    canvas.lines(
      tips.slice(0, 4).map(([aside, up]): Point[] => [
        [x, potTop - 4, z],
        [x + aside * size * 0.3, potTop + up * size * 0.4, z],
        [x + aside * size, potTop + up * size * 0.9, z],
      ]),
      '#6d5138',
      size * 0.014 + 0.7,
    );
    // Leaves centre slightly below the branch ends and so hide them: for the highest tip at size
    // 100, 75.7 against 79.2 above the rim.
    for (const [aside, up] of tips) {
      const at: Point = [x + aside * size, potTop + up * size * 0.86, z];
      if (kind === 'pine')
        drawLeaves(
          canvas,
          at,
          fan(random, 22, 96, [size * 0.12, size * 0.2], size * 0.008),
          darken(leaf, 0.2),
        );
      else drawLeaves(canvas, at, fan(random, 11, 165, [size * 0.13, size * 0.25], size * 0.05), leaf);
    }
  }
}

/** Branches or flowers in a vase. */
export function drawVase(
  canvas: Canvas,
  palette: Palette,
  random: SeededRandom,
  x: number,
  y: number,
  z: number,
  size = 18,
): void {
  const color = random.pick([palette.stone, palette.second, '#f1ebe0', palette.metal]);
  const top = y + size;
  canvas.shadow([x - size * 0.4, x + size * 0.5], [z - 5, z + 5], 0.7, y);
  if (random.chance(0.7)) {
    // The fan serves as stems here: just angle and length are used, and the width of 1 has no
    // effect.
    const stems = fan(random, 5, 36, [size * 1.1, size * 2], 1);
    canvas.lines(
      stems.map(({ angle, length }): Point[] => [
        [x, top - 2, z],
        [x + Math.sin((angle * Math.PI) / 180) * length, top + length * 0.92, z],
      ]),
      '#7a6246',
      0.6,
    );
    const bloom = random.pick([palette.leaf, palette.leaf, '#e2bfae', '#d8b36a', '#e9e0cf']);
    for (const { angle, length } of stems) {
      // Blooms sit a little short of the tip. An upright stem of 30 ends 27.6 above the rim, with
      // its bloom centred at 23.4.
      const tip: Point = [x + Math.sin((angle * Math.PI) / 180) * length * 0.92, top + length * 0.78, z];
      drawLeaves(canvas, tip, fan(random, 5, 120, [size * 0.2, size * 0.36], size * 0.09), bloom);
    }
  }
  // Comes after the stems, which start 2 below the rim, so that the vase covers their lower ends.
  canvas.turned(
    x,
    z,
    [
      [size * 0.15, top],
      [size * 0.17, top - size * 0.18],
      [size * 0.36, y + size * 0.46],
      [size * 0.24, y],
    ],
    color,
    { inside: darken(color, 0.5) },
  );
}
