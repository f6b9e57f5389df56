/*
 * Checks the zoom arithmetic with plain numbers, without a page or fingers. Points are measured
 * from the middle of the page, so `atRest` is a picture centred at its fitted size.
 */
import { describe, expect, it } from 'vitest';
import { atRest, glide, pinch, scaleAfterDoubleTap, settle, slideAway, zoomAround } from './picture_zoom';

/**
 * The wide picture fits at a third of its size, 400 by 300.
 */
const page = { width: 400, height: 800 };
const wide = { width: 1200, height: 900 };

it('zooms in by double taps, and out from any other scale', () => {
  expect([1, 2, 3, 1.5, 0.5].map(scaleAfterDoubleTap)).toEqual([2, 3, 1, 1, 1]);
});

it('keeps what lies under the fingers there', () => {
  expect(zoomAround(atRest, { x: 100, y: -50 }, 2)).toEqual({ scale: 2, x: -100, y: 50 });
  const grown = pinch(
    atRest,
    [
      { x: 0, y: 0 },
      { x: 100, y: 0 },
    ],
    [
      { x: 0, y: 10 },
      { x: 200, y: 10 },
    ],
    5,
  );
  // The distance grows from 100 to 200, so the scale is 2. Zooming around the old middle (50, 0)
  // gives x = -50; the middle's move by (50, 10) brings it to (0, 10).
  expect(grown).toEqual({ scale: 2, x: 0, y: 10 });
});

it('pinches between half and the largest size', () => {
  const wideApart: Parameters<typeof pinch>[1] = [
    { x: -100, y: 0 },
    { x: 100, y: 0 },
  ];
  const together: typeof wideApart = [
    { x: -10, y: 0 },
    { x: 10, y: 0 },
  ];
  expect(pinch(atRest, wideApart, together, 5).scale).toBe(0.5);
  expect(pinch(atRest, together, wideApart, 4).scale).toBe(4);
});

it('settles with its edges outside the page, and in the middle where it is smaller', () => {
  // At scale 2 it is 800 by 600: 200 to spare sideways, none up and down.
  expect(settle({ x: 900, y: 300, scale: 2 }, wide, page)).toEqual({ x: 200, y: 0, scale: 2 });
  expect(settle({ x: 30, y: 30, scale: 0.7 }, wide, page)).toEqual(atRest);
});

it('glides on only after a quick pan', () => {
  expect(glide(atRest, { x: 300, y: 0 })).toEqual(atRest);
  expect(glide(atRest, { x: 0, y: -800 })).toEqual({ x: 0, y: -100, scale: 1 });
});

describe('a drag on a picture that is not zoomed', () => {
  it.each([
    ['mostly sideways', { x: 100, y: 120 }, { y: 0, opacity: 1, closes: false }],
    ['short', { x: 10, y: 100 }, { y: 100, opacity: 0.875, closes: false }],
    ['long', { x: 10, y: -240 }, { y: -240, opacity: 0.7, closes: true }],
  ])('%s', (_, drag, { y, ...rest }) => {
    expect(slideAway(drag, page)).toMatchObject({ zoom: { y }, ...rest });
  });

  it('stays open when it leads too far sideways for the page', () => {
    // Long enough to close, about a third of the diagonal, but 40 exceeds the 30 allowed.
    expect(slideAway({ x: 40, y: 300 }, page, 30).closes).toBe(false);
  });
});
