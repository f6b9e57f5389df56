import { expect } from 'vitest';
import { cdp } from 'vitest/browser';

/** Pixels from the element's upper left corner, and the time since the last point, however busy the machine is. */
type Point = [x: number, y: number, ms?: number];

/** For tests: draws a real finger along points. A function among them is run while the finger rests there. */
export async function drawFinger(element: Element, ...steps: (Point | (() => unknown))[]) {
  await expect.poll(() => document.querySelector('[class*=shield]')).toBeNull(); // what has come up takes no taps at once
  const frame = window.frameElement!.getBoundingClientRect(); // the test's own window, drawn smaller
  const scale = frame.width / innerWidth;
  const { left, top } = element.getBoundingClientRect();
  let type: 'touchStart' | 'touchMove' = 'touchStart';
  let time = Date.now();
  let timestamp: number | undefined; // in seconds; without it the browser takes its own
  for (const step of steps) {
    if (typeof step === 'function') {
      await step();
      continue;
    }
    const [x, y, ms] = step;
    time = ms === undefined ? Date.now() : time + ms;
    timestamp = ms === undefined ? undefined : time / 1000;
    await cdp().send('Input.dispatchTouchEvent', {
      type,
      timestamp,
      touchPoints: [{ x: frame.left + scale * (left + x), y: frame.top + scale * (top + y) }],
    });
    type = 'touchMove';
  }
  await cdp().send('Input.dispatchTouchEvent', { type: 'touchEnd', timestamp, touchPoints: [] });
}
