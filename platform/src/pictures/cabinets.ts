/*
 * Draws cupboards, bookcases and wall boards as boxes, areas and lines on the canvas of a room.
 * Nothing sorts the shapes by depth, so the order of calls does it: shadow, body, fronts, then the
 * things on top or the edges nearest the eye. The free-standing pieces hand their front plane to
 * `drawFronts`, which divides it into a grid of doors or drawers. All share the room's `random`,
 * so one more or one fewer draw from it changes whatever is drawn later.
 */
import type { Range } from './canvas';
import { darken, lighten } from './colors';
import { drawBooks, drawStack } from './decor';
import type { Point } from './lens';
import { drawPlant, drawVase } from './plants';
import type { Room } from './room_shell';
import { drawLegs } from './seating';

/** Gaps between doors or drawers on the front of a cupboard. */
export function drawFronts(
  { canvas, palette }: Room,
  [x0, x1]: Range,
  [y0, y1]: Range,
  z: number,
  columns: number,
  rows: number,
  color: string,
  hasHandles = true,
): void {
  const gaps: Point[][] = [];
  const handles: Point[][] = [];
  // Size of one door or drawer: a front 96 wide with 2 columns gives 48 each. Both counts must be
  // at least 1.
  const [wide, tall] = [(x1 - x0) / columns, (y1 - y0) / rows];
  for (let column = 0; column < columns; column++) {
    const x = x0 + column * wide;
    if (column > 0)
      gaps.push([
        [x, y0, z],
        [x, y1, z],
      ]);
    for (let row = 0; row < rows; row++) {
      const y = y0 + row * tall;
      // A gap between rows runs across the whole front, so the first column adds it for the
      // others.
      if (column === 0 && row > 0)
        gaps.push([
          [x0, y, z],
          [x1, y, z],
        ]);
      // Several rows, or a single row lower than 40, count as drawers: a level handle 14 wide, 6
      // below the upper edge. Anything else is a door with an upright handle. One centimetre in
      // front of `z` keeps them off the face.
      if (rows > 1 || tall < 40)
        handles.push([
          [x + wide / 2 - 7, y + tall - 6, z + 1],
          [x + wide / 2 + 7, y + tall - 6, z + 1],
        ]);
      else {
        // Even doors have the handle near their right edge, odd ones near their left, so doors 0
        // and 1 open from the middle as a pair.
        const at = column % 2 ? x + 5 : x + wide - 5;
        handles.push([
          [at, y + tall * 0.45, z + 1],
          [at, y + tall * 0.62, z + 1],
        ]);
      }
    }
  }
  if (gaps.length > 0) canvas.lines(gaps, darken(color, 0.5), 0.8, 0.7);
  if (hasHandles) canvas.lines(handles, palette.metal, 1.3);
  if (['american', 'french'].includes(palette.style)) {
    const panels: Point[][] = [];
    for (let column = 0; column < columns; column++) {
      for (let row = 0; row < rows; row++) {
        const [a, b, c, d] = [
          x0 + column * wide + 7,
          x0 + (column + 1) * wide - 7,
          y0 + row * tall + 7,
          y0 + (row + 1) * tall - 7,
        ];
        // The frame lies 7 inside each edge, so a drawer 24 high would keep just 10 and gets none.
        // The first corner is repeated at the end to close the outline.
        if (d - c > 10)
          panels.push([
            [a, c, z],
            [b, c, z],
            [b, d, z],
            [a, d, z],
            [a, c, z],
          ]);
      }
    }
    if (panels.length > 0) canvas.lines(panels, darken(color, 0.26), 0.9, 0.7);
  }
}

/** A low cupboard on legs with a few chosen things on it. */
export function drawSideboard(
  room: Room,
  [x0, x1]: Range,
  z: number,
  height = 72,
  color = room.palette.wood,
): void {
  const { canvas, palette, random } = room;
  const deep = 42;
  // 0 stands for a cupboard that rests on the floor.
  const legs = random.pick([0, 14, 18]);
  canvas.shadow([x0, x1], [z, z + deep]);
  // Drawn before the box, which then covers the 2 centimetres added to the legs.
  if (legs) drawLegs(room, [x0, x1], [z, z + deep], legs + 2, 2.6, palette.metal);
  canvas.box([x0, x1], [legs, height], [z, z + deep], color);
  // A width of 150 gives 3 doors, and a narrow cupboard still gets 2. The plane is `z + deep`, the
  // side that faces the room.
  drawFronts(
    room,
    [x0 + 2, x1 - 2],
    [legs + 2, height - 3],
    z + deep,
    Math.max(2, Math.round((x1 - x0) / 48)),
    1,
    color,
    random.chance(0.6),
  );
  drawVase(canvas, palette, random, x0 + 20, height, z + 20, random.between(16, 25));
  drawStack(canvas, palette, random, x1 - 26, height, z + 22);
}

/** An open bookcase, or a wall of books. */
export function drawShelves(
  room: Room,
  [x0, x1]: Range,
  [y0, y1]: Range,
  z: number,
  deep = 30,
  color = room.palette.wood,
): void {
  const { canvas, palette, random } = room;
  // Cells come out near 64 by 36: a case of 200 by 180 has 3 columns and 5 rows.
  const columns = Math.max(1, Math.round((x1 - x0) / 64));
  const rows = Math.max(1, Math.round((y1 - y0) / 36));
  const [wide, tall] = [(x1 - x0) / columns, (y1 - y0) / rows];
  // Starting below 5 means standing on the floor, which brings a shadow and a closed bottom row; a
  // case hung higher has neither.
  if (y0 < 5) canvas.shadow([x0, x1], [z, z + deep]);
  canvas.area(
    [
      [x0, y0, z + 1],
      [x1, y0, z + 1],
      [x1, y1, z + 1],
      [x0, y1, z + 1],
    ],
    canvas.blend(darken(color, 0.24), darken(color, 0.38), 'across'),
  );
  for (let row = 0; row < rows; row++) {
    const y = y0 + row * tall;
    for (let column = 0; column < columns; column++) {
      const x = x0 + column * wide + 2;
      // Drawn before the check for a closed cell, so `what` uses up one number in every cell. From
      // 0.93 upwards the cell stays empty.
      const what = random.next();
      const isClosed = row === 0 && y0 < 5 && random.chance(0.75);
      if (isClosed) continue;
      if (what < 0.62)
        drawBooks(
          canvas,
          palette,
          random,
          [x, x + wide * random.between(0.5, 0.96) - 3],
          y + 2,
          z + deep * 0.66,
          tall * 0.8,
        );
      else if (what < 0.76)
        drawVase(canvas, palette, random, x + wide / 2, y + 2, z + deep * 0.5, tall * 0.4);
      else if (what < 0.86) drawStack(canvas, palette, random, x + wide / 2, y + 2, z + deep * 0.5);
      else if (what < 0.93)
        drawPlant(canvas, palette, random, x + wide / 2, z + deep * 0.5, tall * 0.42, y + 2, 'bush');
    }
  }
  // Has to follow the contents, because this box stands in front of the whole lowest row.
  if (y0 < 5) {
    canvas.box([x0, x1], [y0, y0 + tall], [z, z + deep], color);
    drawFronts(room, [x0, x1], [y0 + 2, y0 + tall - 2], z + deep, columns, 1, color);
  }
  // Boards in front of what stands on them would hide it: only their edges are drawn, from the bottom up.
  for (let row = y0 < 5 ? 1 : 0; row <= rows; row++)
    canvas.box(
      [x0, x1],
      [y0 + row * tall - 1.2, y0 + row * tall + 1.6],
      [z + deep - 2, z + deep],
      lighten(color, 0.08),
    );
  // One more upright than there are columns, to include both outer sides.
  for (let column = 0; column <= columns; column++) {
    const x = x0 + column * wide;
    canvas.box([x - 1.2, x + 1.2], [y0, y1], [z + deep - 2, z + deep], lighten(color, 0.08));
  }
}

/** Two or three boards on the wall with a few things on each. */
export function drawWallBoards(room: Room, [x0, x1]: Range, heights: number[], deep = 20): void {
  const { canvas, palette, random } = room;
  // A height is the top of its board, where the things stand. The shadow goes first and lies 3 to
  // 4 to the right, away from the light.
  for (const y of heights) {
    canvas.area(
      [
        [x0 + 3, y - 2, 1],
        [x1 + 4, y - 2, 1],
        [x1 + 4, y - 13, 1],
        [x0 + 3, y - 13, 1],
      ],
      '#2a1b10',
      ' opacity=".13"',
    );
    canvas.box([x0, x1], [y - 3, y], [0, deep], palette.wood);
    // Books end at half the board at the latest, which leaves the right end to the plant or vase.
    drawBooks(
      canvas,
      palette,
      random,
      [x0 + 5, x0 + (x1 - x0) * random.between(0.25, 0.5)],
      y,
      deep * 0.6,
      22,
    );
    if (random.chance(0.5)) drawPlant(canvas, palette, random, x1 - 20, deep / 2, 19, y, 'bush');
    else drawVase(canvas, palette, random, x1 - 20, y, deep / 2, 14);
  }
}
