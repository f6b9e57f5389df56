/*
 * Takes a picture of a small page with a scrolled list and a sandboxed frame, and checks single
 * pixels of it, alpha first.
 */
import { expect, it } from 'vitest';
import { pagePicture } from './page_picture';
import { pixelColor } from './picked_color';

it('shows a page as it is scrolled, and nothing of what a foreign frame shows', async () => {
  const page = document.createElement('main');
  page.style.cssText = 'position: relative; width: 200px; height: 300px; background: white';
  page.innerHTML = `
    <div style="height: 200px; overflow: auto">
      <div style="position: sticky; top: 0; height: 20px; background: rgb(1 2 3)"></div>
      <div style="height: 400px; background: rgb(200 0 0)"></div>
      <div style="height: 400px; background: rgb(0 0 200)"></div>
    </div>
    <iframe sandbox style="display: block; width: 100px; height: 100px; border: 0"></iframe>`;
  document.body.replaceChildren(page);
  // The red part ends at 420, so scrolled by 320 it fills the list down to 100, and blue follows.
  // The sticky bar covers the top 20.
  page.firstElementChild!.scrollTop = 320;

  const picture = await pagePicture(page);
  expect([10, 50, 150].map((y) => pixelColor(picture, 100, y))).toEqual([
    [255, 1, 2, 3],
    [255, 200, 0, 0],
    [255, 0, 0, 200],
  ]);
  // The frame is 100 wide: 50 lies in it and is empty, 150 lies beside it on the opaque page.
  expect([50, 150].map((x) => pixelColor(picture, x, 250)[0])).toEqual([0, 255]);
  // The element that held the drawing for measuring must be gone again.
  expect(document.body.children).toHaveLength(1);
});
