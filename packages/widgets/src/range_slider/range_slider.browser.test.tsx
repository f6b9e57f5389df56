/*
 * Works the slider with a finger and with keys in a real browser. `Page` feeds each reported pair
 * back as `values`, without which the thumbs would stand still, and prints it for the tests to
 * read. The track is 300 pixels wide for 300 steps, so a position on it is also a value.
 */
import { useState } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { userEvent } from 'vitest/browser';
import { drawFinger } from '../../test/finger';
import { CustomRangeSlider } from './range_slider';

let root: Root;
let page: HTMLElement;

/** A slider of one step a pixel, in a page that can scroll. */
function Page() {
  const [values, setValues] = useState({ start: 50, end: 250 });
  return (
    <div id="page" style={{ height: 300, overflow: 'auto' }}>
      <div style={{ height: 900, width: 348 }}>
        <CustomRangeSlider min={0} max={300} values={values} onChanged={setValues} />
        <output>{`${values.start}-${values.end}`}</output>
      </div>
    </div>
  );
}

beforeEach(() => {
  const host = document.body.appendChild(document.createElement('div'));
  root = createRoot(host);
  root.render(<Page />);
  // Rendering isn't done when `render` returns; the poll waits for the page and stores it for the
  // helpers.
  return expect.poll(() => (page = document.querySelector('#page')!)).toBeTruthy();
});
afterEach(() => {
  root.unmount();
  document.body.replaceChildren();
});

const values = () => page.querySelector('output')!.textContent;

/** Positions are pixels from the track's start and middle. */
const draw = (...points: [number, number][]) =>
  drawFinger(page, ...points.map(([x, y]): [number, number] => [x + 24, y + 24]));

it('follows the finger with either thumb and leaves the page where it is', async () => {
  await draw([55, 0], [80, 2], [110, 30], [120, 40]);
  // The first move goes 25 pixels across and 2 down, so the slider follows from then on.
  await expect.poll(values).toBe('120-250');
  await draw([245, 0], [200, 0], [20, 0]);
  // The end thumb stops 8 pixels, here 8 steps, behind the start at 120.
  await expect.poll(values).toBe('120-128');
  // A tap moves a thumb too: 280 is 152 from the end at 128 and 160 from the start.
  await draw([280, 0]);
  await expect.poll(values).toBe('120-280');
  expect(page.scrollTop).toBe(0);
});

it('lets a finger that moves up scroll the page and keeps its values', async () => {
  await draw([100, 0], [102, -20], [104, -60], [106, -120]);
  await expect.poll(() => page.scrollTop).toBeGreaterThan(50);
  expect(values()).toBe('50-250');
});

it('is worked by keys', async () => {
  await userEvent.tab();
  await userEvent.keyboard('{ArrowRight}{ArrowRight}');
  await userEvent.tab();
  await userEvent.keyboard('{ArrowLeft}');
  await expect.poll(values).toBe('52-249');
});
