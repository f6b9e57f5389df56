/*
 * Checks how many tags fit into the lines, at the borders of a line.
 */
import { expect, test } from 'vitest';
import { renderTagsCountWithMaxLines } from './tag_fitting';

const line = { maxWidth: 100, maxLines: 1, spacing: 10 };
// A tag of 300 counts as 100, so it fills one line instead of never fitting.
test.each([
  ['exactly full', [45, 45], line, 2],
  ['one too many', [45, 45, 1], line, 2],
  ['a first tag wider than the line', [300, 10], line, 1],
  ['wide tags take a line each', [300, 10, 300, 10], { ...line, maxLines: 3 }, 3],
  ['padding counts', [45, 45], { ...line, tagPadding: 1 }, 1],
  ['none', [], line, 0],
])('%s', (_, widths, lines, count) => expect(renderTagsCountWithMaxLines(widths, lines)).toBe(count));
