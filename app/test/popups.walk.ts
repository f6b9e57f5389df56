/*
 * Has the platform offer popups and follows them into web pages, which the app shows in sandboxed
 * frames. A test orders the popups before it opens the app, taps through to the frame, and then
 * acts on two levels: the page locator for the app's own bars and dialogs, and web or runInside
 * for what is in the frame. It checks what passes between the two, such as sign-in, tokens,
 * addresses and steps back.
 */
import { testAccounts } from '@atrio/platform/test_settings';
import type { Locator, Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginWalks } from './walk';

const app = await beginWalks();

const text = {
  id: 91,
  location: 100,
  appear_rule: 1,
  component: 'text',
  title: '新的條款',
  button: [{ text: '去看看', type: 'confirm' }],
};

/** Starts the app, whose platform has these popups. */
async function openWith(...popboxs: object[]): Promise<Page> {
  // Ordered before the app is opened, since the popups have to be there when it first asks for
  // them.
  await app.order({ path: 'api/popboxs/customize', body: { data: { popboxs } } });
  return app.open({ permissions: ['clipboard-read', 'clipboard-write'] });
}

/** Opens a web page the way the platform does. */
async function openWebPage(jump_url: string): Promise<Page> {
  const page = await openWith({ ...text, open_app_params: { page_type: 800, jump_url } });
  await page.getByRole('button', { name: '去看看' }).tap();
  return page;
}

/** The web page in front; players have frames of their own. */
const view = (page: Page) => page.locator('iframe[sandbox]:visible');
/**
 * A locator looks up its frame anew at each use, so this can be asked for again after the frame
 * has gone to another address.
 */
const web = (page: Page) => view(page).contentFrame();
/** A tap in a frame doesn't wait by itself until what has come up takes taps. */
async function tapInside(page: Page, target: Locator): Promise<void> {
  await target.waitFor();
  // The shield belongs to the app and not to the web page, so it is looked for outside the frame.
  await page.locator('[class*=shield]').waitFor({ state: 'detached' });
  await target.tap();
}
/**
 * Run on an element of the frame, the function works with the frame's window and not the app's. It
 * is sent as text, so it can't use variables from here.
 */
const runInside = <T>(page: Page, run: () => T) => web(page).locator('html').evaluate(run);
const bar = (page: Page) => page.getByRole('navigation');

it('opens the page of a popup: at the start, and later on the page it belongs to', async () => {
  const image = {
    component: 'image',
    location: 1001,
    is_closed: 1,
    img_url: `${app.url}pictures/logo/1.svg`,
  };
  const notice = (id: number) => ({ page_type: 800, jump_url: `${app.url}notice/${id}` });
  // Later entries win in a spread: the second popup takes its component, location and picture from
  // image, but keeps appear_rule and button from text.
  const page = await openWith(
    { ...text, open_app_params: notice(250) },
    { ...text, ...image, id: 92, title: '設計師', open_app_params: notice(253) },
  );
  await page.getByRole('button', { name: '去看看' }).tap();
  await web(page).getByRole('heading', { name: '服務條款' }).waitFor();
  await page.goBack();
  await bar(page).getByText('找設計師').tap();
  await page.getByRole('button', { name: '設計師', exact: true }).tap();
  await web(page).getByRole('heading', { name: '隱私權政策' }).waitFor();
  expect(app.errors).toEqual([]);
});

it('speaks to a newcomer about one thing at a time', async () => {
  await app.order({
    path: 'api/popboxs/customize',
    body: { data: { popboxs: [{ ...text, is_closed: 1 }] } },
  });
  const page = await app.open({ isNew: true });
  const skip = page.getByText('跳過');
  await skip.tap();
  await page.getByRole('heading', { name: '裝修檔案' }).waitFor();
  // While one page gives way to the next, both may hold this text, and Playwright refuses a tap
  // that matches two elements.
  await expect.poll(() => skip.count()).toBe(1);
  await skip.tap();
  await page.getByAltText('好設計師在這裡').waitFor();
  // Once the popups have been answered, one could come up over the coach marks; the count of
  // dialogs below would then be two.
  await page.waitForFunction(() =>
    performance.getEntriesByType('resource').some(({ name }) => name.includes('popboxs')),
  );

  // Two coach marks, then the popup and why the place isn't known.
  const dialogs = page.getByRole('dialog');
  // The last two may come in either order, so both patterns take either button.
  for (const name of ['我知道了', '我知道了', /^關閉|^知道了/, /^關閉|^知道了/]) {
    // A handle stays with this one button. A locator would go on to the button of the same name in
    // the next dialog, and the wait for it to hide would be for the wrong one.
    const button = await dialogs.getByRole('button', { name }).elementHandle();
    await expect.poll(() => dialogs.count()).toBe(1);
    await button!.tap();
    await button!.waitForElementState('hidden');
  }
  expect(app.errors).toEqual([]);
});

it('lets pages of the platform know who signs in, and others not', async () => {
  const { mobile, password } = testAccounts.homeOwner;
  const page = await openWebPage(`${app.url}decorationfrom?type=generic`);
  await tapInside(page, web(page).getByRole('button', { name: '馬上估價' }));
  await tapInside(page, web(page).getByRole('button', { name: '登入，保留收藏與對話' }));
  const form = page.getByRole('tabpanel', { name: '用戶登入' });
  await form.getByRole('checkbox').check();
  await form.getByLabel('帳號').fill(mobile);
  await form.getByRole('button', { name: '帳號密碼登入' }).tap();
  await form.getByLabel('密碼', { exact: true }).fill(password);
  await form.getByRole('button', { name: '登入', exact: true }).tap();
  await web(page).getByText('已登入').waitFor();

  const askForToken = () =>
    runInside(page, () => {
      const scope = window as unknown as Record<string, { postMessage(name: string): void } | undefined>;
      return new Promise((resolve) => {
        Object.assign(window, { page: { onToken: resolve } });
        // The message is the name of the function to call with the token. Where the window has no
        // getToken, nothing is sent and the timer answers.
        scope.getToken?.postMessage('page.onToken');
        // A promise keeps its first result, so 'nothing' counts only if no token has come within
        // half a second.
        setTimeout(resolve, 500, 'nothing');
      });
    });
  // 'nothing' has seven characters and can't match, as the pattern asks for at least forty.
  expect(await askForToken()).toMatch(/^[\w-]{40,}$/);
  await page
    .context()
    .route('https://outside.example/**', (route) =>
      route.fulfill({ contentType: 'text/html; charset=utf-8', body: '<h1>別人的網站</h1>' }),
    );
  await runInside(page, () => location.assign('https://outside.example/'));
  await web(page).getByText('別人的網站').waitFor();
  // The same question in the same frame, now at another origin, must get no token.
  expect(await askForToken()).toBe('nothing');
  await page.getByRole('heading', { name: 'outside.example' }).waitFor();
  await page.getByRole('button', { name: '在瀏覽器中開啟' }).waitFor();
});

it('keeps what was typed on a web page, and brings a page that failed by itself', async () => {
  const page = await openWebPage(`${app.url}decorationfrom?type=generic`);
  const size = web(page).getByLabel('室內坪數');
  await size.fill('40');
  // Only the first answer for this address fails, so the tap on the retry text brings the terms.
  await app.order({ path: 'notice/250', status: 500, body: {} });
  await runInside(page, () => location.assign('/notice/250'));
  await page.getByText('請求錯誤，請重試').tap();
  await web(page).getByRole('heading', { name: '服務條款' }).waitFor();
  await page.getByRole('button', { name: '返回' }).tap();
  // A form loaded anew would be empty; the 40 shows that the page was kept while another lay in
  // front.
  expect(await size.inputValue()).toBe('40');

  await page.context().setOffline(true);
  // The wait begins before the step that leads to the failed request, as an event that has already
  // passed would be missed.
  const isNoticed = page.waitForEvent('requestfailed', (request) => request.url().includes('current_time'));
  await runInside(page, () => location.assign('/notice/253'));
  await page.getByText('請求錯誤，請重試').waitFor();
  // The line may come back only after the app has met its absence; otherwise the recovery without
  // a tap would not be tested.
  await isNoticed;
  await page.context().setOffline(false);
  await web(page).getByRole('heading', { name: '隱私權政策' }).waitFor();
});

it('brings up a login page that lies below a web page', async () => {
  const page = await app.open();
  await bar(page).getByText('靈感集').tap();
  const terms = page.getByText('「服務條款」').first();
  await terms.tap();
  await web(page).getByRole('heading', { name: '服務條款' }).waitFor();
  await runInside(page, () => {
    const scope = window as unknown as Record<string, { postMessage(name: string): void }>;
    scope.userSign.postMessage('page.onSign');
  });
  // These terms stand on the login page, so it has come up from below. The first step back returns
  // to the web page, and the second leaves both.
  await terms.waitFor();
  await page.goBack();
  await web(page).getByRole('heading', { name: '服務條款' }).waitFor();
  await page.goBack();
  await view(page).waitFor({ state: 'detached' });
  await expect.poll(() => terms.count()).toBe(0);
});

it('opens articles on their own page, shares what is shown, and walks back through the web pages', async () => {
  const page = await openWebPage(`${app.url}ai-service.html`);
  const title = page.getByRole('heading', { level: 1 }).first();
  await tapInside(page, web(page).getByRole('link', { name: '服務條款' }));
  await expect.poll(() => title.textContent()).toBe('服務條款');
  // This address belongs to an article, so it has to open the app's own page instead of loading in
  // the frame.
  await runInside(page, () => location.assign('/article/12?from=web'));
  const screens = async () => JSON.stringify(await app.records('analytics'));
  await expect.poll(screens).toContain('ArticleDetailPage');
  await page.goBack();
  const share = page.getByRole('button', { name: '分享' });
  await expect.poll(() => share.count()).toBe(1); // the article has one as well
  await share.tap();
  await page.getByRole('button', { name: '複製鏈接' }).tap();
  await page.getByText('複製成功').waitFor();
  // The link is that of the page now shown, not of the one the popup opened, with its source
  // added.
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(
    `${app.url}notice/250?utm_source=android`,
  );
  await page.getByRole('button', { name: '返回' }).first().tap();
  await expect.poll(() => title.textContent()).toBe('智慧客服');
  await tapInside(page, web(page).getByRole('button', { name: '回到 App' }));
  await view(page).waitFor({ state: 'detached' });
});

it('keeps the back key right after an outside site has taken steps of its own', async () => {
  const page = await openWith({
    ...text,
    open_app_params: { page_type: 800, jump_url: 'https://outside.example/1' },
  });
  await page.context().route('https://outside.example/**', (route) => {
    // The path gives the number of the step: '/1' becomes 1, and its page links to '/2'.
    const step = Number(new URL(route.request().url()).pathname.slice(1));
    return route.fulfill({
      contentType: 'text/html; charset=utf-8',
      body: `<a href="/${step + 1}">第 ${step} 頁</a>`,
    });
  });
  await page.getByRole('button', { name: '去看看' }).tap();
  await tapInside(page, web(page).getByText('第 1 頁'));
  await tapInside(page, web(page).getByText('第 2 頁'));
  await web(page).getByText('第 3 頁').waitFor();
  // One step back goes from the third page to the second, while the close button below leaves the
  // web pages at once.
  await page.getByRole('button', { name: '返回' }).tap();
  await web(page).getByText('第 2 頁').waitFor();
  await page.getByRole('button', { name: '關閉', exact: true }).tap();
  await view(page).waitFor({ state: 'detached' });

  await bar(page).getByText('靈感集').tap();
  const closeLogin = page.getByRole('button', { name: '關閉', exact: true });
  await closeLogin.waitFor();
  // Steps inside a frame go into the same history as those of the app. If one of them were left
  // over, this step back would use it up and the login page would stay.
  await page.goBack();
  await closeLogin.waitFor({ state: 'detached' });
  await bar(page).getByText('首頁').waitFor();
  expect(app.errors).toEqual([]);
});
