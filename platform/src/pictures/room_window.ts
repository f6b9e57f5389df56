// Windows with the world outside, their curtains, and the sun that comes in.

import type { Range } from './canvas';
import { darken, lighten } from './colors';
import { clip, type Point } from './lens';
import type { Daytime, Room, Wall } from './room_shell';

const skies: Record<Daytime, [top: string, bottom: string]> = {
  day: ['#cfe3ec', '#f7f6ee'],
  gold: ['#f0dfc2', '#fff3d8'],
  dusk: ['#5d7390', '#d9a88c'],
};

/**
 * along counts z for a window in the left wall and x for one in the back wall; up is the height
 * above the floor. isPaper swaps the view for a lit sheet with a fine grid, halves the sun and
 * drops the curtains, while isBare drops just the curtains.
 */
export type Opening = { along: Range; up: Range; panes: number; isPaper?: boolean; isBare?: boolean };

/** A window with the world outside, frame and curtains; the sun falls through it into the room. */
export function drawWindow(room: Room, opening: Opening): void {
  const { canvas, palette, half, daytime, windowAt, random } = room;
  const { along, up, panes, isPaper } = opening;
  // These two functions hide which wall is used, so the rest can work in along and up. The place
  // (100, 90) becomes [-half, 90, 100] on the left wall and [100, 90, 0] on the back wall.
  const wall: Wall = windowAt === 'left' ? (z, y) => [-half, y, z] : (x, y) => [x, y, 0];
  // The same mapping moved 6 into the room, where the curtains hang in front of frame and glass.
  const inner: Wall = windowAt === 'left' ? (z, y) => [-half + 6, y, z] : (x, y) => [x, y, 6];
  const [from, to] = along;
  const [low, high] = up;
  // The corners go round the rectangle in order; any other order would make the outline cross
  // itself.
  const quad = (place: Wall, x0: number, x1: number, y0: number, y1: number): Point[] => [
    place(x0, y0),
    place(x1, y0),
    place(x1, y1),
    place(x0, y1),
  ];
  const [skyTop, skyBottom] = skies[daytime];
  // A pale surround 5 wider than the opening. Math.max stops it at the floor for a window that
  // starts at 0.
  canvas.area(quad(wall, from - 5, to + 5, Math.max(0, low - 5), high + 5), lighten(palette.wall, 0.6));
  if (isPaper) {
    canvas.area(
      quad(wall, from, to, low, high),
      canvas.blend('#fffdf4', daytime === 'dusk' ? '#f3d9ae' : '#f6ecd6'),
    );
  } else {
    canvas.area(quad(wall, from, to, low, high), canvas.blend(skyTop, skyBottom));
    // Two rows of hills, the nearer one darker, lower and painted second. For an opening from 90
    // to 210 the ridges lie around 140 and 121, being 0.42 and 0.26 of the height, and each point
    // wavers by a few percent.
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
  // The outline repeats its first corner, so that the line comes back to where it began.
  const bars: Point[][] = [[...quad(wall, from, to, low, high), wall(from, low)]];
  // Posts stand between panes, one fewer than there are panes: an opening from 0 to 120 with 3
  // panes gets them at 40 and 80.
  for (let pane = 1; pane < panes; pane++) {
    const at = from + ((to - from) * pane) / panes;
    bars.push([wall(at, low), wall(at, high)]);
  }
  // The fine grid starts one gap in from the lower and left edges and stops before the far ones,
  // which leaves the edges to the thick frame drawn over it.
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
  // A window that begins 20 or less above the floor gets no sill.
  if (low > 20) {
    const sill: Range = [low - 5, low];
    if (windowAt === 'left')
      canvas.box([-half, -half + 16], sill, [from - 6, to + 6], lighten(palette.cabinet, 0.3));
    else canvas.box([from - 6, to + 6], sill, [0, 16], lighten(palette.cabinet, 0.3));
  }
  // The sun patches go in before the curtains, so cloth hanging in front of them covers them.
  drawSun(room, opening);
  if (!isPaper && !opening.isBare) drawCurtains(room, opening, inner);
}

function drawCurtains(
  { canvas, palette, random, height }: Room,
  { along: [from, to], up: [low] }: Opening,
  inner: Wall,
): void {
  const cloth = random.pick([lighten(palette.fabric, 0.5), '#f6f1e7', lighten(palette.accent, 0.45)]);
  // Curtains end 14 below a high window, so low 90 gives 76. From low 60 downwards they reach
  // almost to the floor.
  const bottom = low > 60 ? low - 14 : 3;
  // The top follows the ceiling and not the window. At 16 below it, the cloth also stays under the
  // border that drawCove hangs 14 below.
  const top = height - 16;
  // Each side takes 22 percent of the opening, at most 46: a window 150 wide gets curtains of 33.
  const width = Math.min(46, (to - from) * 0.22);
  const sheer = [inner(from, bottom), inner(to, bottom), inner(to, top), inner(from, top)];
  if (random.chance(0.45)) {
    canvas.area(sheer, '#fffdf6', ' opacity=".34"');
    const folds: Point[][] = [];
    for (let x = from; x < to; x += 11) folds.push([inner(x, bottom), inner(x, top)]);
    canvas.lines(folds, '#fffef8', 4, 0.22);
  }
  // Both curtains reach 16 past the opening. With from at 100 and a width of 33, the left one
  // covers 84 to 117.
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
  // Leaving here also skips the random draws below, so dusk shifts the picks made afterwards.
  if (daytime === 'dusk') return;
  // The direction of the light per step. Its height part is always negative, so the division by
  // -way[1] below gives a positive distance and the light does come down to the floor.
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
    // Each pane loses 5 on both sides, so the frame leaves dark gaps between the patches: two
    // panes over 0 to 120 light 5 to 55 and 65 to 115.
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
    // Moves each corner along the light by its own number of steps, which is what stretches and
    // slants the patch.
    const cast = (steps: (point: Point) => number) =>
      start.map((point): Point => {
        const far = steps(point);
        return [point[0] + way[0] * far, point[1] + way[1] * far, point[2] + way[2] * far];
      });
    // A corner at height 160 with way[1] at -0.8 needs 200 steps to reach height 0. The clips then
    // cut the shape at the back wall and at the right limit.
    const floor = clip(
      clip(
        cast(([, y]) => y / -way[1]),
        ([, , z]) => z,
      ),
      ([x]) => right - x,
    );
    // Fewer than three points left after clipping enclose no surface.
    if (floor.length > 2) onFloor.push(canvas.lens.path(floor, true));
    // Light from the left wall can also land on the back wall, if it leans that way. The limit of
    // -0.05 keeps the divisor away from zero, where the distances would become huge. Here z 120
    // with way[2] at -0.5 takes 240 steps.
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
  // Paper lets half the light through: 0.31 instead of 0.62 at gold, 0.25 instead of 0.5 by day.
  // Patches on the wall are a fifth weaker than those on the floor.
  const strength = (daytime === 'gold' ? 0.62 : 0.5) * (isPaper ? 0.5 : 1);
  const light = daytime === 'gold' ? '#ffdf9d' : '#fff8e4';
  canvas.add(`<path d="${onFloor.join('')}" fill="${light}" opacity="${strength.toFixed(2)}"/>`);
  if (onWall.length > 0)
    canvas.add(`<path d="${onWall.join('')}" fill="${light}" opacity="${(strength * 0.8).toFixed(2)}"/>`);
}
