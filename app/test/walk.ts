import path from 'node:path';
import type { Order } from '@atrio/platform';
import { SignedClient } from '@atrio/platform/signed_client';
import { testAccounts } from '@atrio/platform/test_settings';
import {
  type BrowserContextOptions,
  chromium,
  type Locator,
  type Page,
  type Response,
} from 'playwright-core';
import { preview } from 'vite';
import { afterAll, afterEach, beforeEach, expect } from 'vitest';
import { checkAccess } from './access';

type Account = keyof typeof testAccounts;

type Opening = {
  isNew?: boolean;
  /** Who has signed in on it before. */
  user?: Account;
  /** It stays open for the walks that follow. */
  isLasting?: boolean;
  /** Pages and sheets come in and go as they do for people who don't mind motion. */
  isMoving?: boolean;
  address?: string;
  /** Some browsers have no workers: nothing of the app stays on the phone, and no push message comes. */
  isWithoutWorkers?: boolean;
  permissions?: string[];
  /** Where the phone is, if it may tell. */
  position?: { latitude: number; longitude: number };
};

const phone: BrowserContextOptions = {
  viewport: { width: 375, height: 812 },
  hasTouch: true,
  isMobile: true,
  locale: 'zh-TW',
  timezoneId: 'Asia/Taipei',
};

/** The open ones, and which of them outlast their walk. */
let phones: { page: Page; isLasting: boolean }[] = [];

/** What the phones showed when a walk failed is kept beside it. Then they go: films would play on beside the next. */
afterEach(async ({ task }) => {
  if (task.result?.state === 'fail') {
    for (const [index, { page }] of phones.entries()) {
      const file = path.join(
        import.meta.dirname,
        'failed',
        `${task.name.replace(/\W+/g, '_')}_${index + 1}.png`,
      );
      await page.screenshot({ path: file }).then(
        () => console.error(`What the phone showed: ${file}`),
        () => undefined, // it has gone, or hangs
      );
    }
  }
  await Promise.all(phones.map(({ page, isLasting }) => isLasting || page.context().close()));
  phones = phones.filter(({ isLasting }) => isLasting);
});

/** The built app with a platform of its own. */
export const serveApp = (outDir = 'dist') =>
  preview({
    configFile: `${import.meta.dirname}/../vite.config.ts`,
    build: { outDir },
    logLevel: 'error',
    preview: { host: '127.0.0.1', port: 20_000 + Math.floor(Math.random() * 20_000) },
  });

/** The same, and phones to walk through it; `args` are for their browser. */
export async function startApp(outDir?: string, args: string[] = []) {
  const server = await serveApp(outDir);
  const url = server.resolvedUrls!.local[0];
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args,
  });
  /** Errors that reached the page, and pictures that aren't there; a walk ends with none. */
  const errors: string[] = [];
  const checkPicture = (response: Response) => {
    const type = response.headers()['content-type'] ?? '';
    // For a file that is missing, the server answers with the app's own page.
    const isMissing = response.status() === 404 || (response.ok() && !type.startsWith('image/'));
    if (response.request().resourceType() === 'image' && isMissing)
      errors.push(`No picture: ${response.url()}`);
  };

  const standIn = async (path: string, init?: { method: string; body?: unknown }) => {
    const headers = { 'content-type': 'application/json' };
    const reply = await fetch(`${url}_stand_in/${path}`, {
      ...init,
      headers,
      body: JSON.stringify(init?.body),
    });
    return reply.headers.get('content-type')?.includes('json') ? reply.json() : undefined;
  };

  return {
    url,
    errors,
    /** A phone that has never seen the app, or one past the first start: in the tab frame. */
    async open({
      isNew = false,
      user,
      isLasting = false,
      isMoving = false,
      address = '',
      isWithoutWorkers = false,
      permissions = [],
      position,
    }: Opening = {}): Promise<Page> {
      const context = await browser.newContext({
        ...phone,
        serviceWorkers: isWithoutWorkers ? 'block' : 'allow',
        reducedMotion: isMoving ? 'no-preference' : 'reduce',
        permissions: position ? [...permissions, 'geolocation'] : permissions,
        geolocation: position && { ...position, accuracy: 10 },
        storageState: isNew ? undefined : await pastFirstStart(url, user),
      });
      context.setDefaultTimeout(40_000);
      const page = await context.newPage();
      tapWhenSettled(page);
      startAnyway(page);
      page.on('pageerror', (error) => errors.push(error.stack || String(error)));
      page.on('response', checkPicture);
      phones.push({ page, isLasting });
      await page.goto(url + address);
      return page;
    },
    order: (order: Order) => standIn('orders', { method: 'POST', body: order }),
    /** The platform answers by itself again. */
    cancelOrders: () => standIn('orders', { method: 'DELETE' }),
    /** It forgets all that has been done and ordered. */
    reset: () => standIn('reset', { method: 'POST' }),
    /** The one-time codes sent so far, newest first. */
    codes: () => standIn('codes'),
    /** Sends a message to every phone that takes them, or to those of one user; answers how many these are. */
    async push(message: {
      title: string;
      type: number;
      options?: object;
      user_id?: number;
    }): Promise<number> {
      return (await standIn('pushes', { method: 'POST', body: message })).devices;
    },
    /** What the outside services were told. */
    records: (service: string) => standIn(`records?service=${service}`),
    async close() {
      await browser.close();
      await server.close();
    },
  };
}

/** For the head of a file of walks: the app ends after them, and must have met no error. */
export async function beginWalks(...settings: Parameters<typeof startApp>) {
  const app = await startApp(...settings);
  // A second try finds what the first one found. Walks on a lasting phone go on from those before.
  beforeEach(async ({ task }) => {
    if (task.result?.retryCount && !phones.length) await app.reset();
  });
  afterAll(async () => {
    await app.close();
    expect(app.errors).toEqual([]);
  });
  return app;
}

/** By its whole name, or by a pattern. */
export const button = (place: Page | Locator, name: string | RegExp): Locator =>
  place.getByRole('button', { name, exact: true });

/** Signs somebody in, on the sign-in page in front; it stays there when the platform refuses. */
export async function signIn(
  page: Page,
  password?: string,
  { isRefused = false, who = 'homeOwner' }: { isRefused?: boolean; who?: Account } = {},
) {
  const account = testAccounts[who];
  const tab = who === 'designer' ? '設計師登入' : '用戶登入';
  if (who === 'designer') await page.getByRole('tab', { name: tab }).tap();
  const form = page.getByRole('tabpanel', { name: tab });
  await form.getByRole('checkbox').check();
  await form.getByLabel('帳號').fill(who === 'designer' ? account.email : account.mobile);
  await form.getByRole('button', { name: '帳號密碼登入' }).tap();
  await form.getByLabel('密碼', { exact: true }).fill(password ?? account.password);
  await form.getByRole('button', { name: '登入', exact: true }).tap();
  if (!isRefused) await form.waitFor({ state: 'detached' });
}

/** Has the app opened anew, and answers how to open a link in it while it runs. */
export async function linkOpener(page: Page): Promise<(targetURL: string) => Promise<void>> {
  // Browsers hand links to installed apps only; this does as they do.
  await page.addInitScript(() => {
    const launchQueue = { setConsumer: (consume: unknown) => Object.assign(window, { launch: consume }) };
    Object.defineProperty(window, 'launchQueue', { value: launchQueue });
  });
  await page.reload();
  await page.waitForFunction(() => 'launch' in window);
  return (targetURL) =>
    page.evaluate((launch) => (window as never as { launch(it: object): void }).launch(launch), {
      targetURL,
    });
}

/** A phone on which all that is only asked or shown once is done, also the sign-in of the user, if any. */
export async function pastFirstStart(url: string, user?: Account) {
  const marks = {
    NewVersionUser: true,
    Decoration: true,
    ShowTabMask: false,
    PopupOnce: '["1","2","3"]',
    LocationNotAllow: true,
    ...(user && (await session(url, user))),
  };
  const localStorage = Object.entries(marks).map(([name, value]) => ({
    name: `CapacitorStorage.${name}`,
    value: String(value),
  }));
  return { cookies: [], origins: [{ origin: new URL(url).origin, localStorage }] };
}

/** What a phone keeps of somebody who has signed in. */
async function session(url: string, user: Account) {
  const client = await new SignedClient(url).signIn(user);
  const profile = await client.call('v1/user');
  return { accessToken202309: client.token, user_info_key: JSON.stringify(profile.body) };
}

/** What has come up takes no taps at once. */
async function waitForShield(page: Page) {
  await page.waitForFunction(() => !document.querySelector('i[class*=shield]'));
}

/** The way back from what has just closed may break off a new start, which then begins once more. */
function startAnyway(page: Page) {
  const goto = page.goto.bind(page);
  page.goto = (...to) =>
    goto(...to).catch((error) => {
      if (!String(error).includes('ERR_ABORTED')) throw error;
      return goto(...to);
    });
}

let isPatient = false;

/** The driver tries again at growing intervals, and so taps long after the shield has gone: all locators wait for it. */
function tapWhenSettled(page: Page) {
  if (isPatient) return;
  isPatient = true;
  const locators: Locator = Object.getPrototypeOf(page.locator('html'));
  for (const action of ['tap', 'check'] as const) {
    const act = locators[action];
    locators[action] = async function (this: Locator, options) {
      await this.waitFor({ state: 'attached' });
      await waitForShield(this.page());
      await checkAccess(this.page());
      await act.call(this, options);
    };
  }
}

/** Draws a finger over the page, in pixels from its upper left corner, and rests it before it is lifted. */
export async function drawFinger(
  page: Page,
  from: [x: number, y: number],
  to: [x: number, y: number],
  /** Milliseconds for which it rests before it moves. */
  hold = 0,
) {
  await waitForShield(page);
  await untilDrawn(page); // nobody swipes what isn't, nor could the browser scroll it
  const cdp = await page.context().newCDPSession(page);
  const steps = 12;
  // As a finger does, it waits for no answer: the browser would take one that rests for a long press, and would leave
  // out a part of the way if the touches had other times than their own.
  const touches: Promise<unknown>[] = [];
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number, y = 0) =>
    touches.push(
      cdp.send('Input.dispatchTouchEvent', { type, touchPoints: x === undefined ? [] : [{ x, y }] }),
    );
  touch('touchStart', ...from);
  await page.waitForTimeout(hold);
  for (let step = 1; step <= steps; step++) {
    await page.waitForTimeout(16);
    const [x, y] = from.map((start, axis) => start + ((to[axis] - start) * step) / steps);
    touch('touchMove', x, y);
  }
  await Promise.all(touches);
  await untilDrawn(page); // lifted before the page has followed, it would turn no other page
  await page.waitForTimeout(200);
  touch('touchEnd');
  await Promise.all(touches);
  await cdp.detach();
}

const untilDrawn = (page: Page) =>
  page.evaluate(async () => {
    for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
  });
