/*
 * Walks one signed-in designer through the app: figures, a new post, its change and deletion, a
 * draft, and the way out. The tests share `page`, opened once in `beforeAll`, and each goes on
 * where the one before it left the app, so their order matters. The post that the second test
 * publishes is the one that the third edits and deletes, and the sign-out has to come last. Faults
 * of the network are ordered from `app` just before the step that is to meet them.
 */
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { beforeAll, expect, it } from 'vitest';
import { beginWalks, drawFinger, signIn } from './walk';

const app = await beginWalks();
let page: Page;
beforeAll(async () => {
  page = await app.open({ user: 'designer', isLasting: true });
  await page.getByRole('navigation').getByText('我的').tap();
});

/**
 * Several buttons may match, as when a dialog lies over a page; `last()` takes the latest in the
 * document instead of failing on more than one. With a RegExp, `exact` has no effect.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const title = (name: string) => page.getByRole('heading', { name, exact: true, level: 1 });
const toast = (text: string) => page.getByRole('status').getByText(text).waitFor();

/**
 * Red grows by 25 with the index, so the pictures differ: 1 gives 25 and 9 gives 225. From 11 on
 * it would pass 255.
 */
const draw = async (index: number) => ({
  name: `${index}.jpg`,
  mimeType: 'image/jpeg',
  buffer: await sharp({
    create: { width: 400, height: 300, channels: 3, background: { r: index * 25, g: 140, b: 120 } },
  })
    .jpeg()
    .toBuffer(),
});

/** What a home owner sees first of all news from building sites. */
async function latestNews(): Promise<string> {
  // This is polled further down, so each call opens a phone of its own, without a user, and closes
  // its context when it has read the text.
  const phone = await app.open();
  await phone.getByRole('navigation').getByText('找設計師').tap();
  await phone.getByRole('button', { name: /^施工動態 / }).tap();
  const news = phone.getByRole('article').filter({ hasText: /\d 更新/ });
  const text = await news.first().innerText();
  await phone.context().close();
  return text;
}

it('tells how the company does, for the period that was chosen, and mails it', async () => {
  const board = page.getByRole('region', { name: '數據' });
  // `parseInt` takes the digits in front. Text without them gives NaN, which is not greater than
  // 0, so the first poll goes on until a figure stands there.
  const visits = async () => Number.parseInt(await board.getByText('主頁到訪').innerText(), 10);
  await expect.poll(visits).toBeGreaterThan(0);
  const ofWeek = await visits();
  await button('近7日數據').tap();
  await button('近14日數據').tap();
  await expect.poll(visits).toBeGreaterThan(ofWeek);

  await button('近14日數據').tap();
  await button('導出數據').tap();
  await button('近7日數據').tap();
  await toast('發送成功');
  // `toMatchObject` also compares the length of an array: exactly one mail, for the 7 days tapped
  // after the export, not for the 14 that the board showed.
  expect(await app.records('mail')).toMatchObject([{ data: { to: 'design@example.com', days: 7 } }]);

  // On a low screen it scrolls, also by a finger on the notices.
  const shown = page.getByRole('region', { name: '公告' });
  await page.setViewportSize({ width: 375, height: 500 });
  // Measured after the change of height, because the finger starts from here. It moves up by 150
  // pixels, of which more than 50 must arrive as scrolling.
  const { x, y } = (await shown.boundingBox())!;
  await drawFinger(page, [x + 50, y + 10], [x + 50, y - 140]);
  await expect.poll(async () => (await shown.boundingBox())!.y).toBeLessThan(y - 50);
  await page.setViewportSize({ width: 375, height: 812 });

  const tip = button(/成交機會高三倍/);
  await tip.tap();
  await title('一小時內回覆，成交機會高三倍').waitFor();
  await page.goBack();
});

it('publishes nine photos of a new case over a bad connection, which home owners see', async () => {
  await button('發佈動態').tap();
  await page.getByLabel('分享內容').fill('今天拆除完成，明天開始配管。');
  // The waiting has to begin before the tap, or the event could pass unheard.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button('添加圖片').tap()]);
  await chooser.setFiles(await Promise.all([1, 2, 3, 4, 5, 6, 7, 8, 9].map(draw)));
  await page.getByAltText('圖片9').waitFor();
  await expect.poll(() => button('添加圖片').count()).toBe(0);

  await app.order({ path: 'v1/construction_cases', status: 500, body: {} });
  await button(/施工案場/).tap();
  await button('請求錯誤，請重試').tap();
  await button(/四樓鄭宅/).waitFor();
  await button('新增案場').tap();
  await page.getByLabel('案場名稱').fill('安和路張宅');
  for (const row of ['裝修地區', '房屋格局']) {
    // The value that the picker offers is taken as it is. Without the wait for `detached`, the
    // next round could tap the 確認 of a picker that is still closing.
    await button(new RegExp(row)).tap();
    await button('確認').tap();
    await button('確認').waitFor({ state: 'detached' });
  }
  await page.getByLabel('房屋坪數').fill('32.5');
  await button('完成').tap();
  await button(/施工案場.*安和路張宅/).waitFor();
  await button(/施工階段/).tap();
  await button('拆除工程').tap();

  // The session ends just then: what was written outlasts it, and stands in the new one's list.
  await app.order({ path: 'api/images', status: 401, body: {} });
  await button('發佈').tap();
  await signIn(page, undefined, { who: 'designer' });

  await app.order({ path: 'api/images', isCut: true });
  await app.order({ path: 'v1/construction_progresses', method: 'POST', isCut: true });
  // One tap must do, although an upload and the POST are cut: the app has to repeat them by
  // itself.
  await button('發佈').tap();
  await toast('發佈成功');
  await expect.poll(latestNews, { interval: 1000 }).toContain('今天拆除完成');
});

it('changes a post and deletes it, both only when that is meant', async () => {
  await page.getByRole('tab', { name: '動態' }).tap();
  const post = button(/安和路張宅 \| 拆除工程/);
  // `button` ends in `last()` and could not count more than one, hence the plain locator. A POST
  // that was cut and repeated must not leave the post there twice.
  await expect.poll(() => page.getByRole('button', { name: /安和路張宅/ }).count()).toBe(1);
  const choose = async (action: string) => {
    await post.tap();
    await button('更多').tap();
    await button(action).tap();
  };
  await choose('編輯');
  await button('刪除圖片9').tap();
  await page.getByLabel('分享內容').fill('明天開始配管，請期待。');
  await button('發佈').tap();
  await toast('更新發佈成功');
  await button(/請期待/).waitFor();

  await choose('刪除');
  await button('取消').tap();
  await expect.poll(() => page.getByText('確認刪除動態?').count()).toBe(0);
  // After the refusal the post is still open, so `choose`, which starts by opening it from the
  // list, would not fit here.
  await button('更多').tap();
  await button('刪除').tap();
  await button('確認').tap();
  await toast('刪除成功');
  await post.waitFor({ state: 'detached' });
});

it('keeps a post that was begun when somebody goes back by mistake, or the phone closes the app', async () => {
  await button('發佈動態').tap();
  await page.getByLabel('分享內容').fill('還沒寫完');
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button('添加圖片').tap()]);
  await chooser.setFiles(await draw(1));
  await page.getByAltText('圖片1').waitFor();
  await page.goBack();
  await button('取消').tap();
  await page.reload();
  await page.getByRole('navigation').getByText('我的').tap();
  await button('發佈動態').tap();
  expect(await page.getByLabel('分享內容').inputValue()).toBe('還沒寫完');
  // An object URL ends with its document, so after the reload this one must have been made anew
  // from a picture that was kept.
  await expect.poll(() => page.getByAltText('圖片1').getAttribute('src')).toMatch(/^blob:/);
  await button('返回').tap();
  await button('確認').tap();
  await title('發佈動態').waitFor({ state: 'detached' });
});

it('leads through the settings out to the tabs of a home owner', async () => {
  await button('設置').tap();
  await button(/清除圖片暫存 \d+\.\d\d M/).tap();
  await button('清理').tap();
  await button('清除圖片暫存 0 M').waitFor();
  for (const name of ['推播', '修改密碼']) {
    await button(name).tap();
    await title(name).waitFor();
    await button('返回').tap();
    await title('設置').waitFor();
  }
  await button('登出帳號').tap();
  await page.getByRole('navigation').getByText('收藏夾').waitFor();
  await button(/請登錄/).waitFor();
  await expect.poll(() => page.getByText('銷售線索').count()).toBe(0);
});
