// Lamps, and the light around them.

import { darken } from './colors';
import type { Point } from './lens';
import type { Room } from './room_shell';

/**
 * With `tall` at 160 the pole stops at 134, the shade spans 130 to 160 and the glow sits at 142.
 */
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
  // About a third of the lamps hang from an arc to the left. With a reach of -50 and `tall` at 160
  // it starts at y 2, peaks near 176 and comes down to about 164, 55 to the side.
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
    // The shade hangs on the arc's last point, which exists because the arc has a fixed 12 points.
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
    // Without this return the straight pole and its shade would be drawn as well.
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
  // The rim lies 4 below the end of the pole, so the shade covers the join.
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

/**
 * `y` is the height of the surface the lamp stands on; its shadow falls there and not on the
 * floor.
 */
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
  // Starts 1 below the top of the foot, at y + 19 against y + 20, so that no gap shows between
  // them.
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

/**
 * `height` is the room's, where the cord begins. Callers can pass `kind` to give several pendants
 * the same shape; otherwise each call picks its own.
 */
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
  // Picked before the shape is chosen, although kinds 1 and 2 have fixed colours, so the calls to
  // `random` from here on are the same for every kind.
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
  // The glow grows with the shade: a size of 20 gives 54.
  canvas.glow([x, y + size * 0.1, z], size * 2.7, light);
}
