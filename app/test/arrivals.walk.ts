/*
 * Checks how the app is entered and left: by links, by taps on push messages, with the back key,
 * and by a stay in the background. Much is judged by what the app reported: `opened` lists the
 * screens that the analytics were told of, and `told` the statistics that reached the platform.
 * Reports may come after the screen, so they are polled. The records may already hold earlier
 * entries, which a walk that counts has to allow for. For push messages, `watchNotifications` has
 * to run in the worker before anything is sent, and `tapNotification` after it.
 */
import type { Page, Worker } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginWalks, linkOpener } from './walk';

/** The worker's, of which the compiler knows only those of pages. */
interface Surroundings {
  registration: ServiceWorkerRegistration;
  clients: { openWindow(address: string): Promise<string> };
  WindowClient: { prototype: { focus(): Promise<void> } };
  NotificationEvent: new (
    type: string,
    init: { notification?: Notification },
  ) => Event & { waitUntil(task: Promise<unknown>): void };
  dispatchEvent(event: Event): void;
  /** The titles of the notifications that have come up. */
  shown: string[];
}

const app = await beginWalks();

/** The pages that were opened so far, as the analytics were told. */
async function opened(): Promise<string[]> {
  const notes: { event: string; data: { screen_class: string } }[] = await app.records('analytics');
  return notes.filter(({ event }) => event === 'screen_view').map(({ data }) => data.screen_class);
}

/**
 * Searches the whole list, so a name proves something only when no earlier step opened that page.
 */
const isOpened = (name: string) => expect.poll(opened).toContain(name);

const tabFrame = (page: Page) => page.getByRole('navigation').getByText('首頁');

/** What the platform was told by one of its own statistics. */
async function told<Data>(event: string): Promise<Data[]> {
  const notes: { event: string; data: Data }[] = await app.records('statistics');
  return notes.filter((note) => note.event === event).map(({ data }) => data);
}

/** Brings the app to the front, or sends it to the background. */
const show = (page: Page, isShown: boolean) =>
  page.evaluate((isShown) => {
    // Lays an own property over the browser's getter. Without `configurable`, the next call
    // couldn't define it anew and would throw. The event is sent by hand, since the page's real
    // state doesn't change.
    Object.defineProperty(document, 'hidden', { value: !isShown, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, isShown);

it('opens a link from a cold start, once, before home, which is there on the way back', async () => {
  const before = (await opened()).length; // by another try of this walk, too
  // Holds the linked page back for three seconds, so that home would overtake it if it didn't
  // wait.
  await app.order({ path: 'api/topics', delay: 3000 });
  const page = await app.open({ address: '?page_type=404' });
  await isOpened('ThemeListPage');
  await page.getByRole('feed').getByRole('article').first().waitFor();
  await page.goBack();
  await page.getByRole('tab', { name: '推薦' }).waitFor();
  // The entries keep their values in getters, which wouldn't come through `evaluate`; `toJSON`
  // makes plain objects of them.
  const calls = await page.evaluate(() =>
    performance.getEntriesByType('resource').map((call) => call.toJSON() as PerformanceResourceTiming),
  );
  const callFor = (path: string) => calls.find(({ name }) => name.includes(path))!;
  // With the delay the topics can't have ended before 3000 ms, so home's call for its tabs has to
  // start later than that.
  expect(callFor('/v1/tabs').startTime).toBeGreaterThan(callFor('/api/topics').responseEnd);
  await page.goBack();
  await page.getByText('再按一次退出程序').waitFor();
  await page.reload();
  await tabFrame(page).waitFor();
  // Counts only what came after `before`; a second entry would mean that the reload had opened the
  // link again.
  expect((await opened()).slice(before).filter((name) => name === 'ThemeListPage')).toHaveLength(1);
});

it('closes a tab that began with the app, and works on where the browser keeps it open', async () => {
  const opener = await app.open();
  const opened = opener.waitForEvent('popup');
  // Browsers let a script close only a window that a script opened, hence this detour. `void`
  // keeps `evaluate` from handing back the window.
  await opener.evaluate(() => void open('/'));
  const page = await opened;
  await tabFrame(page).waitFor();
  const leave = async () => {
    await page.clock.setFixedTime(Date.now()); // a busy machine would be too late for the second press
    await page.goBack();
    await page.getByText('再按一次退出程序').waitFor();
    await page.evaluate(() => history.back());
  };
  await page.evaluate(() => {
    // The first `close` does nothing but put the real one back. So the first `leave` meets a
    // browser that keeps the tab, and the second closes it.
    const { close } = window;
    window.close = () => Object.assign(window, { close });
  });
  await leave();
  await page.waitForTimeout(2000); // a key soon after that one would leave at once
  await page.getByRole('button', { name: '看圖' }).tap();
  await expect.poll(() => page.title()).toContain('看圖');
  await page.goBack();
  await expect.poll(() => page.title()).toContain('首頁');
  await leave();
  await expect.poll(() => page.isClosed()).toBe(true);
});

it('opens a link to a tab from a cold start', async () => {
  const page = await app.open({ address: '?page_type=300' });
  await page.locator('nav [aria-current=page]').getByText('找設計師').waitFor();
});

it('opens links that come while it runs, short and shared ones too', async () => {
  const page = await app.open();
  const follow = await linkOpener(page);
  await follow(`${app.url}?page_type=410`);
  await isOpened('StrategyPage');
  await follow('https://go.atrio.example/203');
  await isOpened('VideoListPage');
  await follow(`${app.url}theme/2`);
  await isOpened('ThemeDetailPage');
  await follow(`${app.url}notice/250`);
  await isOpened('WebViewPage');
});

it('shows a push message and opens its page at a tap, also when it was closed', async () => {
  const webPage = encodeURIComponent(`${app.url}ai-service.html`);
  const page = await app.open({
    address: `?page_type=800&jump_url=${webPage}`,
    permissions: ['notifications'],
  });
  const context = page.context();
  await page.frameLocator('iframe[src*=ai-service]').locator('body').waitFor();
  await page.locator('[class*=shield]').waitFor({ state: 'detached' }); // what has come up takes no taps at once
  await page.frameLocator('iframe[src*=ai-service]').locator('body').tap();
  await expect.poll(() => context.serviceWorkers()).toHaveLength(1);
  const [worker] = context.serviceWorkers();
  // Before the push: a notification shown earlier would be missing from `shown`.
  await watchNotifications(worker);
  await expect.poll(() => app.push({ title: '猜您喜歡', type: 701 })).toBe(1);
  await tapNotification(worker, '猜您喜歡');
  await isOpened('GuessPage');

  // Once the app's page is closed, this one keeps the context going and gives `deliverPush` a page
  // to start its session from.
  const blank = await context.newPage();
  await page.close();
  // `options` is JSON within a string. Its `push_type` comes back as `type` in the report below,
  // not the 205 that picks the page.
  const data = { type: '205', push_id: 'p-7', options: '{"push_type":"single"}' };
  await deliverPush(blank, { notification: { title: '環景看屋', body: '新的作品' }, data });
  const address = await tapNotification(worker, '環景看屋');
  // `openWindow` was replaced, so no window came up and the walk goes to the address itself.
  await blank.goto(new URL(address, app.url).href);
  await isOpened('PanoramicListPage');
  await expect
    .poll(() => told('api/pushes/open'))
    .toContainEqual({ push_id: 'p-7', type: 'single', reg_id: expect.stringMatching(/./) });
});

it('tells the platform on the way to the background how long a page was read', async () => {
  const page = await app.open();
  // Installed before the article loads, so that the app takes its times and timers from this clock
  // from the start.
  await page.clock.install();
  const isStarted = page.waitForResponse('**/api/popboxs/customize');
  await page.goto(`${app.url}?page_type=405&page_id=12`);
  await isOpened('ArticleDetailPage');
  await isStarted;
  await page.clock.fastForward(27_000);
  const read = async () =>
    (await told<{ items: string }>('v1/visit_time')).flatMap(({ items }) => JSON.parse(items));
  await show(page, false);
  await expect.poll(async () => (await read()).length).toBe(1);
  await show(page, true);
  await page.clock.fastForward(5000);
  await show(page, false);
  await expect.poll(async () => (await read()).length).toBe(2);
  const [first, second] = await read();
  expect(first).toMatchObject({ source_id: '12', source_type: 'article' });
  // Rounding leaves room for the real time that passes on top: 27 s gives 2.7, so 3, and anything
  // from 25 up to 35 would do. The second visit must count from its own start: 5 s gives 1, while
  // 32 s in all would give 6.
  expect([Math.round(first.visit_time / 10), Math.round(second.visit_time / 5)]).toEqual([3, 1]);
});

it('brings 500 taps of a time without network once each and in order', async () => {
  const groups = Array.from({ length: 20 }, (_, id) => {
    const click = { event_category: 'guide', event_action: 'click', source_id: `${id}` };
    // A target that opens nothing.
    return {
      id,
      name: `第${id}組`,
      children_labels: [{ open_app_params: { page_type: 1001, event: { click } } }],
    };
  });
  await app.order({ path: 'hyperf/decoration_guide/banners', body: { data: groups } });
  // A file of the same origin that doesn't start the app, so the wait for the response can be set
  // before the start.
  const page = await app.open({ address: 'manifest.webmanifest' });
  const isStarted = page.waitForResponse('**/api/popboxs/customize');
  await page.goto(app.url);
  await isStarted;
  await page.getByText('第19組').waitFor();
  await page.context().setOffline(true);
  await page.evaluate(() => {
    const groups = [...document.querySelectorAll('button')].filter((it) => /第\d+組/.test(it.textContent));
    // Clicks made inside the page in one go, 25 on each of the 20 groups, in turn.
    for (let tap = 0; tap < 500; tap++) groups[tap % groups.length].click();
  });
  await show(page, false);
  await page.context().setOffline(false);
  await show(page, true);
  await show(page, false);

  type Taps = { data: { event_category: string; source_id: string }[] };
  const arrived = async () =>
    (await told<Taps>('api/user_behaviors'))
      .flatMap(({ data }) => data)
      .filter(({ event_category }) => event_category === 'guide')
      .map(({ source_id }) => Number(source_id));
  // At least, not exactly: should a tap arrive twice, the wait ends and the comparison below shows
  // it. That expects 0 to 19 over and over: tap 20 is group 0 again, tap 499 group 19.
  await expect.poll(async () => (await arrived()).length).toBeGreaterThanOrEqual(500);
  expect(await arrived()).toEqual(Array.from({ length: 500 }, (_, tap) => tap % 20));
});

/** As the browser's push service does, which knows no test browsers. */
async function deliverPush(page: Page, message: object) {
  const session = await page.context().newCDPSession(page);
  // Listens before `enable`, which makes the browser report the registrations it already has.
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

/** Keeps what the worker shows; asking the browser while one is on its way to the screen could lose it. */
const watchNotifications = (worker: Worker) =>
  worker.evaluate(() => {
    const surroundings = self as unknown as Surroundings;
    const { registration } = surroundings;
    const show = registration.showNotification.bind(registration);
    surroundings.shown = [];
    registration.showNotification = async (title, options) => {
      // The title is noted after the real call is done, so a title in `shown` stands for a
      // notification that `getNotifications` can find.
      await show(title, options);
      surroundings.shown.push(title);
    };
  });

/** Answers the address that the tap opens, if it opens one. */
async function tapNotification(worker: Worker, title: string): Promise<string> {
  const shown = () => worker.evaluate(() => (self as unknown as Surroundings).shown);
  await expect.poll(shown).toContain(title);
  return worker.evaluate(async (title) => {
    const surroundings = self as unknown as Surroundings;
    const all = await surroundings.registration.getNotifications();
    const notification = all.find((shown) => shown.title === title);

    // Only a person's own tap may open a window, or bring one to the front.
    let address = '';
    surroundings.clients.openWindow = async (opened) => (address = opened);
    surroundings.WindowClient.prototype.focus = async () => {};
    const work: Promise<unknown>[] = [];
    const event = new surroundings.NotificationEvent('notificationclick', { notification });
    // The browser refuses `waitUntil` on an event that a script dispatched. The replacement
    // collects the tasks instead, so they can be awaited before `address` is read.
    event.waitUntil = (task) => work.push(task);
    surroundings.dispatchEvent(event);
    await Promise.all(work);
    return address;
  }, title);
}

it.each([
  ['page', '找風格', '請求錯誤，請重試'],
  ['dialog', '算報價', '算報價'],
])(
  'loads anew for who has left it open since an older release, and asks for a %s twice',
  async (_, first, again) => {
    // What a service worker answers doesn't pass `page.route`, so the routes below would be
    // missed.
    const page = await app.open({ isWithoutWorkers: true });
    await page.getByRole('feed').getByRole('article').first().waitFor();
    // The server has another release now: without the files that this page knows of.
    await page.route('**/assets/*.js', (route) => route.fulfill({ status: 404 }));
    // Matches only the bare address, so this text shows that the page was loaded anew.
    await page.route(app.url, (route) => route.fulfill({ contentType: 'text/html', body: 'A new release' }));
    await page.getByRole('button', { name: first }).tap();
    await page.getByText(again, { exact: true }).tap();
    await page.getByText('A new release').waitFor();
    app.errors.length = 0; // of the code that wasn't there
  },
);
