// The empty room: floor, walls, ceiling, window, and the sun that comes in.

import type { Canvas, Range } from './canvas';
import { darken, lighten, mix } from './colors';
import { clip, type Point } from './lens';
import type { Palette } from './room_palette';
import type { SeededRandom } from './seeded_random';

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

const skies: Record<Daytime, [top: string, bottom: string]> = {
  day: ['#cfe3ec', '#f7f6ee'],
  gold: ['#f0dfc2', '#fff3d8'],
  dusk: ['#5d7390', '#d9a88c'],
};

export function drawShell(room: Room): void {
  const { canvas, palette, half, height, isCorner, random } = room;
  const end = canvas.lens.eye[2] + 40;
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
  const skirting = lighten(wall, 0.4);
  canvas.box([-half, right], [0, 9], [0, 2], skirting);
  canvas.box([-half, -half + 2], [0, 9], [0, end], skirting);
  if (!isCorner) canvas.box([half - 2, half], [0, 9], [0, end], skirting);
  if (random.chance(0.55)) drawCove(room, right, end);
}

/** A lowered border along the walls with light behind its edge. */
function drawCove({ canvas, palette, half, height }: Room, right: number, end: number): void {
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
  const far = Math.min(right, half + 300);
  const depth = Math.min(end, 620);
  const seam = darken(floor, 0.34);
  if (floorKind === 'planks') {
    const width = random.pick([16, 20, 24]);
    const seams: Point[][] = [];
    const dark: Point[][] = [];
    const pale: Point[][] = [];
    for (let x = -half + width; x < far; x += width) {
      seams.push([
        [x, 0, 0],
        [x, 0, depth],
      ]);
      let z = random.between(20, 200);
      while (z < depth) {
        seams.push([
          [x - width, 0, z],
          [x, 0, z],
        ]);
        const next = z + random.between(110, 240);
        const board: Point[] = [
          [x - width, 0, z],
          [x, 0, z],
          [x, 0, next],
          [x - width, 0, next],
        ];
        if (random.chance(0.3)) (random.chance(0.5) ? dark : pale).push(board);
        z = next;
      }
    }
    const all = (boards: Point[][]) => boards.map((board) => canvas.lens.path(board, true)).join('');
    canvas.add(
      `<path d="${all(dark)}" fill="${darken(floor, 0.4)}" opacity=".14"/><path d="${all(pale)}" fill="#fff6e4" opacity=".16"/>`,
    );
    canvas.lines(seams, seam, 0.3, 0.3);
  } else if (floorKind === 'herringbone') {
    const step = 30;
    const zigzags: Point[][] = [];
    for (let x = -half; x < far; x += step) {
      const line: Point[] = [];
      for (let z = 0; z <= depth; z += step)
        line.push([Math.min(far, x + ((z / step) % 2 ? step : 0)), 0, z]);
      zigzags.push(line);
    }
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
    const ends: Point[][] = [];
    for (let z = 0; z <= depth; z += step)
      ends.push([
        [-half, 0, z],
        [far, 0, z],
      ]);
    canvas.lines(ends, seam, 0.4, 0.2);
  } else {
    const size = floorKind === 'tiles' ? 30 : floorKind === 'stone' ? 90 : 200;
    const joints: Point[][] = [];
    for (let x = -half + size; x < far; x += size)
      joints.push([
        [x, 0, 0],
        [x, 0, depth],
      ]);
    for (let z = size * 0.7; z < depth; z += size)
      joints.push([
        [-half, 0, z],
        [far, 0, z],
      ]);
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
    if (floorKind === 'stone')
      drawVeins(canvas, random, (along, up) => [along, 0, up], [-half, far], [0, depth], 4);
  }
}

/** The grain of marble. */
export function drawVeins(
  canvas: Canvas,
  random: SeededRandom,
  wall: Wall,
  [from, to]: Range,
  [low, high]: Range,
  count: number,
): void {
  const veins = Array.from({ length: count }, () => {
    let along = random.between(from, to);
    let up = random.between(low + (high - low) * 0.4, high);
    let drift = 0;
    const line: Point[] = [];
    while (up > low && along > from && along < to) {
      line.push(wall(along, up));
      drift += random.between(-9, 10);
      drift *= 0.8;
      along += drift + 5;
      up -= random.between(9, 20);
    }
    return line;
  }).filter((line) => line.length > 1);
  if (veins.length === 0) return;
  canvas.lines(veins, '#8c7f72', 0.7, 0.3);
  canvas.lines(veins.slice(0, 3), '#b9a58a', 4, 0.16);
}

export function drawWallFinish(room: Room, right: number): void {
  const { canvas, palette, half, height, random } = room;
  const { feature, wallKind } = palette;
  const back: Wall = (along, up) => [along, up, 0];
  const line = (...points: [number, number][]): Point[] => points.map(([along, up]) => back(along, up));
  const frame = (x0: number, x1: number, y0: number, y1: number): Point[] =>
    line([x0, y0], [x1, y0], [x1, y1], [x0, y1], [x0, y0]);

  if (wallKind === 'panels') {
    const count = Math.max(2, Math.round((right + half) / 125));
    const width = (right + half) / count;
    const frames: Point[][] = [];
    for (let index = 0; index < count; index++) {
      const x0 = -half + index * width + 13;
      frames.push(frame(x0, x0 + width - 26, 104, height - 26), frame(x0, x0 + width - 26, 22, 78));
    }
    canvas.lines(frames, darken(feature, 0.26), 1.4, 0.65);
    canvas.lines(
      frames.map((points) => points.map(([x, y, z]): Point => [x + 1.6, y - 1.6, z])),
      '#fffaf0',
      1.2,
      0.8,
    );
    canvas.box([-half, right], [89, 93], [0, 2], lighten(feature, 0.25));
  } else if (wallKind === 'slats') {
    const from = random.pick([-half, -half * 0.2]);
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
      for (let x = -half + (row % 2 ? 13 : 26); x < right; x += 26) {
        joints.push(line([x, y], [x, y + 13]));
        if (random.chance(0.11))
          odd.push(canvas.lens.path(line([x, y], [x + 26, y], [x + 26, y + 13], [x, y + 13]), true));
      }
    }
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
  const curve = Array.from({ length: 15 }, (_, step) => {
    const angle = (Math.PI * step) / 14;
    return wall(middle + Math.cos(angle) * radius, shoulder + Math.sin(angle) * radius);
  });
  return [wall(middle + radius, low), ...curve, wall(middle - radius, low)];
}

export type Opening = { along: Range; up: Range; panes: number; isPaper?: boolean; isBare?: boolean };

/** A window with the world outside, frame and curtains; the sun falls through it into the room. */
export function drawWindow(room: Room, opening: Opening): void {
  const { canvas, palette, half, daytime, windowAt, random } = room;
  const { along, up, panes, isPaper } = opening;
  const wall: Wall = windowAt === 'left' ? (z, y) => [-half, y, z] : (x, y) => [x, y, 0];
  const inner: Wall = windowAt === 'left' ? (z, y) => [-half + 6, y, z] : (x, y) => [x, y, 6];
  const [from, to] = along;
  const [low, high] = up;
  const quad = (place: Wall, x0: number, x1: number, y0: number, y1: number): Point[] => [
    place(x0, y0),
    place(x1, y0),
    place(x1, y1),
    place(x0, y1),
  ];
  const [skyTop, skyBottom] = skies[daytime];
  canvas.area(quad(wall, from - 5, to + 5, Math.max(0, low - 5), high + 5), lighten(palette.wall, 0.6));
  if (isPaper) {
    canvas.area(
      quad(wall, from, to, low, high),
      canvas.blend('#fffdf4', daytime === 'dusk' ? '#f3d9ae' : '#f6ecd6'),
    );
  } else {
    canvas.area(quad(wall, from, to, low, high), canvas.blend(skyTop, skyBottom));
    const greens = daytime === 'dusk' ? ['#4d5a61', '#39464a'] : ['#bccdb2', '#93ae8b'];
    greens.forEach((green, layer) => {
      const steps = 9;
      const ridge = Array.from({ length: steps + 1 }, (_, step) =>
        wall(
          from + ((to - from) * step) / steps,
          low + (high - low) * (0.42 - layer * 0.16 + random.between(-0.05, 0.06)),
        ),
      );
      canvas.area([wall(from, low), ...ridge, wall(to, low)], green, ' opacity=".85"');
    });
  }
  const frameColor = ['industrial', 'modern', 'luxury'].includes(palette.style)
    ? palette.metal
    : isPaper
      ? palette.wood
      : lighten(palette.cabinet, 0.5);
  const bars: Point[][] = [[...quad(wall, from, to, low, high), wall(from, low)]];
  for (let pane = 1; pane < panes; pane++) {
    const at = from + ((to - from) * pane) / panes;
    bars.push([wall(at, low), wall(at, high)]);
  }
  if (isPaper) {
    const thin: Point[][] = [];
    for (let y = low + 26; y < high; y += 26) thin.push([wall(from, y), wall(to, y)]);
    for (let x = from + 16; x < to; x += 16) thin.push([wall(x, low), wall(x, high)]);
    canvas.lines(thin, frameColor, 1.1, 0.8);
  } else if (['american', 'french', 'mixed'].includes(palette.style)) {
    for (const share of [0.33, 0.66])
      bars.push([wall(from, low + (high - low) * share), wall(to, low + (high - low) * share)]);
  }
  canvas.lines(bars, frameColor, 4);
  if (low > 20) {
    const sill: Range = [low - 5, low];
    if (windowAt === 'left')
      canvas.box([-half, -half + 16], sill, [from - 6, to + 6], lighten(palette.cabinet, 0.3));
    else canvas.box([from - 6, to + 6], sill, [0, 16], lighten(palette.cabinet, 0.3));
  }
  drawSun(room, opening);
  if (!isPaper && !opening.isBare) drawCurtains(room, opening, inner);
}

function drawCurtains(
  { canvas, palette, random, height }: Room,
  { along: [from, to], up: [low] }: Opening,
  inner: Wall,
): void {
  const cloth = random.pick([lighten(palette.fabric, 0.5), '#f6f1e7', lighten(palette.accent, 0.45)]);
  const bottom = low > 60 ? low - 14 : 3;
  const top = height - 16;
  const width = Math.min(46, (to - from) * 0.22);
  const sheer = [inner(from, bottom), inner(to, bottom), inner(to, top), inner(from, top)];
  if (random.chance(0.45)) {
    canvas.area(sheer, '#fffdf6', ' opacity=".34"');
    const folds: Point[][] = [];
    for (let x = from; x < to; x += 11) folds.push([inner(x, bottom), inner(x, top)]);
    canvas.lines(folds, '#fffef8', 4, 0.22);
  }
  for (const [start, end] of [
    [from - 16, from - 16 + width],
    [to + 16 - width, to + 16],
  ]) {
    canvas.area(
      [inner(start, bottom), inner(end, bottom), inner(end, top), inner(start, top)],
      canvas.blend(lighten(cloth, 0.1), darken(cloth, 0.1)),
    );
    const dark: Point[][] = [];
    const pale: Point[][] = [];
    for (let x = start + 4; x < end; x += 9) {
      dark.push([inner(x, bottom), inner(x, top)]);
      pale.push([inner(x + 4, bottom), inner(x + 4, top)]);
    }
    canvas.lines(dark, darken(cloth, 0.4), 2.6, 0.26);
    canvas.lines(pale, '#ffffff', 2.4, 0.32);
  }
}

/** The bright shapes of the panes on the floor and on the wall opposite. */
function drawSun(
  { canvas, half, windowAt, daytime, random, isCorner, height }: Room,
  { along: [from, to], up: [low, high], panes, isPaper }: Opening,
): void {
  if (daytime === 'dusk') return;
  const way: Point =
    windowAt === 'left'
      ? [1, -random.between(0.6, 0.95), random.between(-0.75, 0.1)]
      : [random.between(0.2, 0.7), -0.8, 1];
  const onFloor: string[] = [];
  const onWall: string[] = [];
  const right = isCorner ? half + 300 : half;
  const width = (to - from) / panes;
  const top = Math.min(high, 220);
  for (let pane = 0; pane < panes; pane++) {
    const [a, b] = [from + pane * width + 5, from + (pane + 1) * width - 5];
    const corners: [number, number][] = [
      [a, low + 4],
      [b, low + 4],
      [b, top],
      [a, top],
    ];
    const start = corners.map(
      ([along, up]): Point => (windowAt === 'left' ? [-half, up, along] : [along, up, 0]),
    );
    const cast = (steps: (point: Point) => number) =>
      start.map((point): Point => {
        const far = steps(point);
        return [point[0] + way[0] * far, point[1] + way[1] * far, point[2] + way[2] * far];
      });
    const floor = clip(
      clip(
        cast(([, y]) => y / -way[1]),
        ([, , z]) => z,
      ),
      ([x]) => right - x,
    );
    if (floor.length > 2) onFloor.push(canvas.lens.path(floor, true));
    if (windowAt === 'left' && way[2] < -0.05) {
      const wall = clip(
        clip(
          cast(([, , z]) => z / -way[2]),
          ([, y]) => y,
        ),
        ([x]) => right - x,
      );
      const inside = clip(wall, ([, y]) => height - y);
      if (inside.length > 2) onWall.push(canvas.lens.path(inside, true));
    }
  }
  const strength = (daytime === 'gold' ? 0.62 : 0.5) * (isPaper ? 0.5 : 1);
  const light = daytime === 'gold' ? '#ffdf9d' : '#fff8e4';
  canvas.add(`<path d="${onFloor.join('')}" fill="${light}" opacity="${strength.toFixed(2)}"/>`);
  if (onWall.length > 0)
    canvas.add(`<path d="${onWall.join('')}" fill="${light}" opacity="${(strength * 0.8).toFixed(2)}"/>`);
}

/** What a photo has besides the things in it: light streaming in, and slightly darker corners. */
export function drawAtmosphere({ canvas, half, windowAt, daytime }: Room): void {
  const { lens } = canvas;
  const source = windowAt === 'left' ? lens.spot([-half, 150, 120]) : lens.spot([0, 170, 0]);
  const [x, y] = [(source.x / lens.width).toFixed(2), (source.y / lens.height).toFixed(2)];
  const color = daytime === 'gold' ? '#ffe2a8' : daytime === 'dusk' ? '#ffd9a0' : '#fffdf2';
  canvas.define(
    `<radialGradient id="air" cx="${x}" cy="${y}" r=".75"><stop stop-color="${color}" stop-opacity="${daytime === 'dusk' ? 0.08 : 0.24}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>` +
      `<radialGradient id="edge" r=".78"><stop offset=".55" stop-color="#20130a" stop-opacity="0"/><stop offset="1" stop-color="#20130a" stop-opacity="${daytime === 'dusk' ? 0.36 : 0.13}"/></radialGradient>`,
  );
  const all = `width="${lens.width}" height="${lens.height}"`;
  const isFromLeft = source.x < lens.width / 2;
  canvas.define(
    `<linearGradient id="far" ${isFromLeft ? '' : 'x1="1" x2="0"'}><stop offset=".3" stop-color="#3a2412" stop-opacity="0"/><stop offset="1" stop-color="#3a2412" stop-opacity=".14"/></linearGradient>`,
  );
  if (windowAt === 'left') canvas.add(`<rect ${all} fill="url(#far)"/>`);
  canvas.add(`<rect ${all} fill="url(#air)"/><rect ${all} fill="url(#edge)"/>`);
}
