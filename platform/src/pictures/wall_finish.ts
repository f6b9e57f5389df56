// What walls are made of: panels, slats, bricks, marble.

import type { Canvas, Range } from './canvas';
import { darken, lighten, mix } from './colors';
import type { Point } from './lens';
import type { Room, Wall } from './room_shell';
import type { SeededRandom } from './seeded_random';

/** The grain of marble. */
export function drawVeins(
  canvas: Canvas,
  random: SeededRandom,
  wall: Wall,
  [from, to]: Range,
  [low, high]: Range,
  count: number,
): void {
  // A vein starts in the upper 60% of the area and runs down until it leaves it. Each step lowers
  // it by at least 9 or so, which ends the loop.
  const veins = Array.from({ length: count }, () => {
    let along = random.between(from, to);
    let up = random.between(low + (high - low) * 0.4, high);
    let drift = 0;
    const line: Point[] = [];
    while (up > low && along > from && along < to) {
      line.push(wall(along, up));
      drift += random.between(-9, 10);
      // Keeps part of the last drift, so veins bend softly, and holds it in bounds: even with a
      // push of 10 at each step it can't pass 40.
      drift *= 0.8;
      along += drift + 5;
      up -= random.between(9, 20);
    }
    return line;
  }).filter((line) => line.length > 1);
  // A vein that left the area after its first point was dropped above, so there may be nothing to
  // draw.
  if (veins.length === 0) return;
  canvas.lines(veins, '#8c7f72', 0.7, 0.3);
  // The first three veins are drawn again, broad and faint, as a haze around the thin lines.
  canvas.lines(veins.slice(0, 3), '#b9a58a', 4, 0.16);
}

/**
 * Paints the finish that `wallKind` names onto the back wall, from `-half` to `right`, at depth 0.
 * Within a finish the surface comes before the lines on it, which it would otherwise hide. A kind
 * without a branch here leaves the wall as it is.
 */
export function drawWallFinish(room: Room, right: number): void {
  const { canvas, palette, half, height, random } = room;
  const { feature, wallKind } = palette;
  const back: Wall = (along, up) => [along, up, 0];
  const line = (...points: [number, number][]): Point[] => points.map(([along, up]) => back(along, up));
  const frame = (x0: number, x1: number, y0: number, y1: number): Point[] =>
    line([x0, y0], [x1, y0], [x1, y1], [x0, y1], [x0, y0]);

  if (wallKind === 'panels') {
    // Panels are about 125 wide, and there are at least two. A wall of 400 gives 3.2, so 3 panels
    // of 133.3 each; their frames, set in by 13 on both sides, are 107.3 wide.
    const count = Math.max(2, Math.round((right + half) / 125));
    const width = (right + half) / count;
    const frames: Point[][] = [];
    for (let index = 0; index < count; index++) {
      const x0 = -half + index * width + 13;
      frames.push(frame(x0, x0 + width - 26, 104, height - 26), frame(x0, x0 + width - 26, 22, 78));
    }
    canvas.lines(frames, darken(feature, 0.26), 1.4, 0.65);
    // The same frames once more in a light colour, 1.6 to the right and down, which makes the
    // moulding look raised.
    canvas.lines(
      frames.map((points) => points.map(([x, y, z]): Point => [x + 1.6, y - 1.6, z])),
      '#fffaf0',
      1.2,
      0.8,
    );
    canvas.box([-half, right], [89, 93], [0, 2], lighten(feature, 0.25));
  } else if (wallKind === 'slats') {
    const from = random.pick([-half, -half * 0.2]);
    // Slats that start at the left edge may stop just past the middle; those that start further in
    // run to the right edge. So they touch at least one end of the wall.
    const to = from === -half ? random.pick([right, half * 0.1]) : right;
    const { wood } = palette;
    canvas.area(
      [back(from, 0), back(to, 0), back(to, height), back(from, height)],
      canvas.blend(lighten(wood, 0.14), darken(wood, 0.12), 'across'),
    );
    const gaps: Point[][] = [];
    for (let x = from + 8; x < to; x += 8) gaps.push(line([x, 0], [x, height]));
    canvas.lines(gaps, darken(wood, 0.55), 2, 0.55);
  } else if (wallKind === 'brick') {
    const brick = random.pick(['#a9674b', '#b17a60', '#c9bfb2']);
    canvas.area(
      [back(-half, 0), back(right, 0), back(right, height), back(-half, height)],
      canvas.blend(lighten(brick, 0.16), darken(brick, 0.18), 'across'),
    );
    const joints: Point[][] = [];
    const odd: string[] = [];
    for (let y = 0, row = 0; y < height; y += 13, row++) {
      joints.push(line([-half, y], [right, y]));
      // Bricks are 26 long and 13 high. The first upright joint comes after 26 in even rows and
      // after 13 in odd ones, so joints of neighbouring rows don't meet.
      for (let x = -half + (row % 2 ? 13 : 26); x < right; x += 26) {
        joints.push(line([x, y], [x, y + 13]));
        if (random.chance(0.11))
          odd.push(canvas.lens.path(line([x, y], [x + 26, y], [x + 26, y + 13], [x, y + 13]), true));
      }
    }
    // The darker bricks share one path, and it goes in before the joints so that these stay
    // visible on top.
    canvas.add(`<path d="${odd.join('')}" fill="${darken(brick, 0.4)}" opacity=".3"/>`);
    canvas.lines(joints, lighten(brick, 0.5), 1, 0.4);
  } else if (wallKind === 'marble') {
    const [from, to] = [-half * 0.55, Math.min(right, half * 0.8)];
    const slab = lighten(palette.stone, 0.2);
    canvas.area(
      [back(from, 0), back(to, 0), back(to, height), back(from, height)],
      canvas.blend(slab, darken(slab, 0.1), 'across'),
    );
    drawVeins(canvas, random, back, [from, to], [4, height - 4], 11);
    canvas.lines([line([from, 0], [from, height]), line([to, 0], [to, height])], palette.metal, 1.4, 0.9);
    canvas.lines([line([(from + to) / 2, 0], [(from + to) / 2, height])], darken(slab, 0.3), 0.6, 0.6);
  } else if (wallKind === 'arch') {
    const middle = half * random.pick([-0.1, 0.1, 0.34]);
    const radius = Math.min(85, half * 0.42);
    // `archPoints` wants the height where the curve begins, so the radius is taken off the top.
    // With `half` 200 and a height of 260, the radius is 84, the top 215 and the shoulder 131.
    const arch = archPoints(back, middle, radius, 0, Math.min(215, height - 34) - radius);
    const inside = mix(feature, palette.second, 0.34);
    canvas.area(arch, canvas.blend(darken(inside, 0.12), lighten(inside, 0.14), 'across'));
    canvas.lines([arch], darken(feature, 0.3), 1.6, 0.35);
  } else if (wallKind === 'two_tone') {
    const border = random.pick([98, 120, 150]);
    const paint = mix(palette.accent, feature, 0.42);
    canvas.area(
      [back(-half, 0), back(right, 0), back(right, border), back(-half, border)],
      canvas.blend(lighten(paint, 0.14), darken(paint, 0.07), 'across'),
    );
  }
}

/** An upright shape with a round top. */
export function archPoints(
  wall: Wall,
  middle: number,
  radius: number,
  low: number,
  shoulder: number,
): Point[] {
  // Fourteen equal steps from 0 to half a turn, both ends included: step 0 is on the right, step 7
  // on top and step 14 on the left.
  const curve = Array.from({ length: 15 }, (_, step) => {
    const angle = (Math.PI * step) / 14;
    return wall(middle + Math.cos(angle) * radius, shoulder + Math.sin(angle) * radius);
  });
  // The feet have to follow the direction of the curve, right one first, or the sides would cross.
  return [wall(middle + radius, low), ...curve, wall(middle - radius, low)];
}
