// Kitchen and balcony.

import { drawFronts, drawWallBoards } from './cabinets';
import { darken, lighten, mix } from './colors';
import { drawCat, drawRug } from './decor';
import { drawPendant } from './lamps';
import type { Point } from './lens';
import { drawPlant, drawVase } from './plants';
import type { Room } from './room_shell';
import { drawArmchair, drawStool } from './seating';

/**
 * Builds the kitchen from the back wall towards the viewer: tiles, hood and cupboards, the counter
 * with its things, the fridge, then the island. Sizes derive from half, and the colors picked at
 * the top are reused further down so that the parts match.
 */
export function drawKitchen(room: Room): void {
  const { canvas, palette, random, half, height } = room;
  const low = palette.cabinet;
  const high = random.chance(0.5) ? palette.cabinet : palette.wood;
  const counter = random.pick([palette.stone, palette.wood, '#f1ece3']);
  // The fridge takes 36 percent of half, at most 76, and the counter gets the rest. With half 150
  // the fridge share is 54 and the counter runs from -146 to 92.
  const fridge = Math.min(76, half * 0.36);
  const [x0, x1] = [-half + 4, half - fridge - 4];

  // Tiles between counter and wall cupboards.
  const tile = random.pick([mix(palette.accent, '#f3ede2', 0.5), '#f4efe6', lighten(palette.second, 0.5)]);
  // The tiles fill the gap from the counter top at 90 to the cupboards at 152. They lie 0.6 before
  // the wall and their joints 0.8, so each layer is just in front of the one below.
  canvas.area(
    [
      [x0, 90, 0.6],
      [x1, 90, 0.6],
      [x1, 152, 0.6],
      [x0, 152, 0.6],
    ],
    canvas.blend(lighten(tile, 0.2), darken(tile, 0.1)),
  );
  const joints: Point[][] = [];
  const [wide, tall] = random.pick([
    [20, 10],
    [10, 10],
    [7, 20],
  ]);
  // The first joint is one tile above the counter, since the counter itself forms the lower edge.
  for (let y = 90 + tall; y < 152; y += tall)
    joints.push([
      [x0, y, 0.8],
      [x1, y, 0.8],
    ]);
  for (let x = x0 + wide; x < x1; x += wide)
    joints.push([
      [x, 90, 0.8],
      [x, 152, 0.8],
    ]);
  canvas.lines(joints, darken(tile, 0.25), 0.5, 0.45);

  // One position serves hood, hob and pot, so they stay in line wherever the random share puts
  // them.
  const hood = x0 + (x1 - x0) * random.between(0.55, 0.7);
  // Either open boards beside a free-standing hood, or a closed run of cupboards over the full
  // width. The boards end 46 before the hood's middle, which leaves 14 to its edge.
  if (random.chance(0.5)) {
    drawWallBoards(room, [x0 + 14, hood - 46], [158, 196], 22);
    canvas.box([hood - 32, hood + 32], [156, 164], [0, 44], palette.metal);
    canvas.box([hood - 14, hood + 14], [164, height], [0, 26], palette.metal);
  } else {
    // Cupboards stop 8 below a low ceiling and never rise above 236.
    const top = Math.min(height - 8, 236);
    canvas.box([x0, x1], [152, top], [0, 35], high);
    // The number of doors follows the width at about 48 each, with at least 3: a run of 238 gives
    // 5.
    drawFronts(room, [x0, x1], [152, top], 35, Math.max(3, Math.round((x1 - x0) / 48)), 1, high, false);
    // Light under the cupboards, a pale slope from their front edge down to the tiles.
    canvas.area(
      [
        [x0, 151, 30],
        [x1, 151, 30],
        [x1, 132, 1],
        [x0, 132, 1],
      ],
      '#fff1cf',
      ' opacity=".3"',
    );
  }
  canvas.shadow([x0, x1], [10, 74], 0.9);
  // The dark base is 54 deep and the cabinets above it 60, so it looks set back. The counter
  // reaches 62 and juts out over both.
  canvas.box([x0, x1], [0, 9], [0, 54], darken(low, 0.5));
  canvas.box([x0, x1], [9, 86], [0, 60], low);
  drawFronts(
    room,
    [x0, x1],
    [9, 86],
    60,
    Math.max(3, Math.round((x1 - x0) / 56)),
    random.pick([1, 2, 3]),
    low,
  );
  canvas.box([x0, x1 + 2], [86, 90], [0, 62], counter);
  // Flat things on the counter lie at 90.5, half a unit above its top at 90.
  canvas.area(
    [
      [hood - 30, 90.5, 12],
      [hood + 30, 90.5, 12],
      [hood + 30, 90.5, 52],
      [hood - 30, 90.5, 52],
    ],
    '#2f2e2e',
  );
  const pot = random.pick([palette.second, palette.accent, '#e8e0d2']);
  // The profile lists pairs of radius and height from the top down, turned around an upright axis
  // at the given x and z. The pot's last pair ends at 91, just above the hob.
  canvas.turned(
    hood + 12,
    30,
    [
      [2.5, 113],
      [13, 109],
      [13.5, 106],
      [13, 91],
    ],
    pot,
    { inside: lighten(pot, 0.2) },
  );
  // The sink sits at 30 percent of the counter, and the hood at 55 percent or more, so they keep
  // to different halves.
  const sink = x0 + (x1 - x0) * 0.3;
  canvas.lines(
    [
      [
        [sink, 90, 12],
        [sink, 116, 12],
        [sink + 3, 119, 20],
        [sink + 5, 112, 30],
      ],
    ],
    palette.metal,
    2,
  );
  canvas.area(
    [
      [sink - 24, 90.5, 18],
      [sink + 26, 90.5, 18],
      [sink + 26, 90.5, 50],
      [sink - 24, 90.5, 50],
    ],
    darken(counter, 0.3),
  );
  canvas.box([x0 + 14, x0 + 18], [90, 126], [6, 30], palette.wood);
  canvas.turned(
    x0 + 34,
    18,
    [
      [5, 108],
      [5.5, 90],
    ],
    palette.stone,
    { inside: '#4a3828' },
  );
  // The handles start at 106, below the jar's rim at 108, so they seem to stand in it.
  canvas.lines(
    [
      [
        [x0 + 33, 106, 18],
        [x0 + 29, 124, 18],
      ],
      [
        [x0 + 35, 106, 18],
        [x0 + 38, 126, 18],
      ],
    ],
    palette.wood,
    1.6,
  );
  drawVase(canvas, palette, random, x1 - 20, 90, 22, 16);

  canvas.shadow([x1 + 4, half - 4], [10, 76], 0.9);
  // The fridge may take the cabinet color. The cupboard above it checks for that same value and
  // then matches the fridge; otherwise it takes the color of the wall cupboards.
  const steel = random.pick(['#d9d7d2', low, '#e9e4da']);
  canvas.box([x1 + 5, half - 3], [2, 190], [0, 66], steel);
  // The door line and the handles lie slightly in front of the fridge's face at 66, so they don't
  // fall into its surface.
  canvas.lines(
    [
      [
        [x1 + 5, 76, 66.5],
        [half - 3, 76, 66.5],
      ],
    ],
    darken(steel, 0.5),
    1,
    0.7,
  );
  canvas.lines(
    [
      [
        [x1 + 11, 86, 67],
        [x1 + 11, 130, 67],
      ],
      [
        [x1 + 11, 46, 67],
        [x1 + 11, 68, 67],
      ],
    ],
    palette.metal,
    1.8,
  );
  // The cupboard begins at 194 and ends 8 below the ceiling, so it needs a height above 205 to be
  // more than a sliver.
  if (height > 205) canvas.box([x1 + 5, half - 3], [194, height - 8], [0, 58], steel === low ? low : high);

  // A narrow room has no place for the island and ends with a rug. Stools, island and pendants
  // below can count on half being at least 105.
  if (half < 105) {
    drawRug(room, [-half * 0.5, half * 0.4], [96, 150]);
    return;
  }
  // The island, with stools on our side.
  const island = Math.min(104, half * 0.56);
  const z = 168;
  const front = random.pick([palette.wood, low, palette.accent]);
  canvas.shadow([-island, island], [z, z + 66], 1.1);
  canvas.box([-island + 4, island - 4], [0, 86], [z, z + 52], front);
  const grooves: Point[][] = [];
  for (let x = -island + 12; x < island - 6; x += 9)
    grooves.push([
      [x, 2, z + 52.5],
      [x, 84, z + 52.5],
    ]);
  if (random.chance(0.6)) canvas.lines(grooves, darken(front, 0.4), 1, 0.4);
  // The top reaches z + 66 while the body ends at z + 52, which leaves an overhang of 14 on the
  // side of the stools.
  canvas.box([-island, island], [86, 91], [z - 4, z + 66], lighten(counter, 0.08));
  drawVase(canvas, palette, random, -island * 0.5, 91, z + 24, 22);
  canvas.box([island * 0.06, island * 0.46], [91, 93], [z + 14, z + 38], palette.wood);
  for (const [x, color] of [
    [island * 0.16, '#d9a441'],
    [island * 0.28, '#c8563c'],
    [island * 0.38, '#7f9a58'],
  ] as const)
    canvas.turned(
      x,
      z + 26,
      [
        [1.5, 101],
        [4.4, 98],
        [3.6, 93],
      ],
      color,
    );
  // Three stools need an island half longer than 80, otherwise there are two. At 84 they stand at
  // about -49, 0 and 49.
  for (const place of island > 80 ? [-0.58, 0, 0.58] : [-0.4, 0.4])
    drawStool(room, place * island, z + 86, 64);
  // The lamp kind is drawn once, before the loop, so both pendants match and just their sizes
  // differ a little.
  const lamp = random.int(0, 3);
  for (const place of [-0.52, 0.52])
    drawPendant(room, place * island, height - 92, z + 26, random.between(15, 18), lamp);
}

const skies = {
  day: ['#a9cfe0', '#f1f3e8'],
  gold: ['#e3b98e', '#fbeccb'],
  dusk: ['#48567e', '#e39f80'],
} as const;

/** The open side of a flat: sky, hills or roofs behind the railing, and a place to sit. */
export function drawBalcony(room: Room): void {
  // The whole view lies on one plane at z 1. Its depth comes from paint order and from colors
  // mixed with haze, so sky, hills and houses must stay in this order, with the railing and
  // furniture after them.
  const { canvas, palette, random, half, height, daytime } = room;
  const far = (x: number, y: number): Point => [x, y, 1];
  const [top, bottom] = skies[daytime];
  canvas.area(
    [far(-half, 0), far(half, 0), far(half, height - 22), far(-half, height - 22)],
    canvas.blend(top, bottom),
  );
  const sun = half * random.between(-0.5, 0.5);
  canvas.glow([sun, 176, 1], 60, 0.9);
  // Haze takes its start from the lower sky color, and hills and houses are mixed from it, which
  // ties them to the time of day.
  const haze = mix(bottom, daytime === 'dusk' ? '#3d4767' : '#7d9a94', 0.35);
  // Thirteen points run from -half to half, as step / 6 goes from 0 to 2. A sine wave gives broad
  // hills and the random part roughens them. The second ridge is lower and stronger in color, so
  // it reads as nearer.
  for (const [layer, level] of [142, 118].entries()) {
    const ridge = Array.from({ length: 13 }, (_, step) =>
      far(
        -half + (half * step) / 6,
        level + Math.sin(step * (1.1 + layer) + half) * 15 + random.between(-4, 4),
      ),
    );
    canvas.area(
      [far(-half, 0), ...ridge, far(half, 0)],
      mix(haze, daytime === 'dusk' ? '#2e3650' : '#5d7f72', 0.3 + layer * 0.3),
    );
  }
  const windows: string[] = [];
  // The loop moves on in its body, by the width of a house and a gap of up to 7. The last house is
  // cut at half: from x 140 with width 30 it ends at 150 when half is 150.
  for (let x = -half; x < half - 4; ) {
    const wide = random.between(18, 44);
    const roof = random.between(52, 108);
    const end = Math.min(half, x + wide);
    canvas.area(
      [far(x, 0), far(end, 0), far(end, roof), far(x, roof)],
      mix(haze, random.pick(['#d9cbb8', '#b4a79a', '#8f8a8a']), daytime === 'dusk' ? 0.2 : 0.6),
    );
    // Windows start at 12 and keep 8 below the roof; a roof at 52 leaves rows at 12, 26 and 40.
    // About 40 percent are kept, collected and painted together after the houses.
    for (let y = 12; y < roof - 8; y += 14) {
      for (let at = x + 4; at < end - 6; at += 11)
        if (random.chance(0.4))
          windows.push(
            canvas.lens.path([far(at, y), far(at + 4, y), far(at + 4, y + 5), far(at, y + 5)], true),
          );
    }
    x += wide + random.between(0, 7);
  }
  canvas.add(
    `<path d="${windows.join('')}" fill="${daytime === 'dusk' ? '#ffd98f' : '#fffaf0'}" opacity="${daytime === 'dusk' ? 0.9 : 0.4}"/>`,
  );

  const rail = random.pick([palette.metal, palette.wood]);
  const bars: Point[][] = [];
  // Either a pane of glass or upright bars. With glass the list stays empty, which is what the
  // check below relies on.
  if (random.chance(0.4))
    canvas.area(
      [
        [-half, 8, 6],
        [half, 8, 6],
        [half, 98, 6],
        [-half, 98, 6],
      ],
      '#eef6f4',
      ' opacity=".3"',
    );
  else
    for (let x = -half + 9; x < half; x += 11)
      bars.push([
        [x, 8, 6],
        [x, 98, 6],
      ]);
  if (bars.length > 0) canvas.lines(bars, rail, 1.4);
  canvas.box([-half, half], [98, 103], [3, 11], rail);
  canvas.box([-half, half], [0, 9], [2, 12], lighten(palette.wall, 0.2));

  drawRug(room, [-half * 0.55, half * 0.6], [96, 230]);
  // The side factor mirrors both plants: with half 150 they stand at 123 and 84 on either side,
  // each with its own random draws.
  for (const side of [-1, 1]) {
    drawPlant(
      canvas,
      palette,
      random,
      side * half * 0.82,
      30,
      random.between(90, 130),
      0,
      random.pick(['tree', 'palm'] as const),
    );
    drawPlant(canvas, palette, random, side * half * 0.56, 26, 54, 0, 'bush');
  }
  drawArmchair(room, half * 0.34, 70, random.pick([palette.fabric, '#efe4d0']));
  // The second armchair needs a half above 130.
  if (half > 130) drawArmchair(room, -half * 0.36, 74, palette.second);
  canvas.shadow([-22, 22], [146, 186], 0.9);
  // The table is stacked by height: the leg ends at 46, the top spans 46 to 49, and cup and vase
  // stand on 49. Changing one height means changing those above it.
  canvas.turned(
    0,
    166,
    [
      [2.4, 46],
      [2.4, 3],
      [15, 0],
    ],
    palette.metal,
  );
  canvas.turned(
    0,
    166,
    [
      [25, 49],
      [25, 46],
    ],
    palette.wood,
  );
  canvas.turned(
    -8,
    168,
    [
      [4, 57],
      [3.4, 49],
    ],
    '#fbf7ee',
    { inside: '#5a3a24' },
  );
  drawVase(canvas, palette, random, 9, 49, 160, 9);
  if (random.chance(0.35)) drawCat(canvas, random, -half * 0.1, 0, 214);

  // Bulbs on a string below the ceiling.
  const string = Array.from(
    { length: 17 },
    (_, step): Point => [
      -half + (half * step) / 8,
      height - 30 - Math.abs(Math.sin((step / 16) * Math.PI * 2)) * 24,
      34,
    ],
  );
  // The string hangs in two bows. It is highest, 30 below the ceiling, at both ends and in the
  // middle, and sags to 54 below halfway between.
  canvas.lines([string], '#4a3d33', 0.7);
  // Odd points carry the bulbs, eight of them, so none sits at the ends or at the middle hanging
  // point. Each glow is centered on the widest part of its bulb.
  for (const [x, y, z] of string.filter((_, index) => index % 2)) {
    canvas.glow([x, y - 5, z], 15, daytime === 'dusk' ? 1 : 0.75);
    canvas.turned(
      x,
      z,
      [
        [1.4, y],
        [2.8, y - 5],
        [1.2, y - 8],
      ],
      '#fff2c9',
    );
  }
}
