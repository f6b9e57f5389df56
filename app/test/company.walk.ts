/*
 * Walks through a company's page as a thumb would: scrolling and pulling by finger, gliding to
 * sections by their tabs, playing films and recovering from a failed load. Positions, scroll depth
 * and the state of the video elements are read straight from the page, because they tell whether a
 * place was kept or a film really runs. What settles with time is polled. A film that must stay
 * paused is given a fixed wait instead.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginWalks, drawFinger } from './walk';

const app = await beginWalks();

/** How far the company page is scrolled, also while another page covers it. */
const depthOf = (page: Page) =>
  page.locator('[data-section="動態"]').evaluate((module) => module.parentElement!.parentElement!.scrollTop);

it('leads down a company page by its tabs, to its works and homes being built, and back to the same place', async () => {
  const page = await app.open({ address: '?page_type=301&page_id=1', isMoving: true });
  await page.getByRole('heading', { name: '沐嶼室內設計', level: 1 }).waitFor();
  const tip = page.getByText('通常 10 分鐘內回覆');
  await tip.waitFor();
  // It scrolls from the tip, too.
  const { y: top } = (await tip.boundingBox())!;
  await drawFinger(page, [187, top + 5], [187, top - 295]);
  // The finger travels 300 pixels up from the tip. More than 200 of scrolling is enough, as not
  // all of that distance has to turn into movement.
  await expect.poll(() => depthOf(page)).toBeGreaterThan(200);
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });

  // Pulled beyond its last card, the row of works goes on with the next kind.
  const works = page.getByRole('region', { name: '設計作品' });
  const oldHomes = works.getByRole('tab', { name: /^老屋翻新/ });
  await oldHomes.scrollIntoViewIfNeeded();
  await oldHomes.tap();
  // The tab holds its name and a number with a space between: "老屋翻新 12" splits into two parts, and
  // the second gives 12. As many cards must then be in the row.
  const count = Number((await oldHomes.textContent())!.split(' ')[1]);
  await expect.poll(() => works.getByRole('article').count()).toBe(count);
  const last = works.getByRole('article').last();
  await last.scrollIntoViewIfNeeded();
  const { y } = (await last.boundingBox())!;
  await drawFinger(page, [330, y + 60], [30, y + 60]);
  // Pulled twice, since the first pull may be used up in bringing the row to its end. Only
  // movement beyond the end changes the kind.
  await drawFinger(page, [330, y + 60], [30, y + 60]);
  await expect.poll(() => oldHomes.getAttribute('aria-selected')).toBe('false');
  // Polled, because the record may reach the platform some time after the pull.
  await expect.poll(async () => JSON.stringify(await app.records('analytics'))).toContain('設計卡片側滑');

  const glideTo = async (name: string, title: string) => {
    await tab(name).tap();
    const section = page.getByRole('region', { name: title });
    // The glide takes time, so the top of the section is polled until it is less than 170 pixels
    // from the top of the window. The tab is checked only then, when the movement has brought the
    // section there.
    await expect.poll(async () => (await section.boundingBox())!.y).toBeLessThan(170);
    expect(await tab(name).getAttribute('aria-selected')).toBe('true');
  };
  await glideTo('評價', '業主評價');
  await glideTo('團隊', '設計團隊');
  await glideTo('動態', '施工動態');
  await expect.poll(() => tip.count()).toBe(0);

  const sites = page.getByRole('region', { name: '施工動態' });
  await sites.getByRole('button', { name: '圖片 1' }).first().tap();
  await page.getByRole('img', { name: /^圖片 1 \// }).waitFor();
  await page.goBack();
  await sites.getByRole('button', { name: '查看全部' }).tap();
  await sites.waitFor({ state: 'hidden' });
  // Read while the list of all sites covers the company page. The check for more than 1000 gives
  // the later comparison its worth: had the depth fallen to 0, 0 before and 0 after would still be
  // equal.
  const left = await depthOf(page);
  expect(left).toBeGreaterThan(1000);
  await page.goBack();
  await sites.waitFor();
  expect(await depthOf(page)).toBe(left);
  expect(app.errors).toEqual([]);
});

it('plays the film in view, also over the whole screen; on a metered line, one of the video site waits for a tap', async () => {
  const page = await app.open({ address: '?page_type=301&page_id=16' });
  const film = page.locator('iframe');
  const video = film.contentFrame().locator('video');
  // Without an argument, this and `pause` mean the film inside the iframe. Films that stand in the
  // page itself are passed in.
  const isPlaying = (one = video) => one.evaluate((player: HTMLVideoElement) => !player.paused);
  const pause = (one = video) => one.evaluate((player: HTMLVideoElement) => player.pause());
  await expect.poll(isPlaying).toBe(true);
  const first = await film.getAttribute('src');
  await drawFinger(page, [330, 100], [30, 100]);
  // A new address in the iframe shows that the swipe has brought up the next film, which must then
  // start by itself.
  await expect.poll(() => film.getAttribute('src')).not.toBe(first);
  await expect.poll(isPlaying).toBe(true);
  const second = await film.getAttribute('src');

  await page.getByRole('button', { name: '播放影片' }).nth(1).tap();
  await page.getByRole('button', { name: '詳情' }).waitFor();
  // The address is still that of the second film, so the whole screen shows the same one and not
  // the first again.
  expect(await film.getAttribute('src')).toBe(second);
  // Paused on purpose: if it plays after the way back, the page has started it again, and it did
  // not merely run on.
  await pause();
  await page.goBack();
  await page.getByRole('button', { name: '詳情' }).waitFor({ state: 'detached' });
  await expect.poll(isPlaying).toBe(true);

  // Runs before the page's own scripts at every later load, so from the next `goto` to the end of
  // the walk the browser reports a cellular line.
  await page.addInitScript(() =>
    Object.defineProperty(navigator, 'connection', { value: { type: 'cellular' } }),
  );
  await page.goto(`${app.url}?page_type=301&page_id=22`);
  // This film is a video element of the page, without an iframe. It has to start by itself even on
  // the cellular line.
  const own = page.locator('video');
  await expect.poll(() => isPlaying(own)).toBe(true);
  await page.getByRole('button', { name: '播放影片' }).tap();
  await page.getByRole('button', { name: '詳情' }).waitFor();
  await pause(own);
  await page.goBack();
  await expect.poll(() => isPlaying(own)).toBe(true);

  await page.goto(`${app.url}?page_type=301&page_id=13`);
  await expect.poll(() => isPlaying(own.first())).toBe(true);
  await page.locator('[aria-label=公司照片與影片] [style*=translate]').first().waitFor(); // it can be turned
  await drawFinger(page, [330, 100], [30, 100]);
  await page.getByText('2/3').waitFor();
  await drawFinger(page, [30, 100], [330, 100]);
  await page.getByText('1/3').waitFor();
  // A paused film looks the same as one about to start, so polling would pass at once. Half a
  // second gives it time to start wrongly before the check that it has not.
  await page.waitForTimeout(500);
  expect(await isPlaying(own.first())).toBe(false);

  // The same company whose film started by itself at the beginning of the walk. Now, on the
  // cellular line, it must still be paused after 1.5 seconds.
  await page.goto(`${app.url}?page_type=301&page_id=16`);
  await video.waitFor();
  await page.waitForTimeout(1500);
  expect(await isPlaying()).toBe(false);
  expect(app.errors).toEqual([]);
});

it('loads again when its company could not be loaded', async () => {
  // Ordered before the page opens, so that the first load fails already. With `always`, repeated
  // requests fail too, until the orders are cancelled just before the tap on the retry button.
  await app.order({ path: 'hyperf/companies/:id/show', status: 500, body: {}, times: 'always' });
  const page = await app.open({ address: '?page_type=301&page_id=40' });
  const retry = page.getByRole('button', { name: '請求錯誤，請重試' });
  await retry.waitFor();
  await app.cancelOrders();
  await retry.tap();
  await page.getByRole('heading', { name: '海線設計', level: 1 }).waitFor();
  await expect.poll(() => page.getByRole('tab').count()).toBeLessThan(7);
  // It tells little, yet the quotation stays where the thumb looks for it.
  expect((await page.getByRole('button', { name: '算我家報價' }).boundingBox())!.y).toBeGreaterThan(500);
  expect(app.errors).toEqual([]);
});
