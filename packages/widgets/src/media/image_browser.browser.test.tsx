import { type DrivenClock, driveClock } from '@atrio/basics';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { cdp } from 'vitest/browser';
import { drawFinger } from '../finger';
import { ImageBrowser } from './image_browser';

const picture = (color: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="300" height="400"><rect width="300" height="400" fill="${color}"/></svg>`)}`;

let root: Root;
let said: string[];
/** Taps are told apart by time, which stands still here. */
let time: DrivenClock;

beforeEach(async () => {
  time = driveClock();
  said = [];
  root = createRoot(document.body.appendChild(document.createElement('div')));
  root.render(
    <div id="browser" style={{ position: 'relative', width: 300, height: 400 }}>
      <ImageBrowser
        images={['red', 'green', 'blue'].map(picture)}
        index={1}
        onPageChanged={(index) => said.push(`page ${index}`)}
        onTap={() => said.push('tap')}
        onLongPress={() => said.push('long press')}
        onClose={() => said.push('close')}
      />
    </div>,
  );
  await expect.poll(() => shown()?.querySelector('img')?.naturalWidth).toBe(300);
});
afterEach(() => {
  root.unmount();
  document.body.replaceChildren();
  time.release();
});

const browser = () => document.querySelector('#browser')!;
const shown = () => document.querySelector('[aria-hidden=false] > div');
const seen = () => {
  const { a: scale, e: x, f: y } = new DOMMatrix(getComputedStyle(shown()!).transform);
  return { scale, x, y };
};
const tapTwice = async () => {
  await drawFinger(browser(), [200, 200]);
  await drawFinger(browser(), [200, 200]);
};

it('tells a tap from a long press, once it can be no double tap', async () => {
  await drawFinger(browser(), [200, 200]);
  expect(said).toEqual([]);
  await time.advance(300);
  expect(said).toEqual(['tap']);
  await drawFinger(browser(), [200, 200], () => time.advance(500));
  await time.advance(300);
  expect(said).toEqual(['tap', 'long press']);
});

it('turns the pages sideways, one a touch', async () => {
  await drawFinger(browser(), [250, 100], [200, 104], [120, 110], [60, 120], [20, 130]);
  await expect.poll(() => said).toEqual(['page 2']);
});

it('zooms by double taps around the finger, then pans, and turns the page only from its edge', async () => {
  await tapTwice();
  await expect.poll(seen).toEqual({ scale: 2, x: -50, y: 0 });
  await drawFinger(browser(), [150, 200], [150, 180], [150, 150], [150, 150]);
  await expect.poll(() => seen().y).toBeLessThan(-30);
  await drawFinger(browser(), [250, 200], [150, 200], [50, 200], [10, 200]);
  await expect.poll(() => seen().x).toBe(-150);
  expect(said).toEqual([]);
  await drawFinger(browser(), [250, 200], [200, 200], [120, 200], [60, 200], [10, 200]);
  await expect.poll(() => said).toEqual(['page 2']);
});

it('closes when dragged far up or down, and comes back from less', async () => {
  await drawFinger(browser(), [150, 100], [150, 120], [152, 150], [152, 160]);
  await expect.poll(seen).toEqual({ scale: 1, x: 0, y: 0 });
  expect(said).toEqual([]);
  await drawFinger(browser(), [150, 100], [150, 130], [152, 200], [152, 300]);
  expect(said).toEqual(['close']);
});

it('grows under two fingers and can be squeezed until they let go', async () => {
  const frame = window.frameElement!.getBoundingClientRect();
  const scale = frame.width / innerWidth;
  const box = browser().getBoundingClientRect();
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...xs: number[]) =>
    cdp().send('Input.dispatchTouchEvent', {
      type,
      touchPoints: xs.map((x, id) => ({
        id,
        x: frame.left + scale * (box.left + x),
        y: frame.top + scale * (box.top + 200),
      })),
    });
  await touch('touchStart', 50);
  await touch('touchStart', 50, 250);
  await touch('touchMove', 90, 210);
  await expect.poll(() => seen().scale).toBeCloseTo(0.6);
  await touch('touchEnd');
  await expect.poll(seen).toEqual({ scale: 1, x: 0, y: 0 });

  await touch('touchStart', 100);
  await touch('touchStart', 100, 200);
  await touch('touchMove', 50, 250);
  await touch('touchEnd');
  await expect.poll(() => seen().scale).toBeCloseTo(2);
  expect(said).toEqual([]);
});
