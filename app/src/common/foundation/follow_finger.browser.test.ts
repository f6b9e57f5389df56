/*
 * Drives a sheet with made-up touch events in a real browser, since scrolling, heights and
 * computed styles decide what happens. Each test gets a fresh sheet with a scrolling list in it,
 * and the touches start on the list and bubble up to the sheet's listeners.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { followFinger } from './follow_finger';

const close = vi.fn();
let sheet: HTMLElement;
let list: HTMLElement;
let stop: () => void;

beforeEach(() => {
  close.mockClear();
  // At 500px the sheet closes beyond 50px, a tenth of its height. A pull of exactly 50 springs
  // back and 51 closes.
  document.body.innerHTML = `<div style="height: 500px"><div style="height: 400px; overflow: auto">
    <div style="height: 2000px"></div></div></div>`;
  sheet = document.body.firstElementChild as HTMLElement;
  list = sheet.firstElementChild as HTMLElement;
  stop = followFinger(sheet, close);
});

afterEach(() => stop());

function touch(type: string, clientY = 0): boolean {
  const touches = type === 'touchend' ? [] : [new Touch({ identifier: 1, target: list, clientY })];
  // The answer is false when a listener has called `preventDefault`, so true means that the
  // browser may scroll.
  return list.dispatchEvent(new TouchEvent(type, { touches, bubbles: true, cancelable: true }));
}

const shift = () => new DOMMatrix(getComputedStyle(sheet).transform).f;

test('a short pull springs back, a long one closes', () => {
  touch('touchstart', 100);
  touch('touchmove', 150);
  expect(shift()).toBe(50);
  touch('touchend');
  expect(sheet.style.transform).toBe('');
  expect(close).not.toHaveBeenCalled();

  touch('touchstart', 100);
  touch('touchmove', 151);
  touch('touchend');
  expect(close).toHaveBeenCalledOnce();
});

test('the list scrolls to its top before the sheet moves, and scrolls on when pushed up', () => {
  list.scrollTop = 80;
  touch('touchstart', 100);
  expect(touch('touchmove', 160)).toBe(true);
  expect(shift()).toBe(0);
  // The touch began at 100 with the list scrolled by 80, so the sheet moves from 180 on: a finger
  // at 200 shifts it by 20.
  list.scrollTop = 0;
  touch('touchmove', 200);
  expect(shift()).toBe(20);
  touch('touchmove', 120);
  expect(shift()).toBe(0);
  // The sheet is back in its place already, so a further push up is left to the list.
  expect(touch('touchmove', 110)).toBe(true);
});
