/*
 * Builds a picture of material samples seen from above, as SVG text and without the lens of the
 * rooms. Places are counted from the middle in hundredths of the shorter side, so one layout
 * serves every shape. `wavy` and `grid` give path data, `stroke` makes an element of it, and
 * `sample` lays that on a card. A single random source feeds palette, table, cards and branch in
 * turn, so the same arguments give the same picture and an added draw shifts those after it.
 */
import { darken, lighten } from './colors';
import { type Shape, type StyleName, shapes, styleNames } from './picture_paths';
import { makePalette } from './room_palette';
import { SeededRandom } from './seeded_random';

/** Samples of wood, stone, tile, cloth and paint on a table: the cover of articles about materials and money. */
export function drawBoard(style: StyleName, shape: Shape, seed: number): string {
  // The factor keeps the styles of one seed apart from those of the next, as long as there are no
  // more than 89: seed 2 with style 3 gives 181.
  const random = new SeededRandom(seed * 89 + styleNames.indexOf(style));
  const palette = makePalette(
    style,
    random.pick(['green', 'blue', 'pink', 'yellow', 'wood', 'red'] as const),
    random,
  );
  const [width, height] = shapes[shape];
  // A picture of 800 by 600 has a unit of 6.
  const unit = Math.min(width, height) / 100;
  const table = random.pick(['#efe7da', '#e3dccf', '#d9cbb6', '#ece9e2']);

  // `x` and `y` place the middle of the card. Inside the group lengths are in units and 0, 0 is
  // that middle, also for `inside`, which isn't clipped and has to fit the card by itself. The two
  // shifted rectangles below the card are its shadow.
  const sample = (
    x: number,
    y: number,
    wide: number,
    tall: number,
    turn: number,
    fill: string,
    inside = '',
    radius = 1,
  ) =>
    `<g transform="translate(${Math.round(width / 2 + x * unit)} ${Math.round(height / 2 + y * unit)})rotate(${turn.toFixed(1)})scale(${unit.toFixed(2)})">` +
    `<rect x="${-wide / 2 + 1.2}" y="${-tall / 2 + 1.8}" width="${wide}" height="${tall}" rx="${radius}" fill="#3a2412" opacity=".1"/><rect x="${-wide / 2 + 0.5}" y="${-tall / 2 + 0.8}" width="${wide}" height="${tall}" rx="${radius}" fill="#3a2412" opacity=".16"/>` +
    `<rect x="${-wide / 2}" y="${-tall / 2}" width="${wide}" height="${tall}" rx="${radius}" fill="${fill}"/>${inside}</g>`;
  const stroke = (path: string, color: string, thick: number, opacity = 1) =>
    `<path d="${path}" fill="none" stroke="${color}" stroke-width="${thick}" stroke-linecap="round" opacity="${opacity}"/>`;
  // Wood grain from edge to edge: each line covers half the height with `q` and the other half
  // with `t`, which bends it the opposite way. Uneven steps keep it from looking ruled.
  const wavy = (wide: number, tall: number, step: number) => {
    let path = '';
    for (let x = -wide / 2 + step; x < wide / 2; x += step * random.between(0.7, 1.3)) {
      const bend = random.between(-1.6, 1.6);
      path += `M${x.toFixed(1)} ${-tall / 2}q${bend.toFixed(1)} ${tall / 4} 0 ${tall / 2}t0 ${tall / 2}`;
    }
    return path;
  };
  // Starts one step in and stops before the far edge, so the card's outline isn't drawn again: 26
  // by 26 with a step of 6.5 has three lines each way, sixteen tiles.
  const grid = (wide: number, tall: number, step: number) => {
    let path = '';
    for (let x = -wide / 2 + step; x < wide / 2; x += step) path += `M${x.toFixed(1)} ${-tall / 2}v${tall}`;
    for (let y = -tall / 2 + step; y < tall / 2; y += step) path += `M${-wide / 2} ${y.toFixed(1)}h${wide}`;
    return path;
  };
  const tilt = () => random.between(-9, 9);
  const { wood, darkWood, stone, accent, second, metal, leaf } = palette;

  // Later cards lie on earlier ones, so the small tile near the middle comes after the four large
  // samples. The size given to `wavy` or `grid` must equal that of its card. The paint cards fan
  // out from -22 to 17 degrees, with colour on the upper 22 of their 30 units and a pale strip
  // beneath.
  const parts = [
    sample(-26, -12, 44, 56, tilt(), wood, stroke(wavy(44, 56, 4), darken(wood, 0.34), 0.5, 0.5)),
    sample(
      26,
      -20,
      46,
      40,
      tilt(),
      lighten(stone, 0.3),
      stroke('M-22 -8q12 -6 18 4t26 -2M-16 20q8 -16 20 -10t18 -14', '#9a8c7c', 0.6, 0.5),
    ),
    sample(20, 24, 40, 34, tilt(), lighten(accent, 0.1), stroke(grid(40, 34, 1.7), '#fffaf0', 0.3, 0.35)),
    sample(-16, 28, 30, 30, tilt(), darkWood, stroke(wavy(30, 30, 3), lighten(darkWood, 0.3), 0.4, 0.4)),
    sample(2, 2, 26, 26, tilt(), '#f4efe5', stroke(grid(26, 26, 6.5), darken(stone, 0.2), 0.7, 0.8)),
    ...[accent, second, lighten(second, 0.5), lighten(leaf, 0.2)].map((color, index) =>
      sample(
        -46 + index * 5,
        24 - index * 2,
        12,
        30,
        -22 + index * 13,
        '#fffdf8',
        `<rect x="-6" y="-15" width="12" height="22" fill="${color}"/>`,
        0.6,
      ),
    ),
  ];
  // The knob has no group that scales it, so its numbers are multiplied by `unit` here.
  const [x, y] = [width / 2 + 44 * unit, height / 2 + 4 * unit];
  const knob = `<circle cx="${x + unit}" cy="${y + unit * 1.6}" r="${unit * 5.4}" fill="#3a2412" opacity=".16"/><circle cx="${x}" cy="${y}" r="${unit * 5}" fill="${metal}"/><circle cx="${x - unit}" cy="${y - unit}" r="${unit * 3}" fill="${lighten(metal, 0.35)}"/>`;
  // Leaves alternate left and right, 5.4 apart; the last starts at 43.2, just below the tip of the
  // stem at 46.
  const leaves = Array.from({ length: 9 }, (_, index) => {
    const side = index % 2 ? 1 : -1;
    const up = index * 5.4;
    return `M0 ${-up}q${side * 4} -7 ${side * 13} -8q-2 8 ${-side * 13} 8`;
  }).join('');
  // The leaves are drawn twice, first dark and shifted as a shadow, with the stem in between.
  const branch = `<g transform="translate(${width / 2 + 8 * unit} ${height / 2 + 46 * unit})rotate(${random.between(-34, -12).toFixed(0)})scale(${unit.toFixed(2)})"><path d="${leaves}" fill="#3a2412" opacity=".13" transform="translate(1.4 2)"/><path d="M0 6V-46" stroke="#7a6246"/><path d="${leaves}" fill="${leaf}"/></g>`;
  // The light from the upper left comes last, to fall on the table and the samples alike.
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}"><defs><linearGradient id="t" x2="1" y2="1"><stop stop-color="${lighten(table, 0.5)}"/><stop offset="1" stop-color="${darken(table, 0.1)}"/></linearGradient>` +
    `<linearGradient id="l" x2="1" y2=".6"><stop stop-color="#fff6dc" stop-opacity=".5"/><stop offset=".5" stop-color="#fff6dc" stop-opacity="0"/></linearGradient></defs><rect width="${width}" height="${height}" fill="url(#t)"/>` +
    `${parts.join('')}${knob}${branch}<rect width="${width}" height="${height}" fill="url(#l)"/></svg>`
  );
}
