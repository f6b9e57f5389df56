/*
 * Checks which picture ratios are kept and which replaced.
 */
import { afterEach, expect, test } from 'vitest';
import { imageAspectRatio } from './image_aspect_ratio';
import { random } from './random';

afterEach(() => {
  random.source = Math.random;
});

test('extreme pictures get one of three friendlier ratios', () => {
  // Makes `pick` take the last of three: 0.99 × 3 is rounded down to 2.
  random.source = () => 0.99;
  expect([0, 1.21, 1.2, 0.72, 0.71].map(imageAspectRatio)).toEqual([1 / 1.12, 1 / 1.31, 1.2, 0.72, 1 / 1.56]);
});
