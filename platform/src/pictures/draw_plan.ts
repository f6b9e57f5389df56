/*
 * Draws a furnished floor plan as a 1200 by 900 SVG. The seed picks one of the fixed layouts, may
 * mirror it in either direction, and picks the wood and accent colours. Each room then becomes a
 * translated group holding floor, furniture, walls, openings and name. The room's name is also the
 * key by which `floors`, `door` and `furnish` decide, so renaming a room in a layout means
 * changing it there as well.
 */
import { SeededRandom } from './seeded_random';

type Area = { name: string; x: number; y: number; width: number; height: number };

/**
 * Left, top, width and height, in grid squares. The areas of each layout add up to 24 * 18 = 432
 * squares; a gap would let the page colour show through.
 */
const area = (name: string, x: number, y: number, width: number, height: number): Area => ({
  name,
  x,
  y,
  width,
  height,
});

/** Rooms on a grid of 24 by 18 squares; together they fill the flat. */
const layouts: Area[][] = [
  [
    area('客廳', 0, 9, 10, 9),
    area('餐廳', 10, 9, 6, 9),
    area('廚房', 16, 12, 8, 6),
    area('主臥', 0, 0, 9, 9),
    area('次臥', 13, 0, 11, 7),
    area('衛浴', 9, 0, 4, 7),
    area('走道', 9, 7, 7, 2),
    area('玄關', 16, 7, 8, 5),
  ],
  [
    area('客廳', 8, 8, 16, 10),
    area('廚房', 0, 12, 8, 6),
    area('玄關', 0, 8, 8, 4),
    area('主臥', 14, 0, 10, 8),
    area('衛浴', 9, 0, 5, 5),
    area('走道', 9, 5, 5, 3),
    area('書房', 0, 0, 9, 8),
  ],
  [
    area('陽台', 0, 0, 24, 3),
    area('客廳', 0, 3, 12, 8),
    area('主臥', 12, 3, 12, 8),
    area('餐廳', 0, 11, 8, 7),
    area('廚房', 8, 13, 7, 5),
    area('走道', 8, 11, 7, 2),
    area('衛浴', 15, 11, 4, 7),
    area('兒童房', 19, 11, 5, 7),
  ],
];

/**
 * Rooms listed here have a plain floor. The others get the picked wood colour and board lines.
 */
const floors: Record<string, string> = { 衛浴: '#d9e3e2', 廚房: '#e9e4d9', 陽台: '#d5dfcb', 玄關: '#e6dccb' };

/** The flat from above, drawn the way designers draw it for their clients. */
export function drawPlan(seed: number): string {
  const random = new SeededRandom(seed * 37 + 1);
  const layout = random.pick(layouts);
  const [isFlipped, isTurned] = [random.chance(0.5), random.chance(0.5)];
  const wood = random.pick(['#ecdabd', '#e6d0ae', '#f0e2ca']);
  const accent = random.pick(['#8ba58c', '#c98f72', '#7f9bb0', '#c9a55f']);
  // The grid measures 24 * 44 = 1056 by 18 * 44 = 792, which leaves 72 at the left and right and
  // 54 above and below, so `left` and `top` centre it. A new cell size needs new margins.
  const cell = 44;
  const [left, top] = [72, 54];

  const parts = layout.map(({ name, x, y, width, height }) => {
    const [wide, tall] = [width * cell, height * cell];
    // Mirroring moves whole rooms and leaves their contents alone, so names stay readable. A room
    // at x = 0 with width 10 moves to square 14, which is 72 + 14 * 44 = 688.
    const px = left + (isFlipped ? 24 - x - width : x) * cell;
    const py = top + (isTurned ? 18 - y - height : y) * cell;
    // One board line every 22 units: a room 9 squares high is 396 tall and gets 18 lines, from 0
    // to 374.
    const grain = floors[name]
      ? ''
      : `<path d="${Array.from({ length: Math.floor(tall / 22) }, (_, line) => `M0 ${line * 22}H${wide}`).join('')}" stroke="#d3b88e" stroke-opacity=".5"/>`;
    // The order matters: the wall outline covers the edges of floor and grain, the opening at 11
    // wide hides the 9 wide wall beneath it, and the name lies on top.
    return (
      `<g transform="translate(${px} ${py})"><rect width="${wide}" height="${tall}" fill="${floors[name] ?? wood}"/>${grain}${furnish(name, wide, tall, accent)}` +
      `<rect width="${wide}" height="${tall}" fill="none" stroke="#4a403a" stroke-width="9"/><path d="${door(name, wide, tall)}" stroke="#fffdf8" stroke-width="11" fill="none"/>` +
      `<text x="${wide / 2}" y="${tall - 16}" text-anchor="middle" font-family="Noto Sans TC,PingFang TC,sans-serif" font-size="23" fill="#5a4c43">${name}</text></g>`
    );
  });
  // The outer frame comes last. At 16 wide it also covers openings that fall on the edge of the
  // flat, so the outline stays closed.
  return (
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1200 900" width="1200" height="900"><rect width="1200" height="900" fill="#faf6ee"/>' +
    `${parts.join('')}<rect x="${left}" y="${top}" width="${24 * cell}" height="${18 * cell}" fill="none" stroke="#3b332e" stroke-width="16"/></svg>`
  );
}

/**
 * Path of the openings in a room's own coordinates. Most rooms get a gap 60 wide in the middle of
 * the top wall: a width of 440 gives 190 to 250. The corridor is opened along its top, left and
 * right sides, except near the corners.
 */
const door = (name: string, wide: number, tall: number): string =>
  name === '走道'
    ? `M20 0H${wide - 20}M0 16V${tall - 16}M${wide} 16V${tall - 16}`
    : `M${wide / 2 - 30} 0H${wide / 2 + 30}`;

/**
 * Coordinates start at the room's top left corner. Pieces have mostly fixed sizes and are placed
 * from the middle or an edge, so a new layout must leave rooms wide enough for them.
 */
function furnish(name: string, wide: number, tall: number, accent: string): string {
  // Each piece is two rectangles, the first a faint shadow moved 3 right and 5 down.
  const block = (x: number, y: number, width: number, height: number, fill: string, radius = 8) =>
    `<rect x="${x + 3}" y="${y + 5}" width="${width}" height="${height}" rx="${radius}" fill="#5a4030" opacity=".14"/><rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" stroke="#7b6a5c" stroke-width="1.6"/>`;
  const middle = wide / 2;
  switch (name) {
    case '客廳':
      return (
        block(middle - 125, tall * 0.3 - 20, 250, 170, '#f6efe2', 4) +
        block(middle - 105, 26, 210, 72, accent, 16) +
        block(middle - 98, 46, 94, 46, '#fbf7ef', 10) +
        block(middle + 4, 46, 94, 46, '#fbf7ef', 10) +
        block(middle - 48, 142, 96, 52, '#c89f6c', 24) +
        block(middle - 90, tall - 66, 180, 22, '#a67c52', 3)
      );
    case '主臥':
    case '次臥':
    case '兒童房': {
      // Half the bed's width. At 84 the pillows are 68 wide, with 10 free at the outer edges and
      // 12 between them. With bedside tables the group reaches 130 to either side of the middle,
      // so it needs a room at least 260 wide.
      const half = name === '兒童房' ? 52 : 84;
      return (
        block(middle - half, 24, half * 2, 170, '#fbf8f1', 8) +
        block(middle - half, 92, half * 2, 104, accent, 8) +
        block(middle - half + 10, 34, half - 16, 36, '#ffffff', 10) +
        block(middle + 6, 34, half - 16, 36, '#ffffff', 10) +
        (name === '兒童房'
          ? ''
          : block(middle - half - 46, 28, 38, 38, '#c89f6c', 5) +
            block(middle + half + 8, 28, 38, 38, '#c89f6c', 5))
      );
    }
    // Chairs begin 74 - 18 = 56 from the middle and the table ends at 52, so 4 units stay free
    // between them.
    case '餐廳':
      return (
        [-1, 1]
          .map((side) =>
            [0.3, 0.62]
              .map((share) => block(middle + side * 74 - 18, tall * share - 18, 36, 36, '#f6efe2', 10))
              .join(''),
          )
          .join('') + block(middle - 52, tall * 0.16, 104, tall * 0.58, '#c89f6c', 12)
      );
    // The hob is measured from the right edge, the sink from the left. In the lowest kitchen, 220
    // tall, the island spans 102 to 148 and clears the counter, which ends at 60.
    case '廚房':
      return (
        block(8, 8, wide - 16, 52, '#f7f3ea', 2) +
        block(30, 18, 60, 32, '#cfdad9', 6) +
        `<g fill="none" stroke="#5a5048" stroke-width="3"><circle cx="${wide - 70}" cy="34" r="13"/><circle cx="${wide - 36}" cy="34" r="13"/></g>` +
        block(middle - 74, tall - 118, 148, 46, '#c89f6c', 4)
      );
    case '衛浴':
      return (
        block(14, 14, wide - 28, 64, '#ffffff', 28) +
        block(14, 104, 48, 62, '#ffffff', 20) +
        block(wide - 66, 110, 52, 46, '#ffffff', 6)
      );
    case '書房':
      return (
        block(10, 10, wide - 20, 30, '#a67c52', 2) +
        block(middle - 84, 94, 168, 62, '#c89f6c', 4) +
        block(middle - 22, 166, 44, 44, accent, 20)
      );
    case '玄關':
      return block(10, 12, wide - 20, 32, '#c89f6c', 2);
    case '陽台':
      return [0.12, 0.3, 0.72, 0.9]
        .map(
          (share) =>
            `<circle cx="${wide * share}" cy="52" r="26" fill="#7f9d77"/><circle cx="${wide * share - 6}" cy="46" r="14" fill="#a0b993"/>`,
        )
        .join('');
    // The corridor ends up here and stays empty. So would a name that has no case above, without
    // an error.
    default:
      return '';
  }
}
