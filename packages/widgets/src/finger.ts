import { cdp } from 'vitest/browser';

type Point = [x: number, y: number];

/** Milliseconds from one point to the next, however busy the machine is: speeds are always the same. */
const pace = 16;
let time = 0;

/**
 * For tests: draws a real finger along points, in pixels from the element's upper left corner. A function
 * among them is run while the finger rests there.
 */
export async function drawFinger(element: Element, ...steps: (Point | (() => unknown))[]) {
  const frame = window.frameElement!.getBoundingClientRect(); // the test's own window, drawn smaller
  const scale = frame.width / innerWidth;
  const { left, top } = element.getBoundingClientRect();
  let type: 'touchStart' | 'touchMove' = 'touchStart';
  time = Math.max(time, Date.now());
  for (const step of steps) {
    if (typeof step === 'function') {
      const begin = Date.now();
      await step();
      time += Date.now() - begin;
      continue;
    }
    const [x, y] = step;
    time += pace;
    await cdp().send('Input.dispatchTouchEvent', {
      type,
      timestamp: time / 1000,
      touchPoints: [{ x: frame.left + scale * (left + x), y: frame.top + scale * (top + y) }],
    });
    type = 'touchMove';
  }
  await cdp().send('Input.dispatchTouchEvent', {
    type: 'touchEnd',
    timestamp: time / 1000,
    touchPoints: [],
  });
}
