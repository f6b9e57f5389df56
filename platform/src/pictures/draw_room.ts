/*
 * Turns the description of a picture into a furnished room drawn as SVG. `openRoom` chooses light,
 * palette and camera and returns them as a `Room` that the drawing functions share; `drawRoom`
 * then adds shell, window, furniture and atmosphere in that order. `room.random` is used up along
 * the way, so an added or removed draw changes what comes after it. `openRoom` and `pickWindow`
 * also serve draw_site.ts.
 */
import { Canvas } from './canvas';
import { PerspectiveLens } from './lens';
import { type RoomPicture, type SpaceName, shapes, spaceNames, styleNames } from './picture_paths';
import { makePalette } from './room_palette';
import { type Daytime, drawAtmosphere, drawShell, type Room } from './room_shell';
import { drawWindow, type Opening } from './room_window';
import { drawBalcony, drawKitchen } from './scenes_active';
import { drawBathroom } from './scenes_bathroom';
import { drawEntrance } from './scenes_entrance';
import { drawDining, drawLiving, drawStudy } from './scenes_living';
import { drawBedroom, drawKids } from './scenes_quiet';
import { SeededRandom } from './seeded_random';

/**
 * Being a `Record` over `SpaceName`, this fails to compile until a new space has its scene.
 */
const scenes: Record<SpaceName, (room: Room) => void> = {
  living: drawLiving,
  dining: drawDining,
  study: drawStudy,
  kitchen: drawKitchen,
  bedroom: drawBedroom,
  bathroom: drawBathroom,
  entrance: drawEntrance,
  balcony: drawBalcony,
  kids: drawKids,
};

/** Rooms whose back wall may be one large window. */
const spacesWithAView: SpaceName[] = ['living', 'dining', 'bedroom', 'living'];
/**
 * These spaces are never seen from a corner and get plain walls.
 */
const plainWalls: SpaceName[] = ['kitchen', 'bathroom', 'entrance', 'balcony', 'kids'];

/** The camera in an empty room: what every photo of this home begins with. */
export function openRoom({ style, space, color, shape, home, view }: RoomPicture): Room {
  // Seeded by home and style only, so different views and spaces of one home start their palette
  // from the same state. The second generator adds view and space and varies the photo.
  const homeRandom = new SeededRandom(home * 31 + styleNames.indexOf(style) + 7);
  const random = new SeededRandom(home * 977 + view * 131 + spaceNames.indexOf(space) * 17 + 3);
  const isMirrored = random.chance(0.5);
  const daytime: Daytime = random.pick(['day', 'day', 'day', 'gold', 'gold', 'dusk']);
  const palette = makePalette(style, color, homeRandom, daytime === 'dusk');
  const [width, height] = shapes[shape];

  // How large the back wall stands in the picture decides where the camera is.
  const ceiling = random.pick([262, 270, 285]);
  const isTall = height > width;
  const wallShare = isTall ? random.between(0.55, 0.64) : random.between(0.66, 0.76);
  // Picture units per room unit at the back wall. With a height of 900, a share of 0.7 and a
  // ceiling of 270 it is 630 / 270 = 2.33.
  const scale = (height * wallShare) / ceiling;
  const eyeHeight = random.between(112, 132);
  const horizon = height * (1 - wallShare) * (isTall ? 0.4 : 0.3) + (ceiling - eyeHeight) * scale;
  // How far away the floor at the picture's lower edge is, as a share of the distance to the back
  // wall. Continuing the example with eyes at 120: the horizon is 81 + 350 = 431, and 280 / 469
  // gives 0.6. Floor is left below the wall, so the value stays under 1 and the division below
  // holds.
  const nearest = (eyeHeight * scale) / (height - horizon);
  const depth = isTall ? 330 : 360;
  const distance = depth / (1 - nearest);
  const seenWidth = width / scale;
  // The chance is drawn only when the first two conditions hold, so changing them also shifts the
  // later draws.
  const isCorner = !isTall && !plainWalls.includes(space) && random.chance(0.35);
  // Less than half of the width seen at the back wall, so that side walls come into the picture;
  // capped at 320 for wide formats.
  const half = Math.min(320, (seenWidth / 2) * random.between(0.76, 0.86));

  const canvas = new Canvas(
    new PerspectiveLens({
      width,
      height,
      distance,
      focus: distance * scale,
      horizon,
      eyeHeight,
      shift: isCorner ? 0 : random.between(-0.3, 0.02) * half,
      turn: isCorner ? random.between(0.2, 0.42) : 0,
      isMirrored,
    }),
  );
  const windowAt = !isCorner && spacesWithAView.includes(space) && random.chance(0.34) ? 'back' : 'left';
  if (windowAt === 'back' || plainWalls.includes(space)) palette.wallKind = 'plain';
  return { canvas, palette, random, half, height: ceiling, daytime, isCorner, windowAt };
}

export function drawRoom(picture: RoomPicture): string {
  const room = openRoom(picture);
  drawShell(room);
  drawWindow(room, pickWindow(room, picture.space));
  scenes[picture.space](room);
  drawAtmosphere(room);
  return room.canvas.toString();
}

/**
 * Reads `windowAt`, so it has to be settled before the call. A back window is centred on the wall;
 * a side window starts 36 to 70 along it and is short and high up in the small rooms.
 */
export function pickWindow({ palette, random, height, half, windowAt }: Room, space: SpaceName): Opening {
  if (windowAt === 'back') {
    const wide = half * random.between(0.62, 0.8);
    return { along: [-wide, wide], up: [random.pick([0, 0, 60]), height - 34], panes: random.int(3, 5) };
  }
  const isSmall = space === 'bathroom' || space === 'kitchen' || space === 'entrance';
  const isPaper = palette.style === 'japanese' && random.chance(0.6);
  const from = random.between(36, 70);
  const low = isSmall ? 100 : random.pick([0, 0, 46, 84]);
  return {
    along: [from, from + (isSmall ? 110 : random.between(180, 260))],
    up: [low, height - random.between(30, 48)],
    panes: random.int(2, 4),
    isPaper,
  };
}
