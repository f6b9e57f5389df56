/*
 * Checks the home page: its layout while parts load and scroll, the feed and its tabs, failure and
 * retry, the weight of its code, and the choice of a region. The helpers at the top find the feed,
 * its cards and its tabs afresh at each use, so they can be polled while the lists change. Each
 * test opens its own page but shares `app`, which is why orders meant to last are cancelled within
 * the test that made them.
 */
import { gzipSync } from 'node:zlib';
import type { Locator, Page, Response } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginWalks, drawFinger } from './walk';

const app = await beginWalks();

const feed = (page: Page) => page.getByRole('feed');
const cards = (page: Page) => feed(page).getByRole('article');
const tabs = (page: Page) => page.getByRole('main').getByRole('tab');

/** Scrolls on until something has come up. */
async function scrollTo(page: Page, text: string) {
  // With `first()` the count is 0 or 1. Each round scrolls 600 pixels further, so entries that are
  // not in the document yet get the chance to appear.
  const found = feed(page).getByText(text).first();
  await expect
    .poll(async () => {
      await feed(page).evaluate((list) => list.closest('[class*=_scroller_]')!.scrollBy(0, 600));
      return found.count();
    })
    .toBe(1);
  await found.scrollIntoViewIfNeeded();
  return found;
}

/** As fast as a nervous finger, whatever else the machine does. */
async function doubleTap(button: Locator) {
  await button.tap({ trial: true }); // it may still be growing
  // Both clicks are made inside the page, 100 ms apart, so delays between test and browser can't
  // stretch the pause. The second one looks up anew what lies at that point, as a finger would hit
  // it.
  await button.evaluate(async (it) => {
    const { x, y, width, height } = it.getBoundingClientRect();
    const tap = () => (document.elementFromPoint(x + width / 2, y + height / 2) as HTMLElement).click();
    tap();
    await new Promise((resolve) => setTimeout(resolve, 100));
    tap();
  });
}

it('keeps its blocks in place while the banner above them is on its way', async () => {
  // Lasts until it is cancelled at the end, so a repeated request for the banner is delayed as
  // well.
  await app.order({ path: 'v1/new_banners', delay: 1500, times: 'always' });
  const page = await app.open();
  const entrance = page.getByText('整屋案例');
  const before = await entrance.boundingBox();
  expect(before!.y).toBeGreaterThan(180);
  await page.locator('[class*=_banner_] button').first().waitFor();
  // Compared at once and not polled: the blocks must not have moved at all when the banner
  // appears.
  expect(await entrance.boundingBox()).toEqual(before);
  await app.cancelOrders();
});

it('shows all of its header before the page moves, and brings it back', async () => {
  const page = await app.open();
  await cards(page).first().waitFor();
  // The order matters: 0 is the entrances, 1 the block below the header, 2 the tab bar.
  const watched = [
    page.getByText('整屋案例'),
    page.getByRole('button', { name: '真實口碑' }),
    tabs(page).first(),
  ];
  const places = () => Promise.all(watched.map(async (one) => Math.round((await one.boundingBox())!.y)));
  const start = await places();
  expect(start[1]).toBeGreaterThan(start[2]); // still below the edge of the header

  await drawFinger(page, [180, 600], [180, 500]);
  await expect.poll(async () => (await places())[1]).toBeLessThan(start[2] - 100);
  // After this short stroke the entrances have moved by more than 50 pixels, but the tab bar by
  // less than 30: the header gives way before the page does.
  const [entrances, , tabBar] = await places();
  expect(entrances).toBeLessThan(start[0] - 50);
  expect(start[2] - tabBar).toBeLessThan(30);

  await drawFinger(page, [180, 700], [180, 150]);
  await expect.poll(async () => (await places())[2]).toBeLessThan(100);
  // The finger has gone up by 100 and 550 pixels, 650 in all. Two strokes down, of 600 and 150,
  // make 750, enough to get back to the top.
  await drawFinger(page, [180, 150], [180, 750]);
  await drawFinger(page, [180, 150], [180, 300]);
  await expect.poll(places).toEqual(start);
});

it('takes out what one refuses and what one has answered, and keeps its place behind another page', async () => {
  const page = await app.open();
  const refuse = page.getByRole('button', { name: '不感興趣' });
  const work = cards(page).filter({ has: refuse }).first();
  // Read beforehand, because `work` means the first card that can be refused, and would pass on to
  // the next one when this card is gone.
  const name = (await work.getByRole('button').last().getAttribute('aria-label'))!;
  const reason = page.getByRole('button', { name: '風格看夠了' });
  await refuse.first().tap();
  await reason.waitFor();
  // Going back closes the reasons without refusing anything, so the same card can be refused
  // afterwards.
  await page.goBack();
  await reason.waitFor({ state: 'detached' });
  await work.getByRole('button', { name: '不感興趣' }).tap();
  // The second tap comes while the first is being dealt with, and must not disturb the result.
  await doubleTap(reason);
  await page.getByText('反饋成功，將減少此類推薦').waitFor();
  await feed(page).getByRole('button', { name, exact: true }).waitFor({ state: 'detached' });

  const survey = await scrollTo(page, '用戶調研');
  await page.getByRole('button', { name: '5分' }).tap();
  await page.getByText('收到反饋，感謝您的支持').waitFor();
  await survey.waitFor({ state: 'detached' });

  // A card that is cut off by a bar would be scrolled into view by the tap, and its place would
  // change before the page opens.
  const whole = await cards(page).evaluateAll((all) =>
    all.findIndex((card) => {
      const { top, bottom } = card.getBoundingClientRect();
      return top > 110 && bottom < 740; // between the bars
    }),
  );
  const card = cards(page).nth(whole);
  const look = async () => ({ text: await card.textContent(), place: await card.boundingBox() });
  const before = await look();
  await card.getByRole('button').last().tap();
  await feed(page).waitFor({ state: 'hidden' });
  await page.goBack();
  await expect.poll(look).toEqual(before);
});

it('shows each tab its own homes, however late an answer is', async () => {
  const page = await app.open();
  /** The first few: more may come up below. Two tabs may have the same homes, but show other rooms of them. */
  const pictures = () =>
    cards(page)
      .locator('img[src*="/room/"]')
      .evaluateAll((all) => all.slice(0, 4).map((picture) => (picture as HTMLImageElement).src));
  await expect.poll(() => tabs(page).count()).toBeGreaterThan(4);
  let kitchens: string[] = [];
  for (const tab of await tabs(page).all()) {
    const others = await pictures();
    await tab.tap();
    // Four pictures that differ from those before the tap: neither a half-filled list nor the
    // homes of the tab just left will do.
    await expect.poll(pictures).toSatisfy((found) => found.length === 4 && found.join() !== others.join());
    if ((await tab.textContent()) === '廚房') kitchens = await pictures();
  }

  // The answer for 臥室 is held back so that it would arrive after 廚房 has been chosen.
  await app.order({ path: 'v1/tabs/new_search', delay: 1500 });
  const late = page.waitForRequest(/new_search/);
  await tabs(page).getByText('臥室').tap();
  const request = await late;
  await tabs(page).getByText('廚房').tap();
  // Only when the late request is over can its homes no longer replace the right ones, so the
  // comparison waits for that.
  await request.response(); // or its end
  await expect.poll(pictures).toEqual(kitchens);
});

it('says that nothing came, and tries all of it again', async () => {
  await app.order({ path: 'v1/tabs', status: 500, body: {}, times: 'always' });
  await app.order({ path: 'v1/tabs/new_vip_works', status: 500, body: {}, times: 'always' });
  const page = await app.open();
  const retry = page.getByText('請求錯誤，請重試');
  await retry.waitFor();
  const { y } = (await retry.boundingBox())!;
  expect(y).toBeLessThan(740); // above the tab bar
  // Cancelled before the tap, so that this one retry can bring both the cards and the tabs.
  await app.cancelOrders();
  await retry.tap();
  await cards(page).first().waitFor();
  await tabs(page).getByText('廚房').waitFor();
});

it('fetches less than 100 KB of code before the first cards', async () => {
  // A page that does not run the app, so the listener is there before the first script is
  // requested.
  const page = await app.open({ address: 'manifest.webmanifest' });
  const scripts: Response[] = [];
  page.on('response', (response) => {
    if (response.request().resourceType() === 'script') scripts.push(response);
  });
  await page.goto(app.url);
  await cards(page).first().waitFor();
  // `body()` gives the unpacked script, so it is packed here to compare sizes as they would
  // travel.
  const sizes = await Promise.all(scripts.map(async (script) => gzipSync(await script.body()).length));
  // Without any script the `reduce` below would throw, as it has no starting value.
  expect(sizes.length).toBeGreaterThan(0);
  expect(sizes.reduce((sum, size) => sum + size) / 1024).toBeLessThan(100);
});

it('offers the region that one is in, whose homes then come first', async () => {
  const page = await app.open({ position: { latitude: 22.63, longitude: 120.3 } });
  await page.getByText('檢測到您位置在高雄市').waitFor();
  // The `$` keeps out later pages such as page=10. The listener is set before the tap that causes
  // the request.
  const feedOfRegion = page.waitForResponse(/new_search.*page=1$/);
  await page.getByRole('button', { name: '確認' }).tap();
  const { data } = await (await feedOfRegion).json();
  const work = data.find(({ type }: { type: string }) => type === 'work');
  expect(work.region_cn).toBe('高雄市');
  await page.getByText('高雄市', { exact: true }).first().waitFor();

  // Home leaves its homes as they are when a region is picked for the rankings.
  let lists = 0;
  page.on('request', (request) => {
    if (request.url().includes('new_vip_works')) lists++;
  });
  await page.getByRole('button', { name: '設計師榜' }).tap();
  // The region's button on the home page may still be in the document, and `last()` takes the one
  // of the rankings.
  await page.getByRole('button', { name: '高雄市' }).last().tap();
  await page.getByRole('dialog').getByRole('button', { name: '台中市' }).tap();
  await page.getByRole('button', { name: '返回' }).tap();

  // Each choice for the whole app asks for them anew, also that of the region that stands there.
  const chosen = page.waitForRequest(/new_vip_works/);
  await page.getByRole('button', { name: '高雄市' }).tap();
  await page.getByRole('dialog').getByRole('button', { name: '高雄市' }).tap();
  await chosen;
  // Counted since before the rankings were opened: the choice made there added nothing, and the
  // one for the whole app added one.
  expect(lists).toBe(1);

  // A region picked among the designers, unlike one picked for the rankings, makes home ask for
  // its homes anew.
  await page.getByRole('button', { name: '找設計師' }).tap();
  await page.getByRole('button', { name: '高雄市' }).last().tap();
  const others = page.waitForRequest(/new_vip_works/);
  await page.getByRole('dialog').getByRole('button', { name: '台中市' }).tap();
  await others;
});
