import { afterAll, beforeAll, expect, it } from 'vitest';
import { startApp } from './walk';

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  app = await startApp();
});
afterAll(() => app.close());

it('leads from the guide to the tab frame, also over a reload at each step', async () => {
  const page = await app.open({ isNew: true });
  await page.reload();
  await page.getByText('跳過').tap();
  await page.getByRole('heading', { name: '裝修檔案' }).waitFor();
  await page.reload();
  await page.getByText('跳過').tap();

  const done = page.getByRole('button', { name: '我知道了' });
  await page.getByAltText('找設計師').waitFor();
  await done.tap();
  await page.reload();
  await done.tap();
  await page.getByAltText('收藏夾').waitFor();
  await done.tap();
  await page.reload();
  await page.getByRole('navigation').getByText('首頁').waitFor();
  expect(await done.count()).toBe(0);
  expect(app.errors).toEqual([]);
});

it('ends the guide with a tap on its last picture only', async () => {
  const page = await app.open({ isNew: true });
  const swipeTo = (index: number) =>
    page
      .locator('img')
      .nth(index)
      .evaluate((picture) => picture.scrollIntoView({ behavior: 'instant' }));
  await swipeTo(1);
  await page.locator('img').nth(1).tap();
  await swipeTo(3);
  await page.getByText('跳過').waitFor({ state: 'detached' });
  await page.locator('img').nth(3).tap();
  await page.getByRole('heading', { name: '裝修檔案' }).waitFor();
});

it('leaves the app at the second press of the back key only', async () => {
  const page = await app.open();
  const bar = page.getByRole('navigation');
  await bar.getByText('找設計師').tap();
  await bar.getByText('靈感集').tap();
  const closeLogin = page.getByRole('button', { name: '關閉' });
  await closeLogin.waitFor();
  await page.goBack();
  await closeLogin.waitFor({ state: 'detached' });
  await page.goBack();
  await page.getByText('再按一次退出程序').waitFor();
  expect(page.url()).toBe(app.url);
  await page.goBack().catch(() => undefined);
  await expect.poll(() => page.url()).toBe('about:blank');
});

it('starts without its platform, and says what is wrong', async () => {
  const page = await app.open();
  const context = page.context();
  await context.route(/\/(v1|api|hyperf)\//, (route) => route.abort('connectionrefused'));
  await page.reload();
  await page.getByRole('navigation').getByText('首頁').waitFor();
  await page.getByText('網絡連接異常').waitFor({ timeout: 15_000 });
});
