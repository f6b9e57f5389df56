/*
 * Furnishes a bathroom from the tiled back wall forwards: mirror and lamps, a hanging washstand,
 * and in wider rooms a bathtub with its rug, tray and plant. Later shapes cover earlier ones, so
 * the order of the calls is the order of depth. The washstand group shares one middle and one half
 * width, while the tub is placed by its own two ends. Materials and variants come from the room's
 * random source, so an added draw changes the choices after it.
 */
import { drawFronts } from './cabinets';
import { darken, lighten, mix } from './colors';
import { drawBooks, drawRug } from './decor';
import type { Point } from './lens';
import { drawPlant, drawVase } from './plants';
import type { Room } from './room_shell';
import { drawStool } from './seating';
import { archPoints, drawVeins } from './wall_finish';

export function drawBathroom(room: Room): void {
  const { canvas, palette, random, half, height } = room;
  const tile = random.pick([lighten(palette.stone, 0.3), mix(palette.accent, '#f1ebe0', 0.45), '#f0ebe2']);
  // Tiles reach one of two fixed heights or go right up to the ceiling. The joints and veins below
  // stop at the same value.
  const tileTop = random.pick([118, 150, height]);
  canvas.area(
    [
      [-half, 0, 0.5],
      [half, 0, 0.5],
      [half, tileTop, 0.5],
      [-half, tileTop, 0.5],
    ],
    canvas.blend(lighten(tile, 0.2), darken(tile, 0.08), 'across'),
  );
  const [wide, tall] = random.pick([
    [15, 15],
    [10, 26],
    [30, 15],
    [60, 60],
  ]);
  const joints: Point[][] = [];
  // Joints start one tile in from the floor and the left wall, and the strict comparison leaves
  // out a joint that would fall on the far edge.
  for (let y = tall; y < tileTop; y += tall)
    joints.push([
      [-half, y, 0.6],
      [half, y, 0.6],
    ]);
  for (let x = -half + wide; x < half; x += wide)
    joints.push([
      [x, 0, 0.6],
      [x, tileTop, 0.6],
    ]);
  canvas.lines(joints, '#fffdf7', 0.9, 0.75);
  // Just the largest format, 60 by 60, is veined like slabs of stone. The veins lie at 0.7, before
  // joints at 0.6 and tiles at 0.5.
  if (wide === 60) drawVeins(canvas, random, (x, y) => [x, y, 0.7], [-half, half], [0, tileTop], 9);

  // With a tub the washstand moves right to make room: at half 150 its middle is 63. Without one
  // it stays near the center, at 16 for a half of 100.
  const hasTub = half > 120;
  const x = hasTub ? half * 0.42 : half * 0.16;
  // Half the washstand's width, capped at 66. Mirror, lamps, cabinet and towel are all scaled from
  // it.
  const wideHalf = Math.min(66, half * 0.42);
  if (random.chance(0.5)) {
    const radius = Math.min(40, wideHalf * 0.78);
    // Thirty-two points make a full turn, as step / 16 goes up to almost 2. The line drawn
    // afterwards repeats the first point to close the ring.
    const ring = Array.from(
      { length: 32 },
      (_, step): Point => [
        x + Math.cos((step / 16) * Math.PI) * radius,
        158 + Math.sin((step / 16) * Math.PI) * radius,
        2,
      ],
    );
    canvas.area(ring, canvas.blend('#e9f0ef', '#bccac9'));
    canvas.lines([[...ring, ring[0]]], palette.metal, 1.8);
  } else {
    const arch = archPoints((a, b) => [a, b, 2], x, wideHalf * 0.6, 108, 160);
    canvas.area(arch, canvas.blend('#e9f0ef', '#bccac9'));
    canvas.lines([[...arch, arch[0]]], palette.metal, 1.8);
  }
  // A slanted pale strip as a reflection, at 2.5 and so just before the mirror at 2.
  canvas.area(
    [
      [x - 12, 134, 2.5],
      [x - 2, 134, 2.5],
      [x + 14, 184, 2.5],
      [x + 4, 184, 2.5],
    ],
    '#ffffff',
    ' opacity=".35"',
  );
  for (const side of [-1, 1]) {
    // The lamps keep 8 clear of 0.78 of the half width, which is also the limit for the round
    // mirror's radius, so they stand beside it at any size.
    const at = x + side * (wideHalf * 0.78 + 8);
    canvas.turned(
      at,
      8,
      [
        [4.5, 172],
        [5, 152],
      ],
      '#f7ecd6',
      { inside: '#fff6df' },
    );
    canvas.glow([at, 161, 8], 40, room.daytime === 'dusk' ? 1 : 0.5);
  }
  const cabinet = random.pick([palette.wood, palette.cabinet, palette.accent]);
  canvas.shadow([x - wideHalf, x + wideHalf], [4, 60], 0.9);
  // The cabinet hangs 38 above the floor. Its stone top ends at 82, the height at which tap,
  // basin, vase and bottle begin.
  canvas.box([x - wideHalf, x + wideHalf], [38, 78], [0, 48], cabinet);
  drawFronts(room, [x - wideHalf, x + wideHalf], [38, 78], 48, 2, 1, cabinet);
  canvas.box([x - wideHalf - 2, x + wideHalf + 2], [78, 82], [0, 50], palette.stone);
  canvas.lines(
    [
      [
        [x, 82, 10],
        [x, 104, 10],
        [x, 104, 24],
        [x, 100, 25],
      ],
    ],
    palette.metal,
    2,
  );
  canvas.turned(
    x,
    28,
    [
      [20, 95],
      [19, 90],
      [13, 82],
    ],
    '#fbf8f1',
    { inside: '#e5dfd3' },
  );
  drawVase(canvas, palette, random, x + wideHalf * 0.68, 82, 20, 13);
  canvas.turned(
    x - wideHalf * 0.66,
    22,
    [
      [2, 99],
      [4, 95],
      [4.4, 82],
    ],
    palette.second,
  );
  // The rail sticks out from 48 to 51 and the towel hangs before it, from 51 to 53. The towel is a
  // little narrower, so both ends of the rail stay visible.
  canvas.box([x - wideHalf * 0.9, x - wideHalf * 0.3], [54, 58], [48, 51], palette.metal);
  canvas.box(
    [x - wideHalf * 0.84, x - wideHalf * 0.36],
    [26, 59],
    [51, 53],
    random.pick(['#fbf6ec', palette.second]),
    { soft: 1.5 },
  );

  // The tub and the things around it are for rooms with a half above 120.
  if (!hasTub) return;
  drawRug(room, [-half * 0.66, half * 0.1], [168, 232]);
  const [a, b] = [-half * 0.9, -half * 0.06];
  const z = 96;
  canvas.shadow([a, b], [z - 34, z + 46], 1.1);
  // An oval at height y, drawn smaller by inset. The depth shrinks by 0.6 of the inset, so the
  // shorter axis is not squeezed as much.
  const rim = (inset: number, y: number): Point[] =>
    Array.from({ length: 28 }, (_, step) => {
      const angle = (step / 14) * Math.PI;
      return [
        (a + b) / 2 + Math.cos(angle) * ((b - a) / 2 - inset),
        y,
        z + Math.sin(angle) * (38 - inset * 0.6),
      ];
    });
  // The first 15 points of an oval are its near side, from right to left. Joining the upper edge
  // with the reversed lower edge gives one closed outline; without the reversal the sides would
  // cross.
  const body = [...rim(0, 58).slice(0, 15), ...rim(17, 2).slice(0, 15).reverse()];
  canvas.area(body, canvas.blend('#fffdf8', '#d8d0c4'));
  // The full oval is covered by one 5 smaller and 1 lower, which leaves a bright rim around the
  // inside.
  canvas.area(rim(0, 58), '#fffefa');
  canvas.area(rim(5, 57), canvas.blend('#cfd9d6', '#eef3f0'));
  canvas.lines(
    [
      [
        [b + 8, 0, z - 10],
        [b + 8, 88, z - 10],
        [b - 12, 88, z - 6],
        [b - 12, 82, z - 5],
      ],
    ],
    palette.metal,
    2.2,
  );
  // The tray reaches 42 to both sides of the tub's middle, past its half depth of 38, so it rests
  // on both rims. The vase stands on its top at 61.
  canvas.box([a + (b - a) * 0.3, a + (b - a) * 0.44], [59, 61], [z - 42, z + 42], palette.wood);
  drawVase(canvas, palette, random, a + (b - a) * 0.37, 61, z + 8, 9);
  drawStool(room, -half * 0.1, 176, 42);
  drawBooks(canvas, palette, random, [-half * 0.1 - 8, -half * 0.1 + 6], 48, 176, 8);
  drawPlant(canvas, palette, random, -half * 0.86, 36, 96, 0, 'palm');
}
