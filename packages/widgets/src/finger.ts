import { cdp } from 'vitest/browser';

/** For tests: draws a real finger along `points`, in pixels from the element's upper left corner. */
export async function drawFinger(element: Element, ...points: [x: number, y: number][]) {
  const frame = window.frameElement!.getBoundingClientRect(); // the test's own window, drawn smaller
  const scale = frame.width / innerWidth;
  const { left, top } = element.getBoundingClientRect();
  for (const [i, [x, y]] of points.entries()) {
    await cdp().send('Input.dispatchTouchEvent', {
      type: i ? 'touchMove' : 'touchStart',
      touchPoints: [{ x: frame.left + scale * (left + x), y: frame.top + scale * (top + y) }],
    });
  }
  await cdp().send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}
