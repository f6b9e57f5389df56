/*
 * Leads a signed-in home owner through the app in Firefox and then in WebKit, against one server
 * that is started before both runs and closed after them. Each run puts a prepared local storage
 * in place, then passes through a chat, the pictures and two pages with films. The steps build on
 * one another: a goBack leaves what the taps before it have opened, so a tap added in between
 * needs its own way back.
 */
import { afterAll, beforeAll, it } from 'vitest';
import { hasOtherBrowsers, OtherBrowser } from './other_browser';
import { pastFirstStart, serveApp } from './walk';

let server: Awaited<ReturnType<typeof serveApp>>;
beforeAll(async () => {
  server = await serveApp();
});
afterAll(() => server.close());

// One after the other: both are the same person, in the same chat.
it.for(['Firefox', 'WebKit'] as const)(
  'leads to a company, a chat with it, pictures and a film over the whole screen, and back, in %s',
  async (kind, { expect, skip, onTestFinished }) => {
    skip(!hasOtherBrowsers, 'Firefox and WebKit are not installed');
    const browser = await OtherBrowser.open(kind);
    onTestFinished(browser.close);
    const url = server.resolvedUrls!.local[0];
    // Local storage belongs to an origin, so the browser has to be at this server before it can
    // store anything. A picture gives it the origin without starting the app, which would
    // otherwise begin with empty storage.
    await browser.goTo(`${url}favicon.png`);
    await browser.store((await pastFirstStart(url, 'homeOwner')).origins[0].localStorage);
    await browser.goTo(url);

    await browser.tap('找設計師');
    await browser.tap('沐嶼室內設計');
    await browser.tap('在線諮詢');
    for (const _ of ['the company', 'more to send']) await browser.tap('我知道了');
    await browser.tap('發送'); // the profile that is offered
    await browser.tap('訊息');
    await browser.type(`您好，${kind}！`);
    await browser.tap('發送');
    await browser.waitFor(`您好，${kind}！`);
    await browser.goBack();
    await browser.waitFor('在線諮詢');
    await browser.goBack();

    await browser.tap('靈感集');
    const [x, y] = await browser.waitFor('新建靈感集');
    expect(await browser.colorAt(x, y - 14)).toEqual([37, 196, 137]); // the button's own, above its text

    await browser.tap('首頁');
    await browser.tap('看圖');
    await browser.tap('客廳現代風黑色');
    await browser.tap('廚房');
    await browser.waitFor('廚房 · 1');
    await browser.turnPage('x');
    await browser.waitFor('餐廳 · 1');
    await browser.turnPage('y');
    await browser.waitFor('石頭的溫度');
    await browser.turnPage('y');
    await browser.waitFor('長廊裡的慢生活');
    await browser.tap('更多作品');
    await browser.goBack();
    await browser.waitFor('長廊裡的慢生活');
    await browser.goBack();
    await browser.goBack();
    await browser.waitFor('看圖');

    await browser.goTo(`${url}?page_type=301&page_id=4`);
    // Without a video in the document this gives undefined, which is neither true nor false, so
    // both polls also prove that the film is there.
    const isResting = () => browser.evaluate(() => document.querySelector('video')?.paused);
    await expect.poll(isResting, { timeout: 20_000 }).toBe(false);
    await browser.tap('查看全部'); // this page lies over the film
    await expect.poll(isResting, { timeout: 5000 }).toBe(true);

    await browser.goTo(`${url}?page_type=204&page_id=4`);
    if (kind === 'Firefox') await browser.tap('播放'); // it lets no film begin by itself
    await browser.waitFor('全螢幕');
    // The film goes on: its page is still the one that got this mark.
    const marks = () => browser.evaluate(() => (frames[0].name += '|'));
    // Leaves the first mark. A frame made anew for the whole screen would not carry it, and the
    // second call could not end at two.
    await marks();
    await browser.tap('全螢幕');
    await browser.waitFor('退出全螢幕');
    expect(await marks()).toBe('||');
    await browser.goBack();
    await browser.waitFor('全螢幕');
    await browser.goBack();
    await browser.waitFor('首頁');
  },
);
