/*
 * Works two wheels in a real browser by finger, keys, clicks and new state from their owner.
 * `Page` holds both indexes and prints the chosen pair, so a test can compare what the owner was
 * told with what stands on the wheel's middle line. Each test starts from a fresh mount at
 * 2028年1月, and the checks poll because a wheel needs time to turn.
 */
import { useState } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { userEvent } from 'vitest/browser';
import { drawFinger } from '../../test/finger';
import { WheelPicker } from './wheel_picker';

const years = Array.from({ length: 11 }, (_, i) => `${2025 + i}年`);
const months = Array.from({ length: 12 }, (_, i) => `${i + 1}月`);

let root: Root;

function Page() {
  const [year, setYear] = useState(3);
  const [month, setMonth] = useState(0);
  return (
    <div id="page" style={{ height: 300, overflow: 'auto' }}>
      <div style={{ height: 200 }}>
        <WheelPicker
          wheels={[
            { items: years, index: year, onChanged: setYear, label: '年' },
            { items: months, index: month, onChanged: setMonth, label: '月' },
          ]}
        />
      </div>
      <output>{years[year] + months[month]}</output>
      <button type="button" onClick={() => setYear(10)}>
        last year
      </button>
      <div style={{ height: 900 }} />
    </div>
  );
}

beforeEach(async () => {
  // One item is 40 pixels high.
  document.body.style.setProperty('--u', '0.5px');
  const host = document.body.appendChild(document.createElement('div'));
  root = createRoot(host);
  root.render(<Page />);
  await expect.poll(chosen).toBe('2028年1月');
});
afterEach(() => {
  root.unmount();
  document.body.replaceChildren();
});

const chosen = () => document.querySelector('output')?.textContent;
const wheel = (label: string) => document.querySelector(`[aria-label=${label}]`)!;
/** What stands on the line once the wheel has come to rest. */
const onLine = (label: string) => {
  const box = wheel(label).getBoundingClientRect();
  const item = document
    .elementFromPoint(box.left + box.width / 2, box.top + box.height / 2)
    ?.closest('[role=option]');
  const middle = item!.getBoundingClientRect();
  // The wheel is 200 pixels high and an item 40, so at rest the middle item's top is 80 pixels
  // below the wheel's. At a pixel or more off, the result equals no item's text and can't match
  // the chosen month.
  return Math.abs(middle.top + 20 - box.top - 100) < 1 ? item!.textContent : 'between two items';
};

it('turns under the finger, comes to rest on an item and leaves the page where it is', async () => {
  await drawFinger(wheel('月'), [60, 150], [60, 130], [60, 110], [60, 70], [60, 50]);
  await expect.poll(() => onLine('月')).not.toBe('1月');
  await expect.poll(() => chosen() === `2028年${onLine('月')}`).toBe(true);
  // 2025年 is three items, or 120 pixels, before 2028年. The second pull meets the wheel's end, and
  // what is left of it must not scroll the page.
  await drawFinger(wheel('年'), [60, 20], [60, 60], [60, 120], [60, 190]);
  await drawFinger(wheel('年'), [60, 20], [60, 60], [60, 120], [60, 190]);
  await expect.poll(() => onLine('年')).toBe('2025年');
  expect(document.querySelector('#page')!.scrollTop).toBe(0);
});

it('is turned by keys, by a tap on an item and by its owner', async () => {
  await userEvent.tab();
  await userEvent.keyboard('{ArrowDown}');
  await expect.poll(chosen).toBe('2029年1月');
  // The focus stays on the wheel itself, so this id has to name the option that is now current.
  expect(document.getElementById(wheel('年').getAttribute('aria-activedescendant')!)?.textContent).toBe(
    '2029年',
  );
  await userEvent.click(wheel('月').children[1]);
  await expect.poll(chosen).toBe('2029年2月');
  // The owner sets index 10, which is 2025 + 10.
  await userEvent.click(document.querySelector('button')!);
  await expect.poll(() => onLine('年')).toBe('2035年');
});
