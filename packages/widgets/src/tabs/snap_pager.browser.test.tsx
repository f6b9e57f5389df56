/*
 * Drives SnapPager in a real browser with a drawn finger and with keys, and checks which page
 * comes to rest and where. The variables below play the owner's state: show renders from them, and
 * the pager's callbacks write index and pulls back. After a change to works, index or turnsAfter,
 * show has to run again before the pager knows of it.
 */
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { drawFinger } from '../../test/finger';
import type { Axis } from './scroll_axis';
import { SnapPager } from './snap_pager';

let root: Root;
let works: string[];
let index: number;
let pulls: [distance: number, isLetGo: boolean][];
let turnsAfter: number | undefined;

/**
 * The broken sizes matter far down the list: page 200 begins at 200 * 400.4 = 80080 pixels, and a
 * height rounded to 400 would miss it by 80.
 */
const show = (axis: Axis) =>
  root.render(
    <div id="place" style={{ width: 300.6, height: 400.4 }}>
      <SnapPager
        axis={axis}
        index={index}
        reach={1}
        turnsAfter={turnsAfter}
        onPageChange={(page) => {
          index = page;
          // The pager has already noted this page as the known one, so getting its place back
          // doesn't make it slide.
          queueMicrotask(() => show(axis)); // as a component's state does it
        }}
        onPull={(...pull) => pulls.push(pull)}
      >
        {works.map((work) => (
          <p key={work}>{work}</p>
        ))}
      </SnapPager>
    </div>,
  );

beforeEach(() => {
  works = Array.from({ length: 300 }, (_, i) => `work ${i}`);
  index = 200;
  pulls = [];
  turnsAfter = undefined;
  root = createRoot(document.body.appendChild(document.createElement('div')));
});
afterEach(() => {
  root.unmount();
  document.body.replaceChildren();
});

const place = () => document.querySelector('#place')!;
const pager = () => place().firstElementChild!;
/** What stands in the middle, and how far its corner is from the pager's. */
const seen = () => {
  const { left, top } = place().getBoundingClientRect();
  const page = document.elementFromPoint(left + 150, top + 200)?.closest('#place > div > *');
  const box = page?.getBoundingClientRect();
  // Pages move along one axis, so the other difference is about 0 and the sum is the distance
  // along either.
  const away = box ? box.left - left + box.top - top : 0;
  return [page?.textContent, Math.abs(away) < 2 ? 0 : Math.round(away)]; // browsers scroll by whole pixels
};
const frames = async (count: number) => {
  for (let i = 0; i < count; i++) await new Promise(requestAnimationFrame);
};
const along = (axis: Axis, ...places: number[]) =>
  places.map((at): [number, number] => (axis === 'x' ? [at, 200] : [150, at]));

test.each(['x', 'y'] as const)(
  'along %s, the page under the finger stays when others come in front',
  async (axis) => {
    show(axis);
    await expect.poll(seen).toEqual(['work 200', 0]);
    await expect.poll(() => place().querySelectorAll('p').length).toBe(3);

    let before: unknown;
    await drawFinger(
      place(),
      ...along(axis, 280, 260, 240, 220),
      async () => {
        await frames(4);
        before = seen();
        // The pager is moving, so it holds back the ten new pages until its scroll ends; only then
        // does it have 310 children.
        works = [...Array.from({ length: 10 }, (_, i) => `older ${i}`), ...works];
        index += 10;
        show(axis);
        await frames(4);
        expect(seen()).toEqual(before);
      },
      ...along(axis, 160, 20), // a flick turns one page, however fast it is
    );
    await expect.poll(seen).toEqual(['work 201', 0]);
    expect(index).toBe(211);
    await expect.poll(() => pager().children.length).toBe(310);
    expect(seen()).toEqual(['work 201', 0]);

    // Here index stays 211, which now means 'work 200'. The pager keeps 'work 201' in view and
    // reports its new place, 212.
    works = ['first', ...works]; // whoever goes by places alone is told
    show(axis);
    await frames(4);
    expect(seen()).toEqual(['work 201', 0]);
    expect(index).toBe(212);
  },
);

test.each(['x', 'y'] as const)('along %s, the last page can be pulled beyond the end', async (axis) => {
  index = 299;
  show(axis);
  await expect.poll(seen).toEqual(['work 299', 0]);
  await expect.poll(() => place().querySelectorAll('p').length).toBe(2); // what follows the finger has come
  await drawFinger(
    place(),
    ...along(axis, 250, 240, 150, 50),
    () => frames(2),
    ...along(axis, 150),
    () => frames(2),
  );
  // The last three entries are the pull with the finger at 50, the smaller one back at 150, and
  // the release, which repeats that distance.
  expect(pulls.at(-3)?.[0]).toBeGreaterThan(90);
  expect(pulls.at(-1)).toEqual([pulls.at(-2)![0], true]);
  expect(pulls.at(-1)![0]).toBeLessThan(60);
  await expect.poll(() => [seen(), getComputedStyle(pager()).translate]).toEqual([['work 299', 0], '0px']);
});

test.each([
  [30, 'work 200'],
  [90, 'work 201'],
])('with a light turn, a slow finger that moves a page by %i of 400 pixels leaves %s', async (way, page) => {
  // An eighth of 400.4 is about 50 pixels: 30 stays below it, while 90 passes it but would fall
  // short of the usual half.
  turnsAfter = 1 / 8;
  show('y');
  await expect.poll(seen).toEqual(['work 200', 0]);
  await expect.poll(() => place().querySelectorAll('p').length).toBe(3);
  const rest = () => frames(15);
  await drawFinger(place(), ...along('y', 300, 285, 285 - way / 2, 285 - way), rest);
  await frames(2);
  await expect.poll(seen).toEqual([page, 0]);
  await expect.poll(() => pager().hasAttribute('data-aims')).toBe(false);
});

test('arrow keys turn one page after the other', async () => {
  show('y');
  await expect.poll(seen).toEqual(['work 200', 0]);
  const work = place().querySelector<HTMLElement>('div:not([inert]) > p')!;
  work.tabIndex = 0;
  work.focus();
  for (const next of ['work 201', 'work 202']) {
    await userEvent.keyboard('{ArrowDown}');
    // The page left behind turns inert and the pager focuses the next one; the second key has to
    // wait for that.
    await expect.poll(() => document.activeElement!.textContent).toBe(next);
  }
});

// The last one: after it, this browser no longer heeds where the next pagers may come to rest.
test('a swipe that others come in front of as it begins leads to the next page', async () => {
  show('y');
  await expect.poll(seen).toEqual(['work 200', 0]);
  const comeInFront = () => {
    works = [...Array.from({ length: 10 }, (_, i) => `older ${i}`), ...works];
    index += 10;
    show('y');
  };
  // The pages come before the finger has moved, so they are taken in at once, unlike in the first
  // test. Index goes from 200 to 210, and the swipe makes it 211.
  await drawFinger(place(), [150, 380], comeInFront, ...along('y', 300, 200, 100, 50), () => frames(15));
  await expect.poll(() => [...seen(), index]).toEqual(['work 201', 0, 211]);
});
