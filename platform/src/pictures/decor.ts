// Small things that make a room a home: books, rugs, and now and then a cat.

import { type Canvas, type Range, shortText } from './canvas';
import { darken, lighten, mix } from './colors';
import type { Point } from './lens';
import type { Palette } from './room_palette';
import type { Room } from './room_shell';
import type { SeededRandom } from './seeded_random';

/**
 * Fills a range with upright books, drawn as flat fronts at a single depth `z`. A range of 2 or
 * less stays empty.
 */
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
  // Outlines gathered by colour, so that a row needs one element per colour, not one per book. The
  // books don't overlap, so painting them out of order changes nothing.
  const books: Record<string, string> = {};
  let x = from;
  // Stops when 2 or less is left, to avoid a sliver: in a range from 0 to 30 no book starts at 28
  // or later.
  while (x < to - 2) {
    const width = random.between(2.4, 5.4);
    const tall = height * random.between(0.68, 1);
    // Now and then a gap of two widths, between 4.8 and 10.8, takes the place of a book.
    if (random.chance(0.07)) {
      x += width * 2;
      continue;
    }
    // Cuts the last book off at the end of the range.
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
    // The small gap keeps neighbours of one colour from running together.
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
  // Upper side of the pile so far: two books on a table at 72 bring it to 77.2, where the bowl
  // then stands.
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

/** A rug with a border, stripes or a round one; it lies flat, so it is drawn before the furniture. */
export function drawRug({ canvas, palette, random }: Room, [x0, x1]: Range, [z0, z1]: Range): void {
  const { rug } = palette;
  // Half a centimetre above the floor.
  const on = (x: number, z: number): Point => [x, 0.5, z];
  const kind = random.int(0, 4);
  if (kind === 0) {
    const [x, z] = [(x0 + x1) / 2, (z0 + z1) / 2];
    // An ellipse of 36 points that touches the sides of the range at `share` 1. It is laid out on
    // the floor and left to the lens to foreshorten. The start isn't repeated, so the lines below
    // add it again.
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
    // A round rug has no fringe.
    return;
  }
  // A negative inset reaches beyond the rug, which makes the shadow show around it.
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
    // Stripes stay clear of the front edge: a rug 100 deep has six, at 12, 26, 40, 54, 68 and 82.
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
    // Each step draws two angles whose tips meet halfway, so neighbouring steps form diamonds.
    // `Math.min` holds the last one inside: at a width of 160 it starts at 136 and ends at 160,
    // not 170.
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
  // Threads on the left and right ends only. A kind without a pattern of its own gets these and
  // nothing else.
  const fringe: Point[][] = [];
  for (let z = z0 + 4; z < z1; z += 10) fringe.push([on(x0 - 5, z), on(x0, z)], [on(x1, z), on(x1 + 5, z)]);
  canvas.lines(fringe, lighten(rug, 0.3), 1, 0.8);
}

/** A cat, sitting or curled up, wherever it likes. */
export function drawCat(canvas: Canvas, random: SeededRandom, x: number, y: number, z: number): void {
  const spot = canvas.lens.spot([x, y, z]);
  const color = random.pick(['#3d3732', '#c98f55', '#8d8a86', '#efe6d8', '#5d4a3a']);
  const shade = darken(color, 0.22);
  // A negative size turns the cat round. Comparing with `isMirrored` makes the same draw face the
  // other way in a mirrored room, so the cat turns with everything else.
  const size = spot.scale * (random.chance(0.5) === canvas.lens.isMirrored ? -1 : 1);
  canvas.shadow([x - 15, x + 15], [z - 7, z + 7], 0.8, y);
  const sitting =
    `<path d="M9-2C20-4 22-15 17-17" fill="none" stroke="${color}" stroke-width="3.4"/>` +
    `<path d="M-8 0C-11-8-8-17-4-21H3C8-16 12-8 10 0Z" fill="${color}"/><path d="M-7 0C-7-7-5-12-3-16L0 0ZM4 0C10-2 11-6 9-10 7-8 4-5 4 0Z" fill="${shade}" opacity=".5"/>` +
    `<path d="M-9-31L-7-24C-9-18 4-16 6-23 6-25 6-28 6-32L1-28H-4Z" fill="${color}"/>`;
  const curled =
    `<path d="M-16 0C-19-10-8-15 2-14 14-13 18-5 15 0Z" fill="${color}"/><path d="M-12 0C0-4 10-3 16-6 18-1 14 1 8 1Z" fill="${shade}"/>` +
    `<path d="M-18-12L-16-6C-18 0-7 1-5-5L-5-13-9-9H-14Z" fill="${color}"/>`;
  // The shapes have their origin at the feet, which `translate` puts on the projected spot. Height
  // takes the absolute size, or a turned cat would stand on its head.
  canvas.add(
    `<g transform="translate(${Math.round(spot.x)} ${Math.round(spot.y)})scale(${shortText(size)} ${shortText(Math.abs(size))})">${random.chance(0.5) ? sitting : curled}</g>`,
  );
}
