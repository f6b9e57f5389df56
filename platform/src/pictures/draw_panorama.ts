/*
 * Paints a furnished square room as one 2400 by 1200 panorama in SVG. Ceiling and floor go down
 * first through the plain panorama lens, then the four walls, then the window and furniture.
 * Whatever belongs to a wall is drawn as if that wall were the back wall: `face` swaps in a turned
 * lens for the moment and puts the plain one back. Later shapes cover earlier ones, and the
 * furnishing shares one random generator, so the order of calls shapes the result.
 */
import { drawShelves, drawSideboard } from './cabinets';
import { Canvas } from './canvas';
import { darken, lighten } from './colors';
import { drawRug } from './decor';
import { drawFloorLamp, drawPendant } from './lamps';
import { PanoramaLens, type Point, TurnedLens } from './lens';
import { type ColorName, type StyleName, styleNames } from './picture_paths';
import { drawPlant } from './plants';
import { makePalette } from './room_palette';
import type { Room } from './room_shell';
import { drawWindow } from './room_window';
import { drawCoffeeTable } from './scenes_living';
import { drawArmchair, drawChair, drawLegs, drawSofa } from './seating';
import { SeededRandom } from './seeded_random';
import { hangArt } from './wall_art';
import { drawWallFinish } from './wall_finish';

/**
 * Half the width of the room. The depth is `half * 2`, so the floor is 580 by 580, and the quarter
 * turns below depend on it being square.
 */
const half = 290;
const height = 275;

/** A living room to turn around in: sofa, dining corner, media wall and window, each on a wall of its own. */
export function drawPanorama(style: StyleName, color: ColorName, home: number): string {
  // The same seed formula as in `openRoom`, so the palette of a home starts from the same random
  // state here as in its photos. Change both together.
  const palette = makePalette(style, color, new SeededRandom(home * 31 + styleNames.indexOf(style) + 7));
  const random = new SeededRandom(home * 613 + 5);
  // The seam of the picture lies in a corner of the room, where nothing stands.
  const around = new PanoramaLens(2400, 1200, [0, 130, half], Math.PI / 4);
  const canvas = new Canvas(around);
  const room: Room = {
    canvas,
    palette,
    random,
    half,
    height,
    daytime: 'day',
    isCorner: false,
    windowAt: 'back',
  };

  // Ceiling and floor meet at 600, half the picture's height. The walls are painted over this line
  // afterwards.
  canvas.add(
    `<rect width="2400" height="600" fill="${canvas.blend(lighten(palette.ceiling, 0.3), darken(palette.ceiling, 0.08))}"/>`,
  );
  canvas.add(
    `<rect y="600" width="2400" height="600" fill="${canvas.blend(lighten(palette.floor, 0.14), darken(palette.floor, 0.1))}"/>`,
  );
  // Floor seams run from front to back every 22 units: the first at x = -268, the last at 282,
  // both inside the walls at -290 and 290.
  const seams: Point[][] = [];
  for (let x = -half + 22; x < half; x += 22)
    seams.push([
      [x, 0, 0],
      [x, 0, half * 2],
    ]);
  canvas.lines(seams, darken(palette.floor, 0.34), 0.4, 0.32);
  canvas.lines(
    [
      [
        [-half + 50, height, 50],
        [half - 50, height, 50],
        [half - 50, height, half * 2 - 50],
        [-half + 50, height, half * 2 - 50],
        [-half + 50, height, 50],
      ],
    ],
    '#fff3d4',
    5,
    0.8,
  );

  // Runs `draw` with the lens turned to one wall, then restores the plain lens for whatever
  // follows.
  const face = (quarter: number, draw: () => void) => {
    canvas.lens = turnTo(around, quarter);
    draw();
    canvas.lens = around;
  };
  // The walls get a pass of their own. If each were furnished at once, the next wall would be
  // painted over things that reach into the shared corner.
  for (const quarter of [0, 1, 2, 3]) {
    face(quarter, () => {
      const wall = quarter === 0 ? palette.feature : palette.wall;
      const light = [0.12, 0.2, 0.1, 0][quarter];
      canvas.area(
        [
          [-half, 0, 0],
          [half, 0, 0],
          [half, height, 0],
          [-half, height, 0],
        ],
        canvas.blend(lighten(wall, light), darken(wall, 0.08)),
      );
      if (quarter === 0) drawWallFinish(room, half);
      canvas.box([-half, half], [0, 9], [0, 2], lighten(palette.wall, 0.4));
    });
  }
  // `windowAt` is still 'back' here, because under `face(3)` the window's wall is the back wall.
  // For the sofa wall, drawn next, it lies on the left, hence the switch afterwards.
  face(3, () => drawWindow(room, { along: [-190, 190], up: [0, height - 34], panes: 4 }));
  room.windowAt = 'left';

  face(0, () => {
    hangArt(room, 0, 220, 118);
    drawRug(room, [-150, 150], [80, 236]);
    drawFloorLamp(room, 152, 34);
    drawPlant(canvas, palette, random, -168, 44, 124, 0, 'tree');
    drawSofa(room, [-122, 122], 8);
    drawCoffeeTable(room, 0, 164, 46);
  });
  face(1, () => {
    hangArt(room, -40, 170, 124);
    for (const x of [-92, -12]) drawChair(room, x, 34, false, 2);
    canvas.shadow([-140, 40], [70, 140]);
    // The legs go up to 72, into the table top that spans 71 to 75.5, so no gap shows between
    // them.
    drawLegs(room, [-140, 40], [66, 136], 72, 5, palette.wood);
    canvas.box([-140, 40], [71, 75.5], [66, 136], palette.wood);
    drawPendant(room, -50, height - 106, 100, 28, 1);
    drawPlant(canvas, palette, random, 176, 48, 96);
  });
  face(2, () => {
    drawShelves(room, [96, 236], [0, height - 40], 0, 32, palette.cabinet);
    drawSideboard(room, [-176, 66], 2, 46, palette.wood);
    canvas.box([-130, 20], [74, 160], [0, 5], '#29292d');
  });
  face(3, () => {
    drawArmchair(room, 150, 92);
    drawPlant(canvas, palette, random, -212, 60, 130, 0, 'palm');
  });
  return canvas.toString();
}

/** The room as if another of its walls were the back wall: 1 is the right one, 2 the one behind, 3 the left one. */
function turnTo(around: PanoramaLens, quarter: number): TurnedLens {
  const turn =
    (times: number) =>
    ([x, y, z]: Point): Point => {
      // Turns about the middle of the room, so z is measured from there first. For quarter 1 the
      // back wall's ends [-290, y, 0] and [290, y, 0] land on [290, y, 0] and [290, y, 580], which
      // is the right wall.
      let [aside, ahead] = [x, z - half];
      for (let step = 0; step < times; step++) [aside, ahead] = [-ahead, aside];
      return [aside, y, ahead + half];
    };
  // The second map undoes the first: quarter 1 is followed by 3 more turns, four in total, which
  // brings a point back to where it was.
  return new TurnedLens(around, turn(quarter), turn((4 - quarter) % 4));
}
