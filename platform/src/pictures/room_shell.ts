// The empty room: floor, walls, ceiling, and the air in it.

import type { Canvas } from './canvas';
import { darken, lighten } from './colors';
import type { Point } from './lens';
import type { Palette } from './room_palette';
import type { SeededRandom } from './seeded_random';
import { drawVeins, drawWallFinish } from './wall_finish';

export type Daytime = 'day' | 'gold' | 'dusk';

export type Room = {
  canvas: Canvas;
  palette: Palette;
  random: SeededRandom;
  /** Half the width: the walls stand at -half and +half. */
  half: number;
  height: number;
  daytime: Daytime;
  /** The window is in the left wall or in the back wall. */
  windowAt: 'left' | 'back';
  /** The right wall is out of sight and the back wall goes on. */
  isCorner: boolean;
};

/** From a place on a wall (along it, up) to the room. */
export type Wall = (along: number, up: number) => Point;

/**
 * Paints from the back forwards: ceiling, floor, back wall with its finish, side walls, skirting,
 * cove. Later shapes cover earlier ones, so moving a call changes what hides what. The room's one
 * random source is shared with the finish and the floor, so an extra or moved draw also shifts the
 * picks that follow it.
 */
export function drawShell(room: Room): void {
  const { canvas, palette, half, height, isCorner, random } = room;
  // Floor, ceiling and side walls start at the back wall, z 0, and run 40 past the eye, so their
  // near edges lie behind the viewer and don't show as a border in the picture.
  const end = canvas.lens.eye[2] + 40;
  // In a corner room the back wall, floor and ceiling run on 900 beyond half: with half 150 they
  // end at 1050 instead of 150.
  const right = isCorner ? half + 900 : half;
  const { wall, ceiling, feature } = palette;

  canvas.area(
    [
      [-half, height, 0],
      [right, height, 0],
      [right, height, end],
      [-half, height, end],
    ],
    canvas.blend(ceiling, darken(ceiling, 0.1)),
  );
  drawFloor(room, right, end);
  canvas.area(
    [
      [-half, 0, 0],
      [right, 0, 0],
      [right, height, 0],
      [-half, height, 0],
    ],
    canvas.blend(lighten(feature, 0.2), darken(feature, 0.13), 'across'),
  );
  // The finish stops at half + 260 in a corner room, well short of the 900 that the bare wall
  // gets, which limits how much pattern is drawn.
  drawWallFinish(room, isCorner ? half + 260 : half);
  canvas.area(
    [
      [-half, 0, 0],
      [-half, height, 0],
      [-half, height, end],
      [-half, 0, end],
    ],
    canvas.blend(darken(wall, 0.07), darken(wall, 0.02), 'across'),
  );
  if (!isCorner) {
    canvas.area(
      [
        [half, 0, 0],
        [half, height, 0],
        [half, height, end],
        [half, 0, end],
      ],
      canvas.blend(darken(wall, 0.1), lighten(wall, 0.1), 'across'),
    );
  }
  // Shades the back wall where it meets ceiling and floor. The gradient runs down the shape it
  // fills: it fades out over the top 14 percent, stays clear to 86 percent and darkens again to
  // the bottom. It has to lie over the wall finish, so its area comes after drawWallFinish.
  canvas.define(
    '<linearGradient id="fold" x2="0" y2="1"><stop stop-color="#2c1d12" stop-opacity=".16"/><stop offset=".14" stop-color="#2c1d12" stop-opacity="0"/><stop offset=".86" stop-color="#2c1d12" stop-opacity="0"/><stop offset="1" stop-color="#2c1d12" stop-opacity=".14"/></linearGradient>',
  );
  canvas.area(
    [
      [-half, 0, 0],
      [right, 0, 0],
      [right, height, 0],
      [-half, height, 0],
    ],
    'url(#fold)',
  );
  // Skirting is painted after the fold shading so that it keeps its own light color. The
  // right-hand strip depends on the same condition as the right wall it would stand against.
  const skirting = lighten(wall, 0.4);
  canvas.box([-half, right], [0, 9], [0, 2], skirting);
  canvas.box([-half, -half + 2], [0, 9], [0, end], skirting);
  if (!isCorner) canvas.box([half - 2, half], [0, 9], [0, end], skirting);
  if (random.chance(0.55)) drawCove(room, right, end);
}

/** A lowered border along the walls with light behind its edge. */
function drawCove({ canvas, palette, half, height }: Room, right: number, end: number): void {
  // The border hangs 14 below the ceiling and reaches 46 into the room, so a room 260 high has it
  // at 246.
  const low = height - 14;
  const inset = 46;
  const border = lighten(palette.ceiling, 0.2);
  canvas.area(
    [
      [-half, low, 0],
      [right, low, 0],
      [right, low, inset],
      [-half, low, inset],
    ],
    canvas.blend(border, darken(border, 0.09)),
  );
  canvas.area(
    [
      [-half, low, inset],
      [-half + inset, low, inset],
      [-half + inset, low, end],
      [-half, low, end],
    ],
    border,
  );
  // The lit gap between border and ceiling: an almost upright strip that starts at the border's
  // edge and rises to full height while going just 1 unit deeper. It comes after the border pieces
  // so that they don't cover it.
  canvas.area(
    [
      [-half, low, inset],
      [right, low, inset],
      [right, height, inset + 1],
      [-half, height, inset + 1],
    ],
    '#fff4d9',
    ' opacity=".75"',
  );
  // Equality works as the corner test here, because drawShell passes half itself for a closed room
  // and half + 900 for a corner, where there is no right wall to carry a border.
  if (right === half)
    canvas.area(
      [
        [half - inset, low, inset],
        [half, low, inset],
        [half, low, end],
        [half - inset, low, end],
      ],
      darken(border, 0.05),
    );
  canvas.lines(
    [
      [
        [-half + inset, low, end],
        [-half + inset, low, inset],
        [right - inset, low, inset],
      ],
    ],
    '#fff2d0',
    3,
    0.9,
  );
}

/**
 * Lays a plain blended floor first and then the pattern for its kind in thin, half-transparent
 * layers, so the base color shows through. The last branch takes any kind other than planks and
 * herringbone and differs mainly by the size of its grid.
 */
function drawFloor({ canvas, palette, half, random }: Room, right: number, end: number): void {
  const { floor, floorKind } = palette;
  canvas.area(
    [
      [-half, 0, 0],
      [right, 0, 0],
      [right, 0, end],
      [-half, 0, end],
    ],
    canvas.blend(lighten(floor, 0.2), darken(floor, 0.1)),
  );
  // The pattern covers less than the base area: at most 300 beyond half sideways and 620 deep.
  // This bounds the number of seams when the floor itself runs on for 900.
  const far = Math.min(right, half + 300);
  const depth = Math.min(end, 620);
  const seam = darken(floor, 0.34);
  if (floorKind === 'planks') {
    // Each x is the right edge of a row of boards, so a row spans x - width to x. With half 150
    // and width 20 the first row lies between -150 and -130.
    const width = random.pick([16, 20, 24]);
    const seams: Point[][] = [];
    const dark: Point[][] = [];
    const pale: Point[][] = [];
    for (let x = -half + width; x < far; x += width) {
      seams.push([
        [x, 0, 0],
        [x, 0, depth],
      ]);
      // Every row starts its cross joints at a random depth, which keeps the joints of neighboring
      // rows from lining up.
      let z = random.between(20, 200);
      while (z < depth) {
        seams.push([
          [x - width, 0, z],
          [x, 0, z],
        ]);
        // The last board of a row may end beyond depth. Its tint then runs on to next, but no
        // joint is drawn there because the loop stops.
        const next = z + random.between(110, 240);
        const board: Point[] = [
          [x - width, 0, z],
          [x, 0, z],
          [x, 0, next],
          [x - width, 0, next],
        ];
        // About 30 percent of the boards get a tint, split evenly into dark and pale. The second
        // draw happens just for those boards, so the number of random draws varies with the
        // outcome.
        if (random.chance(0.3)) (random.chance(0.5) ? dark : pale).push(board);
        z = next;
      }
    }
    // Joins the outlines of many boards into one path string, so each tint needs a single element
    // with a single opacity.
    const all = (boards: Point[][]) => boards.map((board) => canvas.lens.path(board, true)).join('');
    canvas.add(
      `<path d="${all(dark)}" fill="${darken(floor, 0.4)}" opacity=".14"/><path d="${all(pale)}" fill="#fff6e4" opacity=".16"/>`,
    );
    canvas.lines(seams, seam, 0.3, 0.3);
  } else if (floorKind === 'herringbone') {
    // One step is both the depth of a stroke and its sideways swing. From x -150 the line goes to
    // -120 at z 30 and back to -150 at z 60. Math.min holds the last zigzag inside far.
    const step = 30;
    const zigzags: Point[][] = [];
    for (let x = -half; x < far; x += step) {
      const line: Point[] = [];
      for (let z = 0; z <= depth; z += step)
        line.push([Math.min(far, x + ((z / step) % 2 ? step : 0)), 0, z]);
      zigzags.push(line);
    }
    // Pale bands cover every second step, z 0 to 30, then 60 to 90, so strokes leaning one way
    // look lighter than those leaning the other.
    const bands: string[] = [];
    for (let z = 0; z < depth; z += step * 2)
      bands.push(
        canvas.lens.path(
          [
            [-half, 0, z],
            [far, 0, z],
            [far, 0, z + step],
            [-half, 0, z + step],
          ],
          true,
        ),
      );
    canvas.add(`<path d="${bands.join('')}" fill="#fff4df" opacity=".09"/>`);
    canvas.lines(zigzags, seam, 0.35, 0.34);
    // Straight seams across the floor at the depths where the zigzags turn.
    const ends: Point[][] = [];
    for (let z = 0; z <= depth; z += step)
      ends.push([
        [-half, 0, z],
        [far, 0, z],
      ]);
    canvas.lines(ends, seam, 0.4, 0.2);
  } else {
    // A kind that is neither tiles nor stone gets a wide grid of 200, which leaves few joints.
    const size = floorKind === 'tiles' ? 30 : floorKind === 'stone' ? 90 : 200;
    const joints: Point[][] = [];
    for (let x = -half + size; x < far; x += size)
      joints.push([
        [x, 0, 0],
        [x, 0, depth],
      ]);
    // The first cross joint comes after 0.7 of a size, so the row at the back wall looks cut: 21
    // deep for tiles of 30.
    for (let z = size * 0.7; z < depth; z += size)
      joints.push([
        [-half, 0, z],
        [far, 0, z],
      ]);
    // The checkerboard starts one size before the first joint, at 21 - 30 = -9, and clamps to 0.
    // Its rows are then 0 to 21, 21 to 51 and so on, matching the joints. An odd sum of column and
    // row gets the light color.
    if (floorKind === 'tiles') {
      const tiles: string[] = [];
      for (let x = -half, column = 0; x < far; x += size, column++) {
        for (let z = size * 0.7 - size, row = 0; z < depth; z += size, row++) {
          if ((column + row) % 2)
            tiles.push(
              canvas.lens.path(
                [
                  [x, 0, Math.max(0, z)],
                  [x + size, 0, Math.max(0, z)],
                  [x + size, 0, z + size],
                  [x, 0, z + size],
                ],
                true,
              ),
            );
        }
      }
      canvas.add(`<path d="${tiles.join('')}" fill="${lighten(floor, 0.65)}" opacity=".7"/>`);
    }
    canvas.lines(joints, seam, 0.5, floorKind === 'stone' ? 0.3 : 0.24);
    // drawVeins works on a surface with two directions; this mapping lays it flat, with its second
    // range, 0 to depth, going into the room.
    if (floorKind === 'stone')
      drawVeins(canvas, random, (along, up) => [along, 0, up], [-half, far], [0, depth], 4);
  }
}

/** What a photo has besides the things in it: light streaming in, and slightly darker corners. */
export function drawAtmosphere({ canvas, half, windowAt, daytime }: Room): void {
  const { lens } = canvas;
  // The glow starts from a fixed spot on the window's wall, projected into the picture, and not
  // from the measured opening.
  const source = windowAt === 'left' ? lens.spot([-half, 150, 120]) : lens.spot([0, 170, 0]);
  // Gradient centers are given as fractions of the filled shape. The rectangles below fill the
  // whole picture, so dividing by its width and height gives the right place: 200 of 800 becomes
  // 0.25.
  const [x, y] = [(source.x / lens.width).toFixed(2), (source.y / lens.height).toFixed(2)];
  const color = daytime === 'gold' ? '#ffe2a8' : daytime === 'dusk' ? '#ffd9a0' : '#fffdf2';
  canvas.define(
    `<radialGradient id="air" cx="${x}" cy="${y}" r=".75"><stop stop-color="${color}" stop-opacity="${daytime === 'dusk' ? 0.08 : 0.24}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>` +
      `<radialGradient id="edge" r=".78"><stop offset=".55" stop-color="#20130a" stop-opacity="0"/><stop offset="1" stop-color="#20130a" stop-opacity="${daytime === 'dusk' ? 0.36 : 0.13}"/></radialGradient>`,
  );
  const all = `width="${lens.width}" height="${lens.height}"`;
  // The darkening must grow away from the light. A gradient runs left to right by default, and
  // swapping x1 and x2 turns it round when the light is in the right half.
  const isFromLeft = source.x < lens.width / 2;
  canvas.define(
    `<linearGradient id="far" ${isFromLeft ? '' : 'x1="1" x2="0"'}><stop offset=".3" stop-color="#3a2412" stop-opacity="0"/><stop offset="1" stop-color="#3a2412" stop-opacity=".14"/></linearGradient>`,
  );
  // These sheets cover the full picture and tint whatever was added before them, so anything meant
  // to share the light has to be drawn first.
  if (windowAt === 'left') canvas.add(`<rect ${all} fill="url(#far)"/>`);
  canvas.add(`<rect ${all} fill="url(#air)"/><rect ${all} fill="url(#edge)"/>`);
}
