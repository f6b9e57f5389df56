/*
 * Drives a member's own pages in a browser, by taps on what is shown, and checks what the app
 * answers. Before each walk a new page opens and goes to the 我的 tab; afterwards the walk fails if
 * `app.errors` holds anything. The helpers read the shared `page` when they are called, so they
 * act on the page of the walk that is running. Failures are arranged with `app.order` before the
 * tap that meets them, and `restart` separates what was really kept from what was only on the
 * screen.
 */
import { testAccounts } from '@atrio/platform/test_settings';
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { beginWalks, signIn } from './walk';

const { homeOwner, designer } = testAccounts;

const app = await beginWalks();

let page: Page;
beforeEach(async () => {
  page = await app.open({ permissions: ['notifications'] });
  await openMine();
});
afterEach(() => expect(app.errors).toEqual([]));

const openMine = () => page.getByRole('navigation').getByText('我的').tap();
/**
 * Exact, because a part of a name would match too: 編輯 would also find a heading such as 編輯個資.
 */
const title = (name: string) => page.getByRole('heading', { name, exact: true });
/**
 * Finds a button by any part of its name. Where one name is part of another, as 清理 is of 清理圖片暫存,
 * the walks add `last()` or ask for the exact name.
 */
const button = (name: string) => page.getByRole('button', { name });
const back = async (from: string) => {
  // Pages beneath stay in the document with their own 返回, so the last one belongs to the page in
  // front.
  await page.getByRole('button', { name: '返回' }).last().tap();
  // Until the old heading is gone, the next tap could still meet the page that is leaving.
  await title(from).waitFor({ state: 'detached' });
};
const toast = (text: string) => page.getByRole('status').getByText(text).waitFor();
/** What stays is on the phone or with the platform. */
const restart = async () => {
  await page.reload();
  await openMine();
};
/**
 * Takes the first code listed for the number, so `app.codes()` has to list the newest first. With
 * none for it, `code` is read from undefined and the walk fails there.
 */
const lastCode = async (to: string) =>
  (await app.codes()).find((code: { to: string }) => code.to === to).code as string;

/** Asks for a one-time code in the form in front, and fills it in. */
async function enterCode(to: string) {
  await button('發送').last().tap();
  // A countdown such as `59 S` shows that the code was asked for; read sooner, `lastCode` could
  // find none or an older one.
  await page.getByText(/^\d+ S$/).waitFor();
  await page.getByLabel('驗證碼').fill(`${await lastCode(to)} `); // as it is copied from a message
}

it('keeps what a home owner changes, over a restart', async () => {
  // Signed out, this tap ends at the sign-in, so the same button is tapped again afterwards.
  await button('我看過的').tap();
  await signIn(page);
  await button('我看過的').tap();
  await back('我看過的');
  await button('客戶服務').tap();
  await page.frameLocator('iframe[sandbox]:visible').getByText('還是找不到答案？').waitFor();
  await page.goBack();
  await button('編輯個資').tap();
  await page.getByRole('button', { name: '暱稱' }).tap();
  await page.getByRole('textbox', { name: '暱稱' }).fill('阿 澄');
  await button('完成').tap();
  await toast('暱稱不能為特殊字符');
  await page.getByRole('textbox', { name: '暱稱' }).fill('阿澄與大餐桌的新家和兩隻貓');
  await button('完成').tap();
  await button('地區').tap();
  await button('台南市').tap();
  await button('完成').tap();
  await button('地區 台南市').waitFor();

  const choosePicture = async (source: string, buffer: Buffer) => {
    await button('頭像').tap();
    // Listening starts before the tap and is awaited after it; begun later, it could miss the
    // chooser.
    const chooser = page.waitForEvent('filechooser');
    await button(source).tap();
    await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer });
  };
  // Plain text under the name and type of a PNG: it can be chosen, and fails only when it is read
  // as a picture.
  await choosePicture('相冊', Buffer.from('no picture'));
  await toast('圖片無法讀取');
  const size = { width: 300, height: 200, channels: 3, background: '#25c489' } as const;
  await choosePicture('相機', await sharp({ create: size }).png().toBuffer());
  await title('編輯').waitFor();
  await button('完成').tap();
  await expect.poll(() => page.locator('main img[src*="/uploads/"]').count()).toBeGreaterThan(0);
  await back('個人資料');

  await button('我的評價').tap();
  // One review goes here; after the restart exactly two must be left.
  await page.getByRole('feed').getByRole('button').first().tap();
  await button('刪除').tap();
  await toast('刪除成功');
  await back('我的評價');

  await button('意見反饋').tap();
  await page.getByLabel('意見', { exact: true }).fill('想看更多老屋');
  await page.getByLabel('聯繫方式').fill(homeOwner.email);
  await button('提交').tap();
  await toast('請勾選服務條款');
  await page.getByRole('checkbox').check();
  await button('提交').tap();
  await title('意見反饋').waitFor({ state: 'detached' });

  await button('設置').tap();
  await button('清理圖片暫存').tap();
  await button('清理').last().tap();
  await page.getByText('0 M', { exact: true }).waitFor();
  expect(await page.locator('img[src]').count()).toBe(0); // those of the pages below
  await button('關於我們').tap();
  await toast('暫時無法打開應用商店');
  await button('推播通知').tap();
  const push = page.getByRole('switch');
  // The order meets one tap: the switch must fall back to `true`. The second tap gets through and
  // turns it off, which is what the restart has to find.
  await app.order({ path: 'v1/devices/switch_push', status: 500, body: { message: '維護中' } });
  await push.tap();
  await toast('維護中');
  expect(await push.getAttribute('aria-checked')).toBe('true');
  await push.tap();
  await toast('不再接收推播訊息');

  await restart();
  await page.getByText('阿澄與大餐桌的新家和').waitFor();
  await page.locator('main img[src*="/uploads/"]').waitFor();
  await button('我的評價').tap();
  await expect.poll(() => page.getByRole('feed').getByRole('button').count()).toBe(2);
  await back('我的評價');
  await button('意見反饋').tap();
  await button('反饋記錄').tap();
  await page.getByText('想看更多老屋').waitFor();
  await back('反饋記錄');
  await back('意見反饋');
  await button('設置').tap();
  await button('推播通知').tap();
  await expect.poll(() => push.getAttribute('aria-checked')).toBe('false');
});

it('asks again for a consent that didn’t arrive, and for the number without which no home is sent to companies', async () => {
  await app.order({ path: 'api/user/popboxs', method: 'GET', body: { data: { is_show: true } } });
  // Refuses the first consent that is sent, so the dialog has to stay; the second 同意 gets through
  // and closes it.
  await app.order({ path: 'api/user/popboxs', method: 'POST', status: 500, body: { message: '維護中' } });
  const names = { region_cn: '台北市', kind_cn: '新成屋', room_cn: '3房', hall_cn: '2廳', bath_cn: '2衛' };
  const home = { id: 1, size: 32, budget_value: 220, ...names };
  // The home comes without a name or a phone number, and `always` keeps that answer for each read
  // until `cancelOrders`.
  const withoutNumber = { body: { data: [home] }, times: 'always' } as const;
  await app.order({ path: 'api/newUserProfiles', method: 'GET', ...withoutNumber });
  await page.getByText('請登錄').tap();
  await signIn(page);
  await button('取消').tap();
  await button('確定重選').tap();
  await button('同意').tap();
  await toast('請仔細閱讀且同意相關服務條款');
  await page.getByRole('checkbox').check();
  await button('同意').tap();
  await toast('維護中');
  await button('同意').tap();
  await title('會員約定條款修訂通知').waitFor({ state: 'detached' });

  await button('發送需求').first().tap();
  await page.getByRole('checkbox').first().check();
  await page.getByRole('button', { name: '發送', exact: true }).tap();
  await toast('請填寫行動電話及稱呼');
  // From here the platform answers for itself again; with the order still in place, the home would
  // go on lacking the number that is saved next.
  await app.cancelOrders();
  await page.getByLabel('正式稱呼').fill('陳小姐');
  await page.getByLabel('手機號').fill(homeOwner.mobile);
  await button('保存並發送').tap();
  await toast('已發送');
});

it('tells members what others and the platform have to say, and counts it until it is seen', async () => {
  await page.goto(`${app.url}?page_type=500`);
  await button('立即登入').tap();
  await signIn(page);
  await page.getByText('回覆了你的評論').first().waitFor();
  const tabs: [string | RegExp, string][] = [
    ['推播 3', '小宅不小：不到二十坪的好日子'],
    ['通知 3', '設計公司找不到你'],
    ['私訊', '已回復(3)'],
    [/^訊息 \d$/, '木晨小宅研究室'], // companies may have written meanwhile
  ];
  for (const [name, row] of tabs) {
    // Where the name holds a count, a wrong number already fails here, before the tap.
    await page.getByRole('tab', { name }).tap();
    await page.getByText(row).last().waitFor();
  }
  // An exact name has no room for a number: 推播 3 no longer matches, so the count must have gone.
  for (const name of ['推播', '通知']) await page.getByRole('tab', { name, exact: true }).waitFor();
});

it('changes the password; a deleted account is gone, also from the phone', async () => {
  await page.getByText('請登錄').tap();
  await signIn(page);
  await button('設置').tap();
  await button('帳戶安全').tap();
  await button('修改密碼').tap();
  await page.getByLabel('行動電話').fill(homeOwner.mobile);
  await enterCode(homeOwner.mobile);
  await page.getByLabel('設置密碼').fill('big-table');
  await page.getByLabel('再次輸入密碼').fill('big-tabel');
  await button('完成').tap();
  await toast('兩次密碼不一致');
  await page.getByLabel('再次輸入密碼').fill('big-table');
  await button('完成').tap();
  await toast('密碼修改成功');

  await button('設置').tap();
  await button('登出').tap();
  await page.getByText('請登錄').tap();
  await signIn(page, 'big-table');

  await button('設置').tap();
  await button('帳戶安全').tap();
  await button('註銷帳戶').tap();
  await button('下一步').tap();
  await enterCode(homeOwner.mobile);
  await page.getByLabel('驗證碼').press('Enter'); // as good as the button
  await button('確定註銷').tap();
  await toast('你的賬戶已刪除');
  expect(await page.getByRole('navigation').locator('[aria-current]').innerText()).toContain('首頁');
  // The whole storage becomes one string, so the three names are found whether they are keys or
  // parts of a value.
  const stored = await page.evaluate(() => JSON.stringify(localStorage));
  expect(stored).not.toMatch(/accessToken|user_info|ChatOutbox/);

  await restart();
  await page.getByText('請登錄').tap();
  await signIn(page, 'big-table', { isRefused: true });
  await toast('帳號或密碼不正確');
});

it('takes a number over only with its code; who unbinds an outside account is signed out', async () => {
  await page.getByText('請登錄').tap();
  await page.getByRole('checkbox').first().check();
  const opening = page.waitForEvent('popup');
  await page.getByAltText('Google').tap();
  await (await opening).getByText('林雅婷').click();
  await button('跳過').tap();

  await button('設置').tap();
  await button('帳戶安全').tap();
  await button('電話驗證 未驗證').tap();
  // The number belongs to the designer's account, not to the one signed in through Google: after
  // the code, 解除綁定 has to be confirmed before it moves over.
  await page.getByLabel('行動電話').fill(designer.mobile);
  await enterCode(designer.mobile);
  await button('提交').tap();
  await button('解除綁定').tap();
  await toast('重新綁定手機號成功');
  await button('電話驗證 已驗證').waitFor();

  await restart();
  await button('設置').tap();
  await button('帳戶安全').tap();
  await button('電話驗證 已驗證').waitFor();
  await back('帳戶安全');
  const asking = page.waitForEvent('popup');
  await button('解除Google綁定').tap();
  await (await asking).getByText('林雅婷').click();
  await page.getByText('請登錄').waitFor();
  await title('設置中心').waitFor({ state: 'detached' });
  await expect.poll(() => page.getByRole('tabpanel', { name: '用戶登入' }).count()).toBe(0);
});
