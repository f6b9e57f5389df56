/*
 * Draws seats and benches, and the thin legs that other furniture borrows, from boxes, lines and
 * flat areas given in room units. Across is x, up is y, and z grows from the back wall towards the
 * viewer. Parts are laid down roughly from far to near, because later shapes cover earlier ones,
 * so the order of calls matters as much as the numbers. Colours come from the room's palette, and
 * the sofa and armchair also draw from its random stream, so a new draw there shifts whatever is
 * drawn afterwards.
 */
import type { Range } from './canvas';
import { darken, lighten, mix } from './colors';
import type { Point } from './lens';
import type { Room } from './room_shell';

/** Thin legs at the corners of something that stands at `height`. */
export function drawLegs(
  { canvas, palette }: Room,
  [x0, x1]: Range,
  [z0, z1]: Range,
  height: number,
  width = 2.4,
  color = palette.darkWood,
): void {
  // Short legs spread less: 0.96 at height 16, 2.64 at 44, and never more than 3.
  const splay = Math.min(3, height * 0.06);
  const legs: Point[][] = [];
  // The far pair goes in before the near pair. Legs stand a little inside the edges, 4 from the
  // ends and 3 from the front and back.
  for (const z of [z0 + 3, z1 - 3]) {
    legs.push(
      [
        [x0 + 4, height, z],
        [x0 + 4 - splay, 0, z],
      ],
      [
        [x1 - 4, height, z],
        [x1 - 4 + splay, 0, z],
      ],
    );
  }
  canvas.lines(legs, color, width);
}

/** Facing the viewer, its back to the wall. */
export function drawSofa(room: Room, [x0, x1]: Range, z: number, color = room.palette.fabric): void {
  const { canvas, palette, random } = room;
  // The arm's width also sets where the cushions begin, so it is drawn before anything is placed.
  const arm = random.pick([13, 17, 22]);
  const deep = 88;
  const isLow = ['japanese', 'muji', 'modern'].includes(palette.style);
  const base = isLow ? 9 : 14;
  // The seat is at 36 in low styles and 41 otherwise; the arms, cushions and throw are measured
  // from it.
  const seat = base + 27;
  const back = random.between(72, 84);
  const armTop = seat + random.pick([6, 14, 20]);
  canvas.area(
    [
      [x0 - 4, 4, 1],
      [x1 + 9, 4, 1],
      [x1 + 9, back - 8, 1],
      [x0 - 4, back - 8, 1],
    ],
    '#2a1b10',
    ' opacity=".12"',
  );
  canvas.shadow([x0, x1], [z, z + deep + 10], 1);
  drawLegs(
    room,
    [x0, x1],
    [z, z + deep],
    base + 2,
    2.6,
    random.chance(0.5) ? palette.darkWood : palette.metal,
  );
  canvas.box([x0 + 4, x1 - 4], [base, back - 4], [z, z + 20], darken(color, 0.08), { soft: 5 });
  // A sofa 236 wide gets three cushions and one of 186 gets two. With arms of 17 the three share
  // 202, about 67.3 each.
  const count = x1 - x0 > 190 ? 3 : 2;
  const inner = (x1 - x0 - arm * 2) / count;
  // The back cushions come before the seat cushions, which then cover their lower ends. Both loops
  // use the same division, so the seams line up.
  for (let index = 0; index < count; index++) {
    const from = x0 + arm + index * inner;
    canvas.box([from + 0.5, from + inner - 0.5], [seat - 2, back], [z + 14, z + 34], color, { soft: 6 });
  }
  // The front panel ends at seat - 12, and the seat cushions drawn next start 2 lower and hide its
  // upper edge.
  canvas.box([x0 + 3, x1 - 3], [base, seat - 12], [z + 8, z + deep - 3], darken(color, 0.14), { soft: 3 });
  for (let index = 0; index < count; index++) {
    const from = x0 + arm + index * inner;
    canvas.box(
      [from + 0.5, from + inner - 0.5],
      [seat - 14, seat + 2],
      [z + 26, z + deep],
      lighten(color, 0.05),
      { soft: 5 },
    );
  }
  canvas.box([x0, x0 + arm], [base, armTop], [z + 4, z + deep - 2], color, { soft: 5 });
  canvas.box([x1 - arm, x1], [base, armTop], [z + 4, z + deep - 2], color, { soft: 5 });

  const cushions = [
    palette.second,
    lighten(palette.accent, 0.3),
    '#f4ecdf',
    mix(palette.second, palette.wall, 0.5),
    palette.leaf,
  ];
  // Two to four of the four places, without repeats. Sorting by distance from x = 0 puts the outer
  // cushions first, so the inner ones overlap them: -81, 79, -49, 47 for a sofa from -118 to 118
  // with arms of 17.
  const places = random
    .some([x0 + arm + 20, x0 + arm + 52, x1 - arm - 22, x1 - arm - 54], random.int(2, 4))
    .sort((one, other) => Math.abs(other) - Math.abs(one));
  for (const middle of places) {
    const half = random.between(17, 22);
    const lean = random.between(-5, 5);
    const fill = random.pick(cushions);
    // The lean moves the upper corners sideways and tilts the lower edge slightly. The upper edge
    // is 7 units further back, so the cushion rests against the sofa.
    const corners: Point[] = [
      [middle - half, seat + 4, z + 44],
      [middle + half, seat + 4 + lean * 0.2, z + 44],
      [middle + half + lean, seat + half * 1.7, z + 37],
      [middle - half + lean, seat + half * 1.75, z + 37],
    ];
    // A stroke in the cushion's own paint makes it look plump. Its width is in picture units, so
    // it needs the lens scale to shrink with distance like the corners do.
    const width = (9 * canvas.lens.spot(corners[0]).scale).toFixed(1);
    const paint = canvas.blend(lighten(fill, 0.16), darken(fill, 0.12));
    canvas.area(corners, paint, ` stroke="${paint}" stroke-width="${width}"`);
  }
  if (random.chance(0.45)) {
    const at = random.pick([x0 + arm * 0.5 + 6, x1 - arm - 26]);
    const throwColor = random.pick(['#efe4d0', palette.second, lighten(palette.leaf, 0.4)]);
    // The throw lies one unit above the seat cushions. Its front edge is the upper edge of the
    // next area, which hangs down over the front; both must keep the same depth there.
    canvas.area(
      [
        [at, seat + 3, z + 40],
        [at + 30, seat + 3, z + 40],
        [at + 32, seat + 3, z + deep + 1],
        [at + 2, seat + 3, z + deep + 1],
      ],
      lighten(throwColor, 0.12),
    );
    canvas.area(
      [
        [at + 2, seat + 3, z + deep + 1],
        [at + 32, seat + 3, z + deep + 1],
        [at + 34, base + 10, z + deep + 2],
        [at + 3, base + 7, z + deep + 2],
      ],
      canvas.blend(throwColor, darken(throwColor, 0.12)),
    );
  }
}

/** A low chair turned to the middle; `side` -1 stands left and shows its right arm. */
export function drawArmchair(room: Room, x: number, z: number, color = room.palette.second): void {
  const { canvas, palette, random } = room;
  // x is the middle of the chair, and padded arms reach 5 beyond this half width on each side.
  const half = 36;
  canvas.shadow([x - half, x + half], [z, z + 76]);
  drawLegs(room, [x - half, x + half], [z, z + 70], 22, 2.8, palette.wood);
  canvas.box([x - half + 3, x + half - 3], [20, 80], [z, z + 15], color, { soft: 6 });
  canvas.box([x - half + 4, x + half - 4], [20, 41], [z + 12, z + 70], lighten(color, 0.08), { soft: 5 });
  if (random.chance(0.5)) {
    for (const side of [-1, 1]) {
      const at = x + side * half;
      // One stroke makes the whole arm: up from the seat frame, forward at height 56 and down to
      // the floor in front.
      canvas.lines(
        [
          [
            [at, 22, z + 6],
            [at, 56, z + 6],
            [at, 56, z + 66],
            [at, 0, z + 69],
          ],
        ],
        palette.wood,
        3.2,
      );
    }
  } else {
    canvas.box([x - half - 5, x - half + 6], [20, 56], [z + 4, z + 68], color, { soft: 5 });
    canvas.box([x + half - 6, x + half + 5], [20, 56], [z + 4, z + 68], color, { soft: 5 });
  }
}

/** A dining chair; seen from behind (`isBackToUs`) its back covers the seat. */
export function drawChair(room: Room, x: number, z: number, isBackToUs: boolean, kind: number): void {
  const { canvas, palette } = room;
  // Odd kinds use dark wood. Kinds 0 and 1 have a fabric seat and a padded back, higher ones a
  // wooden seat and open bars.
  const wood = kind % 2 ? palette.darkWood : palette.wood;
  const seatColor = kind < 2 ? palette.fabric : wood;
  const half = 22;
  // Seen from behind, the back stands on the near edge, 42 in front of z; otherwise on the far
  // edge at z.
  const back = isBackToUs ? z + 42 : z;
  canvas.shadow([x - half, x + half], [z, z + 42], 0.75);
  const posts: Point[][] = [
    [
      [x - half + 3, 45, z + 3],
      [x - half + 1, 0, z],
    ],
    [
      [x + half - 3, 45, z + 3],
      [x + half - 1, 0, z],
    ],
    [
      [x - half + 3, 45, z + 39],
      [x - half, 0, z + 43],
    ],
    [
      [x + half - 3, 45, z + 39],
      [x + half, 0, z + 43],
    ],
  ];
  // The rail rises 4 and bows 6 away from the seat at its middle, the fourth point: to z + 48 when
  // seen from behind, to z - 6 when facing us.
  const rail: Point[] = Array.from({ length: 7 }, (_, step) => {
    const share = step / 6;
    return [
      x - half + share * half * 2,
      76 + Math.sin(share * Math.PI) * 4,
      back + (isBackToUs ? 1 : -1) * Math.sin(share * Math.PI) * 6,
    ];
  });
  // Kept as a function because its turn depends on the view: before the seat when the chair faces
  // us, after it when the back is nearer.
  const drawBack = () => {
    canvas.lines(
      [
        [[x - half + 2, 45, back], rail[0]],
        [[x + half - 2, 45, back], rail[6]],
      ],
      wood,
      2.6,
    );
    if (kind === 0 || kind === 1) {
      // The outline runs along the rail and returns 19 lower. The way back must be reversed or the
      // shape would cross itself, and the copy keeps `rail` in its order.
      canvas.area(
        [...rail, ...[...rail].reverse().map(([a, b, c]): Point => [a, b - 19, c])],
        canvas.blend(lighten(seatColor, 0.08), darken(seatColor, 0.14)),
      );
    } else {
      canvas.lines([rail], wood, 5.5);
      canvas.lines(
        [-0.5, 0, 0.5].map((share): Point[] => [
          [x + share * half, 45, back],
          [x + share * half, 76, back],
        ]),
        wood,
        1.7,
      );
    }
  };
  if (!isBackToUs) drawBack();
  canvas.lines(posts, wood, 2.6);
  canvas.box([x - half, x + half], [43, 48], [z, z + 42], seatColor, { soft: 2 });
  if (isBackToUs) drawBack();
}

export function drawStool(room: Room, x: number, z: number, height: number): void {
  const { canvas, palette } = room;
  canvas.shadow([x - 16, x + 16], [z - 14, z + 14], 0.7);
  // The pairs are signs for the four corners. Legs start 9 from the middle and spread to 16 across
  // and 15 in depth.
  const legs = [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ].map(([a, b]): Point[] => [
    [x + a * 9, height, z + b * 9],
    [x + a * 16, 0, z + b * 15],
  ]);
  canvas.lines(legs, palette.metal, 2);
  // The foot rail sits at 36 percent of the height, where the front legs are about 13.5 out, so
  // its ends at 13 nearly meet them.
  canvas.lines(
    [
      [
        [x - 13, height * 0.36, z + 12],
        [x + 13, height * 0.36, z + 12],
      ],
    ],
    palette.metal,
    1.6,
  );
  canvas.turned(
    x,
    z,
    [
      [17, height + 6],
      [18, height + 3],
      [15, height],
    ],
    palette.fabric,
  );
}

/** A long upholstered or wooden bench. */
export function drawBench(room: Room, [x0, x1]: Range, [z0, z1]: Range, height = 44): void {
  const { canvas, palette } = room;
  canvas.shadow([x0, x1], [z0, z1], 0.9);
  // Legs end one unit inside the wooden board. `height` is the board's top, and the cushion adds
  // 6, so the default bench is 50 high.
  drawLegs(room, [x0, x1], [z0, z1], height - 5, 3, palette.wood);
  canvas.box([x0, x1], [height - 6, height], [z0, z1], palette.wood);
  canvas.box([x0 + 2, x1 - 2], [height, height + 6], [z0 + 1, z1 - 1], palette.fabric, { soft: 2.5 });
}
