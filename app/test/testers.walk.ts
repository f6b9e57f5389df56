/*
 * Walks through the pages that a testers' build hides behind words typed into the search. The
 * first test changes the environment several times over; a change is saved, the app is loaded
 * anew, and the result is read from the home tab's name, the user shown and the log files. Its
 * steps build on each other, since settings, switches and log carry over from one start to the
 * next. The other tests visit the test pages, and make sure that the ordinary build treats the
 * same words as plain searches.
 */
import { SignedClient } from '@atrio/platform/signed_client';
import type { Page } from 'playwright-core';
import { expect, it, onTestFinished } from 'vitest';
import { testersBuild } from './build_app';
import { button, startApp } from './walk';

/**
 * Gives a test an app of its own and closes it when the test ends, also when it fails. Without a
 * build, the default of `startApp` is used.
 */
async function start(build?: string) {
  const app = await startApp(build);
  onTestFinished(() => app.close());
  return app;
}

/**
 * Typed into the search, `env` opens the page of environments and switches, and `test` opens a
 * list of pages to try out.
 */
const words = { env: '472mirabo', test: '583wovaKelm' };

async function searchFor(page: Page, word: string) {
  await page.getByRole('button', { name: '搜索' }).first().tap();
  const box = page.getByRole('textbox', { name: '搜索' });
  await box.fill(word);
  await box.press('Enter');
}

async function tapSearchIcon(page: Page) {
  await page.getByRole('button', { name: '搜索' }).first().tap();
  const icon = page.locator('search button').first();
  await icon.waitFor();
  // Six clicks within one call follow each other at once; separate taps from the test would have a
  // round trip between them. In a testers' build this opens the same page as the word `env`.
  await icon.evaluate((button: HTMLElement) => {
    for (let tap = 0; tap < 6; tap++) button.click();
  });
}

const openMine = (page: Page) => page.getByRole('navigation').getByText('我的').tap();
const turn = (page: Page, name: string) => page.getByRole('switch', { name }).tap();

/**
 * Saves, taps the message that asks for a restart until the answer to that tap shows, and then
 * loads the app anew, which is the restart here.
 */
async function saveAndRestart(page: Page, url: string) {
  await button(page, '保存').tap();
  await page.getByText('请结束进程并重启~').tap();
  await page.getByText('别点了').waitFor();
  await page.goto(url);
}

/** What the app has written to its files so far. */
const readLog = (page: Page) =>
  page.evaluate(async () => {
    const folder = await navigator.storage.getDirectory();
    // Creating the folder if need be makes the log of an app that has written nothing an empty
    // text instead of an error.
    const log = await folder.getDirectoryHandle('log', { create: true });
    let text = '';
    for await (const file of log.values())
      text += await (await (file as FileSystemFileHandle).getFile()).text();
    return text;
  });

async function findInLog(page: Page, ...texts: string[]) {
  // Polls for the texts still missing rather than for a yes or no, so that a failure names them.
  const missing = async () => {
    const log = await readLog(page);
    return texts.filter((text) => !log.includes(text));
  };
  await expect.poll(missing).toEqual([]);
}

/**
 * A tap flips a switch and doesn't set it. The first test goes through this list twice, to turn
 * the switches on and later off again, so both rounds need the same names.
 */
const logSwitches = [
  '是否打印网络请求Log',
  '是否打印调试Log',
  '是否打印Firebase埋点事件',
  'IM调试日志打印',
  '图片调试日志打印',
];

it('takes a tester to other platforms, as another user, with a log of it all, and back', async () => {
  const app = await start(testersBuild);
  const page = await app.open({ user: 'homeOwner', permissions: ['clipboard-read', 'clipboard-write'] });
  const homeTab = (name: string) => page.getByRole('tab', { name, exact: true });
  await homeTab('推薦').waitFor();
  await openMine(page);
  await page.getByText('小澄', { exact: true }).waitFor();
  // With the switches off, even a signed-in start leaves no trace in the files.
  expect(await readLog(page)).toBe('');

  // Another platform, and all that the app can tell.
  await page.goto(app.url);
  await searchFor(page, words.env);
  await page.getByRole('heading', { name: '正式环境' }).waitFor();
  await button(page, '复制 IMEI').tap();
  await page.getByText('複製成功').waitFor();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/^[\w-]{30,}$/);
  expect(await button(page, '复制 JPush Token').isDisabled()).toBe(true);
  await button(page, 'Debug').tap();
  for (const name of ['是否打开调试悬浮按钮', ...logSwitches]) await turn(page, name);
  // Makes the pictures of the next start fail, which puts the "error-img" line into the log that
  // is looked for below. It has to be in place before the restart.
  await page.route('**/debug/pictures/**', (route) => route.abort());
  await saveAndRestart(page, app.url);
  await homeTab('推薦·DEBUG').waitFor();
  await page.getByTitle('Open kit panel').waitFor();
  await findInLog(page, '请求链接：', '✉️', '-----im----', 'error-img: ');
  await page.unroute('**/debug/pictures/**');
  await openMine(page);
  // The user signed in on the first platform is a visitor on this one.
  await page.getByText('請登錄').waitFor();

  // A test user, whose token is nobody's to read.
  const { token } = await new SignedClient(`${app.url}debug`).signIn('homeOwner');
  await page.goto(app.url);
  await tapSearchIcon(page);
  await page.getByRole('heading', { name: 'DEBUG环境' }).waitFor();
  await turn(page, '自定义登录用户');
  // Confirming without a token is refused first, and the page stays open for the real one.
  await button(page, '确认').tap();
  await page.getByText('用户Token不能为空').waitFor();
  await page.getByLabel('自定义用户Token').fill(token);
  await button(page, '确认').tap();
  await saveAndRestart(page, app.url);
  await openMine(page);
  await page.getByText('小澄·DEBUG').waitFor();
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain(token);

  // A developer's own server, which doesn't know the test user, and a proxy, which the app can only name.
  await page.goto(app.url);
  await searchFor(page, words.env);
  await button(page, 'Dev').tap();
  await page.getByRole('textbox', { name: 'IP地址' }).fill('192.168.1.20');
  await button(page, '修改').tap();
  await turn(page, '开启代理模式');
  await button(page, '确认').tap();
  // The header tells for which entered address the platform answered. Listening begins before the
  // save, so that the answer isn't missed, and ends after the new start.
  const served = page.waitForResponse((response) => response.headers()['x-served-for'] === '192.168.1.20');
  // `saveAndRestart` doesn't fit here, because the sign-in has to be closed before the app can be
  // loaded anew.
  await button(page, '保存').tap();
  await button(page, '關閉').tap(); // the sign-in, which comes at once
  await button(page, '關閉').waitFor({ state: 'detached' }); // the way back would break off the new start
  await page.goto(app.url);
  await served;
  await homeTab('推薦·開發').waitFor();
  await findInLog(page, 'PROXY 127.0.0.1:8888; PROXY 127.0.0.1:8889');
  await openMine(page);
  await page.getByText('請登錄').waitFor();

  await page.goto(app.url);
  await searchFor(page, words.env);
  await button(page, 'Release').tap();
  // The second tap on the same switches turns them off, together with the proxy.
  for (const name of ['是否打开调试悬浮按钮', ...logSwitches, '开启代理模式']) await turn(page, name);
  await saveAndRestart(page, app.url);
  await homeTab('推薦').waitFor();
  expect(await page.getByTitle('Open kit panel').count()).toBe(0);
  const log = await readLog(page);
  await openMine(page);
  // Two seconds of use give the app the chance to write something; the log must be the same as
  // before them.
  await page.waitForTimeout(2000);
  expect(await readLog(page)).toBe(log);
  expect(app.errors).toEqual([]);
});

it('opens pages for tests, and lets go of the video with its page', async () => {
  const app = await start(testersBuild);
  const page = await app.open();
  await searchFor(page, words.test);
  await button(page, '視頻播放').tap();
  // A handle to the element is needed, not a locator: it still points to the same player after its
  // page is gone, so its `src` can be checked then.
  const video = await page.waitForSelector('video[src]');
  await expect
    .poll(() => video.evaluate((player) => (player as HTMLVideoElement).currentTime))
    .toBeGreaterThan(0);
  await page.goBack();
  await expect.poll(() => video.getAttribute('src')).toBeNull();
  await button(page, '搜索結果頁').tap();
  await page.getByRole('tab', { name: '綜合' }).waitFor();
  await page.goBack();
  // Awaited from before the tap, because the request may leave as soon as the page opens.
  const company = page.waitForRequest('**/companies/10152/show');
  await button(page, '公司詳情').tap();
  await company;
  expect(app.errors).toEqual([]);
});

it('has none of these pages in a build without words and tools', async () => {
  const app = await start();
  const page = await app.open();
  for (const word of Object.values(words)) {
    await searchFor(page, word);
    await page.getByText('沒有符合條件的內容').waitFor();
    await page.goto(app.url);
  }
  // The word in the address, too, leads to an ordinary search without results.
  await page.goto(`${app.url}?page_type=1000&keyword=${words.env}`);
  await page.getByText('沒有符合條件的內容').waitFor();
  await page.goto(app.url);
  await tapSearchIcon(page);
  // Nothing is expected to happen, so there is nothing to wait for but time. If the hidden page
  // had opened, the search field would no longer be visible.
  await page.waitForTimeout(1000);
  expect(await page.getByRole('textbox', { name: '搜索' }).isVisible()).toBe(true);
  expect(app.errors).toEqual([]);
});
