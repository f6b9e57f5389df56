/*
 * Resizes a real browser page to check that `--text-height` keeps the greatest height met at each
 * width.
 */
import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { keepTextSize } from './text_height';

afterEach(() => page.viewport(375, 812));

test('texts keep their size when the phone is turned and back while the keyboard is open', async () => {
  const frame = document.body.appendChild(document.createElement('div'));
  frame.id = 'app';
  frame.style.height = '100dvh';
  await keepTextSize();
  const height = () => document.documentElement.style.getPropertyValue('--text-height');
  expect(height()).toBe('812px');
  await page.viewport(812, 200);
  await expect.poll(height).toBe('200px');
  // This width was first measured at 812, and the greater of 812 and 450 stays.
  await page.viewport(375, 450);
  await expect.poll(height).toBe('812px');
  frame.remove();
});
