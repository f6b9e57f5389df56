// The same rooms before and while they are being built.

import { darken, lighten } from './colors';
import { openRoom, pickWindow } from './draw_room';
import type { Point } from './lens';
import type { RoomPicture } from './picture_paths';
import type { Palette } from './room_palette';
import { drawAtmosphere, drawShell, type Room } from './room_shell';
import { drawWindow } from './room_window';
import { drawLiving } from './scenes_living';

/** What decades leave behind. */
const worn: Partial<Palette> = {
  wall: '#cdc3a6',
  feature: '#c6bb9c',
  ceiling: '#d9d2bd',
  floor: '#a79a88',
  floorKind: 'tiles',
  wallKind: 'plain',
  wood: '#8c5c3a',
  darkWood: '#54331f',
  fabric: '#7d6a56',
  accent: '#8c8265',
  second: '#8a5a44',
  cabinet: '#a98b62',
  rug: '#9c8672',
  leaf: '#7a7f55',
};
/**
 * Only the listed fields are replaced. Wood, accent and cabinet keep the home's own colours, which
 * later show up in the paint and cupboards.
 */
const bare: Partial<Palette> = {
  floor: '#a9a49b',
  floorKind: 'concrete',
  wallKind: 'plain',
  wall: '#bdb7ad',
  feature: '#b5afa5',
  ceiling: '#c2bdb4',
  fabric: '#d8d3c8',
};

/** `view` tells the stage: 0 is the home before, then tens count the stages of the work. */
export function drawSite(picture: RoomPicture): string {
  const room = openRoom(picture);
  const { palette } = room;
  // View 34 is stage 3 and shows pipes, 65 is stage 6 with studs, 70 is painted and 80 has
  // cupboards too. Views 1 to 9 are stage 0, yet already count as work and show rubble.
  const stage = Math.floor(picture.view / 10);
  room.daytime = 'day';
  if (picture.view === 0) {
    // The palette is changed in place and before the shell is drawn, since `room` holds this same
    // object. The old home is furnished as a living room whatever `picture.space` says.
    Object.assign(palette, worn);
    drawShell(room);
    drawWindow(room, { along: [60, 210], up: [90, 200], panes: 3 });
    drawLiving(room);
  } else {
    const isPainted = stage >= 7;
    // Later objects win: from stage 7 on the painted wall colours replace the bare ones, while the
    // concrete floor stays.
    Object.assign(
      palette,
      bare,
      isPainted ? { wall: '#efeae0', feature: '#ece6db', ceiling: '#f6f3ec' } : {},
    );
    room.isCorner = false;
    drawShell(room);
    // Has to come before `pickWindow`, which would otherwise return a centred back window for
    // rooms opened that way. In the next line the two flags follow the spread, so they override
    // what it brought.
    room.windowAt = 'left';
    drawWindow(room, { ...pickWindow(room, picture.space), isPaper: false, isBare: true });
    if (stage <= 2) drawRubble(room);
    else if (stage <= 5) drawPipes(room);
    else if (stage === 6) drawStuds(room);
    else drawPaintWork(room, stage >= 8);
    drawTools(room);
  }
  drawAtmosphere(room);
  return room.canvas.toString();
}

function drawRubble({ canvas, random, half }: Room): void {
  // Nine points at steps of 40 degrees go once round a centre. Each gets its own random reach,
  // which makes the edge ragged. The 0.6 keeps the patch just in front of the wall.
  const patches = Array.from({ length: 5 }, (): Point[] => {
    const [x, y] = [random.between(-half * 0.9, half * 0.7), random.between(20, 190)];
    return Array.from({ length: 9 }, (_, step) => [
      x + Math.cos((step / 4.5) * Math.PI) * random.between(20, 44),
      y + Math.sin((step / 4.5) * Math.PI) * random.between(14, 32),
      0.6,
    ]);
  });
  for (const patch of patches) canvas.area(patch, '#a8705a', ' opacity=".55"');
  for (let count = 0; count < 26; count++) {
    const [x, z, size] = [
      random.between(-half * 0.5, half * 0.9),
      random.between(20, 120),
      random.between(4, 15),
    ];
    canvas.box([x, x + size * 1.5], [0, size], [z, z + size], random.pick(['#a8705a', '#c3bcb0', '#8f8a82']));
  }
}

function drawPipes({ canvas, random, half, height }: Room): void {
  const cables: Point[][] = [];
  // Nine cables from -0.8 to 0.64 of `half`. Each drops from the ceiling to `bend` and turns 16 to
  // the right, ending inside its box, which spans 12 to 22.
  for (let index = 0; index < 9; index++) {
    const x = -half * 0.8 + index * half * 0.18;
    const bend = random.between(30, 120);
    cables.push([
      [x, height, 1],
      [x, bend, 1],
      [x + 16, bend, 1],
    ]);
    canvas.box([x + 12, x + 22], [bend - 6, bend + 6], [0, 3], '#e9e4d8');
  }
  // Indexes 1, 2, 4, 5, 7 and 8 are drawn here, the remaining 0, 3 and 6 below in another colour
  // and thicker.
  canvas.lines(
    cables.filter((_, index) => index % 3),
    '#d98a3d',
    1.6,
  );
  canvas.lines(
    cables.filter((_, index) => index % 3 === 0),
    '#5b87a8',
    2.2,
  );
  canvas.lines(
    [
      [
        [-half, 24, 1.5],
        [half, 24, 1.5],
      ],
      [
        [-half, 32, 1.5],
        [half * 0.7, 32, 1.5],
        [half * 0.7, 96, 1.5],
      ],
    ],
    '#8fb0bd',
    3,
  );
}

function drawStuds({ canvas, palette, half, height }: Room): void {
  const studs: Point[][] = [];
  // The frame stands 60 in front of the back wall. With `half` at 320 the studs run from -224 to
  // 232 in steps of 38, and the rails reach on to 256.
  for (let x = -half * 0.7; x <= half * 0.8; x += 38)
    studs.push([
      [x, 0, 60],
      [x, height - 12, 60],
    ]);
  for (const y of [4, 92, 180, height - 14])
    studs.push([
      [-half * 0.7, y, 60],
      [half * 0.8, y, 60],
    ]);
  // A darker copy, 3 to the right and 4 further back, gives the timber thickness. It is drawn
  // first so that the light studs cover it.
  canvas.lines(
    studs.map((line) => line.map(([x, y, z]): Point => [x + 3, y, z - 4])),
    darken(palette.wood, 0.4),
    4,
  );
  canvas.lines(studs, '#dcb888', 4.4);
  // Boarding on part of the frame, at 61 so that it lies just in front of the studs.
  canvas.area(
    [
      [half * 0.2, 4, 61],
      [half * 0.8, 4, 61],
      [half * 0.8, 180, 61],
      [half * 0.2, 180, 61],
    ],
    canvas.blend('#e6c99c', '#cfa878'),
  );
}

function drawPaintWork({ canvas, palette, half, height }: Room, hasCupboards: boolean): void {
  // The left edge slants from -0.2 of `half` at the floor to 0.05 at the ceiling, so the coat
  // looks half finished and the wall colour stays visible beside it.
  canvas.area(
    [
      [-half * 0.2, 0, 0.6],
      [half, 0, 0.6],
      [half, height, 0.6],
      [half * 0.05, height, 0.6],
    ],
    lighten(palette.accent, 0.25),
    ' opacity=".85"',
  );
  if (hasCupboards) {
    for (let index = 0; index < 3; index++) {
      // Cupboards 60 wide at steps of 62 leave a joint of 2. Their fronts lie at 56.5, half a unit
      // before the box, and the middle one is dark instead of light.
      const x = -half * 0.75 + index * 62;
      canvas.box([x, x + 60], [0, 210], [2, 56], palette.cabinet);
      canvas.area(
        [
          [x + 4, 6, 56.5],
          [x + 56, 6, 56.5],
          [x + 56, 204, 56.5],
          [x + 4, 204, 56.5],
        ],
        index === 1 ? darken(palette.cabinet, 0.45) : lighten(palette.cabinet, 0.1),
      );
    }
  }
  // The floor cover starts at 70, in front of the cupboards that end at 56, and lies 0.6 above the
  // floor.
  canvas.area(
    [
      [-half * 0.9, 0.6, 70],
      [half * 0.9, 0.6, 70],
      [half, 0.6, 260],
      [-half, 0.6, 260],
    ],
    '#e9e3d4',
    ' opacity=".8"',
  );
}

/** Ladder, bucket, boards and a lamp: they are always in the way. */
function drawTools({ canvas, palette, random, half, height }: Room): void {
  const x = half * random.between(0.25, 0.5);
  const rungs: Point[][] = [
    [
      [x - 26, 0, 150],
      [x - 11, 178, 128],
    ],
    [
      [x + 26, 0, 150],
      [x + 11, 178, 128],
    ],
  ];
  for (let step = 1; step < 7; step++) {
    // The rungs follow the two rails: at share 1 the formula would give x - 11, 178 and 128,
    // exactly the rail's upper end. Changing the rails means changing these numbers too.
    const share = step / 7;
    rungs.push([
      [x - 26 + 15 * share, 178 * share, 150 - 22 * share],
      [x + 26 - 15 * share, 178 * share, 150 - 22 * share],
    ]);
  }
  canvas.shadow([x - 34, x + 34], [96, 158], 0.9);
  // The rear legs are drawn before the front rails and rungs, which then cover them.
  canvas.lines(
    [
      [
        [x - 24, 0, 100],
        [x - 10, 176, 126],
      ],
      [
        [x + 24, 0, 100],
        [x + 10, 176, 126],
      ],
    ],
    '#a7a9aa',
    2.6,
  );
  canvas.lines(rungs, '#d9b23f', 3.6);
  const boards = -half * 0.62;
  canvas.shadow([boards, boards + 120], [150, 196]);
  // Each board is 4.6 thick at steps of 5, which leaves a thin joint. Higher ones start 3 further
  // right and end 5 sooner: the lowest is 120 wide, the top one runs from 9 to 105.
  for (let layer = 0; layer < 4; layer++)
    canvas.box(
      [boards + layer * 3, boards + 120 - layer * 5],
      [layer * 5, layer * 5 + 4.6],
      [150, 190],
      layer % 2 ? '#d6b283' : '#c79f6e',
    );
  // The first bucket holds the accent colour, which is also the base of the wall paint in
  // `drawPaintWork`.
  for (const [aside, color] of [
    [-72, palette.accent],
    [-40, '#f4f0e6'],
  ] as const) {
    canvas.shadow([x + aside - 13, x + aside + 13], [196, 220]);
    canvas.turned(
      x + aside,
      208,
      [
        [12, 28],
        [10.5, 0],
      ],
      '#d9d5cb',
      { inside: color },
    );
  }
  canvas.lines(
    [
      [
        [-half * 0.1, height, 90],
        [-half * 0.1, height - 56, 90],
      ],
    ],
    '#4b4640',
    1.2,
  );
  // The bulb reaches from `height - 66` to `height - 54` and so covers the cable's end at `height
  // - 56`. The glow comes last, over everything drawn here.
  canvas.turned(
    -half * 0.1,
    90,
    [
      [3, height - 54],
      [6, height - 66],
    ],
    '#fff2c9',
  );
  canvas.glow([-half * 0.1, height - 62, 90], 70, 0.9);
}
