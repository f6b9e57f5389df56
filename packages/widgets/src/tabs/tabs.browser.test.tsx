import { useState } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { drawFinger } from '../finger';
import { RoundTabIndicator } from './tab_indicators';
import { TabPages } from './tab_pages';
import { TabPosition } from './tab_position';
import { WrapperTabBar } from './wrapper_tab_bar';

const tabs = ['案例', '圖片', '文章', '影音'];
const headerHeight = 200;
const look = { '--u': '0.5px', '--r': '0.5px', width: 375, height: 600, overflow: 'hidden auto' };
let root: Root;
let reported: number[];
let drawn: Set<string>;

function List({ tab, height }: { tab: string; height: number }) {
  drawn.add(tab);
  return (
    <div id={tab} style={{ height }}>
      {tab}
    </div>
  );
}

/** Lists of 4,000 pixels, but for the last, below a header in one scroller. */
function Page() {
  const [index, setIndex] = useState(0);
  const [position] = useState(() => new TabPosition());
  const onPageChange = (next: number) => {
    reported.push(next);
    setIndex(next);
  };
  const indicator = <RoundTabIndicator width={40} />;
  const bar = <WrapperTabBar {...{ tabs, index, position, indicator }} onTap={setIndex} />;
  return (
    <div id="scroller" style={look}>
      <div style={{ height: headerHeight }} />
      <TabPages {...{ index, onPageChange, position, bar }} isLazy>
        {tabs.map((tab) => (
          <List key={tab} tab={tab} height={tab === '影音' ? 50 : 4000} />
        ))}
      </TabPages>
    </div>
  );
}

beforeEach(async () => {
  reported = [];
  drawn = new Set();
  root = createRoot(document.body.appendChild(document.createElement('div')));
  root.render(<Page />);
  await expect.poll(() => document.querySelector('#案例')).not.toBeNull();
});

afterEach(() => {
  root.unmount();
  document.body.replaceChildren();
});

const scroller = () => document.querySelector('#scroller')!;
const pager = () => document.querySelector('[role=tablist]')!.closest('#scroller > *')!.nextElementSibling!;
const chosen = () => document.querySelector('[aria-selected=true]')!.textContent;
const tap = (tab: string) =>
  [...document.querySelectorAll<HTMLElement>('[role=tab]')].find((one) => one.textContent === tab)!.click();
const topOf = (tab: string) => Math.round(document.querySelector(`#${tab}`)!.getBoundingClientRect().top);

const swipe = async (from: number, to: number) => {
  const points = Array.from({ length: 13 }, (_, i): [number, number] => [from + ((to - from) * i) / 12, 300]);
  const rest = new Promise((resolve) => pager().addEventListener('scrollend', resolve, { once: true }));
  await drawFinger(scroller(), ...points);
  await rest;
};

/** How high a list stands in every frame that shows some of it, until the work is done and one frame more. */
async function placesDuring(tab: string, work: () => Promise<void>) {
  const places = new Set<number>();
  let isDone = false;
  const watch = () => {
    const box = document.querySelector(`#${tab}`)?.getBoundingClientRect();
    if (box && box.left < 375 && box.right > 0) places.add(Math.round(box.top));
    if (!isDone) requestAnimationFrame(watch);
  };
  watch();
  await work();
  await new Promise(requestAnimationFrame);
  isDone = true;
  return [...places];
}

test('each list comes back as deep as it was left, and nothing jumps on the way', async () => {
  scroller().scrollTop = 1500;
  const barBottom = topOf('案例') + 1500 - headerHeight;
  const atStart = await placesDuring('圖片', () => swipe(330, 40));
  expect(chosen()).toBe('圖片');
  expect(atStart).toEqual([barBottom]);

  scroller().scrollTop += 800;
  expect(await placesDuring('案例', () => swipe(40, 330))).toEqual([topOf('案例')]);
  expect(scroller().scrollTop).toBe(1500);
  expect(await placesDuring('圖片', () => swipe(330, 40))).toEqual([barBottom - 800]);
  expect(reported).toEqual([1, 0, 1]);
});

test('while the header is in view it stays there', async () => {
  scroller().scrollTop = 1500;
  await swipe(330, 40);
  scroller().scrollTop = 50;
  await swipe(40, 330);
  expect(scroller().scrollTop).toBe(50);
});

test('a tap slides to a far tab without drawing those between, and a short list keeps the bar up', async () => {
  scroller().scrollTop = 1500;
  const rest = new Promise((resolve) => pager().addEventListener('scrollend', resolve, { once: true }));
  tap('影音');
  await rest;
  expect([...drawn]).toEqual(['案例', '影音']);
  expect(reported).toEqual([]);
  expect(scroller().scrollTop).toBe(headerHeight);
});

test('the bar follows the finger', async () => {
  const indicator = document.querySelector('[role=tablist] i')!;
  const middle = () => {
    const { left, width } = indicator.getBoundingClientRect();
    return Math.round(left + width / 2);
  };
  const quarter = 375 / 4;
  await expect.poll(middle).toBe(Math.round(quarter / 2));
  const seen: number[] = [];
  const look = async () => {
    for (let i = 0; i < 3; i++) await new Promise(requestAnimationFrame);
    seen.push(middle() - quarter / 2 - (quarter * pager().scrollLeft) / 375);
    seen.push(pager().scrollLeft);
  };
  await drawFinger(scroller(), [330, 300], [310, 300], [250, 300], [200, 300], look);
  const [error, moved] = seen;
  expect(moved).toBeGreaterThan(80);
  expect(Math.abs(error!)).toBeLessThan(1);
});
