import { cdp } from 'vitest/browser';

type Point = [x: number, y: number];

/**
 * For tests: draws a real finger along points, in pixels from the element's upper left corner. A function
 * among them is run while the finger rests there.
 */
export async function drawFinger(element: Element, ...steps: (Point | (() => unknown))[]) {
  const frame = window.frameElement!.getBoundingClientRect(); // the test's own window, drawn smaller
  const scale = frame.width / innerWidth;
  const { left, top } = element.getBoundingClientRect();
  let type: 'touchStart' | 'touchMove' = 'touchStart';
  for (const step of steps) {
    if (typeof step === 'function') {
      await step();
      continue;
    }
    const [x, y] = step;
    await cdp().send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [{ x: frame.left + scale * (left + x), y: frame.top + scale * (top + y) }],
    });
    type = 'touchMove';
  }
  await cdp().send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}
