import { setTimeout as pause } from 'node:timers/promises';
import type { Browser, Page } from 'playwright-core';
import { unsettledStart } from '../plugins/services/src/restart_app';
import { layLine } from './slow_line';
import type { Figures, Target } from './target';

const patience = 60_000;
const tab = 'nav button:nth-child(3)';
/** Drawn without an answer of the platform. */
const tabContent = '[class*=_entrance_] img';

/**
 * Starts the app on a slow line, where its files are on the phone, and taps a tab as soon as there is one. The same
 * on a fast line tells how much of the time is the line's.
 */
export async function secondStarts(browser: Browser, app: Target, times: number): Promise<Partial<Figures>> {
  const line = await layLine(app.url);
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    permissions: ['geolocation'],
  });
  await context.addInitScript((stored) => {
    for (const [name, value] of Object.entries(stored)) localStorage.setItem(name, value);
  }, app.stored ?? {});

  const start = async (isSlow: boolean) => {
    const page = await context.newPage();
    // What the browser itself has cached it may forget any day, and here it would know the tab from earlier starts.
    await (await context.newCDPSession(page)).send('Network.clearBrowserCache');
    line.isSlow = isSlow;
    await page.goto(line.url, { waitUntil: 'commit' });
    const frame = await timeOf(page, tab);
    const tapped = await page.evaluate((tab) => {
      const now = performance.now();
      document.querySelector<HTMLElement>(tab)!.click();
      return now;
    }, tab);
    const opened = (await timeOf(page, tabContent)) - tapped;
    line.isSlow = false;
    await keepsFiles(page);
    await page.close();
    return { frame, opened };
  };

  await start(false);
  const [fast, slow]: Awaited<ReturnType<typeof start>>[][] = [[], []];
  for (let time = 0; time < times; time++) {
    fast.push(await start(false));
    slow.push(await start(true));
  }
  await context.close();
  // The quickest of each: a busy machine only ever adds to them, and the line always takes the same.
  const least = (starts: typeof fast, what: 'frame' | 'opened') =>
    Math.min(...starts.map((start) => start[what]));
  const [secondStart, firstTab] = [least(slow, 'frame'), least(slow, 'opened')];
  return {
    secondStart,
    secondStartWait: Math.max(secondStart - least(fast, 'frame'), 0),
    firstTab,
    firstTabWait: Math.max(firstTab - least(fast, 'opened'), 0),
  };
}

/** When an element is there, in the page's own time; a picture counts once it is loaded. */
async function timeOf(page: Page, selector: string): Promise<number> {
  const time = await page.waitForFunction((selector) => {
    const element = document.querySelector<HTMLImageElement>(selector);
    return element && element.naturalWidth !== 0 && performance.now();
  }, selector);
  return (await time.jsonValue()) as number;
}

/** Until the phone has all of the app's files, and the next start relies on them. */
async function keepsFiles(page: Page): Promise<void> {
  const look = async (unsettledStart: string) =>
    !(await caches.has(unsettledStart)) && Boolean(await caches.match('/'));
  for (const end = Date.now() + patience; !(await page.evaluate(look, unsettledStart)); await pause(100)) {
    if (Date.now() > end) throw new Error(`The app's files are not on the phone after ${patience / 1000} s`);
  }
}
