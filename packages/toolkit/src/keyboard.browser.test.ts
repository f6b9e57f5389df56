/*
 * Resizes a real viewport around a focused field to check both conditions of `keyboard.isOpen`: a
 * field has the focus, and more than 100 pixels of height are gone.
 */
import { configure } from 'mobx';
import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { keyboard } from './keyboard';

configure({ enforceActions: 'never' });
afterEach(() => page.viewport(375, 812));

test('is open while a field has much of the height, not when the phone is turned or the window made smaller', async () => {
  const field = document.body.appendChild(document.createElement('input'));
  field.focus();
  expect(keyboard.isOpen).toBe(false);
  // From 812 to 760 only 52 pixels go, too few for a keyboard; at 450 it is 362.
  await page.viewport(375, 760);
  await expect.poll(() => innerHeight).toBe(760);
  expect(keyboard.isOpen).toBe(false);
  await page.viewport(375, 450);
  await expect.poll(() => keyboard.isOpen).toBe(true);
  field.blur();
  await expect.poll(() => keyboard.isOpen).toBe(false);
  field.focus();
  await expect.poll(() => keyboard.isOpen).toBe(true);
  await page.viewport(375, 812);
  await expect.poll(() => keyboard.isOpen).toBe(false);
  // Full heights are kept by width, so 375 is the full height at a width of 812 and nothing is
  // missing.
  await page.viewport(812, 375);
  await expect.poll(() => innerWidth).toBe(812);
  expect(keyboard.isOpen).toBe(false);
  await page.viewport(375, 450);
  await expect.poll(() => keyboard.isOpen).toBe(true);
  field.remove();
});
