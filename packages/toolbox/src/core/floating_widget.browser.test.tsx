/*
 * Drags and resizes a FloatingWidget in a real browser and measures where its window stands. The
 * steps build on one another: each drag starts from where the last one ended, and the second mount
 * depends on what the first has stored. Results after a gesture are polled, as React draws them
 * later.
 */
import { SpManager } from '@atrio/cache';
import { drawFinger } from '@atrio/widgets/test/finger';
import { createRoot } from 'react-dom/client';
import { expect, test } from 'vitest';
import { FloatingWidget } from './floating_widget';

test('the window follows the finger as far as the screen goes, and remembers its place and size', async () => {
  await SpManager.init();
  const screen = document.createElement('div');
  screen.id = 'app';
  screen.style.cssText = 'position: relative; height: 800px; --status-bar: 0px; --bottom-bar: 0px';
  document.body.replaceChildren(screen);
  const show = async () => {
    const root = createRoot(screen);
    root.render(<FloatingWidget bodyHeight={300}>記錄</FloatingWidget>);
    await expect.poll(() => screen.querySelector('header')).not.toBeNull();
    return root;
  };
  const strip = () => screen.querySelector('header')!;
  const sizes = () => {
    // The strip's parent is the window itself, as TitledContent adds no element around it.
    const { top, height } = strip().parentElement!.getBoundingClientRect();
    return [top - screen.getBoundingClientRect().top, height];
  };

  const first = await show();
  expect(sizes()).toEqual([800 - 300 - 108, 336]);
  await drawFinger(strip(), [200, 10], [200, -50, 16], [200, -90, 16]);
  await expect.poll(sizes).toEqual([292, 336]);
  // The finger goes up 360 px, and 292 - 360 = -68 is held at 0.
  await drawFinger(strip(), [200, 10], [200, -200, 16], [200, -350, 16]);
  await expect.poll(sizes).toEqual([0, 336]);
  await drawFinger(strip(), [200, 10], [200, 400, 16], [200, 700, 16]);
  await expect.poll(sizes).toEqual([800 - 336, 336]);
  strip().querySelector<HTMLElement>('[aria-label=全屏]')!.click();
  await expect.poll(sizes).toEqual([0, 800]);
  first.unmount();

  await show();
  expect(sizes()).toEqual([0, 800]);
  // The fresh component never saw the drags, so 464 can only come from storage.
  strip().querySelector<HTMLElement>('[aria-label=缩小]')!.click();
  await expect.poll(sizes).toEqual([800 - 336, 336]);
});
