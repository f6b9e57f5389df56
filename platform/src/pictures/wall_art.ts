// Pictures on the wall.

import type { Range } from './canvas';
import { mix } from './colors';
import type { Point } from './lens';
import { drawLeaves, fan } from './plants';
import type { Room, Wall } from './room_shell';
import { archPoints } from './wall_finish';

/** A framed picture on the back wall (or on any other). */
export function drawArt(
  room: Room,
  [x0, x1]: Range,
  [y0, y1]: Range,
  wall: Wall = (along, up) => [along, up, 1.5],
): void {
  const { canvas, palette, random } = room;
  // Corners run round the edge: low start, low end, high end, high start. Any other order would
  // make the outline cross itself.
  const quad = (a: number, b: number, c: number, d: number): Point[] => [
    wall(a, c),
    wall(b, c),
    wall(b, d),
    wall(a, d),
  ];
  const wide = x1 - x0;
  const tall = y1 - y0;
  // Painted first, so that the frame covers all of it but a strip 4 wide along the right side and
  // another along the bottom.
  canvas.area(quad(x0 + 2, x1 + 4, y0 - 4, y1 - 2), '#2a1b10', ' opacity=".16"');
  canvas.area(quad(x0, x1, y0, y1), random.pick([palette.darkWood, palette.wood, palette.metal, '#f6f1e8']));
  const paper = random.pick(['#f7f2e8', '#efe6d6', '#f3ede4']);
  // One rim for both directions, taken from the shorter side, so the frame is equally thick all
  // round: 100 by 60 gives 3.
  const rim = Math.min(wide, tall) * 0.05;
  canvas.area(quad(x0 + rim, x1 - rim, y0 + rim, y1 - rim), paper);
  // The motif keeps 15% of the frame free at each side. A picture from 0 to 100 has its motif
  // between 15 and 85.
  const [a, b, c, d] = [x0 + wide * 0.15, x1 - wide * 0.15, y0 + tall * 0.15, y1 - tall * 0.15];
  // Places within the motif are shares from 0 to 1, counted from its lower left corner, so the
  // motifs below fit any format.
  const at = (along: number, up: number): Point => wall(a + (b - a) * along, c + (d - c) * up);
  const colors = [
    palette.accent,
    palette.second,
    mix(palette.second, paper, 0.5),
    mix(palette.accent, palette.leaf, 0.6),
  ];
  // The centre is given in shares but the radius in wall units. A radius in shares would turn the
  // circle into an ellipse wherever the motif isn't square.
  const round = (along: number, up: number, radius: number): Point[] =>
    Array.from({ length: 20 }, (_, step) => {
      const angle = (step / 20) * 2 * Math.PI;
      return wall(
        a + (b - a) * along + Math.cos(angle) * radius,
        c + (d - c) * up + Math.sin(angle) * radius,
      );
    });
  const motif = random.pick(['hills', 'sun', 'forms', 'leaf', 'sea'] as const);
  if (motif === 'hills' || motif === 'sea') {
    canvas.area([at(0, 0), at(1, 0), at(1, 1), at(0, 1)], mix(palette.second, paper, 0.78));
    canvas.area(round(random.between(0.3, 0.7), 0.72, Math.min(b - a, d - c) * 0.12), palette.second);
    // Painted from the farthest and highest layer to the nearest and lowest, each over the foot of
    // the one before. In the other order the first layer would hide the rest. Ridges of hills
    // stray by 0.1, so the lowest stays between 0.12 and 0.32.
    for (const [layer, level] of [0.56, 0.4, 0.22].entries()) {
      const ridge = Array.from({ length: 6 }, (_, step) =>
        at(step / 5, level + (motif === 'hills' ? random.between(-0.1, 0.1) : 0)),
      );
      // The two lower corners close the ridge into a surface. The farthest layer is mixed with the
      // paper, the nearer ones with dark wood at 0.2 and 0.4.
      canvas.area(
        [at(0, 0), ...ridge, at(1, 0)],
        mix(palette.accent, layer === 0 ? paper : palette.darkWood, layer === 0 ? 0.45 : layer * 0.2),
      );
    }
  } else if (motif === 'sun') {
    // Arches inside each other, the widest first so that the smaller ones stay visible. Layers 0
    // and 2 take `colors[0]` and `colors[1]`, and the paper between them makes the rings.
    for (const [layer, share] of [1, 0.74, 0.48, 0.24].entries()) {
      canvas.area(
        archPoints((along, up) => wall(along, up), (a + b) / 2, ((b - a) / 2) * share, c, c + (d - c) * 0.42),
        layer % 2 ? paper : colors[layer / 2],
      );
    }
  } else if (motif === 'forms') {
    canvas.area(round(0.36, 0.64, Math.min(b - a, d - c) * 0.26), colors[0]);
    // In a square motif the centres lie about 0.41 apart while the radii add up to 0.46, so the
    // discs overlap and the first shows faintly through the second.
    canvas.area(round(0.66, 0.36, Math.min(b - a, d - c) * 0.2), colors[1], ' opacity=".88"');
    canvas.lines([[at(0.1, 0.16), at(0.4, 0.3), at(0.9, 0.84)]], palette.darkWood, 0.9);
  } else {
    canvas.lines([[at(0.5, 0.02), at(0.52, 0.5), at(0.46, 0.94)]], palette.leaf, 1);
    const leaf = (up: number, side: number): Point[] => [
      at(0.5, up),
      at(0.5 + side * 0.22, up + 0.03),
      at(0.5 + side * 0.42, up + 0.17),
      at(0.5 + side * 0.16, up + 0.15),
    ];
    // Each left leaf sits 0.07 above its right neighbour and takes the other colour. The highest
    // tip reaches 0.64 + 0.07 + 0.17 = 0.88, still below the end of the stem at 0.94.
    [0.16, 0.32, 0.48, 0.64].forEach((up, index) => {
      canvas.area(leaf(up, 1), index % 2 ? palette.leaf : colors[0]);
      canvas.area(leaf(up + 0.07, -1), index % 2 ? colors[0] : palette.leaf);
    });
  }
}

/** Art above a sofa, a bed or a sideboard: one large piece, a pair or a loose group. */
export function hangArt(room: Room, middle: number, width: number, bottom: number): void {
  const { random, height } = room;
  if (room.windowAt === 'back' || room.palette.wallKind === 'arch') return;
  if (room.palette.style === 'chinese' && random.chance(0.6)) {
    drawMoonWindow(room, middle, Math.min(width * 0.3, 58), bottom + 46);
    return;
  }
  // Leaves 44 below the ceiling. With a height of 240 and a bottom of 120, 76 remain. The bottom
  // has to lie below `height - 44` for the pictures to have a height at all.
  const top = height - 44;
  const tall = Math.min(top - bottom, 92);
  const choice = random.int(0, 3);
  if (choice === 0) {
    const wide = Math.min(width * 0.62, 130);
    drawArt(room, [middle - wide / 2, middle + wide / 2], [bottom, bottom + Math.min(tall, wide * 0.72)]);
  } else if (choice === 1) {
    const wide = Math.min(width * 0.3, tall * 0.74);
    drawArt(room, [middle - wide - 5, middle - 5], [bottom, bottom + tall * 0.94]);
    drawArt(room, [middle + 5, middle + wide + 5], [bottom, bottom + tall * 0.94]);
  } else if (choice === 2) {
    // One picture on the left, two stacked on the right. With a width of 200, `wide` is 48: the
    // left one ends 19.2 before the middle and the others start 12 before it, which leaves a gap
    // of 7.2.
    const wide = width * 0.24;
    drawArt(room, [middle - wide * 1.5, middle - wide * 0.4], [bottom + tall * 0.12, bottom + tall * 0.9]);
    drawArt(room, [middle - wide * 0.25, middle + wide * 0.55], [bottom + tall * 0.4, bottom + tall]);
    drawArt(room, [middle - wide * 0.25, middle + wide * 0.55], [bottom, bottom + tall * 0.34]);
  } else {
    const wide = Math.min(width * 0.34, 74);
    const off = width * random.pick([-0.18, 0.18]);
    drawArt(
      room,
      [middle + off - wide / 2, middle + off + wide / 2],
      [bottom, bottom + Math.min(tall, wide * 1.3)],
    );
  }
}

/** A round niche with a branch in front of a pale wall. */
function drawMoonWindow({ canvas, palette, random }: Room, x: number, radius: number, y: number): void {
  const ring = (share: number): Point[] =>
    Array.from({ length: 36 }, (_, step) => [
      x + Math.cos((step / 18) * Math.PI) * radius * share,
      y + Math.sin((step / 18) * Math.PI) * radius * share,
      1.5,
    ]);
  // The dark disc is 7% larger and lies beneath the pale one, so that only a rim of it shows.
  canvas.area(ring(1.07), palette.darkWood);
  canvas.area(ring(1), canvas.blend('#f9f3e4', '#e6d8bd'));
  // Points are shares of the radius, and their depth of 2 puts them in front of the discs at 1.5.
  const branch: Point[] = [
    [x - radius * 0.8, y - radius * 0.5, 2],
    [x - radius * 0.3, y - radius * 0.12, 2],
    [x + radius * 0.1, y + radius * 0.02, 2],
    [x + radius * 0.58, y + radius * 0.42, 2],
  ];
  canvas.lines(
    [
      branch,
      [branch[1], [x - radius * 0.2, y + radius * 0.5, 2]],
      [branch[2], [x + radius * 0.6, y - radius * 0.16, 2]],
    ],
    '#54402f',
    1.8,
  );
  const isPlum = random.chance(0.4);
  // The first three clusters sit on the tips of the branch and its two twigs, the others along the
  // branch itself. Whoever moves the branch has to move these, too.
  for (const [aside, up] of [
    [0.58, 0.42],
    [-0.2, 0.5],
    [0.6, -0.16],
    [0.1, 0.06],
    [0.34, 0.24],
  ]) {
    drawLeaves(
      canvas,
      [x + aside * radius, y + up * radius, 2],
      fan(random, isPlum ? 6 : 13, 170, [radius * 0.1, radius * 0.17], radius * (isPlum ? 0.06 : 0.015)),
      isPlum ? '#c4665a' : '#5d7656',
    );
  }
}
