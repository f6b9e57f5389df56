/*
 * Furnishes an entrance hall from left to right: a door with its rug, then either a built-in
 * wardrobe or a mirror with coats and a bench, and in wide rooms something on the wall left of the
 * door. The door's edges set the limits for the groups on both sides, so moving it moves them too.
 * Within a group things are painted from the wall forwards, and the room's random source picks
 * materials and variants.
 */
import { drawFronts, drawWallBoards } from './cabinets';
import { darken, lighten } from './colors';
import { drawCat, drawRug } from './decor';
import { drawPendant } from './lamps';
import type { Point } from './lens';
import { drawPlant, drawVase } from './plants';
import type { Room } from './room_shell';
import { drawBench } from './seating';
import { drawArt } from './wall_art';

export function drawEntrance(room: Room): void {
  const { canvas, palette, random, half, height } = room;
  // The door, half open to the garden or the stairs, then a bench, hooks and a mirror.
  const door = random.pick([palette.accent, palette.wood, palette.darkWood]);
  // The door begins at 0.72 of half to the left and is at most 96 wide. With half 150 it runs from
  // -108 to -15.
  const [x0, x1] = [-half * 0.72, -half * 0.72 + Math.min(96, half * 0.62)];
  // The frame is 3 thick and the door stands before it, from 3 to 6. The panel lines at 6.5 lie
  // just in front of the door.
  canvas.box([x0 - 7, x1 + 7], [0, 219], [0, 3], lighten(palette.wall, 0.45));
  canvas.box([x0, x1], [0, 212], [3, 6], door);
  const panels: Point[][] = [];
  for (const [low, high] of [
    [18, 92],
    [108, 196],
  ])
    panels.push([
      [x0 + 13, low, 6.5],
      [x1 - 13, low, 6.5],
      [x1 - 13, high, 6.5],
      [x0 + 13, high, 6.5],
      [x0 + 13, low, 6.5],
    ]);
  canvas.lines(panels, darken(door, 0.34), 1.2, 0.7);
  canvas.lines(
    [
      [
        [x1 - 9, 92, 9],
        [x1 - 9, 116, 9],
      ],
    ],
    palette.metal,
    2.4,
  );
  drawRug(room, [x0 - 6, x1 + 12], [26, 84]);

  // What remains right of the door, with 26 clear beside it and 8 at the wall: 11 to 142 for a
  // half of 150.
  const [a, b] = [x1 + 26, half - 8];
  const middle = (a + b) / 2;
  if (random.chance(0.5)) {
    canvas.shadow([a, b], [0, 44]);
    canvas.box([a, b], [0, height - 18], [0, 40], palette.cabinet);
    // Lower fronts end at 84 and upper ones start at 128. The wooden niche is painted between
    // them, from 86 to 126, and the vase stands on its lower edge.
    drawFronts(room, [a, b], [4, 84], 40, 3, 1, palette.cabinet);
    drawFronts(room, [a, b], [128, height - 22], 40, 3, 1, palette.cabinet);
    canvas.area(
      [
        [a + 3, 86, 40.5],
        [b - 3, 86, 40.5],
        [b - 3, 126, 40.5],
        [a + 3, 126, 40.5],
      ],
      canvas.blend(lighten(palette.wood, 0.34), darken(palette.wood, 0.1)),
    );
    drawVase(canvas, palette, random, middle + 14, 86, 41, 15);
    canvas.turned(
      middle - 30,
      41,
      [
        [12, 90],
        [7, 86],
      ],
      palette.stone,
    );
  } else {
    const ring = Array.from(
      { length: 32 },
      (_, step): Point => [
        middle + Math.cos((step / 16) * Math.PI) * 36,
        166 + Math.sin((step / 16) * Math.PI) * 36,
        2,
      ],
    );
    canvas.area(ring, canvas.blend('#edf1ee', '#c3cdca'));
    // The first point is added again so that the frame line closes.
    canvas.lines([[...ring, ring[0]]], palette.wood, 2.6);
    canvas.box([a, b], [112, 116], [0, 3], palette.wood);
    for (const [share, color] of [
      [0.14, palette.second],
      [0.86, palette.accent],
    ] as const) {
      // The coats hang near the ends of the rail; for 11 to 142 that is at about 29 and 124.
      const x = a + (b - a) * share;
      canvas.lines(
        [
          [
            [x, 114, 3],
            [x, 110, 9],
          ],
        ],
        palette.metal,
        2,
      );
      // A coat is a simple shape that widens from 12 at the hook to 25 at the hem. The thick
      // outline in its own color makes it look fuller.
      canvas.area(
        [
          [x - 6, 110, 9],
          [x + 6, 110, 9],
          [x + 13, 62, 10],
          [x - 12, 62, 10],
        ],
        canvas.blend(lighten(color, 0.15), darken(color, 0.14)),
        ` stroke="${color}" stroke-width="3"`,
      );
    }
    drawBench(room, [a + 4, b - 4], [4, 42]);
    for (const [index, color] of [palette.darkWood, '#efe6d6', palette.second].entries()) {
      // Pairs of shoes are 27 apart and 20 wide, so 7 stays free between them.
      const x = a + 20 + index * 27;
      canvas.box([x, x + 9], [0, 8], [14, 38], color, { soft: 2.5 });
      canvas.box([x + 11, x + 20], [0, 8], [14, 38], color, { soft: 2.5 });
    }
  }
  drawPendant(room, half * 0.06, height - 66, 80, 20);
  drawPlant(canvas, palette, random, half * 0.86, 120, 104);
  if (random.chance(0.3)) drawCat(canvas, random, half * 0.2, 0, 130);
  // The space left of the door is 0.28 of half. Above a half of 230 it takes a shelf; from about
  // 179 up to there it takes a picture, and in narrower rooms the wall stays empty. At 200 the
  // picture spans -190 to -158.
  if (half > 230) drawWallBoards(room, [-half + 4, x0 - 14], [168]);
  else if (x0 + half > 50) drawArt(room, [-half + 10, x0 - 14], [130, 176]);
}
