import { darken, lighten, mix } from './colors';
import type { Lens, Point } from './lens';

export type Range = readonly [low: number, high: number];

/** One decimal is enough for a place on a picture. */
export const shortText = (value: number): string => value.toFixed(1).replace('.0', '');

type BoxLook = {
  /** Radius of soft edges in centimetres: upholstery, bedding. */
  soft?: number;
  /** Colour of the top, when it isn't the sides' own. */
  top?: string;
  opacity?: number;
};

/** Draws solid things of a room as shaded shapes. Light comes from the left; what is drawn later lies in front. */
export class Canvas {
  readonly #parts: string[] = [];
  readonly #defs: string[] = [];
  readonly #paints = new Map<string, string>();

  constructor(public lens: Lens) {}

  /** Any piece of SVG, as it is. */
  add(svg: string): void {
    this.#parts.push(svg);
  }

  define(svg: string): void {
    this.#defs.push(svg);
  }

  /** A gradient between two colours: down the shape or from the light to the dark side. */
  blend(from: string, to: string, way: 'down' | 'across' = 'down'): string {
    if (from === to) return from;
    const key = from + to + way;
    let paint = this.#paints.get(key);
    if (!paint) {
      const id = `p${this.#paints.size}`;
      const isReversed = way === 'across' && this.lens.isMirrored;
      const ends = way === 'down' ? ' x2="0" y2="1"' : '';
      const [first, last] = isReversed ? [to, from] : [from, to];
      this.#defs.push(
        `<linearGradient id="${id}"${ends}><stop stop-color="${first}"/><stop offset="1" stop-color="${last}"/></linearGradient>`,
      );
      paint = `url(#${id})`;
      this.#paints.set(key, paint);
    }
    return paint;
  }

  area(points: readonly Point[], fill: string, extra = ''): void {
    const path = this.lens.path(points, true);
    if (path) this.#parts.push(`<path d="${path}" fill="${fill}"${extra}/>`);
  }

  /** Several lines of one kind in a single element; `width` in centimetres at the far end of the first line. */
  lines(lines: readonly (readonly Point[])[], color: string, width: number, opacity = 1): void {
    const path = lines.map((line) => this.lens.path(line, false)).join('');
    if (!path) return;
    const scale = Math.min(this.lens.spot(lines[0][0]).scale, this.lens.spot(lines[0].at(-1)!).scale);
    const faint = opacity < 1 ? ` stroke-opacity="${opacity}"` : '';
    this.#parts.push(
      `<path d="${path}" fill="none" stroke="${color}" stroke-width="${Math.max(0.6, width * scale).toFixed(1)}"${faint}/>`,
    );
  }

  /** A block standing along the walls. */
  box([x0, x1]: Range, [y0, y1]: Range, [z0, z1]: Range, color: string, look: BoxLook = {}): void {
    const [eyeX, eyeY, eyeZ] = this.lens.eye;
    const { soft = 0, top = color, opacity } = look;
    const { scale } = this.lens.spot([(x0 + x1) / 2, (y0 + y1) / 2, z1]);
    const isSmall = (x1 - x0 + z1 - z0) * (y1 - y0 + z1 - z0) * scale * scale < 2600;
    // A gradient on something tiny costs more than it shows.
    const shade = (from: string, to: string) => (isSmall ? mix(from, to, 0.5) : this.blend(from, to));
    const face = (points: Point[], fill: string) => {
      const stroke = soft
        ? ` stroke="${fill}" stroke-width="${(soft * 2 * this.lens.spot(points[0]).scale).toFixed(1)}"`
        : '';
      this.area(points, fill, stroke + (opacity ? ` opacity="${opacity}"` : ''));
    };
    // A soft edge is drawn outside the face, so the face shrinks first.
    const [a, b, c, d, e, f] = [x0 + soft, x1 - soft, y0 + soft, y1 - soft, z0 + soft, z1 - soft];
    if (eyeX < x0)
      face(
        [
          [a, c, e],
          [a, d, e],
          [a, d, f],
          [a, c, f],
        ],
        shade(lighten(color, 0.12), darken(color, 0.04)),
      );
    if (eyeX > x1)
      face(
        [
          [b, c, e],
          [b, d, e],
          [b, d, f],
          [b, c, f],
        ],
        shade(darken(color, 0.14), darken(color, 0.3)),
      );
    if (eyeY > y1)
      face(
        [
          [a, d, e],
          [b, d, e],
          [b, d, f],
          [a, d, f],
        ],
        shade(lighten(top, 0.1), lighten(top, 0.24)),
      );
    if (eyeY < y0)
      face(
        [
          [a, c, e],
          [b, c, e],
          [b, c, f],
          [a, c, f],
        ],
        darken(color, 0.34),
      );
    if (eyeZ > z1)
      face(
        [
          [a, c, f],
          [b, c, f],
          [b, d, f],
          [a, d, f],
        ],
        shade(lighten(color, 0.04), darken(color, 0.12)),
      );
    if (eyeZ < z0)
      face(
        [
          [a, c, e],
          [b, c, e],
          [b, d, e],
          [a, d, e],
        ],
        shade(color, darken(color, 0.16)),
      );
  }

  /** A turned thing: vase, lampshade, stool. The profile runs from top to bottom as [radius, height]. */
  turned(
    x: number,
    z: number,
    profile: readonly (readonly [radius: number, y: number])[],
    color: string,
    look: { inside?: string; opacity?: number; fill?: string } = {},
  ): void {
    const { eye } = this.lens;
    const away = Math.hypot(eye[0] - x, eye[2] - z);
    const rings = profile.map(([radius, y]) => {
      const spot = this.lens.spot([x, y, z]);
      return {
        x: spot.x,
        y: spot.y,
        wide: radius * spot.scale,
        flat: (radius * spot.scale * Math.abs(eye[1] - y)) / away,
      };
    });
    const text = shortText;
    const [first, last] = [rings[0], rings.at(-1)!];
    const isSeenFromBelow = eye[1] < profile[0][1];
    const left = rings
      .slice(1)
      .map((ring) => `L${text(ring.x - ring.wide)} ${text(ring.y)}`)
      .join('');
    const right = rings
      .slice(0, -1)
      .reverse()
      .map((ring) => `L${text(ring.x + ring.wide)} ${text(ring.y)}`)
      .join('');
    const bottom = `A${text(last.wide)} ${text(last.flat)} 0 0 ${eye[1] < profile.at(-1)![1] ? 1 : 0} ${text(last.x + last.wide)} ${text(last.y)}`;
    const over = `A${text(first.wide)} ${text(first.flat)} 0 0 ${isSeenFromBelow ? 0 : 1} ${text(first.x - first.wide)} ${text(first.y)}`;
    const fill = look.fill ?? this.blend(lighten(color, 0.16), darken(color, 0.26), 'across');
    const opacity = look.opacity ? ` opacity="${look.opacity}"` : '';
    this.#parts.push(
      `<path d="M${text(first.x - first.wide)} ${text(first.y)}${left}${bottom}${right}${over}Z" fill="${fill}"${opacity}/>`,
    );
    // The upper rim, when one looks down on it; the lower one of a lampshade, when one looks up into it.
    const rim = isSeenFromBelow ? (eye[1] < profile.at(-1)![1] ? last : undefined) : first;
    if (rim && rim.wide > 1) {
      this.#parts.push(
        `<ellipse cx="${text(rim.x)}" cy="${text(rim.y)}" rx="${text(rim.wide)}" ry="${text(rim.flat)}" fill="${look.inside ?? lighten(color, 0.2)}"${opacity}/>`,
      );
    }
  }

  /** The soft dark pool under a thing on the floor, or on a table top at height `y`. */
  shadow([x0, x1]: Range, [z0, z1]: Range, strength = 1, y = 0): void {
    const middle = this.lens.spot([(x0 + x1) / 2, y, (z0 + z1) / 2]);
    const front = this.lens.spot([(x0 + x1) / 2, y, z1]);
    const back = this.lens.spot([(x0 + x1) / 2, y, z0]);
    const wide = ((x1 - x0) / 2) * middle.scale * 1.28;
    const flat = Math.max(2, (Math.abs(front.y - back.y) / 2) * 1.5 + 3);
    // The light comes from the left, so the pool lies a little to the right.
    const aside = (this.lens.isMirrored ? -1 : 1) * 7 * middle.scale;
    this.#parts.push(
      `<ellipse cx="${Math.round(middle.x + aside)}" cy="${Math.round((front.y + back.y) / 2)}" rx="${Math.round(wide)}" ry="${Math.round(flat)}" fill="url(#shade)"${strength === 1 ? '' : ` opacity="${strength}"`}/>`,
    );
  }

  /** Light around a lamp. */
  glow(at: Point, radius: number, opacity: number): void {
    const { x, y, scale } = this.lens.spot(at);
    this.#parts.push(
      `<circle cx="${Math.round(x)}" cy="${Math.round(y)}" r="${Math.round(radius * scale)}" fill="url(#glow)" opacity="${opacity.toFixed(2)}"/>`,
    );
  }

  toString(): string {
    const { width, height } = this.lens;
    return (
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}"><defs>` +
      '<radialGradient id="shade"><stop stop-color="#24170e" stop-opacity=".38"/><stop offset=".55" stop-color="#24170e" stop-opacity=".22"/><stop offset="1" stop-color="#24170e" stop-opacity="0"/></radialGradient>' +
      '<radialGradient id="glow"><stop stop-color="#fff3d2" stop-opacity=".95"/><stop offset=".25" stop-color="#ffe9bd" stop-opacity=".5"/><stop offset="1" stop-color="#ffdf9f" stop-opacity="0"/></radialGradient>' +
      `${this.#defs.join('')}</defs><g stroke-linecap="round" stroke-linejoin="round">${this.#parts.join('')}</g></svg>`
    );
  }
}
