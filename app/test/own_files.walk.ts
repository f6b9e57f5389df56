/*
 * Builds the app into a temporary folder, serves it from there, and replaces the build while
 * windows are open, to see which release a window gets its code from. Page modules add the name of
 * their release to a global set as they run, and the tests compare this set with what they expect.
 * Folder and server are shared, and each published build stays for the tests that follow, so their
 * order matters.
 */
import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import type { Page } from 'playwright-core';
import { build } from 'vite';
import { afterAll, expect, it, vi } from 'vitest';
import { hasOtherBrowsers, OtherBrowser } from './other_browser';
import { beginWalks, pastFirstStart, serveApp } from './walk';

const folder = await mkdtemp(`${tmpdir()}/releases-`);
afterAll(() => rm(folder, { recursive: true }));

/** Publishes a build in which all pages have changed: each says which release it is of. */
async function publish(release: string) {
  // Vitest runs with NODE_ENV set to test, and a build keeps the value it finds. The stub lasts
  // for this build only, so the tests go on with their own value.
  vi.stubEnv('NODE_ENV', 'production');
  // This runs when a page module is loaded, not when it is built. The first one creates the set
  // and later ones add to it; ten pages of one release still leave a single name.
  const mark = `\n(globalThis.releases ??= new Set()).add('${release}');`;
  // The folder is emptied first, so the server can no longer give out files of the release before.
  // A window that still needs one depends on what its browser has kept.
  await build({
    configFile: `${import.meta.dirname}/../vite.config.ts`,
    logLevel: 'warn',
    build: { outDir: folder, emptyOutDir: true },
    plugins: [
      { name: 'mark', transform: (code, id) => (id.endsWith('_page.tsx') ? code + mark : undefined) },
    ],
  });
  vi.unstubAllEnvs();
}

await publish('first');
const app = await beginWalks(folder);

/** Once the phone has all files of the release that the server has now. */
async function isKept(page: Page) {
  // Read anew at each call, so the wait is for the release published last.
  const startPage = await readFile(`${folder}/index.html`, 'utf8');
  // Playwright sends this function to the page as text, where it can't reach variables of this
  // module; the start page therefore goes in as an argument.
  const findIt = async (startPage: string) => {
    for (const name of await caches.keys()) {
      // Asked cache by cache, because a match over all of them gives just the first hit, which may
      // be the start page of an older release.
      const kept = await caches.match('/', { cacheName: name });
      if ((await kept?.text()) === startPage) return true;
    }
    return false;
  };
  await expect.poll(() => page.evaluate(findIt, startPage)).toBe(true);
}

const tab = (page: Page, name: string) => page.getByRole('navigation').getByText(name);
const button = (page: Page, name: string) =>
  page.getByRole('button', { name }).filter({ visible: true }).first();

/** Opens a page with one tap, and leaves it again. */
async function look(page: Page, name: string) {
  await button(page, name).tap();
  await expect.poll(() => page.title()).toContain(name);
  await page.goBack();
  // Waiting until the title has changed back keeps the caller's next tap off the page that is
  // leaving.
  await expect.poll(() => page.title()).not.toContain(name);
}

/** The releases whose pages have come into this app. */
const releases = (page: Page) =>
  page.evaluate(() => [...(globalThis as never as { releases: Set<string> }).releases]);

/** Starts the app in a new window, which takes the place of the old one. */
async function startAnew(page: Page): Promise<Page> {
  // While a new worker takes over from the old one, the driver loses the pages that start. An old one that was busy
  // then leaves half a minute later, but under a driver it stays, unless the new one is called once more.
  const cdp = await page.context().newCDPSession(page);
  await cdp.send('ServiceWorker.enable');
  const isTakingOver = async () => (await navigator.serviceWorker.getRegistration())?.waiting != null;
  const callAgain = () => cdp.send('ServiceWorker.skipWaiting', { scopeURL: app.url });
  // Each round calls the waiting worker, then looks whether one still waits. Without a
  // registration the answer is false too, so the wait ends there as well.
  await expect.poll(() => callAgain().then(() => page.evaluate(isTakingOver))).toBe(false);
  const next = await page.context().newPage();
  await page.close();
  // The address is opened only after the old window has closed, so that window no longer holds on
  // to its release when the app starts.
  await next.goto(app.url);
  await tab(next, '首頁').waitFor();
  return next;
}

it('opens without a line, with all its pages, and fills them by itself once there is one', async () => {
  const before = await app.open({ user: 'homeOwner' });
  await isKept(before);
  // From here on the pages themselves must come from what was kept, while the lists, which need
  // the platform, show the error text.
  await before.context().setOffline(true);

  const page = await startAnew(before);
  await look(page, '整屋案例');
  for (const name of ['學裝修', '找設計師', '靈感集']) {
    await tab(page, name).tap();
    await page.getByText('請求錯誤，請重試').filter({ visible: true }).waitFor();
  }
  await tab(page, '我的').tap();
  await button(page, '意見反饋').tap();
  await page.getByPlaceholder('請用一段話').fill('沒有網路也能寫');
  // The line comes back without a tap on any retry text, so the tabs below have to fill by
  // themselves.
  await page.context().setOffline(false);
  await page.goBack();

  await tab(page, '找設計師').tap();
  await button(page, '沐嶼室內設計').waitFor();
  await button(page, '台北市').waitFor();
  await tab(page, '學裝修').tap();
  await button(page, '風格指南').waitFor();
  await tab(page, '首頁').tap();
  await page.getByRole('feed').getByRole('article').first().waitFor();
});

it('stays whole while it is open, and starts with the new release the next time', async () => {
  const page = await app.open({ user: 'homeOwner' });
  await isKept(page);
  await app.order({ path: 'v1/upgrade_info', body: { id: 1, title: '有新版本', is_remind_upgrade: true } });
  const impatient = await page.context().newPage();
  await impatient.goto(app.url);
  const upgrade = button(impatient, '立即更新');
  await upgrade.waitFor();
  // Published after the offer has come up and before it is accepted, so the tap has to bring the
  // window to files that were not there when it started.
  await publish('second');
  await upgrade.tap();
  await expect.poll(() => releases(impatient)).toEqual(['second']);
  await isKept(impatient);

  await page.bringToFront();
  for (const name of ['整屋案例', '找風格', '看圖', '設計師榜', '搜索', '消息']) await look(page, name);
  for (const name of ['學裝修', '找設計師', '靈感集', '我的']) await tab(page, name).tap();
  await look(page, '意見反饋');
  // These pages were opened after the second release had replaced the first on the server. A
  // single page module from it would make this 'first' and 'second'.
  expect(await releases(page)).toEqual(['first']);
  // startAnew closes just the window it is given, so this one has to go first.
  await impatient.close();
  const next = await startAnew(page);
  await look(next, '看圖');
  expect(await releases(next)).toEqual(['second']);
});

it('finds a new release while it is open, and keeps only that one in the end', async () => {
  const page = await app.open();
  await isKept(page);
  await publish('third');
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange'))); // back in front
  // Nothing was reloaded: the event alone has to make the app fetch the third release, whose start
  // page is compared here.
  await isKept(page);
  const next = await startAnew(page);
  expect(await releases(next)).toEqual(['third']);
  await expect.poll(() => next.evaluate(async () => (await caches.keys()).length)).toBe(1);
});

it.concurrent.for(['Firefox', 'WebKit'] as const)(
  'opens without a server in %s',
  async (kind, { expect, skip, onTestFinished }) => {
    skip(!hasOtherBrowsers, 'Firefox and WebKit are not installed');
    // Each browser gets a server of its own, since the two run side by side and closing the server
    // is part of the test.
    const server = await serveApp(folder);
    const browser = await OtherBrowser.open(kind);
    onTestFinished(browser.close);
    const url = server.resolvedUrls!.local[0];
    await browser.goTo(`${url}favicon.png`);
    await browser.store((await pastFirstStart(url)).origins[0].localStorage);
    await browser.goTo(url);
    await expect.poll(() => browser.evaluate(() => caches.match('/').then(Boolean))).toBe(true);
    await server.close();
    await browser.goTo(url);
    await browser.tap('找設計師');
    await browser.waitFor('算報價');
  },
);

it('follows a server that has a release without a worker', async () => {
  const before = await app.open();
  await isKept(before);
  await publish('simple');
  // Removed after the build, as each publish empties the folder and fills it again.
  await rm(`${folder}/worker.js`);
  await before.evaluate(() => document.dispatchEvent(new Event('visibilitychange'))); // back in front
  // The restart has to wait for this cache; before it exists, the app has not yet reacted to the
  // missing worker.
  await expect.poll(() => before.evaluate(() => caches.has('app-start-unsettled'))).toBe(true);

  const page = await startAnew(before);
  await look(page, '看圖');
  expect(await releases(page)).toEqual(['simple']);
});
