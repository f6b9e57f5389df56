/*
 * Puts a sheet with a long list over a page that scrolls, draws touches on it with `drawFinger`
 * and checks whether the list scrolls, the sheet moves or the sheet closes. The results are read
 * from the list's `scrollTop`, the transform of the element around the list, and `isOpen`. All
 * tests share the one `layers` stack, so what a test opens has to be closed again before the next.
 */
import { type Layer, LayersView, layers } from '@atrio/toolkit';
import { configure } from 'mobx';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { drawFinger } from '../../test/finger';
import { showSheet } from './show_dialog';

let root: Root;
let sheet: Layer;
let list: HTMLElement;

configure({ enforceActions: 'never' });

/** A page that can scroll, under a sheet of 400 of its 500 pixels. */
beforeEach(async () => {
  const host = document.body.appendChild(document.createElement('div'));
  host.style.cssText = 'position: relative; height: 500px';
  const page = layers.show(() => (
    <div id="page" style={{ height: 500, overflow: 'auto' }}>
      <p style={{ height: 2000 }} />
    </div>
  ));
  sheet = showSheet(
    <div id="list" style={{ height: 400, overflow: 'auto' }}>
      <p id="cut" style={{ height: 100, margin: 0, overflow: 'hidden' }}>
        <span style={{ display: 'block', height: 200 }}>a text cut to a few lines</span>
      </p>
      <p style={{ height: 1900, margin: 0 }} />
    </div>,
    { height: 0.8 },
  );
  root = createRoot(host);
  root.render(<LayersView layers={layers} broken={() => null} />);
  // The finger's points are measured from the list's place on the screen, so the opening has to be
  // over first.
  await expect.poll(() => sheet.phase).toBe('shown');
  list = document.querySelector('#list')!;
  return () => page.close();
});

afterEach(() => {
  sheet.close();
  root.unmount();
  document.body.replaceChildren();
});

/**
 * `followFinger` moves the element around the list with `translateY`, which is `f` in the matrix;
 * without a transform it is 0.
 */
const shift = () => Math.round(new DOMMatrix(getComputedStyle(list.parentElement!).transform).f);
/**
 * As the last step of a touch, this holds the finger still for ten frames, about 160 ms at 60 Hz.
 * A release more than 100 ms after the last move is no flick, so only the distance counts.
 */
const rest = async () => {
  for (let i = 0; i < 10; i++) await new Promise(requestAnimationFrame);
};

/** Points every few pixels: a finger doesn't jump. */
const slide = (from: number, to: number) => {
  // Both ends are included: 50 to 160 gives 22 steps and 23 points. The ends must differ, or the
  // division below is 0 / 0.
  const steps = Math.ceil(Math.abs(to - from) / 5);
  return Array.from({ length: steps + 1 }, (_, i): [number, number] => [
    100,
    from + ((to - from) * i) / steps,
  ]);
};

test('one touch scrolls the list to its top, moves the sheet, and goes all the way back', async () => {
  // The list takes these 60 pixels of the 110 from 50 to 160 before the sheet may move.
  list.scrollTop = 60;
  await drawFinger(
    list,
    ...slide(50, 160),
    () => expect.poll(() => list.scrollTop).toBe(0),
    ...slide(160, 200),
    () => expect.poll(shift).toBeGreaterThan(15),
    ...slide(200, 50),
    () => expect.poll(() => list.scrollTop).toBeGreaterThan(15),
  );
  expect(shift()).toBe(0);
  expect(sheet.isOpen).toBe(true);
  expect(document.querySelector('#page')!.scrollTop).toBe(0);
});

test('a finger that starts on a text that is cut off scrolls the list', async () => {
  // At 90 the finger is on `#cut`, which is 100 high. Its overflow is hidden, not auto or scroll,
  // so `listAround` goes on to the list.
  await drawFinger(list, ...slide(90, 20), rest);
  await expect.poll(() => list.scrollTop).toBeGreaterThan(40);
});

test('a short pull springs back, one of more than a tenth closes the sheet', async () => {
  // The sheet sets off up to 15 pixels after the start, so this pulls it 30 to 40 pixels, not more
  // than a tenth of 400. The slide to 115 pulls 50 to 60.
  await drawFinger(list, ...slide(50, 95), rest);
  expect(sheet.isOpen).toBe(true);
  await expect.poll(shift).toBe(0);
  await drawFinger(list, ...slide(50, 115), rest);
  expect(sheet.isOpen).toBe(false);
});

test('a finger that moves sideways leaves the sheet alone', async () => {
  // The first move decides and goes more sideways than down; the steeper end no longer counts.
  await drawFinger(list, [50, 50], [80, 60], [120, 90], [160, 140], rest);
  expect(sheet.isOpen).toBe(true);
  expect(shift()).toBe(0);
});

test('a sheet as high as its content closes on a flick, not on a slow pull of the same length', async () => {
  const plain = showSheet(<p id="plain" style={{ height: 400, margin: 0 }} />);
  await expect.poll(() => plain.phase).toBe('shown');
  const content = document.querySelector('#plain')!;
  // Without a height the sheet closes beyond half of its 400 pixels, and these 150 stay below
  // that. The next touch is as long but ends without a rest, so its speed counts.
  await drawFinger(content, ...slide(50, 200), rest);
  expect(plain.isOpen).toBe(true);
  await drawFinger(content, [100, 50], [100, 100, 50], [100, 200, 50]);
  expect(plain.isOpen).toBe(false);
  expect(sheet.isOpen).toBe(true);
});

test('a tap beside a sheet closes it, but not the second one of a double tap that opened it', async () => {
  const plain = showSheet(<p id="plain">plain</p>);
  // Looks on every frame, so that the first tap comes while the sheet is still opening.
  while (!document.querySelector('#plain')) await new Promise(requestAnimationFrame);
  const tapBeside = () => (document.elementFromPoint(100, 5) as HTMLElement).click();
  tapBeside();
  await expect.poll(() => plain.phase).toBe('shown');
  expect(plain.isOpen).toBe(true);
  const isOpenAfterTap = () => {
    tapBeside();
    return plain.isOpen;
  };
  await expect.poll(isOpenAfterTap).toBe(false); // the screen takes taps again a moment later
});
