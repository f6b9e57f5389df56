// Rooms to sit in: living room, dining room, study.

import { drawShelves, drawSideboard, drawWallBoards } from './cabinets';
import { darken, lighten } from './colors';
import { drawBooks, drawCat, drawRug, drawStack } from './decor';
import { drawFloorLamp, drawPendant, drawTableLamp } from './lamps';
import type { Point } from './lens';
import { drawPlant, drawVase } from './plants';
import type { Room } from './room_shell';
import { drawArmchair, drawChair, drawLegs, drawSofa } from './seating';
import { hangArt } from './wall_art';

/**
 * The point x, z is the middle of the table and `half` is half its width; the depth is fixed in
 * each branch. Each draw from `random` moves a shared stream on, so adding or reordering one
 * changes everything drawn later from the same seed.
 */
export function drawCoffeeTable(room: Room, x: number, z: number, half: number): void {
  const { canvas, palette, random } = room;
  const kind = random.int(0, 2);
  const height = random.between(32, 40);
  canvas.shadow([x - half, x + half], [z - 22, z + 30], 1);
  // Two legs per side, one at the back and one in front, spreading towards the floor. With half 50
  // a leg starts 30 from the middle and lands 34.5 out. flatMap removes the nesting by side, so
  // `lines` receives four separate strokes.
  if (kind === 0) {
    const legs = [-0.6, 0.6].flatMap((side): Point[][] => [
      [
        [x + side * half, height, z - 14],
        [x + side * half * 1.15, 0, z - 16],
      ],
      [
        [x + side * half, height, z + 18],
        [x + side * half * 1.15, 0, z + 24],
      ],
    ]);
    canvas.lines(legs, palette.darkWood, 3);
    // The profile lists radius and height from the top down. This disc lies on the legs and ends 3
    // above `height`.
    canvas.turned(
      x,
      z,
      [
        [half, height + 3],
        [half, height],
      ],
      palette.wood,
      { inside: lighten(palette.wood, 0.18) },
    );
  } else if (kind === 1) {
    canvas.turned(
      x,
      z,
      [
        [half * 0.9, height],
        [half * 0.9, height - 5],
        [half * 0.55, height - 12],
        [half * 0.6, 0],
      ],
      palette.stone,
      { inside: lighten(palette.stone, 0.3) },
    );
  } else {
    // The legs reach one unit into the top, which begins at height - 4, so no gap shows between
    // them.
    drawLegs(room, [x - half, x + half], [z - 26, z + 26], height - 3, 2.4, palette.metal);
    canvas.box([x - half, x + half], [height - 4, height], [z - 28, z + 28], palette.wood);
  }
  // Only the round top of kind 0 rises 3 above `height`. With height 36, the things on it stand at
  // 39, on the other kinds at 36.
  drawStack(canvas, palette, random, x - half * 0.36, height + (kind === 0 ? 3 : 0), z + 4);
  if (random.chance(0.75))
    drawVase(canvas, palette, random, x + half * 0.34, height + (kind === 0 ? 3 : 0), z - 4, 14);
}

export function drawLiving(room: Room): void {
  const { canvas, palette, random, half, height } = room;
  // Both bounds of `int` are included. Variant 3 fills the back wall with shelves and a screen, so
  // it is left out when the window is there.
  const variant = random.int(0, room.windowAt === 'back' ? 2 : 3);
  // The window takes the left side: the sofa stands a little to the right.
  const middle = room.windowAt === 'left' ? half * 0.1 : 0;
  // Half the sofa's width: 93 in a room with half 150, and held at 118 from about 190 upwards.
  const sofaHalf = Math.min(118, half * 0.62);
  if (variant === 3) {
    const from = -half * 0.72;
    const to = half * 0.72;
    // This width keeps the low cabinet and the shelves apart. With half 200 it is 80, so the
    // cabinet ends at 64 and the shelves begin at 72.
    const wide = Math.min(82, half * 0.4);
    if (palette.wallKind !== 'marble')
      drawShelves(room, [to - wide * 0.9, half - 6], [0, height - 40], 0, 32, palette.cabinet);
    const screen = half * 0.12;
    canvas.box([from, to - wide], [26, 46], [0, 44], palette.wood);
    canvas.shadow([from, to - wide], [0, 52], 0.8);
    canvas.box([screen - 100, screen + 18], [74, 142], [0, 5], '#26262a');
    // The sheen lies half a unit in front of the screen's face at depth 5 and is drawn after it,
    // otherwise the dark box would cover it.
    canvas.area(
      [
        [screen - 98, 76, 5.5],
        [screen - 30, 76, 5.5],
        [screen - 70, 140, 5.5],
        [screen - 98, 140, 5.5],
      ],
      '#ffffff',
      ' opacity=".07"',
    );
    drawVase(canvas, palette, random, from + 16, 46, 20, 20);
    drawRug(room, [-half * 0.6, half * 0.62], [100, 300]);
    drawCoffeeTable(room, 0, 180, Math.min(48, half * 0.3));
    drawArmchair(room, half * 0.62, 150, palette.fabric);
    drawPlant(canvas, palette, random, -half * 0.78, 70, 120);
  } else {
    // An arched wall stays without art in variant 0 only; the other variants hang it on any wall.
    if (palette.wallKind !== 'arch' || variant) hangArt(room, middle, sofaHalf * 2, 118);
    drawRug(room, [middle - sofaHalf * 1.05, middle + sofaHalf * 0.98], [78, 262]);
    // One draw places both things, so lamp and plant end up on opposite sides. With side 1, middle
    // 0 and sofaHalf 118 the lamp stands at 142 and the plant at -148.
    const lampSide = random.chance(0.6) ? 1 : -1;
    drawFloorLamp(room, middle + lampSide * (sofaHalf + 24), 34);
    drawPlant(canvas, palette, random, middle - lampSide * (sofaHalf + 30), 44, random.between(96, 140));
    drawSofa(room, [middle - sofaHalf, middle + sofaHalf], 8);
    if (random.chance(0.16)) drawCat(canvas, random, middle + sofaHalf * random.between(-0.4, 0.4), 40, 76);
    drawCoffeeTable(room, middle + random.between(-14, 14), 178, Math.min(54, half * 0.32));
    // The chair needs a wide room, and variant 1 goes without it and gets a hanging lamp below
    // instead.
    if (half > 190 && variant !== 1) drawArmchair(room, middle + sofaHalf * 1.08, 168);
    if (random.chance(0.14)) drawCat(canvas, random, middle - sofaHalf * 0.9, 0, 236);
  }
  if (variant === 1) drawPendant(room, middle, height - 62, 170, random.between(24, 34));
}

export function drawDining(room: Room): void {
  const { canvas, palette, random, half, height } = room;
  const wide = Math.min(105, half * 0.58);
  const x = half * 0.04;
  const kind = random.int(0, 3);
  // The shape of the table also decides the number of chairs and plates and the lamps, so a change
  // to one branch has to be checked against those.
  const isRound = random.chance(0.34);
  if (random.chance(0.55)) {
    drawSideboard(room, [-half * 0.5, half * 0.6], 2, 78, random.pick([palette.wood, palette.cabinet]));
    hangArt(room, half * 0.05, half * 0.9, 124);
  } else {
    hangArt(room, 0, half, 116);
    drawPlant(canvas, palette, random, half * 0.76, 40, 130);
  }
  const z = 150;
  drawRug(room, [x - wide * 1.25, x + wide * 1.25], [z - 50, z + 130]);
  // A chair is 44 wide. At wide 105 three of them stand 63 apart, with 19 free between neighbours;
  // at wide 80 they would be only 48 apart, so two are used.
  const seats = isRound ? [-0.5, 0.5] : wide > 80 ? [-0.6, 0, 0.6] : [-0.45, 0.45];
  // The far row is drawn before the table so that the table covers it. These chairs end 2 units
  // short of the table's back edge.
  for (const seat of seats) drawChair(room, x + seat * wide, z - 44, false, kind);
  canvas.shadow([x - wide, x + wide], [z, z + 84], 1.1);
  if (isRound) {
    canvas.turned(
      x,
      z + 40,
      [
        [9, 72],
        [8, 20],
        [34, 0],
      ],
      palette.darkWood,
    );
    canvas.turned(
      x,
      z + 40,
      [
        [wide * 0.82, 76],
        [wide * 0.82, 72],
      ],
      palette.wood,
      { inside: lighten(palette.wood, 0.2) },
    );
  } else {
    drawLegs(room, [x - wide, x + wide], [z, z + 84], 72, 5, palette.wood);
    canvas.box([x - wide, x + wide], [71, 75.5], [z, z + 84], palette.wood);
  }
  // Height 76 suits both tables: the round top ends there and the square one at 75.5.
  drawVase(canvas, palette, random, x + random.between(-12, 12), 76, z + 34, 21);
  const bowl = x + wide * 0.4;
  canvas.turned(
    bowl,
    z + 44,
    [
      [13, 83],
      [7, 76],
    ],
    palette.stone,
    { inside: darken(palette.stone, 0.2) },
  );
  // The fruits start at 82.5, just under the bowl's rim at 83, so they seem to lie in it. The
  // middle one comes last and overlaps its neighbours. `as const` keeps each entry a pair of
  // number and string.
  for (const [aside, color] of [
    [-5, '#d9883f'],
    [4, '#c7a03c'],
    [0, '#c9683f'],
  ] as const)
    canvas.turned(
      bowl + aside,
      z + 44,
      [
        [2, 89],
        [4.4, 86],
        [4, 82.5],
      ],
      color,
    );
  for (const place of isRound ? [-0.35] : [-0.6, -0.2])
    canvas.turned(
      x + place * wide,
      z + 58,
      [
        [11, 77],
        [9, 76],
      ],
      '#fbf7ee',
    );
  // The near row comes after the table and its dishes because it stands in front of them, its
  // seats tucked 10 units under the edge. A round table gets just the left chair here, which
  // leaves the view open.
  for (const seat of seats.slice(0, isRound ? 1 : seats.length))
    drawChair(room, x + seat * wide, z + 74, true, kind);
  // The lamp kind is drawn once, before the choice, so that three small lamps in a row match. A
  // round table skips the chance draw and takes one large lamp.
  const lamp = random.int(0, 3);
  if (isRound || random.chance(0.5)) drawPendant(room, x, height - 108, z + 40, random.between(27, 38), lamp);
  else
    for (const place of [-0.55, 0, 0.55]) drawPendant(room, x + place * wide, height - 104, z + 40, 15, lamp);
}

export function drawStudy(room: Room): void {
  const { canvas, palette, random, half, height } = room;
  // Shelves on the back wall push the desk out to depth 120; without them it stands at depth 8
  // below the wall boards.
  const hasWall = random.chance(0.5);
  const x = half * (hasWall ? -0.12 : 0.06);
  const wide = Math.min(84, half * 0.5);
  if (hasWall) {
    drawShelves(
      room,
      [-half * 0.1, half - 4],
      [0, height - 22],
      0,
      32,
      random.pick([palette.wood, palette.cabinet]),
    );
  } else {
    drawWallBoards(room, [x - wide * 0.8, x + wide * 0.9], [150, 190]);
    drawPlant(canvas, palette, random, half * 0.78, 44, 112);
  }
  const z = hasWall ? 120 : 8;
  drawRug(room, [x - wide * 1.2, x + wide * 1.3], [z + 30, z + 190]);
  canvas.shadow([x - wide, x + wide], [z, z + 66]);
  drawLegs(room, [x - wide, x + wide], [z, z + 66], 70, 3.6, random.pick([palette.metal, palette.wood]));
  // The drawer block hangs under the right end and is drawn before the desk top, which closes it
  // at 70.
  canvas.box([x + wide * 0.36, x + wide - 6], [24, 70], [z + 4, z + 60], palette.cabinet);
  canvas.box([x - wide, x + wide], [70, 74], [z, z + 66], palette.wood);
  canvas.box([x - 30, x + 22], [86, 120], [z + 14, z + 17], '#2c2c30');
  // The lit picture sits half a unit before the screen's front face and leaves a frame of 2 units
  // all round.
  canvas.area(
    [
      [x - 28, 88, z + 17.5],
      [x + 20, 88, z + 17.5],
      [x + 20, 118, z + 17.5],
      [x - 28, 118, z + 17.5],
    ],
    canvas.blend(lighten(palette.accent, 0.45), lighten(palette.second, 0.1)),
  );
  // The foot spans 74 to 86, from the desk top to the screen's lower edge; the two heights must
  // move together.
  canvas.box([x - 10, x + 2], [74, 86], [z + 14, z + 16], '#3b3b3f');
  drawTableLamp(room, x - wide * 0.72, 74, z + 22);
  drawBooks(canvas, palette, random, [x + wide * 0.5, x + wide * 0.86], 74, z + 24, 22);
  drawStack(canvas, palette, random, x + wide * 0.38, 74, z + 46);
  if (random.chance(0.2)) drawCat(canvas, random, x - wide * 0.4, 74, z + 50);
  // The chair is drawn after the desk because its back is nearest to us; its seat slides 4 units
  // under the front edge.
  drawChair(room, x - 6, z + 62, true, random.int(0, 3));
  if (hasWall) drawPlant(canvas, palette, random, -half * 0.8, 60, 100);
}
