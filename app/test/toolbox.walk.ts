/*
 * Tries out the floating button of a testers' build and the tools in its menu. `openWithTools`
 * turns the button on through the settings page and reloads; the tests start from there. They
 * check places on the screen in pixels, the way back through open tools, and what the tools show,
 * down to a colour compared with a screenshot and a password that must not appear.
 */
import { testAccounts } from '@atrio/platform/test_settings';
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { expect, it } from 'vitest';
import { testersBuild } from './build_app';
import { beginWalks, drawFinger, signIn } from './walk';

const app = await beginWalks(testersBuild);

/**
 * Anchored at both ends, so that a button such as WIFI设置 doesn't count as 设置. Used to read the
 * menu's order from the page.
 */
const anyTool = /^(网络请求|控制台|CPU信息|设备信息|颜色提取|文件传输|设置|H5任意门)$/;
const kit = (page: Page) => page.getByTitle('Open kit panel');
const tool = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * The upper left corner of the button; it has to be visible, as there is no box otherwise.
 */
const placeOf = async (page: Page) => {
  const { x, y } = (await kit(page).boundingBox())!;
  return [x, y];
};

/** The switch takes effect at the next start. */
async function openWithTools() {
  const page = await app.open();
  await page.getByRole('button', { name: '搜索' }).first().tap();
  await page.getByRole('textbox', { name: '搜索' }).fill('472mirabo');
  await page.keyboard.press('Enter');
  await page.getByRole('switch', { name: '是否打开调试悬浮按钮' }).tap();
  await page.getByRole('button', { name: '保存' }).tap();
  await page.getByText('请结束进程并重启').waitFor();
  // Saving alone must not bring up the button; it appears after the reload.
  expect(await kit(page).count()).toBe(0);
  await page.reload();
  await kit(page).waitFor();
  return page;
}

it('the button and the menu stay where a tester has put them, and the back key closes the menu first', async () => {
  const page = await openWithTools();
  const menu = async () => (await page.getByRole('button', { name: anyTool }).allInnerTexts()).join(' ');
  expect(await placeOf(page)).toEqual([280, 717]);
  // The finger moves 217 to the left and 344 up. The height follows it, 717 - 344 = 373, but 280 -
  // 217 = 63 isn't kept: the button goes on to the side and rests at 10.
  await drawFinger(page, [307, 744], [90, 400]);
  await expect.poll(() => placeOf(page)).toEqual([10, 373]);
  // A mouse leaves the button with its first step, and clicks when it is let go.
  await page.mouse.move(30, 400);
  await page.mouse.down();
  await page.mouse.move(30, 600);
  await page.mouse.move(30, 400);
  await page.mouse.move(30, 500);
  await page.mouse.up();
  // Just the start and the end of the drag count, not the detour to 600: pressed at 400 and let go
  // at 500, the button moves from 373 to 473.
  await expect.poll(() => placeOf(page)).toEqual([10, 473]);

  await kit(page).tap();
  await expect.poll(menu).toBe('网络请求 控制台 CPU信息 设备信息 颜色提取 文件传输 设置 H5任意门');
  const [first, third] = await Promise.all(
    ['网络请求', 'CPU信息'].map(async (name) => (await tool(page, name).boundingBox())!),
  );
  // The first tool is dragged onto the third and takes its place, while the second and the third
  // move up by one.
  await drawFinger(page, [first.x + 40, first.y + 40], [third.x + 40, third.y + 40], 700);
  const order = '控制台 CPU信息 网络请求 设备信息 颜色提取 文件传输 设置 H5任意门';
  await expect.poll(menu).toBe(order);

  await page.reload();
  await kit(page).waitFor();
  expect(await placeOf(page)).toEqual([10, 473]);
  // Another tab is chosen first, so that a back key that left the page instead of closing the menu
  // would be noticed at the end.
  await page.getByRole('navigation').getByText('找設計師').tap();
  await kit(page).tap();
  await expect.poll(menu).toBe(order);
  await page.goBack();
  await expect.poll(menu).toBe('');
  expect(await page.getByRole('navigation').locator('[aria-current]').innerText()).toBe('找設計師');
});

it('each tool opens once, and closes with the button, its own close button or the back key', async () => {
  const page = await openWithTools();
  // For a start with the menu closed. Closing a tool by its own button or the back key leads back
  // to the menu, so the next one below is tapped without the button.
  const open = async (name: string) => {
    await kit(page).tap();
    await tool(page, name).tap();
  };
  const close = () => tool(page, '关闭').tap();

  // The app can be used beside the console.
  await open('控制台');
  await tool(page, '清空').tap();
  await page.getByText('Welcome!').waitFor();
  await page.getByRole('navigation').getByText('學裝修').tap();
  await page.getByRole('navigation').getByText('首頁').tap();
  await close();

  await tool(page, 'CPU信息').tap();
  await page.getByText('[CPU 0] Architecture').waitFor();
  await close();

  await tool(page, '设备信息').tap();
  await expect.poll(() => page.getByText('screen').innerText()).toContain('375 x 812');
  await page.goBack();

  await tool(page, '设置').tap();
  await tool(page, 'WIFI设置').tap();
  await page.getByText('网页打不开系统的“WIFI设置”').first().waitFor();
  await close();

  await tool(page, 'H5任意门').tap();
  const address = page.getByPlaceholder('请输入网址');
  // An address that isn't complete opens nothing, so there is no frame yet.
  await address.fill('localhost');
  await address.press('Enter');
  expect(await page.getByTitle('网页').count()).toBe(0);
  const outside = 'https://outside.example/';
  const body = '<a href="2">next</a>';
  // Answers for the outside site without a network. The same page is served at each address there,
  // and its relative link leads from /1 to /2.
  await page.route(`${outside}*`, (route) => route.fulfill({ contentType: 'text/html', body }));
  await address.fill(`${outside}1`);
  await tool(page, '打开').tap();
  await page.frameLocator('[title=网页]').getByText('next').tap();
  const isAt = (path: string) => expect.poll(() => page.frame({ url: outside + path })).not.toBeNull();
  const goBack = () => page.evaluate(() => history.back());
  await isAt('2');
  await goBack();
  await isAt('1');
  // The frame is back at its first address, so this step closes the tool itself; the one before
  // only moved the frame from 2 to 1.
  await goBack();
  await address.waitFor({ state: 'detached' });
  await goBack(); // closes the menu

  // The magnifier's centre lies a little beside the finger.
  const guide = (await page.getByRole('button', { name: '裝修預算' }).boundingBox())!;
  // The finger will end at this point. The pixel to compare is taken 4 to the right and 4 below
  // it, and before the tool opens, which would otherwise be in the picture.
  const [x, y] = [Math.round(guide.x) + 4, Math.round(guide.y) + 40];
  const pixel = await page.screenshot({ clip: { x: x + 4, y: y + 4, width: 1, height: 1 } });
  // Raw data of a picture of one pixel is just its channels in the order red, green, blue.
  const [red, green, blue] = await sharp(pixel).raw().toBuffer();
  await open('颜色提取');
  const card = tool(page, '颜色');
  await card.waitFor();
  await drawFinger(page, [x, y + 20], [x, y]);
  // The card is busy until it has read the screen; a value taken earlier might be an old one.
  await expect.poll(() => card.getAttribute('aria-busy')).toBe('false');
  await card.dblclick();
  await expect.poll(() => card.innerText()).toBe(`A: 255\nR: ${red}\nG: ${green}\nB: ${blue}`);
  // Makes sure that the place isn't nearly white, where a colour read from the empty background
  // might match by chance.
  expect(red).toBeLessThan(250);
  await kit(page).tap();
  await card.waitFor({ state: 'detached' });
});

it('the inspector lists the sign-in, and shows the password nowhere', async () => {
  const page = await openWithTools();
  await kit(page).tap();
  await tool(page, '网络请求').tap();
  const requests = page.getByRole('article').filter({ hasText: 'Uri' });
  await requests.first().waitFor();
  // It stays open while it is hidden.
  const switchPanel = () => kit(page).tap();
  await switchPanel();
  await switchPanel();
  await requests.first().waitFor({ state: 'detached' });

  await page.getByRole('navigation').getByText('靈感集').tap();
  await signIn(page);
  await switchPanel();
  // Both filters have to hold for the same entry: a POST whose text names the sign-in call.
  const login = requests.filter({ hasText: 'POST' }).filter({ hasText: 'authorizations' });
  await expect
    .poll(async () => {
      await requests.last().scrollIntoViewIfNeeded(); // older ones come when the end is near
      return login.count();
    })
    .toBe(1);
  await login.getByRole('button', { name: '详情' }).tap();
  await login.getByText('请求参数').waitFor();
  // `textContent` includes text that is in the page but not displayed, which `innerText` would
  // leave out. Finding the field's name first proves that the parameters are there and just the
  // value is hidden.
  const text = await page.evaluate(() => document.documentElement.textContent);
  expect(text).toContain('password');
  expect(text).not.toContain(testAccounts.homeOwner.password);
});
