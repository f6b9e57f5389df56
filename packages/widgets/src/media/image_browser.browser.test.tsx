/*
 * Drives the picture browser with touches in a real browser, alone and inside a vertical pager.
 * The callbacks write into `said`, so a test checks both what was reported and, by an unchanged
 * log, what was not. Positions are read from the computed transform and mostly polled, since pages
 * and pictures take time to settle. Each test starts on the green picture in a box of 300 by 400,
 * with a clock that moves only when told to; the clock is released again at the end.
 */
import { type DrivenClock, driveClock } from '@atrio/basics/test/driven_clock';
import { useState } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { cdp } from 'vitest/browser';
import { drawFinger } from '../../test/finger';
import { SnapPager } from '../tabs';
import { ImageBrowser } from './image_browser';

const colors = ['red', 'green', 'blue'];
/**
 * As large as the box, so that an unzoomed picture fills it without margins and the expected
 * offsets can be worked out from 300 and 400 alone.
 */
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
        images={colors.map(picture)}
        index={1}
        onPageChanged={(index) => said.push(`page ${index}`)}
        onTap={() => said.push('tap')}
        onLongPress={() => said.push('long press')}
        onClose={() => said.push('close')}
      />
    </div>,
  );
  // Rendering and loading both go on after `render` returns; a touch before that might meet no
  // picture.
  await expect.poll(() => shown()?.querySelector('img')?.naturalWidth).toBe(300);
});
afterEach(() => {
  root.unmount();
  document.body.replaceChildren();
  time.release();
});

const browser = () => document.querySelector('#browser')!;
/**
 * The element that carries the zoom, on the one page that isn't inert; neighbours loaded ahead are
 * passed over.
 */
const shown = () =>
  [...document.querySelectorAll('#browser [style*=touch-action] > div')].find(
    (each) => !each.closest('[inert]'),
  );
/**
 * In a flat matrix without rotation, `a` is the scale and `e` and `f` are the shift in pixels. An
 * element without a transform gives scale 1 and no shift.
 */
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
  // What a long press opens lies under the finger, whose lifting must not tap it.
  browser().addEventListener('click', () => said.push('click'));
  await drawFinger(browser(), [200, 200], () => time.advance(500));
  // Gives a belated tap the time to show up in the log, were there one.
  await time.advance(300);
  expect(said).toEqual(['tap', 'long press']);
});

it('turns the pages sideways, one a touch', async () => {
  await drawFinger(browser(), [250, 100], [200, 104], [120, 110], [60, 120], [20, 130]);
  await expect.poll(() => said).toEqual(['page 2']);
});

it('zooms by double taps around the finger, then pans, and turns the page only from its edge', async () => {
  await tapTwice();
  // The finger is 50 to the right of the middle, which is at 150, 200. For that point to stay put
  // while all doubles, the picture must shift by 50 - 2 * 50 = -50.
  await expect.poll(seen).toEqual({ scale: 2, x: -50, y: 0 });
  await drawFinger(browser(), [150, 200], [150, 180], [150, 150], [150, 150]);
  await expect.poll(() => seen().y).toBeLessThan(-30);
  await drawFinger(browser(), [250, 200], [150, 200], [50, 200], [10, 200]);
  // At scale 2 the picture is 600 wide in a box of 300, so it can go 150 to either side. This drag
  // of 240 would lead beyond that and stops at the edge.
  await expect.poll(() => seen().x).toBe(-150);
  // From the edge it goes back, too.
  await drawFinger(browser(), [50, 200], [70, 200], [110, 200], [150, 200], [150, 200]);
  await expect.poll(() => seen().x).toBeGreaterThan(-100);
  await drawFinger(browser(), [250, 200], [150, 200], [50, 200], [10, 200]);
  await expect.poll(() => seen().x).toBe(-150);
  // Two drags have run into the edge by now, but both began away from it. Only the next one, which
  // begins there, may turn the page.
  expect(said).toEqual([]);
  await drawFinger(browser(), [250, 200], [200, 200], [120, 200], [60, 200], [10, 200]);
  await expect.poll(() => said).toEqual(['page 2']);
});

it('closes when dragged far up or down, and comes back from less', async () => {
  // 60 pixels down aren't enough, the 200 of the second drag are.
  await drawFinger(browser(), [150, 100], [150, 120], [152, 150], [152, 160]);
  await expect.poll(seen).toEqual({ scale: 1, x: 0, y: 0 });
  expect(said).toEqual([]);
  await drawFinger(browser(), [150, 100], [150, 130], [152, 200], [152, 300]);
  expect(said).toEqual(['close']);
});

/**
 * Sends the touches of several fingers at once. A bare number is an x at half the height. A finger
 * is known by its place in the list, so it must keep that place from call to call; an end without
 * fingers lifts them all.
 */
const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...fingers: (number | [number, number])[]) => {
  const frame = window.frameElement!.getBoundingClientRect();
  // The test runs in a frame that may be drawn smaller than it is, while the protocol counts in
  // pixels of the outer page.
  const scale = frame.width / innerWidth;
  const box = browser().getBoundingClientRect();
  return cdp().send('Input.dispatchTouchEvent', {
    type,
    touchPoints: fingers.map((finger, id) => {
      const [x, y] = typeof finger === 'number' ? [finger, 200] : finger;
      return { id, x: frame.left + scale * (box.left + x), y: frame.top + scale * (box.top + y) };
    }),
  });
};

it('grows under two fingers and can be squeezed until they let go', async () => {
  await touch('touchStart', 50);
  await touch('touchStart', 50, 250);
  await touch('touchMove', 90, 210);
  // The fingers were 200 apart and are now 120: 120 / 200 = 0.6. Less than 1 lasts only while they
  // are down.
  await expect.poll(() => seen().scale).toBeCloseTo(0.6);
  await touch('touchEnd');
  await expect.poll(seen).toEqual({ scale: 1, x: 0, y: 0 });

  // Their middle moves as well, as in any real hand: no reason to turn the page.
  await touch('touchStart', 150);
  await touch('touchStart', 150, 250);
  // Ends at 40 and 240: the distance grows from 100 to 200, hence scale 2, while the middle goes
  // from 200 to 140.
  for (const way of [10, 20, 30, 50]) await touch('touchMove', 150 - way * 2.2, 250 - way * 0.2);
  await touch('touchEnd');
  await expect.poll(() => seen().scale).toBeCloseTo(2);
  expect(said).toEqual([]);
});

it('follows its index, and stays on its picture when others come in at both ends', async () => {
  const show = (index: number, names: string[]) =>
    root.render(
      <div id="browser" style={{ position: 'relative', width: 300, height: 400 }}>
        <ImageBrowser
          images={names.map(picture)}
          index={index}
          onPageChanged={(page) => said.push(names[page]!)}
        />
      </div>,
    );
  const address = () => shown()?.querySelector('img')?.src;
  show(0, colors);
  await expect.poll(address).toBe(picture('red'));
  show(2, colors);
  await expect.poll(address).toBe(picture('blue'));
  // Red was in view as well but isn't expected in the log: blue takes its place before it is
  // reported.
  await expect.poll(() => said).toEqual(['blue']);
  // With 200 others in front, blue moves from 2 to 202. It must stay in view without being
  // reported again, and only it and two pictures to either side may be in the document, which
  // makes 5.
  show(202, [...Array.from({ length: 200 }, (_, i) => `#000${100 + i}`), ...colors, 'white', 'black']);
  await expect.poll(() => [address(), document.querySelectorAll('img').length]).toEqual([picture('blue'), 5]);
  await drawFinger(browser(), [250, 100], [200, 104], [120, 110], [60, 120], [20, 130]);
  await expect.poll(() => said).toEqual(['blue', 'white']);
});

it('in a pager of works, up and down lead to the next work, unless the picture is zoomed', async () => {
  const works = [['red', 'green'], ['blue']];
  function Works() {
    const [index, setIndex] = useState(0);
    return (
      <SnapPager
        axis="y"
        index={index}
        onPageChange={setIndex}
        onRest={(work) => said.push(`work ${work}`)}
        onPull={() => said.push('pulled')}
      >
        {works.map((names, work) => (
          <ImageBrowser
            key={names[0]}
            images={names.map(picture)}
            onPageChanged={(page) => said.push(`${work}: ${names[page]}`)}
          />
        ))}
      </SnapPager>
    );
  }
  root.render(
    <div id="browser" style={{ width: 300, height: 400 }}>
      <Works />
    </div>,
  );
  await expect.poll(() => document.querySelectorAll('img')[1]?.naturalWidth).toBe(300);
  for (let i = 0; i < 5; i++) await new Promise(requestAnimationFrame); // what is new can be touched
  // 300 of the 400 pixels of height, enough to turn to the next work when nothing is zoomed.
  const up = [350, 330, 250, 150, 50].map((y): [number, number] => [150, y]);
  await drawFinger(browser(), [250, 100], [200, 104], [120, 110], [60, 120], [20, 130]);
  await expect.poll(() => said).toEqual(['0: green']);
  await tapTwice();
  await expect.poll(() => seen().scale).toBe(2);
  await drawFinger(browser(), ...up);
  await drawFinger(browser(), ...up.toReversed());
  // From scale 2, the test counts on two double taps to come back to 1.
  await tapTwice();
  await tapTwice();
  await expect.poll(() => seen().scale).toBe(1);
  // Dragging the zoomed picture up and down has neither changed the work nor pulled the first one
  // beyond its end.
  expect(said).toEqual(['0: green']);
  await drawFinger(browser(), ...up);
  await expect.poll(() => said).toEqual(['0: green', 'work 1']);
  await expect.poll(() => shown()?.querySelector('img')?.naturalWidth).toBe(300);

  // Two fingers zoom, also on their way down.
  await touch('touchStart', [150, 100]);
  await touch('touchStart', [150, 100], [150, 200]);
  // The distance grows from 100 to 200, and the middle sinks by 100, which with a single finger
  // would be a drag back towards the first work.
  for (const way of [10, 20, 30, 50]) await touch('touchMove', [150, 100 + way], [150, 200 + way * 3]);
  await touch('touchEnd');
  await expect.poll(() => seen().scale).toBeCloseTo(2);
  expect(said).toEqual(['0: green', 'work 1']);
});
