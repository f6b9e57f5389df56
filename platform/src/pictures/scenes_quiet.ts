// Rooms for the night: bedroom and children's room.

import { drawFronts, drawShelves } from './cabinets';
import { darken, lighten, mix } from './colors';
import { drawCat, drawRug, drawStack } from './decor';
import { drawPendant, drawTableLamp } from './lamps';
import type { Point } from './lens';
import { drawPlant } from './plants';
import type { Room } from './room_shell';
import { drawArmchair, drawBench } from './seating';
import { hangArt } from './wall_art';

/** A bed with its head at the wall; returns how high one lies. */
function drawBed(room: Room, [x0, x1]: readonly [number, number], z: number, long: number): number {
  const { canvas, palette, random } = room;
  // Low styles put the mattress top at 40 instead of 52, and the pillows, quilt and blanket all
  // follow from it.
  const isLow = ['japanese', 'muji', 'chinese'].includes(palette.style);
  const base = isLow ? 20 : 32;
  const top = base + 20;
  const middle = (x0 + x1) / 2;
  // 0 is a plain wooden board, 1 a padded one and 2 a row of padded panels. A wooden board skips
  // the colour draw, so the stream runs differently after it.
  const head = random.int(0, 2);
  const headColor = head === 0 ? palette.wood : random.pick([palette.fabric, palette.accent]);
  const headTop = random.between(92, 118);
  // A faint shade on the wall, drawn before the headboard. It reaches 6 units past the board on
  // the right but 2 on the left, as if light came from the left.
  canvas.area(
    [
      [x0 - 10, 4, 1],
      [x1 + 14, 4, 1],
      [x1 + 14, headTop + 2, 1],
      [x0 - 10, headTop + 2, 1],
    ],
    '#2a1b10',
    ' opacity=".12"',
  );
  if (head === 2) {
    const columns = 5;
    for (let column = 0; column < columns; column++) {
      // The panels share the bed's width plus 8 on either side. A bed 180 wide gives 39.2 each,
      // and the 0.4 taken off both edges leaves a seam of 0.8.
      const wide = (x1 - x0 + 16) / columns;
      canvas.box(
        [x0 - 8 + column * wide + 0.4, x0 - 8 + (column + 1) * wide - 0.4],
        [14, headTop],
        [z, z + 10],
        headColor,
        { soft: 4 },
      );
    }
  } else {
    canvas.box([x0 - 8, x1 + 8], [8, headTop], [z, z + 9], headColor, { soft: head === 1 ? 6 : 0 });
  }
  canvas.shadow([x0 - 6, x1 + 8], [z + 10, z + long + 12], 1.1);
  canvas.box(
    [x0 - 2, x1 + 2],
    [isLow ? 4 : 10, base],
    [z + 8, z + long],
    isLow ? palette.wood : darken(palette.fabric, 0.1),
    { soft: isLow ? 0 : 3 },
  );
  canvas.box([x0, x1], [base - 2, top], [z + 8, z + long - 2], '#f6f0e6', { soft: 5 });

  const pillows = ['#fbf7ef', lighten(palette.accent, 0.5), '#f3ebdf'];
  // A quarter of the bed is half a pillow's space, so two pillows side by side fill the width.
  const half = (x1 - x0) / 4;
  // The back row rises 40 above the mattress and the front row 26, standing 15 nearer and a little
  // narrower, so the back row still shows behind it.
  for (const [row, tall] of [40, 32].entries()) {
    for (const side of [-1, 1]) {
      const x = middle + side * half;
      // The back pair shares one colour without a draw; each front pillow draws its own, so the
      // two may differ.
      const fill = row === 0 ? pillows[0] : random.pick(pillows);
      canvas.box(
        [x - half + 4 + row * 4, x + half - 4 - row * 4],
        [top - 2, top + tall - row * 6],
        [z + 14 + row * 15, z + 26 + row * 15],
        fill,
        { soft: 6 },
      );
    }
  }
  if (random.chance(0.7))
    canvas.box([middle - 22, middle + 22], [top, top + 22], [z + 48, z + 56], palette.second, { soft: 6 });

  const quilt = random.pick([
    palette.accent,
    '#f2eadd',
    lighten(palette.fabric, 0.3),
    mix(palette.accent, '#f2eadd', 0.5),
  ]);
  // The quilt begins at 36 percent of the length: 77.8 for a bed of 205 at depth 4, clear of the
  // cushion that ends at 60. It is wider than the mattress and hangs over its sides and foot.
  const from = z + long * 0.36;
  canvas.box([x0 - 5, x1 + 5], [base - 8, top + 5], [from, z + long + 3], quilt, { soft: 5 });
  // The turned-down edge lies half a unit above the quilt, so it must follow it.
  canvas.area(
    [
      [x0 - 2, top + 5.5, from + 3],
      [x1 + 2, top + 5.5, from + 3],
      [x1 + 2, top + 5.5, from + 30],
      [x0 - 2, top + 5.5, from + 30],
    ],
    canvas.blend('#fffaf1', darken('#f5eee2', 0.05)),
  );
  // Each crease starts straight and wanders by up to 9 and then 6 units. It runs on the quilt's
  // upper face, at the same height as that face.
  const folds: Point[][] = [0.2, 0.46, 0.7, 0.88].map((share) => {
    const x = x0 + (x1 - x0) * share;
    return [
      [x, top + 5, from + 40],
      [x + random.between(-9, 9), top + 5, from + 74],
      [x + random.between(-6, 6), top + 5, z + long],
    ];
  });
  canvas.lines(folds, darken(quilt, 0.3), 1.3, 0.22);
  const blanket = random.pick([
    palette.second,
    palette.darkWood,
    palette.leaf,
    lighten(palette.accent, 0.25),
  ]);
  const end = z + long;
  // The blanket is wider and higher than the quilt and wraps it near the foot. Its upper face is
  // the height returned below, 47 for a low bed and 59 otherwise.
  canvas.box([x0 - 7, x1 + 7], [base - 2, top + 7], [end - 52, end - 12], blanket, { soft: 2 });
  return top + 7;
}

export function drawBedroom(room: Room): void {
  const { canvas, palette, random, half, height } = room;
  // This is half the bed's width, so at most the bed is 180 wide.
  const bed = Math.min(90, half * 0.52);
  const middle = half * (room.windowAt === 'left' ? 0.12 : 0);
  hangArt(room, middle, bed * 2, 132);
  drawRug(room, [middle - bed * 1.5, middle + bed * 1.5], [90, 290]);
  for (const side of [-1, 1]) {
    const x = middle + side * (bed + 34);
    // A bedside table whose middle comes within 16 of the room's side is left out, along with its
    // random draws. With half 100 and no shift the middle would be at 86, beyond the limit of 84.
    if (Math.abs(x) > half - 16) continue;
    canvas.shadow([x - 22, x + 22], [4, 42], 0.8);
    canvas.box([x - 21, x + 21], [16, 48], [4, 40], palette.wood);
    drawFronts(room, [x - 21, x + 21], [16, 46], 40, 1, 2, palette.wood);
    // The right side takes a table lamp without a draw; the left may get a small hanging lamp and
    // a stack instead.
    if (side === 1 || random.chance(0.5)) drawTableLamp(room, x, 48, 20);
    else {
      drawPendant(room, x, 108, 24, 12);
      drawStack(canvas, palette, random, x, 48, 20);
    }
  }
  // The bed is drawn after the bedside tables, and its returned height is where the cat lies.
  const top = drawBed(room, [middle - bed, middle + bed], 4, 205);
  if (random.chance(0.2)) drawCat(canvas, random, middle + bed * random.between(-0.5, 0.5), top, 150);
  const extra = random.int(0, 3);
  // The bench starts at 222, beyond the quilt's end at 212. An extra of 1 in a room too narrow for
  // the armchair falls through to the plant.
  if (extra === 0) drawBench(room, [middle - bed * 0.8, middle + bed * 0.8], [222, 256]);
  else if (extra === 1 && half > 190) drawArmchair(room, half * 0.84, 130);
  else drawPlant(canvas, palette, random, -half * 0.84, 40, 108);
  if (random.chance(0.3)) drawPendant(room, middle, height - 50, 130, 30);
}

export function drawKids(room: Room): void {
  const { canvas, palette, random, half, height } = room;
  const back = (x: number, y: number): Point => [x, y, 0.5];
  const sky = lighten(palette.accent, 0.5);
  // A painted landscape on the wall.
  for (const [layer, level] of [150, 112, 78].entries()) {
    // Seven points run from side to side. Odd ones rise 17 to 40.8 above the level and even ones
    // dip 3 to 7.2. The levels go from high to low, so each nearer range covers the foot of the
    // one behind.
    const peaks = Array.from({ length: 7 }, (_, step) =>
      back(-half + (half * 2 * step) / 6, level + (step % 2 ? 34 : -6) * random.between(0.5, 1.2)),
    );
    canvas.area(
      [back(-half, 0), ...peaks, back(half, 0)],
      mix(layer === 1 ? palette.second : palette.accent, sky, 0.66 - layer * 0.2),
    );
  }
  const sun = random.between(-0.3, 0.3) * half;
  // Twenty-four points at 15 degree steps make the disc, 19 in radius. Coming after the hills, it
  // covers any peak it meets.
  canvas.area(
    Array.from({ length: 24 }, (_, step) =>
      back(sun + Math.cos((step / 12) * Math.PI) * 19, 196 + Math.sin((step / 12) * Math.PI) * 19),
    ),
    '#f0cd7c',
  );
  drawRug(room, [-half * 0.6, half * 0.5], [110, 280]);

  // A bed like a little house.
  const [x0, x1] = [half * 0.02, half * 0.02 + Math.min(190, half * 0.94)];
  const deep = 92;
  const top = 150;
  const ridge = 192;
  // The house outline at one depth: up the left post, over the ridge, down the right, plus a
  // crossbar. It is drawn at depth 4 before the bedding and at the near side after it, so the bed
  // sits inside the frame.
  const beams = (z: number): Point[][] => [
    [
      [x0, 0, z],
      [x0, top, z],
      [(x0 + x1) / 2, ridge, z],
      [x1, top, z],
      [x1, 0, z],
    ],
    [
      [x0, top, z],
      [x1, top, z],
    ],
  ];
  canvas.shadow([x0, x1], [4, deep + 12]);
  canvas.lines(beams(4), darken(palette.wood, 0.1), 4.4);
  canvas.box([x0, x1], [12, 26], [4, deep], palette.wood);
  canvas.box([x0 + 3, x1 - 3], [24, 42], [6, deep - 3], '#f7f1e6', { soft: 5 });
  // The cover starts 62 in from the left, which keeps the pillow end free.
  canvas.box([x0 + 62, x1 - 2], [30, 47], [6, deep], palette.accent, { soft: 5 });
  canvas.box([x0 + 8, x0 + 46], [40, 62], [14, 28], '#fffaf0', { soft: 6 });
  canvas.box([x0 + 30, x0 + 58], [44, 62], [36, 46], palette.second, { soft: 6 });
  canvas.lines(
    [
      [
        [(x0 + x1) / 2, ridge, 4],
        [(x0 + x1) / 2, ridge, deep],
      ],
      [
        [x0, top, 4],
        [x0, top, deep],
      ],
      [
        [x1, top, 4],
        [x1, top, deep],
      ],
    ],
    palette.wood,
    4.4,
  );
  canvas.lines(beams(deep), palette.wood, 4.8);
  // The string sags by a sine: the middle flag hangs from 130, 20 below the beam, the outermost
  // ones from about 142.
  const flags = Array.from({ length: 7 }, (_, step): [Point, string] => {
    const share = (step + 0.5) / 7;
    return [
      [x0 + (x1 - x0) * share, top - 4 - Math.sin(share * Math.PI) * 16, deep + 1],
      [palette.second, '#f2dca6', palette.accent, '#fffaf0'][step % 4],
    ];
  });
  // The string passes through the middle of each flag's upper edge, so it uses the same points.
  canvas.lines([[[x0, top, deep], ...flags.map(([point]) => point), [x1, top, deep]]], '#fffaf0', 0.9);
  for (const [[x, y, z], color] of flags)
    canvas.area(
      [
        [x - 8, y, z],
        [x + 8, y, z],
        [x, y - 17, z],
      ],
      color,
    );

  // Shelves at a child's height, toys and a tent.
  const left = -half * 0.86;
  drawShelves(room, [left, left + Math.min(128, half * 0.62)], [0, 74], 2, 34, '#f6efe2');
  // The bear and the toy beside it stand at 74, the top of the shelves.
  drawBear(room, left + 26, 74, 18, 15);
  canvas.turned(
    left + 70,
    20,
    [
      [3, 96],
      [10, 88],
      [10, 82],
      [3, 74],
    ],
    palette.second,
  );
  for (const [index, color] of ['#d98d5f', palette.accent, '#f0cd7c', palette.leaf].entries()) {
    const x = -half * 0.4 + index * 21;
    const z = 176 + (index % 2) * 34;
    canvas.shadow([x - 8, x + 8], [z, z + 14], 0.7);
    canvas.box([x - 7, x + 7], [0, 14], [z, z + 14], color, { soft: 1 });
  }
  // The fifth block rests on the first, whose top is at 14, shifted slightly so the pile looks
  // casual.
  canvas.box([-half * 0.4 - 4, -half * 0.4 + 10], [14, 28], [178, 192], '#f3e6cd', { soft: 1 });
  drawBear(room, half * 0.52, 0, 170, 25);
  if (random.chance(0.5)) drawPendant(room, -half * 0.2, height - 58, 150, 27, 1);
}

/** A cuddly bear, `size` from its seat to its neck. */
function drawBear({ canvas, palette, random }: Room, x: number, y: number, z: number, size: number): void {
  // The bear is flat markup drawn around its seat, so only this one point goes through the lens,
  // and its scale sizes the whole figure.
  const spot = canvas.lens.spot([x, y, z]);
  const color = random.pick(['#c99a68', '#a67a55', '#e3d0b3']);
  canvas.shadow([x - size * 0.7, x + size * 0.7], [z - 7, z + 9], 0.8, y);
  // The figure is drawn for size 25; size 15 shrinks it to 0.6 before the lens scale. Negative y
  // is up. Ears come before the head, which overlaps them, and the scarf last, to hide where head
  // and body meet.
  canvas.add(
    `<g transform="translate(${Math.round(spot.x)} ${Math.round(spot.y)})scale(${((spot.scale * size) / 25).toFixed(2)})"><circle cx="-10" cy="-42" r="5.5" fill="${darken(color, 0.12)}"/><circle cx="10" cy="-42" r="5.5" fill="${darken(color, 0.12)}"/>` +
      `<ellipse cy="-14" rx="14" ry="15" fill="${color}"/><ellipse cx="-12" cy="-3" rx="6.5" ry="6" fill="${darken(color, 0.1)}"/><ellipse cx="12" cy="-3" rx="6.5" ry="6" fill="${darken(color, 0.1)}"/>` +
      `<circle cy="-34" r="13" fill="${lighten(color, 0.08)}"/><ellipse cy="-30" rx="5.5" ry="4.5" fill="#f4e7d2"/><path d="M-5-36h.1M5-36h.1M0-31h.1" stroke="#3a2b22" stroke-width="2.6"/><path d="M-9-22H9L5-17H-6Z" fill="${palette.accent}"/></g>`,
  );
}
