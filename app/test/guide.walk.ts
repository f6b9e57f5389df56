/*
 * Checks the renovation guide with its linked lists, and two pages of works, for how they scroll
 * and whether they keep their place behind a page opened from them. `visit` does the latter for
 * both: it compares the position of a link before and after, and learns from the analytics records
 * which page was opened. Positions are polled, since scrolling goes on after the finger is lifted.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginWalks, drawFinger } from './walk';

const app = await beginWalks();

/**
 * Rounded to whole pixels, so that fractions left over from scrolling don't spoil a comparison.
 */
const topOf = async (element: Locator) => Math.round((await element.boundingBox())!.y);

/**
 * The latest record that names a screen counts; others are passed over, and without one the result
 * is undefined.
 */
async function openedPage(): Promise<unknown> {
  const notes: { data: { screen_class?: string } }[] = await app.records('analytics');
  return notes.findLast(({ data }) => data.screen_class)?.data.screen_class;
}

/** Opens what is tapped, goes back, and finds it where it was. */
async function visit(page: Page, link: Locator, opened: string) {
  // The link has to be in view already: if the tap had to scroll to it first, this place would be
  // wrong.
  const place = await link.boundingBox();
  await link.tap();
  await link.waitFor({ state: 'hidden' });
  await expect.poll(openedPage).toBe(opened);
  await page.goBack();
  await expect.poll(() => link.boundingBox()).toEqual(place);
}

it('leads from home through the guide, whose lists and header move together', async () => {
  const page = await app.open();
  await page.getByRole('button', { name: '全部裝修攻略' }).tap();
  const header = page.getByRole('heading', { name: '實用裝修攻略：跟著裝潢不踩雷' });
  const directory = page.getByRole('navigation', { name: '攻略目錄' });
  const entry = (name: string) => directory.getByRole('button', { name });
  const firstItem = page.getByRole('button', { name: '預算分配' });
  await firstItem.waitFor();
  // The order is header, directory entry, item, which the indexes 0, 1 and 2 of `start` refer to.
  const places = () => Promise.all([header, entry('裝修預算'), firstItem].map(topOf));
  const start = await places();

  // The items take the header along, at half their speed, and the directory a little.
  await drawFinger(page, [250, 600], [250, 400]);
  await expect.poll(async () => start[2] - (await topOf(firstItem))).toBeGreaterThan(150);
  const [headerTop, entryTop, itemTop] = await places();
  // 1.2 / 2.2 is about 0.545, and one digit allows a difference below 0.05. If the items move 176
  // pixels, the header moves about 96.
  expect((start[0] - headerTop) / (start[2] - itemTop)).toBeCloseTo(1.2 / 2.2, 1);
  expect(start[1] - entryTop).toBeGreaterThan(start[0] - headerTop);
  await drawFinger(page, [250, 300], [250, 600]);
  await expect.poll(places).toEqual(start);

  // The directory pushes it away as well, and a finger on the items pulls it out again.
  await drawFinger(page, [50, 600], [50, 400]);
  // Strokes at x = 50 fall on the directory, those at x = 250 on the items.
  await expect.poll(() => topOf(header)).toBeLessThan(0);
  expect(await topOf(firstItem)).toBeGreaterThan(56);
  await drawFinger(page, [250, 200], [250, 600]);
  await expect.poll(places).toEqual(start);

  await entry('親子宅').tap();
  const item = page.getByRole('button', { name: '成長型兒童房' });
  await expect.poll(() => topOf(item)).toBeLessThan(100);
  await expect.poll(() => entry('親子宅').getAttribute('aria-current')).toBe('true');
  // Drawing down goes back to the section before. The work visited next is therefore not in the
  // current section, and the return must not make 親子宅 current again.
  await drawFinger(page, [250, 300], [250, 500]);
  await expect.poll(() => entry('衛浴').getAttribute('aria-current')).toBe('true');
  await visit(page, item, 'ArticleDetailPage');
  expect(await entry('衛浴').getAttribute('aria-current')).toBe('true');
});

it('offers to load a guide again that did not come', async () => {
  await app.order({ path: 'hyperf/decoration_guide/list', status: 400, body: {} });
  const page = await app.open({ address: '?page_type=410' });
  await page.getByText('請求錯誤，請重試').tap();
  await page.getByRole('button', { name: '預算分配' }).waitFor();
});

it.each([
  ['works picked for the reader', '?page_type=701', 'GuessPage', 4],
  ['a selection of the editors, with its second page', '?page_type=700&page_id=1', 'AggregationPage', 12],
])('shows %s, and keeps its place behind one of them', async (_what, address, name, place) => {
  const page = await app.open({ address });
  await expect.poll(openedPage).toBe(name);
  await page.getByRole('navigation').waitFor({ state: 'hidden' }); // the home page, which has articles as well
  const last = page.getByRole('article').last(); // of those near the screen: the list draws no others
  // Each round scrolls to what is the last row at that moment, which makes the list draw further
  // ones, until more than `place` rows lie above it.
  await expect
    .poll(async () => {
      await last.scrollIntoViewIfNeeded();
      return last.evaluate(rowsAbove);
    })
    .toBeGreaterThan(place);
  // `last` is looked up anew at each use and would mean another row once the list grows. The id
  // holds on to this one.
  await last.evaluate((row) => (row.id = 'visited'));
  const link = page.locator('#visited').getByRole('button').first();
  await link.scrollIntoViewIfNeeded();
  await visit(page, link, 'WorksDetailPage');
});

/**
 * Runs in the browser, so it can use only its argument. Both tops are relative to the screen,
 * which cancels the scrolling out: a row 300 high that starts 1500 below the top of the list gives
 * 5.
 */
function rowsAbove(row: Element): number {
  const { top, height } = row.getBoundingClientRect();
  return (top - row.closest('[data-column]')!.parentElement!.getBoundingClientRect().top) / height;
}
