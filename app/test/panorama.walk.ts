/*
 * Opens homes from a list, turns a panorama, and checks how the app fits a phone on its side.
 * Turning shows only in the picture, so that test compares screenshots taken at rest, while the
 * others go by positions, widths and the analytics records the app has sent.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginWalks } from './walk';

const app = await beginWalks();

it('opens a home of the list, and comes back to where the list was', async () => {
  // The first request for the list fails, so the works can come only through a tap on the retry
  // text.
  await app.order({ path: 'api/vr_works', status: 400, body: {} });
  const page = await app.open({ address: '?page_type=205' });
  await page.getByText('請求錯誤，請重試').tap();
  const works = page.getByRole('article').getByRole('button');
  await works.first().waitFor();
  // The work is held by its name, because last() is looked up anew at each use and would mean
  // another one once the list has grown.
  const name = await works.last().getAttribute('aria-label');
  const work = page.getByRole('button', { name: name!, exact: true });
  await work.scrollIntoViewIfNeeded();
  const place = await work.boundingBox();
  await work.tap();
  await expect.poll(openedPages).toContain('WorksDetailPage');
  await page.goBack();
  await expect.poll(() => work.boundingBox()).toEqual(place);
});

it('turns a room under the finger and by the arrow keys', async () => {
  const page = await app.open();
  await page.goto(`${app.url}panorama/8`);
  await page.getByLabel('環景照片').waitFor();
  const first = await atRest(page);

  const finger = await page.context().newCDPSession(page);
  // Playwright's touchscreen can tap but not drag, hence the raw events. Without x the list of
  // points is empty, as touchEnd demands.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: x ? [{ x, y: 400 }] : [] });
  await touch('touchStart', 300);
  for (const x of [260, 200, 140]) await touch('touchMove', x);
  await touch('touchEnd');
  await expect.poll(() => atRest(page)).not.toBe(first);
  const second = await atRest(page);

  await page.keyboard.press('ArrowUp');
  await expect.poll(() => atRest(page)).not.toBe(second);
});

it('stays upright on a phone that lies on its side, where only a panorama fills the screen', async () => {
  const page = await app.open({ address: '?page_type=205' });
  await page.setViewportSize({ width: 812, height: 375 });
  const width = () => page.locator('#app').evaluate(({ clientWidth }) => clientWidth);
  // The window is 812 wide, yet the app keeps to 412; only the panorama below gets the full width,
  // and leaving it gives that up again.
  await expect.poll(width).toBe(412);
  await page.getByRole('article').getByRole('button').last().tap();
  await page.getByRole('button', { name: '720°環景' }).first().tap();
  await expect.poll(width).toBe(812);
  await page.frameLocator('iframe').getByLabel('環景照片').waitFor();
  await page.getByText('加載中').waitFor({ state: 'detached' }); // until then it stays
  await page.goBack();
  await expect.poll(width).toBe(412);
});

async function openedPages(): Promise<unknown[]> {
  const notes: { data: { screen_class?: string } }[] = await app.records('analytics');
  return notes.map(({ data }) => data.screen_class);
}

/** What is to be seen once nothing moves any more. */
async function atRest(page: Page): Promise<string> {
  const look = async () => (await page.screenshot({ animations: 'disabled' })).toString('base64');
  // Two equal pictures in a row end the loop: a, b, b takes three and gives b. A page that never
  // rests keeps it going until the test runs out of time.
  let seen = await look();
  for (let next = await look(); next !== seen; next = await look()) seen = next;
  return seen;
}
