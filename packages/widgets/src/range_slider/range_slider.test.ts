/*
 * Checks the slider's arithmetic without a browser: which thumb a finger takes, where that thumb
 * may go and where the tooltips stand.
 */
import { describe, expect, it } from 'vitest';
import { moveThumb, placeTooltips, thumbAt } from './range_slider_rules';

// 10 to 500 on 245 pixels: two steps a pixel.
const track = { min: 10, max: 500, width: 245 };
/**
 * On this track the thumbs stand at 45 and 145 pixels, so 95 is as near to one as to the other.
 */
const values = { start: 100, end: 300 };

describe('a finger on the range slider', () => {
  it.each([
    ['the nearer thumb', values, 90, undefined, 'start'],
    ['the nearer thumb, whichever was moved before', values, 110, 'start', 'end'],
    ['the thumb moved before when both are as near', values, 95, 'end', 'end'],
    ['the only thumb that can move at the lower end', { start: 10, end: 10 }, 40, undefined, 'end'],
    ['the start thumb when both stand elsewhere', { start: 50, end: 50 }, 40, undefined, 'start'],
  ] as const)('takes %s', (_, at, x, last, taken) => {
    expect(thumbAt(track, at, x, last)).toBe(taken);
  });

  // The gap of 8 pixels is 16 steps here: the start stops at 300 - 16 and the end at 100 + 16. At
  // 20.3 pixels the value is 10 + 40.6, rounded to 51.
  it.each([
    ['to a whole step', 'start', 20.3, { start: 51, end: 300 }],
    ['no further than 8 pixels before the other thumb', 'start', 240, { start: 284, end: 300 }],
    ['no nearer than 8 pixels behind the other thumb', 'end', 0, { start: 100, end: 116 }],
    ['no further than the track', 'end', 999, { start: 100, end: 500 }],
  ] as const)('brings the thumb %s', (_, thumb, x, moved) => {
    expect(moveThumb(track, values, thumb, x)).toEqual(moved);
  });

  // The gap is about 0.1 of a step, so the start may go to 0.9, which rounds to 1. The thumbs may
  // meet but not cross.
  it('keeps the order where steps are wider than the gap', () => {
    expect(moveThumb({ min: 0, max: 3, width: 245 }, { start: 0, end: 1 }, 'start', 245)).toEqual({
      start: 1,
      end: 1,
    });
  });
});

// Both tooltips are 50 wide. Centres 110 and 130 leave 30 pixels of overlap, and each tooltip
// gives way by half: 110 - 25 - 15 = 70 and 130 - 25 + 15 = 120.
it.each([
  ['over their thumbs', [80, 180], [55, 155]],
  ['inside the track', [0, 245], [0, 195]],
  ['side by side over close thumbs', [110, 130], [70, 120]],
  ['side by side at an end', [230, 245], [145, 195]],
] as const)('puts the tooltips %s', (_, centres, places) => {
  expect(placeTooltips(245, [...centres], [50, 50])).toEqual(places);
});
