import { clamp } from '@atrio/basics';
// Where a range slider's values lie on its track, and what a finger on it means.
// Positions are pixels from the track's start.

export type CustomRangeValues = Readonly<{ start: number; end: number }>;

export type CustomThumb = 'start' | 'end';

/** `min` and `max` are whole numbers; the values between them go in steps of 1. */
type RangeTrack = { min: number; max: number; width: number };

/** The thumbs stay this far apart, as long as whole steps allow it. */
const thumbGap = 8;

export function getFactorFromValue({ min, max }: Omit<RangeTrack, 'width'>, value: number) {
  return max > min ? (value - min) / (max - min) : 0;
}

/** The thumb that a finger at `x` takes; the one moved before wins a tie. */
export function thumbAt(
  track: RangeTrack,
  values: CustomRangeValues,
  x: number,
  last?: CustomThumb,
): CustomThumb {
  const distance = (value: number) => Math.abs(getFactorFromValue(track, value) * track.width - x);
  const lead = distance(values.end) - distance(values.start);
  if (lead !== 0) return lead > 0 ? 'start' : 'end';
  return last ?? (values.start === track.min ? 'end' : 'start');
}

/** Brings a thumb to `x`, as near as the other thumb lets it. */
export function moveThumb(
  track: RangeTrack,
  values: CustomRangeValues,
  thumb: CustomThumb,
  x: number,
): CustomRangeValues {
  const { min, max, width } = track;
  const value = min + clamp(x / width, 0, 1) * (max - min);
  const gap = (max - min) * Math.min(thumbGap / width, 1);
  const allowed = thumb === 'start' ? Math.min(value, values.end - gap) : Math.max(value, values.start + gap);
  return { ...values, [thumb]: clamp(Math.round(allowed), min, max) };
}

/** The left ends of both tooltips: over their thumbs, but inside the track and clear of each other. */
export function placeTooltips(trackWidth: number, centres: [number, number], widths: [number, number]) {
  const overlap = Math.max(0, (widths[0] + widths[1]) / 2 - (centres[1] - centres[0]));
  const start = clamp(centres[0] - (overlap + widths[0]) / 2, 0, trackWidth - widths[0] - widths[1]);
  const end = clamp(centres[1] + (overlap - widths[1]) / 2, start + widths[0], trackWidth - widths[1]);
  return [start, end] as const;
}
