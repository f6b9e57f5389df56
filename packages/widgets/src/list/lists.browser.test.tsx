/*
 * Drives lists in a browser with fingers, wheel events and scroll positions, and checks what is
 * drawn, asked for and called. Content goes through `show` into a box of 375 by 600, often over a
 * loader whose answers a test holds back, fails or counts. Drawing and loading finish later than
 * the calls that start them, so the tests poll for a result before they go on. A new root and an
 * emptied body keep the tests apart.
 */
import { occasions, PagedLoader, PageScope, rested } from '@atrio/toolkit';
import { configure, observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { drawFinger } from '../../test/finger';
import { ItemAppear } from './item_appear';
import { ScrollingList } from './scrolling_list';
import { Waterfall } from './waterfall';
import { WrapperEasyRefresh } from './wrapper_easy_refresh';

configure({ enforceActions: 'never' });

let root: Root;
/**
 * Renders into the same root again, so a further call within a test updates what stands there.
 */
const show = (content: ReactNode) => root.render(<div style={{ width: 375, height: 600 }}>{content}</div>);

beforeEach(() => {
  root = createRoot(document.body.appendChild(document.createElement('div')));
});
afterEach(() => {
  root.unmount();
  document.body.replaceChildren();
});

type Home = { id: number };
/**
 * Makes new objects at every call: homes with equal ids are still different items for whatever
 * goes by identity, such as the seen items of `ItemAppear`.
 */
const homes = (count: number, first = 0): Home[] =>
  Array.from({ length: count }, (_, i) => ({ id: first + i }));
/**
 * Follows from the id alone, in five steps: 3 gives 320, 4 gives 360, 5 gives 200 again.
 */
const heightOf = ({ id }: Home) => 200 + 40 * (id % 5);
const scroller = () => document.querySelector('[class*=scroller]')!;

/** Pages of twenty homes; the test may let one fail or wait. */
function startList() {
  // Takes the number before there is an answer, so that requests that fail or still wait are
  // counted, too.
  const asked: number[] = [];
  // Pages count from 1, so the first holds the ids 20 to 39 and the second 40 to 59.
  const answer = vi.fn(async (number: number) => homes(20, number * 20));
  const list = new PagedLoader<Home>((number) => {
    asked.push(number);
    return answer(number);
  });
  const View = observer(() => (
    <WrapperEasyRefresh list={list}>
      <Waterfall items={list.items}>
        {(home) => <div style={{ height: heightOf(home) }}>{home.id}</div>}
      </Waterfall>
    </WrapperEasyRefresh>
  ));
  show(<View />);
  void list.refresh();
  return { list, asked, answer };
}

test('a pull at the top refreshes the list, and holds it open until the answer is there', async () => {
  const { list, asked, answer } = startList();
  await expect.poll(() => list.items.length).toBe(20);
  const content = scroller().lastElementChild!;
  const depth = () => content.getBoundingClientRect().top - scroller().getBoundingClientRect().top;

  // A pull of 60 px is too short to ask for anything; the later ones of 300 px are enough.
  await drawFinger(scroller(), [180, 100], [180, 130], [180, 160]);
  expect(asked).toEqual([1]);

  // Gets its real value when the loader asks, so calling it answers a request only after the pull
  // has led to one.
  let send = (_homes: Home[]) => {};
  answer.mockImplementationOnce(() => new Promise((resolve) => (send = resolve)));
  await drawFinger(scroller(), [180, 100], [180, 130], [180, 250], [180, 400]);
  await expect.poll(depth).toBe(70);
  expect(asked).toEqual([1, 1]);
  send(homes(20, 500));
  await expect.poll(depth).toBe(0);
  expect(list.items[0]).toEqual({ id: 500 });

  answer.mockImplementationOnce(() => new Promise((resolve) => (send = resolve)));
  await drawFinger(scroller(), [180, 100], [180, 130], [180, 250], [180, 400]);
  show(null); // whoever goes back doesn't wait for the answer: an error would be a late one
  send(homes(20));
  await expect.poll(() => list.isRefreshing).toBe(false);
});

// The wheel event is made without bubbling, so it goes straight to the element around the footer,
// which is where the footer listens for a new move.
test.each([
  ['finger', () => drawFinger(scroller(), [180, 300], [180, 280], [180, 200])],
  ['wheel', () => scroller().lastElementChild!.dispatchEvent(new WheelEvent('wheel', { deltaY: 100 }))],
])('the end loads the next page, and tries again only when a %s moves the list', async (_, move) => {
  const { list, asked, answer } = startList();
  await expect.poll(() => list.items.length).toBe(20);
  answer.mockRejectedValueOnce(new Error('no answer'));
  // The browser cuts this down to the lowest possible position, so the end comes into view
  // whatever the cards add up to.
  scroller().scrollTop = 1e6;
  await expect.poll(() => list.footer).toBe('failed');
  // Shows that nothing asks again by itself, and outlasts the 200 ms of quiet after which the
  // footer takes a turn of the wheel for a new one.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(asked).toEqual([1, 2]);

  await move();
  await expect.poll(() => list.items.length).toBe(40);
  expect(asked).toEqual([1, 2, 2]);
});

test('a further page that comes during a scroll is added when that ends', async () => {
  const { list } = startList();
  await expect.poll(() => list.items.length).toBe(20);
  // Nothing really moves: a scroll event every 20 ms is enough for the list to be taken as moving.
  const moving = setInterval(() => scroller().dispatchEvent(new Event('scroll')), 20);
  await new Promise((resolve) => setTimeout(resolve, 50));
  void list.loadMore();
  // The answer is there almost at once, so after 300 ms it is the running scroll that keeps the
  // new homes back.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(list.items).toHaveLength(20);
  clearInterval(moving);
  await expect.poll(() => list.items.length).toBe(40);
});

test('a list that is loaded anew keeps its place, however low its cards were taken to be', async () => {
  const items = observable.box<{ height: number }[]>([], { deep: false });
  // Twenty cards of 400 and twenty of 100 make 8000 + 2000 = 10,000 px in one column. The objects
  // are new each time, so a renewed list holds none of the items measured before.
  const renew = () => items.set(Array.from({ length: 40 }, (_, i) => ({ height: i < 20 ? 400 : 100 })));
  const View = observer(() => (
    <WrapperEasyRefresh>
      <Waterfall items={items.get()} columns={1}>
        {({ height }) => <div style={{ height }} />}
      </Waterfall>
    </WrapperEasyRefresh>
  ));
  renew();
  show(<View />);
  await expect.poll(() => scroller().scrollHeight).toBeGreaterThan(9000);
  scroller().scrollTop = 8000;
  await expect.poll(() => scroller().scrollHeight).toBe(10_000);
  renew();
  await new Promise((resolve) => setTimeout(resolve, 100));
  // Were the new cards taken for so low that the content ended short of 8000 plus the height of
  // the view, the browser would have pulled this back.
  expect(scroller().scrollTop).toBe(8000);
});

test.each([1, 2] as const)(
  'a list of %i columns draws what is near only, each card where the last ends',
  async (columns) => {
    // The cards are 280 px high on average, so even two columns run about 140,000 px deep, far
    // beyond the 20,000 scrolled through here.
    const items = homes(1000);
    const card = (home: Home) => <div style={{ height: heightOf(home) }}>{home.id}</div>;
    show(
      <WrapperEasyRefresh>
        <Waterfall items={items} columns={columns} gap="8px">
          {card}
        </Waterfall>
      </WrapperEasyRefresh>,
    );
    const cards = () => [...document.querySelectorAll<HTMLElement>('[data-column]')];
    await expect.poll(() => cards().length).toBeGreaterThan(0);

    const counts: number[] = [];
    for (let depth = 0; depth < 20_000; depth += 500) {
      scroller().scrollTop = depth;
      for (let i = 0; i < 3; i++) await new Promise(requestAnimationFrame);
      counts.push(cards().length);
      // Cards may still be drawn and measured after the three frames, so the checks are repeated
      // until they hold, for at most 15 seconds at each depth.
      await vi.waitFor(() => {
        for (const column of ['0', '1'].slice(0, columns)) {
          const boxes = cards()
            .filter((card) => card.dataset.column === column)
            .map((card) => card.getBoundingClientRect())
            .sort((a, b) => a.top - b.top);
          const view = scroller().getBoundingClientRect();
          // With the next line this means that no column leaves a blank strip at either edge of
          // the view.
          expect(boxes[0].top).toBeLessThanOrEqual(view.top);
          expect(boxes.at(-1)!.bottom).toBeGreaterThanOrEqual(view.bottom);
          // Without the first box the index lags by one: at 0, `box` is the second card and
          // `boxes[0]` the one above it. They may differ by less than half a pixel.
          for (const [i, box] of boxes.slice(1).entries()) expect(box.top).toBeCloseTo(boxes[i].bottom, 0);
        }
      }, 15_000);
    }
    expect(Math.max(...counts)).toBeLessThan(60);

    // A larger window has room for more.
    const before = cards().length;
    // The box around the list stays 600 high, so the number of cards has to follow the window's
    // height.
    await page.viewport(375, 1600);
    await expect.poll(() => cards().length).toBeGreaterThan(before);
    await page.viewport(375, 812);
  },
);

test('who is in a card finds the focus in its successor when the list is loaded anew', async () => {
  const draw = (items: Home[]) =>
    show(
      <Waterfall items={items}>
        {({ id }) => (
          <>
            <button type="button">open {id}</button>
            <button type="button">keep {id}</button>
          </>
        )}
      </Waterfall>,
    );
  draw(homes(20));
  // A locator looks its button up anew when asked, so at the end it gives the successor, while
  // `old` stays the first element. It is the second button of its card, so focus that merely went
  // to the card's first one would be noticed.
  const button = page.getByRole('button', { name: 'keep 3', exact: true });
  await expect.element(button).toBeVisible();
  const old = button.element() as HTMLElement;
  old.focus();
  draw(homes(20));
  await expect.poll(() => old.isConnected).toBe(false);
  expect(document.activeElement).toBe(button.element());
});

// Items are 250 high in a view of 600. At the top the third shows 100 px, a share of 0.4: enough
// for 0.01, not for 0.99. At 300 the third is whole and the fourth shows 150 px, or 0.6.
test.each([
  { share: 0.99, first: [0, 1], next: [2] },
  { share: 0.01, first: [0, 1, 2], next: [3] },
] as const)('an item appears once, with $share of it in view at rest', async ({ share, first, next }) => {
  const appeared: number[] = [];
  // Made once for all draws, since an item is remembered as seen by its object.
  const items = homes(6);
  const draw = () =>
    show(
      <WrapperEasyRefresh>
        {items.map((item) => (
          <ItemAppear key={item.id} item={item} share={share} onAppear={() => appeared.push(item.id)}>
            <div style={{ height: 250 }} />
          </ItemAppear>
        ))}
      </WrapperEasyRefresh>,
    );
  draw();
  await expect.poll(() => appeared).toEqual(first);
  scroller().scrollTop = 300;
  await expect.poll(() => appeared).toEqual([...first, ...next]);
  show(null);
  draw();
  // Ends at 900, as the content is 1500 high. The fourth item then shows its last 100 px, so with
  // a share of 0.99 it is left out.
  scroller().scrollTop = 1000;
  await expect.poll(() => appeared).toEqual([...first, ...next, 4, 5]);
});

// A single home is lower than the view and leaves nothing to scroll; forty overflow it. The button
// must stand 20 px above the lower edge in both cases.
test.each([1, 40])(
  'a button over a list of %i stays in place, takes taps, and lets a swipe scroll',
  async (count) => {
    const onTap = vi.fn();
    const list = new PagedLoader<Home>(async (number) => (number === 1 ? homes(count) : []));
    const button = (
      <button type="button" style={{ bottom: 20, height: 50, width: 200 }} onClick={onTap}>
        new
      </button>
    );
    show(
      <ScrollingList list={list} floats={button}>
        {(home) => <div style={{ height: heightOf(home) }}>{home.id}</div>}
      </ScrollingList>,
    );
    await expect.poll(() => list.items.length).toBe(count);
    const place = () => {
      const { bottom } = document.querySelector('button')!.getBoundingClientRect();
      return scroller().getBoundingClientRect().bottom - bottom;
    };
    expect(place()).toBe(20);
    // Begins on the button, which reaches from 530 to 580 in the view, and moves 250 px up: that
    // has to scroll the list and not count as a tap.
    await drawFinger(scroller(), [100, 550], [100, 530], [100, 400], [100, 300]);
    if (count > 1) await expect.poll(() => scroller().scrollTop).toBeGreaterThan(100);
    expect(place()).toBe(20);
    expect(onTap).not.toHaveBeenCalled();
    await rested(2000); // a tap on a list that still moves only stops it
    await drawFinger(scroller(), [100, 550]);
    await expect.poll(() => onTap.mock.calls.length).toBe(1);
  },
);

test('a list asks for its first page, says that it failed, and tries again when tapped', async () => {
  // Used up one by one by requests for the first page, in this order: a failure, an empty list,
  // three homes. Other pages answer with nothing and leave the queue alone.
  const answers = [() => Promise.reject(new Error('no network')), async () => [], async () => homes(3)];
  const list = new PagedLoader<Home>(async (number) => (number === 1 ? answers.shift()!() : []));
  show(
    <ScrollingList list={list} skeleton="骨架" emptyText="沒有房子" header={<h2>房子</h2>}>
      {({ id }) => <p>{`第${id}間`}</p>}
    </ScrollingList>,
  );
  await page.getByRole('button', { name: '請求錯誤，請重試' }).click();
  await page.getByRole('button', { name: '沒有房子' }).click();
  await expect.element(page.getByText('第2間')).toBeInTheDocument();
  await expect.element(page.getByRole('heading', { name: '房子' })).toBeInTheDocument();
});

test.each([
  ['that belongs to a page', (make: () => PagedLoader<Home>) => new PageScope().make(make)],
  ['that belongs to nobody', (make: () => PagedLoader<Home>) => make()],
])('a list %s is asked for once when the platform is back', async (_, makeFor) => {
  const waiting = new Set<() => void>();
  // Collects whoever waits for the platform, so the test decides when it is back; those who stop
  // waiting are taken out again.
  vi.spyOn(occasions, 'platformIsBack').mockImplementation((act) => {
    waiting.add(act);
    return () => waiting.delete(act);
  });
  const load = vi.fn().mockRejectedValueOnce(new Error('no network'));
  const list = makeFor(() => new PagedLoader<Home>(load));
  show(<ScrollingList list={list}>{({ id }) => <p>{`第${id}間`}</p>}</ScrollingList>);
  await expect.element(page.getByText('請求錯誤，請重試')).toBeInTheDocument();
  load.mockImplementation(async (number) => (number === 1 ? homes(3) : []));
  for (const retry of waiting) retry();
  await expect.element(page.getByText('第2間')).toBeInTheDocument();
  // One failure and one retry, however many were waiting. Further pages are filtered out, since
  // the end of the list may ask for them.
  expect(load.mock.calls.filter(([number]) => number === 1)).toHaveLength(2);
});
