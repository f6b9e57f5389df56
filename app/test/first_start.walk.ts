/*
 * Starts the app in different conditions: new with its guide, in a browser that lacks features,
 * and with a platform that fails, and also leaves it by the back key. Each test opens its own
 * page, while `app` with its errors and ordered answers is shared, so a test that causes an error
 * or orders answers for good has to clear them before the next one.
 */
import { expect, it } from 'vitest';
import { beginWalks } from './walk';

const app = await beginWalks();

it('leads from the guide to the page of a link and the tab frame, also over a reload at each step', async () => {
  const page = await app.open({ isNew: true, address: '?page_type=404' });
  await page.reload();
  await page.getByText('跳過').tap();
  const size = page.getByLabel('房屋面積');
  await size.fill('30');
  await page.goBack();
  await page.getByText('再按一次退出程序').waitFor();
  await page.reload();
  // The value is put back some time after the reload, hence the poll.
  await expect.poll(() => size.inputValue()).toBe('30');
  await page.getByText('跳過').tap();

  await page.getByRole('heading', { name: '專題精選' }).waitFor();
  await page.goBack();
  const done = page.getByRole('button', { name: '我知道了' });
  await page.getByAltText('好設計師在這裡').waitFor();
  await done.tap();
  await page.reload();
  await done.tap();
  await page.getByAltText('喜歡的作品').waitFor();
  await done.tap();
  await page.reload();
  await page.getByRole('navigation').getByText('首頁').waitFor();
  // The count would be 0 on a page that is still empty as well, so the tab bar is awaited first.
  await expect.poll(() => done.count()).toBe(0);
  expect(app.errors).toEqual([]);
});

it('ends the guide with a tap on its last picture only', async () => {
  const page = await app.open({ isNew: true });
  // Pictures count from 0 in document order. Scrolling with `instant` leaves no animation under
  // way when the tap follows.
  const swipeTo = (index: number) =>
    page
      .locator('img')
      .nth(index)
      .evaluate((picture) => picture.scrollIntoView({ behavior: 'instant' }));
  await swipeTo(1);
  // This is the second picture: the tap must not end the guide, or the fourth could not be reached
  // below.
  await page.locator('img').nth(1).tap();
  await swipeTo(3);
  await page.getByText('跳過').waitFor({ state: 'detached' });
  await page.locator('img').nth(3).tap();
  await page.getByRole('heading', { name: '裝修檔案' }).waitFor();
});

it('starts also where a stand-in for what the browser lacks can’t be fetched', async () => {
  // The manifest is on the app's origin but does not run the app. So the init script and the route
  // are in place before its first start.
  const page = await app.open({ address: 'manifest.webmanifest' });
  await page.addInitScript(() => Reflect.deleteProperty(URL, 'parse'));
  await page.route('**/assets/*.js', async (route) => {
    // The script is recognised by how its text begins, which means fetching it before deciding
    // whether to let it through.
    const isStandIn = (await (await route.fetch()).text()).startsWith('URL.parse=');
    await (isStandIn ? route.abort() : route.continue());
  });
  await page.goto(app.url);
  await page.getByRole('navigation').getByText('首頁').waitFor();
  // `splice(0)` hands over the errors and empties the shared list, which later tests expect to be
  // empty.
  expect(app.errors.splice(0)).toEqual([expect.stringContaining('dynamically imported module')]);
});

it.each([
  ['', []],
  [', also in an older browser', ['requestIdleCallback', 'cancelIdleCallback', 'navigation']],
])('leaves the app at the second press of the back key only%s', async (_, missing) => {
  const page = await app.open();
  // Init scripts run before those of the page, but only from the next load on, hence the reload.
  await page.addInitScript((names) => {
    for (const name of names) Reflect.deleteProperty(window, name);
  }, missing);
  await page.reload();
  const bar = page.getByRole('navigation');
  await bar.getByText('找設計師').tap();
  await bar.getByText('靈感集').tap();
  const closeLogin = page.getByRole('button', { name: '關閉', exact: true });
  await closeLogin.waitFor();
  await page.goBack();
  await closeLogin.waitFor({ state: 'detached' });
  await page.goBack();
  await page.getByText('再按一次退出程序').waitFor();
  expect(page.url()).toBe(app.url);
  // Going back may be rejected while the app is being left, so the address alone decides. A press
  // that comes too late only brings the notice again, and the poll presses once more.
  const leave = async () => {
    await page.goBack().catch(() => undefined);
    return page.url();
  };
  await expect.poll(leave).toBe('about:blank'); // a busy machine may be too late for the second press
});

/**
 * Covers the same three families of paths as the orders below, and serves to set the route and to
 * remove it.
 */
const api = /\/(v1|api|hyperf)\//;

it.each([
  ['is stopped', undefined, '網絡連接異常'],
  ['talks nonsense', { body: '<h1>Free Wi-Fi</h1>' }, '請求錯誤，請重試'],
  ['is under repair', { status: 500, body: { message: '系統維護中' } }, '系統維護中'],
  ['is slow', { delay: 3000 }, undefined],
])('starts while the platform %s, and goes on by itself when it is back', async (_, answer, notice) => {
  const page = await app.open();
  if (answer) {
    for (const path of ['v1/*', 'api/*', 'hyperf/*']) await app.order({ path, times: 'always', ...answer });
  } else await page.context().route(api, (route) => route.abort('connectionrefused'));

  // Listening starts before the reload, or the request could be missed. The slow platform brings
  // no notice, so nothing is awaited for it.
  const asking = notice && page.waitForRequest(/current_time/);
  await page.reload();
  await page.getByRole('navigation').getByText('首頁').waitFor();
  if (asking) {
    await page.getByText(notice).waitFor();
    await (await asking).response(); // or its end: shorter outages go unnoticed
  }
  const homes = page.getByRole('tab', { name: '推薦' });
  await expect.poll(() => homes.count()).toBe(0);

  await page.context().unroute(api);
  await app.cancelOrders();
  // Nothing is tapped or reloaded after the outage ends, so the app itself must have asked again.
  await homes.waitFor();
  expect(app.errors).toEqual([]);
});
