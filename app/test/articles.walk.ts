/*
 * Reads articles in a browser as somebody would, and checks what comes back: pictures, films, the
 * directory, comments and likes. Each walk opens its own page at an address that names the kind
 * and number of what is shown. Locators are looked up anew at each use, and some are made to
 * follow a state: one that asks for 播放, or for an unpressed like, finds another button or waits
 * once that state has changed. Places on the screen are measured in pixels, and polled where
 * scrolling takes time.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginWalks, drawFinger, signIn } from './walk';

const app = await beginWalks();

/**
 * The distance from the top of the viewport to the heading, in whole pixels, so small fractions
 * matter less when two are compared. A heading that isn't visible has no box, and the walk fails.
 */
const heightOf = async (page: Page, heading: string) =>
  Math.round((await page.getByRole('heading', { name: heading, exact: true }).boundingBox())!.y);

it('reads a guide: its table, pictures and films, and others that it leads to', async () => {
  const page = await app.open({ address: '?page_type=405&page_id=4' });
  const table = page.getByRole('table');
  await table.scrollIntoViewIfNeeded();
  expect(await table.getByRole('row').last().getByRole('cell').allInnerTexts()).toEqual([
    '清運\n含樓層搬運',
    '一式',
  ]);

  await page.getByRole('button', { name: '風比窗重要' }).tap();
  const counter = page.getByText(/^\d+ \/ \d+$/);
  // The viewer must open at the picture that was tapped, the second one, and not at the first.
  expect(await counter.textContent()).toMatch(/^2 \//);
  await page.getByRole('button', { name: '關閉', exact: true }).tap();
  await counter.waitFor({ state: 'detached' });

  // A film plays where it is, then over the whole screen; the back key leads back to the text.
  const film = page.getByRole('button', { name: '播放', exact: true }).first();
  await film.scrollIntoViewIfNeeded();
  await film.tap();
  // Matches both names, so the films keep their places in the list whatever they do.
  const films = page.getByRole('button', { name: /^(播放|暫停)$/ });
  const states = () => films.evaluateAll((all) => all.map(({ ariaLabel }) => ariaLabel));
  await expect.poll(states).toEqual(['暫停', '播放']);
  await film.tap(); // the next one, which silences the first
  await expect.poll(states).toEqual(['播放', '暫停']);
  await page.getByRole('button', { name: '全螢幕', exact: true }).first().tap();
  const large = page.getByRole('dialog').getByRole('button', { name: '退出全螢幕' });
  await large.waitFor();
  // The other one doesn't talk on beneath until its end.
  await expect.poll(states, { timeout: 4000 }).toEqual(['播放', '播放']);
  // It lies on its side there, and a finger still finds another place in it.
  const slider = page.getByRole('dialog').getByRole('slider');
  const track = (await slider.boundingBox())!;
  // Turned on its side, the slider runs down the screen: a share of it is a share of its height,
  // 12 pixels in from its left edge. 0.2 is a fifth of the way down.
  const at = (share: number): [number, number] => [track.x + 12, track.y + share * track.height];
  await drawFinger(page, at(0.2), at(0.6));
  await expect.poll(async () => Number(await slider.inputValue())).toBeGreaterThan(5);
  await page.goBack();
  await large.waitFor({ state: 'detached' });

  // Another article opens again where it was left.
  const link = page.getByRole('link', { name: /^開箱｜/ });
  await link.tap();
  const company = page.getByRole('region', { name: '本公司整屋案例' });
  await company.scrollIntoViewIfNeeded();
  // Noted before leaving; on the second visit the heading must come to rest at the same height.
  const height = await heightOf(page, '本公司整屋案例');
  await page.goBack();
  await link.tap();
  await expect.poll(() => heightOf(page, '本公司整屋案例')).toBe(height);
  expect(app.errors).toEqual([]);
});

it('finds a picture of a home by the directory', async () => {
  const page = await app.open({ address: '?page_type=405&page_id=1' });
  const consult = page.getByRole('button', { name: '免費諮詢' }).last();
  expect(await consult.evaluate((button) => getComputedStyle(button).color)).toBe('rgb(255, 255, 255)');
  await page.getByRole('button', { name: '目錄' }).tap();
  const directory = page.getByRole('heading', { name: '目錄' });
  const title = '這個家的資料';
  await page.getByRole('button', { name: title, exact: true }).tap();
  await directory.waitFor({ state: 'detached' });
  // First waits for the scrolling to bring the heading up, then makes sure that it didn't go too
  // far: 55 would do, 45 would mean it had gone past.
  await expect.poll(() => heightOf(page, title)).toBeLessThan(60);
  expect(await heightOf(page, title)).toBeGreaterThanOrEqual(50);
  expect(app.errors).toEqual([]);
});

it('keeps what floats over an article clear of the company’s own button', async () => {
  const page = await app.open({ address: '?page_type=405&page_id=6' });
  const consult = page.getByRole('button', { name: '免費諮詢' }).last();
  const isClear = () =>
    consult.evaluate((button) => {
      const { right, top, height } = button.getBoundingClientRect();
      // Asks what lies on top at a point four pixels inside the right edge, at half height: for an
      // edge at 370, a top of 700 and a height of 40, that is (366, 720). Something floating above
      // would be found instead of the button.
      return document.elementFromPoint(right - 4, top + height / 2) === button;
    });
  await expect.poll(isClear).toBe(true);
  await page.getByRole('button', { name: '目錄' }).waitFor({ state: 'hidden' });
  await page.getByRole('button', { name: '算報價' }).waitFor();
  await page.getByRole('heading', { name: '留言內容' }).scrollIntoViewIfNeeded();
  await page.getByRole('button', { name: '目錄' }).waitFor();
});

it('says something, is answered, likes it and takes it back', async () => {
  const page = await app.open({ address: '?page_type=405&page_id=2' });
  const counts = page.getByRole('contentinfo');
  const commentCount = async () => Number(await counts.getByRole('button', { name: /^評論 \d/ }).innerText());
  await counts.waitFor();
  const before = await commentCount();

  await page.getByText('評論內容請勿留下個人資料').tap();
  await signIn(page);
  // Other dialogs can be open beneath, so the one with a text field is meant.
  const input = page.getByRole('dialog').filter({ has: page.getByRole('textbox') });
  const write = async (text: string) => {
    await input.getByRole('textbox').fill(text);
    await input.getByRole('button', { name: '發送' }).tap();
  };
  // What was written stays until it has arrived.
  await app.order({ path: 'api/comments', method: 'POST', status: 500, body: { message: '稍後再試' } });
  await write('這面牆是什麼顏色？');
  await page.getByText('稍後再試').waitFor();
  await page.goBack();
  await input.waitFor({ state: 'detached' });
  await page.getByText('評論內容請勿留下個人資料').tap();
  expect(await input.getByRole('textbox').inputValue()).toBe('這面牆是什麼顏色？');
  // It arrives, but the line breaks before anybody says so, also when the browser asks again: it stands there once.
  await app.order({ path: 'api/comments', method: 'POST', isLost: true, times: 2 });
  await input.getByRole('button', { name: '發送' }).tap();

  // All comments, the new one first.
  await page.getByRole('heading', { name: '評論' }).waitFor();
  await page.getByRole('region', { name: '留言內容' }).waitFor({ state: 'hidden' }); // the article shows it, too
  const comment = page.getByRole('main').getByRole('article').filter({ hasText: '這面牆是什麼顏色？' });
  await comment.getByRole('button', { name: /^留言/ }).tap();
  const answerIt = page.getByRole('dialog').getByRole('button', { name: '回覆', exact: true });
  // Two clicks in one go leave no time for a redraw between them. Were two inputs to open, `write`
  // would fail, since its locator has to match one textbox.
  await answerIt.evaluate((button: HTMLElement) => {
    button.click();
    button.click(); // of a nervous finger
  });
  await write('是燕麥色');
  await comment.getByText('是燕麥色').waitFor();
  await input.waitFor({ state: 'detached' });
  await comment.getByRole('button', { name: '讚' }).tap();
  await comment.getByRole('button', { name: '讚 1', pressed: true }).waitFor();

  await comment.getByText('是燕麥色').tap();
  const replies = page.getByRole('dialog').filter({ hasText: '條回覆' });
  const answer = replies.getByRole('article').filter({ hasText: '是燕麥色' });
  await answer.getByRole('button', { name: '回覆' }).tap();
  await write('謝謝！');
  await replies.getByText('回覆 @小澄: 是燕麥色').waitFor();
  await replies.getByRole('button', { name: '關閉', exact: true }).tap();

  await comment.getByRole('button', { name: /^留言/ }).tap();
  await page.getByRole('button', { name: '刪除' }).tap();
  await page.getByRole('button', { name: '是', exact: true }).tap();
  await comment.waitFor({ state: 'detached' });
  await page.getByRole('button', { name: '返回' }).last().tap();

  // Since the sign-in the page shows the user's own like of old.
  const like = counts.getByRole('button', { name: '點讚', pressed: true });
  const noLike = counts.getByRole('button', { name: '點讚', pressed: false });
  const likes = Number(await like.innerText());
  await like.tap();
  expect(Number(await noLike.innerText())).toBe(likes - 1);
  await page.waitForTimeout(1100); // a second tap within a second is taken for a nervous finger's
  await noLike.tap();
  expect(Number(await like.innerText())).toBe(likes);
  // Deleted with its two answers, the comment must leave the number as it was at the start.
  await expect.poll(commentCount).toBe(before);
  expect(app.errors).toEqual([]);
});

it('offers to try again when an article does not come', async () => {
  // One failure only: the retry asks again and gets the article.
  await app.order({ path: 'v1/app_article_detail/3', status: 500, times: 1 });
  const page = await app.open({ address: '?page_type=405&page_id=3' });
  await page.getByRole('button', { name: /重試/ }).tap();
  await page.getByText('作者：').waitFor();
  expect(app.errors).toEqual([]);
});

it.each([
  ['an article', 405, '找不到這篇文章'],
  ['a video', 204, '找不到這部影片'],
])('says why %s is gone', async (_what, type, reason) => {
  const page = await app.open({ address: `?page_type=${type}&page_id=99999` });
  await page.getByText(reason).waitFor();
  expect(app.errors).toEqual([]);
});
