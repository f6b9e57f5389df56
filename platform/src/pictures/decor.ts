// Small things that make a room a home: plants, lamps, pictures, books, and now and then a cat.

import type { Canvas, Range } from './canvas';
import { darken, lighten, mix } from './colors';
import type { Point } from './lens';
import type { Palette } from './room_palette';
import { archPoints, type Room, type Wall } from './room_shell';
import type { SeededRandom } from './seeded_random';

const shortText = (value: number): string => value.toFixed(1).replace('.0', '');

type Leaf = { angle: number; length: number; width: number; from: number };

/** Leaves around a point; angles count from straight up, in degrees, the light side brighter. */
function drawLeaves(canvas: Canvas, at: Point, leaves: Leaf[], color: string): void {
  const { x, y, scale } = canvas.lens.spot(at);
  const shades: Record<string, string[]> = {};
  const text = scale * leaves[0].length > 14 ? Math.round : shortText;
  for (const { angle, length, width, from } of leaves) {
    const turn = (angle * Math.PI) / 180;
    const [sin, cos] = [Math.sin(turn), Math.cos(turn)];
    const place = (along: number, aside: number): string =>
      `${text(x + (sin * (from + along) + cos * aside) * scale)} ${text(y - (cos * (from + along) - sin * aside) * scale)}`;
    const shade = angle < -25 ? lighten(color, 0.2) : angle > 30 ? darken(color, 0.22) : color;
    const tone = (leaves.length + Math.round(length)) % 3 === 0 ? lighten(shade, 0.12) : shade;
    (shades[tone] ??= []).push(
      `M${place(0, 0)}Q${place(length * 0.45, width)} ${place(length, 0)}Q${place(length * 0.45, -width)} ${place(0, 0)}Z`,
    );
  }
  for (const [shade, paths] of Object.entries(shades))
    canvas.add(`<path d="${paths.join('')}" fill="${shade}"/>`);
}

const fan = (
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

export type PlantKind = 'tree' | 'palm' | 'sword' | 'bush' | 'pine';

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
    drawLeaves(
      canvas,
      [x, potTop, z],
      fan(random, 9, 70, [size * 0.6, size * 0.95], size * 0.07),
      darken(leaf, 0.12),
    );
    drawLeaves(canvas, [x, potTop, z], fan(random, 8, 52, [size * 0.5, size * 0.9], size * 0.08), leaf);
  } else if (kind === 'bush') {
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
      const tip: Point = [x + Math.sin((angle * Math.PI) / 180) * length * 0.92, top + length * 0.78, z];
      drawLeaves(canvas, tip, fan(random, 5, 120, [size * 0.2, size * 0.36], size * 0.09), bloom);
    }
  }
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

export function drawBooks(
  canvas: Canvas,
  palette: Palette,
  random: SeededRandom,
  [from, to]: Range,
  y: number,
  z: number,
  height = 24,
): void {
  const colors = [
    palette.accent,
    palette.second,
    palette.stone,
    palette.darkWood,
    '#e8ddc8',
    '#7e8c8a',
    palette.fabric,
    '#c9b08a',
  ];
  const books: Record<string, string> = {};
  let x = from;
  while (x < to - 2) {
    const width = random.between(2.4, 5.4);
    const tall = height * random.between(0.68, 1);
    if (random.chance(0.07)) {
      x += width * 2;
      continue;
    }
    const end = Math.min(to, x + width);
    const color = random.pick(colors);
    books[color] =
      (books[color] ?? '') +
      canvas.lens.path(
        [
          [x, y, z],
          [end, y, z],
          [end, y + tall, z],
          [x, y + tall, z],
        ],
        true,
      );
    x += width + 0.3;
  }
  for (const [color, path] of Object.entries(books)) canvas.add(`<path d="${path}" fill="${color}"/>`);
}

/** Lying books, with a bowl or candle on top. */
export function drawStack(
  canvas: Canvas,
  palette: Palette,
  random: SeededRandom,
  x: number,
  y: number,
  z: number,
): void {
  let top = y;
  for (let count = random.int(2, 3); count > 0; count--) {
    const half = random.between(9, 13);
    canvas.box(
      [x - half, x + half],
      [top, top + 2.6],
      [z - 7, z + 7],
      random.pick([palette.accent, palette.second, '#efe7d8', palette.darkWood]),
    );
    top += 2.6;
  }
  canvas.turned(
    x,
    z,
    [
      [4.4, top + 5],
      [3.6, top],
    ],
    palette.stone,
  );
}

/** A framed picture on the back wall (or on any other). */
export function drawArt(
  room: Room,
  [x0, x1]: Range,
  [y0, y1]: Range,
  wall: Wall = (along, up) => [along, up, 1.5],
): void {
  const { canvas, palette, random } = room;
  const quad = (a: number, b: number, c: number, d: number): Point[] => [
    wall(a, c),
    wall(b, c),
    wall(b, d),
    wall(a, d),
  ];
  const wide = x1 - x0;
  const tall = y1 - y0;
  canvas.area(quad(x0 + 2, x1 + 4, y0 - 4, y1 - 2), '#2a1b10', ' opacity=".16"');
  canvas.area(quad(x0, x1, y0, y1), random.pick([palette.darkWood, palette.wood, palette.metal, '#f6f1e8']));
  const paper = random.pick(['#f7f2e8', '#efe6d6', '#f3ede4']);
  const rim = Math.min(wide, tall) * 0.05;
  canvas.area(quad(x0 + rim, x1 - rim, y0 + rim, y1 - rim), paper);
  const [a, b, c, d] = [x0 + wide * 0.15, x1 - wide * 0.15, y0 + tall * 0.15, y1 - tall * 0.15];
  const at = (along: number, up: number): Point => wall(a + (b - a) * along, c + (d - c) * up);
  const colors = [
    palette.accent,
    palette.second,
    mix(palette.second, paper, 0.5),
    mix(palette.accent, palette.leaf, 0.6),
  ];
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
    for (const [layer, level] of [0.56, 0.4, 0.22].entries()) {
      const ridge = Array.from({ length: 6 }, (_, step) =>
        at(step / 5, level + (motif === 'hills' ? random.between(-0.1, 0.1) : 0)),
      );
      canvas.area(
        [at(0, 0), ...ridge, at(1, 0)],
        mix(palette.accent, layer === 0 ? paper : palette.darkWood, layer === 0 ? 0.45 : layer * 0.2),
      );
    }
  } else if (motif === 'sun') {
    for (const [layer, share] of [1, 0.74, 0.48, 0.24].entries()) {
      canvas.area(
        archPoints((along, up) => wall(along, up), (a + b) / 2, ((b - a) / 2) * share, c, c + (d - c) * 0.42),
        layer % 2 ? paper : colors[layer / 2],
      );
    }
  } else if (motif === 'forms') {
    canvas.area(round(0.36, 0.64, Math.min(b - a, d - c) * 0.26), colors[0]);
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
  canvas.area(ring(1.07), palette.darkWood);
  canvas.area(ring(1), canvas.blend('#f9f3e4', '#e6d8bd'));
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

export function drawFloorLamp({ canvas, palette, random, daytime }: Room, x: number, z: number): void {
  const tall = random.between(148, 170);
  canvas.shadow([x - 16, x + 16], [z - 12, z + 12], 0.8);
  canvas.turned(
    x,
    z,
    [
      [12, 2.5],
      [13, 0],
    ],
    palette.metal,
  );
  if (random.chance(0.35)) {
    const reach = -random.between(42, 62);
    const arc = Array.from({ length: 12 }, (_, step): Point => {
      const share = step / 11;
      return [
        x + reach * (1 - Math.cos((share * Math.PI) / 2)) * 1.1,
        2 + Math.sin(share * Math.PI * 0.62) * (tall + 14),
        z,
      ];
    });
    canvas.lines([arc], palette.metal, 2);
    const [endX, endY] = arc.at(-1)!;
    canvas.turned(
      endX,
      z,
      [
        [5, endY + 4],
        [18, endY - 15],
      ],
      palette.metal,
      { inside: '#fff0c8' },
    );
    canvas.glow([endX, endY - 18, z], 70, daytime === 'dusk' ? 0.95 : 0.45);
    return;
  }
  canvas.lines(
    [
      [
        [x, 2, z],
        [x, tall - 26, z],
      ],
    ],
    palette.metal,
    1.8,
  );
  canvas.turned(
    x,
    z,
    [
      [13, tall],
      [21, tall - 30],
    ],
    '#f5e9d2',
    { inside: '#fff3d4' },
  );
  canvas.glow([x, tall - 18, z], 78, daytime === 'dusk' ? 1 : 0.42);
}

export function drawTableLamp(
  { canvas, palette, random, daytime }: Room,
  x: number,
  y: number,
  z: number,
): void {
  const color = random.pick([palette.second, palette.metal, palette.stone, palette.wood]);
  canvas.shadow([x - 9, x + 10], [z - 5, z + 6], 0.6, y);
  canvas.turned(
    x,
    z,
    [
      [2.4, y + 20],
      [7, y + 9],
      [5, y],
    ],
    color,
  );
  canvas.turned(
    x,
    z,
    [
      [8, y + 37],
      [14, y + 19],
    ],
    '#f6ead3',
    { inside: '#fff5da' },
  );
  canvas.glow([x, y + 27, z], 56, daytime === 'dusk' ? 1 : 0.5);
}

export function drawPendant(
  { canvas, palette, random, height, daytime }: Room,
  x: number,
  y: number,
  z: number,
  size: number,
  kind = random.int(0, 3),
): void {
  canvas.lines(
    [
      [
        [x, height, z],
        [x, y + size * 0.6, z],
      ],
    ],
    darken(palette.metal, 0.2),
    0.7,
  );
  const light = daytime === 'dusk' ? 1 : 0.5;
  const color = random.pick([palette.metal, palette.accent, palette.second, palette.wood]);
  if (kind === 0) {
    canvas.turned(
      x,
      z,
      [
        [size * 0.12, y + size * 0.62],
        [size * 0.5, y + size * 0.4],
        [size, y],
      ],
      color,
      { inside: '#fff1cc' },
    );
  } else if (kind === 1) {
    canvas.turned(
      x,
      z,
      [
        [size * 0.4, y + size],
        [size * 0.84, y + size * 0.74],
        [size, y + size * 0.42],
        [size * 0.8, y + size * 0.12],
        [size * 0.36, y - size * 0.08],
      ],
      '#fbf1dc',
      { inside: '#fff6df' },
    );
  } else if (kind === 2) {
    canvas.turned(
      x,
      z,
      [
        [size, y + size * 0.46],
        [size, y],
      ],
      '#f3e5c9',
      { inside: '#fff5da' },
    );
  } else {
    canvas.turned(
      x,
      z,
      [
        [size * 0.2, y + size * 0.9],
        [size * 0.3, y],
      ],
      color,
      { inside: '#fff1cc' },
    );
  }
  canvas.glow([x, y + size * 0.1, z], size * 2.7, light);
}

/** A rug with a border, stripes or a round one; it lies flat, so it is drawn before the furniture. */
export function drawRug({ canvas, palette, random }: Room, [x0, x1]: Range, [z0, z1]: Range): void {
  const { rug } = palette;
  const on = (x: number, z: number): Point => [x, 0.5, z];
  const kind = random.int(0, 4);
  if (kind === 0) {
    const [x, z] = [(x0 + x1) / 2, (z0 + z1) / 2];
    const ring = (share: number) =>
      Array.from({ length: 36 }, (_, step) =>
        on(
          x + (Math.cos((step / 36) * 2 * Math.PI) * (x1 - x0) * share) / 2,
          z + (Math.sin((step / 36) * 2 * Math.PI) * (z1 - z0) * share) / 2,
        ),
      );
    canvas.area(ring(1.03), '#2a1b10', ' opacity=".1"');
    canvas.area(ring(1), canvas.blend(lighten(rug, 0.16), rug));
    canvas.lines(
      [
        [...ring(0.86), ring(0.86)[0]],
        [...ring(0.62), ring(0.62)[0]],
      ],
      darken(rug, 0.24),
      1.6,
      0.4,
    );
    return;
  }
  const quad = (inset: number): Point[] => [
    on(x0 + inset, z0 + inset),
    on(x1 - inset, z0 + inset),
    on(x1 - inset, z1 - inset),
    on(x0 + inset, z1 - inset),
  ];
  canvas.area(quad(-2), '#2a1b10', ' opacity=".12"');
  canvas.area(quad(0), canvas.blend(lighten(rug, 0.18), darken(rug, 0.04)));
  const lines: Point[][] = [];
  if (kind === 1) {
    for (let z = z0 + 12; z < z1 - 4; z += 14) lines.push([on(x0 + 3, z), on(x1 - 3, z)]);
    canvas.lines(lines, mix(palette.accent, palette.darkWood, 0.2), 2, 0.32);
  } else if (kind === 2) {
    canvas.lines(
      [
        [...quad(10), quad(10)[0]],
        [...quad(15), quad(15)[0]],
      ],
      mix(palette.accent, palette.darkWood, 0.25),
      1.8,
      0.5,
    );
  } else if (kind === 3) {
    const step = 34;
    for (let x = x0; x < x1; x += step) {
      lines.push(
        [on(x, z0), on(Math.min(x1, x + step / 2), (z0 + z1) / 2), on(x, z1)],
        [
          on(Math.min(x1, x + step), z0),
          on(Math.min(x1, x + step / 2), (z0 + z1) / 2),
          on(Math.min(x1, x + step), z1),
        ],
      );
    }
    canvas.lines(lines, mix(palette.second, palette.darkWood, 0.3), 1.4, 0.42);
  }
  const fringe: Point[][] = [];
  for (let z = z0 + 4; z < z1; z += 10) fringe.push([on(x0 - 5, z), on(x0, z)], [on(x1, z), on(x1 + 5, z)]);
  canvas.lines(fringe, lighten(rug, 0.3), 1, 0.8);
}

/** A cat, sitting or curled up, wherever it likes. */
export function drawCat(canvas: Canvas, random: SeededRandom, x: number, y: number, z: number): void {
  const spot = canvas.lens.spot([x, y, z]);
  const color = random.pick(['#3d3732', '#c98f55', '#8d8a86', '#efe6d8', '#5d4a3a']);
  const shade = darken(color, 0.22);
  const size = spot.scale * (random.chance(0.5) === canvas.lens.isMirrored ? -1 : 1);
  canvas.shadow([x - 15, x + 15], [z - 7, z + 7], 0.8, y);
  const sitting =
    `<path d="M9-2C20-4 22-15 17-17" fill="none" stroke="${color}" stroke-width="3.4"/>` +
    `<path d="M-8 0C-11-8-8-17-4-21H3C8-16 12-8 10 0Z" fill="${color}"/><path d="M-7 0C-7-7-5-12-3-16L0 0ZM4 0C10-2 11-6 9-10 7-8 4-5 4 0Z" fill="${shade}" opacity=".5"/>` +
    `<path d="M-9-31L-7-24C-9-18 4-16 6-23 6-25 6-28 6-32L1-28H-4Z" fill="${color}"/>`;
  const curled =
    `<path d="M-16 0C-19-10-8-15 2-14 14-13 18-5 15 0Z" fill="${color}"/><path d="M-12 0C0-4 10-3 16-6 18-1 14 1 8 1Z" fill="${shade}"/>` +
    `<path d="M-18-12L-16-6C-18 0-7 1-5-5L-5-13-9-9H-14Z" fill="${color}"/>`;
  canvas.add(
    `<g transform="translate(${Math.round(spot.x)} ${Math.round(spot.y)})scale(${shortText(size)} ${shortText(Math.abs(size))})">${random.chance(0.5) ? sitting : curled}</g>`,
  );
}
