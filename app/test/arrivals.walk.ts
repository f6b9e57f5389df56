import type { Page, Worker } from 'playwright-core';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { startApp } from './walk';

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  app = await startApp();
});
afterAll(async () => {
  await app.close();
  expect(app.errors).toEqual([]);
});

/** The pages that were opened so far, as the analytics were told. */
async function opened(): Promise<string[]> {
  const notes: { event: string; data: { screen_class: string } }[] = await app.records('analytics');
  return notes.filter(({ event }) => event === 'screen_view').map(({ data }) => data.screen_class);
}

const isOpened = (name: string) => expect.poll(opened, { timeout: 10_000 }).toContain(name);

const tabFrame = (page: Page) => page.getByRole('navigation').getByText('首頁');

it('opens a link from a cold start, once', async () => {
  const page = await app.open({ address: '?page_type=404' });
  await isOpened('ThemeListPage');
  await page.reload();
  await tabFrame(page).waitFor();
  expect((await opened()).filter((name) => name === 'ThemeListPage')).toHaveLength(1);
});

it('opens links that come while it runs, short ones too', async () => {
  const page = await app.open();
  // Browsers hand links to installed apps only; this does as they do.
  await page.addInitScript(() => {
    const launchQueue = { setConsumer: (consume: unknown) => Object.assign(window, { launch: consume }) };
    Object.defineProperty(window, 'launchQueue', { value: launchQueue });
  });
  await page.reload();
  await page.waitForFunction(() => 'launch' in window);
  const follow = (targetURL: string) =>
    page.evaluate((launch) => (window as never as { launch(it: object): void }).launch(launch), {
      targetURL,
    });
  await follow(`${app.url}?page_type=410`);
  await isOpened('StrategyPage');
  await follow('https://go.atrio.example/203');
  await isOpened('VideoListPage');
});

it('shows a push message and opens its page at a tap, also when it was closed', async () => {
  const page = await app.open({ permissions: ['notifications'] });
  const context = page.context();
  await expect.poll(() => app.push({ title: '猜您喜歡', type: 701 }), { timeout: 10_000 }).toBe(1);
  const [worker] = context.serviceWorkers();
  await tapNotification(worker, '猜您喜歡');
  await isOpened('GuessPage');

  const blank = await context.newPage();
  await page.close();
  const data = { type: '205', push_id: 'p-7', options: '{"push_type":"single"}' };
  await deliverPush(blank, { notification: { title: '環景看屋', body: '新的作品' }, data });
  const address = await tapNotification(worker, '環景看屋');
  await blank.goto(new URL(address, app.url).href);
  await isOpened('PanoramicListPage');
  await expect
    .poll(() => app.records('statistics'))
    .toContainEqual(
      expect.objectContaining({
        event: 'api/pushes/open',
        data: expect.objectContaining({ push_id: 'p-7', type: 'single' }),
      }),
    );
});

it('tells the platform on the way to the background how long a page was read', async () => {
  const page = await app.open();
  await page.clock.install();
  await page.goto(`${app.url}?page_type=405&page_id=12`);
  await isOpened('ArticleDetailPage');
  await page.clock.fastForward(30_000);
  const show = (isShown: boolean) =>
    page.evaluate((isShown) => {
      Object.defineProperty(document, 'hidden', { value: !isShown, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, isShown);
  const read = async () => {
    const notes: { event: string; data: { items: string } }[] = await app.records('statistics');
    return notes
      .filter(({ event }) => event === 'v1/visit_time')
      .flatMap(({ data }) => JSON.parse(data.items));
  };
  await show(false);
  await expect.poll(async () => (await read()).length).toBe(1);
  await show(true);
  await page.clock.fastForward(5000);
  await show(false);
  await expect.poll(async () => (await read()).length).toBe(2);
  const [first, second] = await read();
  expect(first).toMatchObject({ source_id: '12', source_type: 'article' });
  expect([Math.round(first.visit_time / 10), Math.round(second.visit_time / 5)]).toEqual([3, 1]);
});

/** As the browser's push service does, which knows no test browsers. */
async function deliverPush(page: Page, message: object) {
  const session = await page.context().newCDPSession(page);
  const registered = new Promise<string>((resolve) => {
    session.on('ServiceWorker.workerRegistrationUpdated', ({ registrations }) => {
      const ours = registrations.find(({ scopeURL }) => scopeURL.startsWith(app.url));
      if (ours) resolve(ours.registrationId);
    });
  });
  await session.send('ServiceWorker.enable');
  await session.send('ServiceWorker.deliverPushMessage', {
    origin: new URL(app.url).origin,
    registrationId: await registered,
    data: JSON.stringify(message),
  });
}

/** Answers the address that the tap opens, if it opens one. */
async function tapNotification(worker: Worker, title: string): Promise<string> {
  const tap = () =>
    worker.evaluate(async (title) => {
      // biome-ignore lint/suspicious/noExplicitAny: the compiler knows only the surroundings of pages
      const surroundings = self as any;
      const all: Notification[] = await surroundings.registration.getNotifications();
      const notification = all.find((shown) => shown.title === title);
      if (!notification) return undefined;

      // Only a person's own tap may open a window, or bring one to the front.
      let address = '';
      surroundings.clients.openWindow = async (opened: string) => (address = opened);
      surroundings.WindowClient.prototype.focus = async () => {};
      const work: Promise<unknown>[] = [];
      const event = new surroundings.NotificationEvent('notificationclick', { notification });
      event.waitUntil = (task: Promise<unknown>) => work.push(task);
      surroundings.dispatchEvent(event);
      await Promise.all(work);
      return address;
    }, title);
  return vi.waitFor(async () => (await tap()) ?? expect.fail(`No notification "${title}"`), 5000);
}
