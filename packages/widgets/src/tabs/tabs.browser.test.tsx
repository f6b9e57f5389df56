/*
 * Puts one tab bar and one lazy pager on a page, then taps and draws a finger to see that they
 * agree. `Page` holds the index for both, and both get the same `TabPosition`. A tap sets the
 * index directly, while a page change told by the pager is also noted in `reported`. Each test
 * begins with a new root and with `reported` and `drawn` emptied.
 */
import { useState } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { drawFinger } from '../../test/finger';
import { SnapPager } from './snap_pager';
import { RoundTabIndicator } from './tab_indicators';
import { TabPosition } from './tab_position';
import { WrapperTabBar } from './wrapper_tab_bar';

const tabs = ['案例', '圖片', '文章', '影音'];
/**
 * The sums below rest on this width: the fourth page stands at 3 * 375.
 */
const look = { '--u': '0.5px', '--r': '0.5px', width: 375, height: 600 };
let root: Root;
let reported: number[];
let drawn: Set<string>;

function List({ tab }: { tab: string }) {
  // Noted at each render; a set keeps the order of first drawing and ignores repeats.
  drawn.add(tab);
  return <div id={tab}>{tab}</div>;
}

function Page() {
  const [index, setIndex] = useState(0);
  // Made once by the initializer. A new one at each render would make the bar's effect follow
  // again each time.
  const [position] = useState(() => new TabPosition());
  const onPageChange = (next: number) => {
    reported.push(next);
    setIndex(next);
  };
  const indicator = <RoundTabIndicator width={40} />;
  return (
    <div style={look}>
      <WrapperTabBar {...{ tabs, index, position, indicator }} onTap={setIndex} />
      <SnapPager {...{ index, onPageChange, position }} isLazy>
        {tabs.map((tab) => (
          <List key={tab} tab={tab} />
        ))}
      </SnapPager>
    </div>
  );
}

beforeEach(async () => {
  reported = [];
  drawn = new Set();
  root = createRoot(document.body.appendChild(document.createElement('div')));
  root.render(<Page />);
  // `render` returns before the page is there, and `pager()` needs this element.
  await expect.poll(() => document.querySelector('#案例')).not.toBeNull();
});

afterEach(() => {
  root.unmount();
  document.body.replaceChildren();
});

const pager = () => document.querySelector('#案例')!.closest('[data-axis]')!;

test('a tap slides to a far tab without drawing those between', async () => {
  // Listens before the click, so that the end of the slide can't be missed.
  const rest = new Promise((resolve) => pager().addEventListener('scrollend', resolve, { once: true }));
  document.querySelector<HTMLElement>('[role=tab]:last-of-type')!.click();
  await rest;
  expect(document.querySelector('[aria-selected=true]')!.textContent).toBe('影音');
  expect([...drawn]).toEqual(['案例', '影音']);
  // Only `onPageChange` writes here, so a slide that follows a tap must not call it.
  expect(reported).toEqual([]);
});

test('a tap while the pages still move after a swipe leads to its tab', async () => {
  // The finger goes 270 pixels to the left, and the click comes without waiting for the pager to
  // rest.
  await drawFinger(pager(), [330, 300, 0], [300, 300, 16], [200, 300, 16], [60, 300, 16]);
  document.querySelector<HTMLElement>('[role=tab]:last-of-type')!.click();
  await expect.poll(() => pager().scrollLeft).toBe(3 * 375);
  expect(document.querySelector('[aria-selected=true]')!.textContent).toBe('影音');
});

test('the bar follows the finger', async () => {
  const indicator = document.querySelector('[role=tablist] i')!;
  const middle = () => {
    const { left, width } = indicator.getBoundingClientRect();
    return Math.round(left + width / 2);
  };
  // Four tabs share 375 pixels, 93.75 each, so the first one's middle is at 46.875, rounded to 47.
  const quarter = 375 / 4;
  await expect.poll(middle).toBe(Math.round(quarter / 2));
  const seen: number[] = [];
  const look = async () => {
    for (let i = 0; i < 3; i++) await new Promise(requestAnimationFrame);
    // A whole page of scrolling moves the bar by one tab: at 150 pixels it should be 37.5 further
    // right. What is left over is the error.
    seen.push(middle() - quarter / 2 - (quarter * pager().scrollLeft) / 375);
    seen.push(pager().scrollLeft);
  };
  await drawFinger(pager(), [330, 300], [310, 300], [250, 300], [200, 300], look);
  const [error, moved] = seen;
  // Without this, a pager that never moved would pass with an error near 0.
  expect(moved).toBeGreaterThan(80);
  expect(Math.abs(error!)).toBeLessThan(1);
});
