/*
 * Checks in a real browser that a swiped row can be unmounted at once: the swipe is reported a
 * single time, and the row's delayed return causes no error.
 */
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { SwipeRow } from './swipe_row';

test('a row may go while a finger lets it go', async () => {
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  const onSwipe = vi.fn();
  root.render(
    <SwipeRow hint="" onSwipe={onSwipe}>
      <b>row</b>
    </SwipeRow>,
  );
  await expect.poll(() => document.querySelector('b')).not.toBeNull();
  await new Promise((resolve) => setTimeout(resolve, 150)); // it feels the finger once it has been painted
  const touch = (type: string, clientX: number) =>
    document.querySelector('b')!.dispatchEvent(new PointerEvent(type, { clientX, bubbles: true }));
  // Made-up events have no active pointer, for which the real method would throw.
  vi.spyOn(Element.prototype, 'setPointerCapture').mockReturnValue();
  touch('pointerdown', 300);
  // From 300 to 50 is 250 pixels to the left, past the threshold of a quarter for rows narrower
  // than 1000 pixels.
  touch('pointermove', 50);
  touch('pointerup', 50);
  // Follows pointerup without a pause, so the row's timer is still waiting when the row goes.
  root.unmount();
  expect(onSwipe).toHaveBeenCalledTimes(1);
  await new Promise((resolve) => setTimeout(resolve, 50)); // an error here fails the test
});
