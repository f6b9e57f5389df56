/*
 * Checks how pixels are read and colours written, using a handmade picture of 20 by 10. A plain
 * object will do for it, since only the width, height and data are read.
 */
import { expect, it } from 'vitest';
import { type Argb, colorText, gridCentre, pixelColor, pixelColors, readouts } from './picked_color';

/** Each pixel tells where it is. */
const picture = { width: 20, height: 10, data: new Uint8ClampedArray(20 * 10 * 4) } as ImageData;
// Red holds x and green y. The data has alpha last, the results have it first.
for (let y = 0; y < 10; y++) for (let x = 0; x < 20; x++) picture.data.set([x, y, 7, 255], (y * 20 + x) * 4);

it('the magnifier begins at the finger, and its centre is picked', () => {
  const colors = pixelColors(picture, 0, 0);
  expect([colors[0], colors[gridCentre], colors[80]]).toEqual([
    [255, 0, 0, 7],
    [255, 4, 4, 7],
    [255, 8, 8, 7],
  ]);
});

it('there is no colour beside the picture', () => {
  const nothing = [0, 0, 0, 0];
  // 15.7 + 4 is cut to 19, the last column; one further is 20.7 and outside.
  expect(pixelColors(picture, 15.7, 0)[4]).toEqual([255, 19, 0, 7]);
  expect(pixelColors(picture, 15.7, 0)[5]).toEqual(nothing);
  // -0.5 has to be refused before it is cut, which would make it column 0.
  expect([pixelColor(picture, -0.5, 0), pixelColor(picture, 0, 10)]).toEqual([nothing, nothing]);
});

it('a colour is written in three ways', () => {
  const white: Argb = [255, 255, 255, 255];
  const faint: Argb = [128, 0, 10, 255];
  expect(readouts(faint, 'hex')).toEqual(['80', '00', '0a', 'ff']);
  // 10 of 255 is 3.9 percent and is rounded to 4.
  expect(readouts(faint, 'percent')).toEqual(['50%', '0%', '4%', '100%']);
  // As percentages, only alpha is set apart by a space.
  expect([colorText(faint, 'hex'), colorText(white, 'decimal'), colorText(white, 'percent')]).toEqual([
    '80000aff',
    '255 255 255 255',
    '100% 100%100%100%',
  ]);
});
