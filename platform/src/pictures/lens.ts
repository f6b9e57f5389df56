// From the room to the picture. A room is measured in centimetres: x to the right with 0 in the middle, y up
// from the floor, z from the back wall towards the viewer.

export type Point = readonly [x: number, y: number, z: number];

/** Where a point falls on the picture, and how many pixels a centimetre is there. */
type Spot = { x: number; y: number; scale: number };

export interface Lens {
  readonly width: number;
  readonly height: number;
  readonly eye: Point;
  /** The picture is drawn as in a mirror: what is left in the room is right in it. */
  readonly isMirrored: boolean;
  spot(point: Point): Spot;
  /** Path data of a line or an area; empty when nothing of it can be seen. */
  path(points: readonly Point[], isClosed: boolean): string;
}

const near = 30;

/** Cuts a shape at a plane and keeps the side where `depth` is above zero. */
export function clip(points: readonly Point[], depth: (point: Point) => number, isClosed = true): Point[] {
  const kept: Point[] = [];
  points.forEach((point, index) => {
    const before = points[(index + points.length - 1) % points.length];
    const here = depth(point);
    const there = depth(before);
    if (here > 0 !== there > 0 && (isClosed || index > 0)) {
      const share = there / (there - here);
      kept.push([
        before[0] + (point[0] - before[0]) * share,
        before[1] + (point[1] - before[1]) * share,
        before[2] + (point[2] - before[2]) * share,
      ]);
    }
    if (here > 0) kept.push(point);
  });
  return kept;
}

function trace(spots: { x: number; y: number }[], isClosed: boolean): string {
  if (spots.length < 2) return '';
  // Steps from point to point are shorter to write than places.
  let [x, y] = [Math.round(spots[0].x), Math.round(spots[0].y)];
  let path = `M${x} ${y}l`;
  for (let index = 1; index < spots.length; index++) {
    const [nextX, nextY] = [Math.round(spots[index].x), Math.round(spots[index].y)];
    if (nextX === x && nextY === y && index > 1) continue;
    const up = nextY - y;
    path += `${index > 1 && nextX >= x ? ' ' : ''}${nextX - x}${up < 0 ? '' : ' '}${up}`;
    [x, y] = [nextX, nextY];
  }
  return path + (isClosed ? 'z' : '');
}

type Camera = {
  width: number;
  height: number;
  /** Distance from the back wall. */
  distance: number;
  /** Pixels of a centimetre at one centimetre's distance. */
  focus: number;
  /** Where eye level lies on the picture, from the top. */
  horizon: number;
  eyeHeight: number;
  /** Steps to the side, and a turn (radians) around the middle of the room. */
  shift: number;
  turn: number;
  isMirrored: boolean;
};

/** A photo whose upright lines stay upright. */
export class PerspectiveLens implements Lens {
  readonly width: number;
  readonly height: number;
  readonly eye: Point;
  readonly isMirrored: boolean;
  readonly #camera: Camera;
  readonly #sin: number;
  readonly #cos: number;

  constructor(camera: Camera) {
    this.#camera = camera;
    this.width = camera.width;
    this.height = camera.height;
    this.isMirrored = camera.isMirrored;
    this.#sin = Math.sin(camera.turn);
    this.#cos = Math.cos(camera.turn);
    const pivot = 150;
    const radius = camera.distance - pivot;
    this.eye = [camera.shift + this.#sin * radius, camera.eyeHeight, pivot + this.#cos * radius];
  }

  #seen([x, y, z]: Point): Point {
    const aside = x - this.eye[0];
    const ahead = this.eye[2] - z;
    return [aside * this.#cos + ahead * this.#sin, y - this.eye[1], ahead * this.#cos - aside * this.#sin];
  }

  #flat([x, y, z]: Point): Spot {
    const scale = this.#camera.focus / z;
    const offset = x * scale;
    return {
      x: this.width / 2 + (this.isMirrored ? -offset : offset),
      y: this.#camera.horizon - y * scale,
      scale,
    };
  }

  spot(point: Point): Spot {
    const [x, y, z] = this.#seen(point);
    return this.#flat([x, y, Math.max(z, near)]);
  }

  path(points: readonly Point[], isClosed: boolean): string {
    const seen = clip(
      points.map((point) => this.#seen(point)),
      ([, , z]) => z - near,
      isClosed,
    );
    const spots = seen.map((point) => this.#flat(point));
    const { width, height } = this;
    const isOutside =
      spots.every(({ x }) => x < -40) ||
      spots.every(({ x }) => x > width + 40) ||
      spots.every(({ y }) => y < -40) ||
      spots.every(({ y }) => y > height + 40);
    return isOutside ? '' : trace(spots, isClosed);
  }
}

/** The whole room around the eye: longitude to the right, latitude up. */
export class PanoramaLens implements Lens {
  readonly isMirrored = false;

  constructor(
    readonly width: number,
    readonly height: number,
    readonly eye: Point,
    /** Where the middle of the picture looks, in radians to the right of the back wall. */
    readonly heading: number,
  ) {}

  #angles([x, y, z]: Point): { x: number; y: number; distance: number } {
    const aside = x - this.eye[0];
    const up = y - this.eye[1];
    const ahead = this.eye[2] - z;
    const level = Math.hypot(aside, ahead);
    const turn = Math.atan2(aside, ahead) - this.heading;
    const nearest = turn - Math.round(turn / (2 * Math.PI)) * 2 * Math.PI;
    return { x: nearest, y: Math.atan2(up, level), distance: Math.hypot(level, up) };
  }

  spot(point: Point): Spot {
    const { x, y, distance } = this.#angles(point);
    const radian = this.width / (2 * Math.PI);
    return { x: this.width / 2 + x * radian, y: this.height / 2 - y * radian, scale: radian / distance };
  }

  path(points: readonly Point[], isClosed: boolean): string {
    const radian = this.width / (2 * Math.PI);
    const spots: { x: number; y: number }[] = [];
    let last: number | undefined;
    const add = (point: Point) => {
      let { x, y } = this.#angles(point);
      // Going on from the point before, even across the seam behind the viewer.
      if (last !== undefined) x += Math.round((last - x) / (2 * Math.PI)) * 2 * Math.PI;
      last = x;
      spots.push({ x: this.width / 2 + x * radian, y: this.height / 2 - y * radian });
    };
    const ends = isClosed ? [...points, points[0]] : points;
    ends.forEach((point, index) => {
      if (index > 0) {
        const before = ends[index - 1];
        const one = this.#angles(before);
        const other = this.#angles(point);
        const sweep = Math.abs(one.x - other.x);
        const wide = Math.max(Math.min(sweep, 2 * Math.PI - sweep), Math.abs(one.y - other.y));
        const steps = Math.max(1, Math.ceil(wide / 0.1));
        for (let step = 1; step < steps; step++) {
          const share = step / steps;
          add([
            before[0] + (point[0] - before[0]) * share,
            before[1] + (point[1] - before[1]) * share,
            before[2] + (point[2] - before[2]) * share,
          ]);
        }
      }
      if (!isClosed || index < ends.length - 1) add(point);
    });
    const path = trace(spots, isClosed);
    const shifted = (by: number) =>
      trace(
        spots.map(({ x, y }) => ({ x: x + by, y })),
        isClosed,
      );
    if (spots.some(({ x }) => x < 0)) return path + shifted(this.width);
    if (spots.some(({ x }) => x > this.width)) return path + shifted(-this.width);
    return path;
  }
}

/** The same picture seen from a room whose back wall is another wall of the first one. */
export class TurnedLens implements Lens {
  readonly width: number;
  readonly height: number;
  readonly eye: Point;
  readonly isMirrored: boolean;

  constructor(
    readonly base: Lens,
    /** To the base's room from the turned one, and back. */
    readonly outward: (point: Point) => Point,
    inward: (point: Point) => Point,
  ) {
    this.width = base.width;
    this.height = base.height;
    this.isMirrored = base.isMirrored;
    this.eye = inward(base.eye);
  }

  spot(point: Point): Spot {
    return this.base.spot(this.outward(point));
  }

  path(points: readonly Point[], isClosed: boolean): string {
    return this.base.path(points.map(this.outward), isClosed);
  }
}
