/*
 * Takes a visitor through the login page by its roles and labels, as a user finds them, against
 * one app that the tests here share. `askForMore` taps a members' tab, which brings up the login
 * page; one of the `enter…` helpers then fills in the form and submits it, and `loginPageIsGone`
 * tells that the sign-in went through. The helpers read the variable `page`, which is replaced
 * before each test, so they work only while a test runs. The later tests go beyond the ways in:
 * wrong entries, a session that ends, a message at the start, and two tabs at once.
 */
import { testAccounts } from '@atrio/platform/test_settings';
import type { Page } from 'playwright-core';
import { beforeEach, describe, expect, it } from 'vitest';
import { beginWalks } from './walk';

const { homeOwner, designer } = testAccounts;

const app = await beginWalks();

let page: Page;
// The locator helpers below look up `page` when they are called, so they follow to the new page of
// each test without being made again.
beforeEach(async () => {
  page = await app.open();
});

const bar = () => page.getByRole('navigation');
const current = () => bar().locator('[aria-current]').innerText();
const form = (tab = '用戶登入') => page.getByRole('tabpanel', { name: tab });
const loginPageIsGone = () => form().waitFor({ state: 'detached' });
/**
 * `exact` is needed because the form has other buttons whose names contain 登入, such as 帳號密碼登入 and
 * 驗證碼登入.
 */
const logIn = (tab?: string) => form(tab).getByRole('button', { name: '登入', exact: true }).tap();

/** Taps what only members may see, and ticks the terms of the login page that opens. */
async function askForMore(tab = '用戶登入') {
  await bar().getByText('靈感集').tap();
  await page.getByRole('tab', { name: tab }).tap();
  await form(tab).getByRole('checkbox').check();
}

async function askForCode(tab: string, account: string) {
  await form(tab).getByLabel('帳號').fill(account);
  await form(tab).getByRole('button', { name: '發送' }).tap();
  // The countdown, such as "59 S", shows that the request for a code went through; the platform's
  // list is read only after it. If nothing was sent to the account, `find` answers undefined and
  // the test fails right here.
  await form(tab)
    .getByText(/^\d+ S$/)
    .waitFor();
  return (await app.codes()).find(({ to }: { to: string }) => to === account).code as string;
}

async function enterCode(tab: string, account: string) {
  // The argument of `fill` is awaited first, so the account is entered and the code requested
  // before the code's own field is touched.
  await form(tab)
    .getByLabel('驗證碼')
    .fill(await askForCode(tab, account));
  await logIn(tab);
}

async function enterPassword(tab: string, account: string, password: string) {
  await form(tab).getByLabel('帳號').fill(account);
  // Switches the form from codes to passwords; the password field is looked for only afterwards.
  // What was entered as the account stays.
  await form(tab).getByRole('button', { name: '帳號密碼登入' }).tap();
  await form(tab).getByLabel('密碼', { exact: true }).fill(password);
  await logIn(tab);
}

/** Chooses an account in the outside service's window; the phone number it then asks for can wait. */
async function enterOutside(service: string) {
  // Listening starts before the tap, or a window that opens quickly would be missed.
  const opening = page.waitForEvent('popup');
  await form().getByAltText(service).tap();
  await (await opening).getByText('林雅婷').click();
  await loginPageIsGone();
  await page.goBack();
}

describe('every way in leads on to what was tapped, and holds over a reload', () => {
  // A row holds its name, the tab of the login page, the way in and the navigation tab where the
  // user ends up. The ways in are wrapped in functions because `page` has no value yet when the
  // table is built.
  it.each<[string, string, () => Promise<void>, string]>([
    ['a phone and a code', '用戶登入', () => enterCode('用戶登入', homeOwner.mobile), '靈感集'],
    [
      'a phone and a password',
      '用戶登入',
      () => enterPassword('用戶登入', homeOwner.mobile, homeOwner.password),
      '靈感集',
    ],
    ['an e-mail and a code', '設計師登入', () => enterCode('設計師登入', designer.email), '我的'],
    [
      'an e-mail and a password',
      '設計師登入',
      () => enterPassword('設計師登入', designer.email, designer.password),
      '我的',
    ],
    ['Google', '用戶登入', () => enterOutside('Google'), '靈感集'],
    ['Facebook', '用戶登入', () => enterOutside('Facebook'), '靈感集'],
  ])('%s', async (_, tab, enter, goal) => {
    await askForMore(tab);
    await enter();
    await loginPageIsGone();
    await expect.poll(current).toContain(goal);
    // The bar's text after the reload has to equal the text from before it, so a user who was
    // forgotten would show up as different tabs.
    const tabs = await bar().innerText();
    await page.reload();
    await expect.poll(() => bar().innerText()).toBe(tabs);
    await bar().getByText(goal).tap();
    await expect.poll(current).toContain(goal);
    // Tapping the members' tab again must not bring back the login page.
    await expect.poll(() => page.getByRole('tab', { name: tab }).count()).toBe(0);
    expect(app.errors).toEqual([]);
  });
});

it('says what is wrong, and keeps what was entered', async () => {
  await askForMore();
  await enterPassword('用戶登入', homeOwner.mobile, 'rainy-home');
  await page.getByText('帳號或密碼不正確').waitFor();

  // Back to the form for codes, with the password attempt behind it.
  await form().getByRole('button', { name: '驗證碼登入' }).tap();
  const code = await askForCode('用戶登入', '0955123123');
  // The real code is fetched just to be sure of entering another one: if it happens to be 000000,
  // a plain 1 is entered.
  await form()
    .getByLabel('驗證碼')
    .fill(code === '000000' ? '1' : '000000');
  await logIn();
  await page.getByText('驗證碼不正確').waitFor();

  // From here on the sign-in call fails inside the browser, before it reaches the platform, as if
  // there were no connection.
  await page.context().route('**/v1/authorizations', (route) => route.abort('connectionrefused'));
  await logIn();
  await page.getByText('網絡連接異常').waitFor({ timeout: 15_000 });
  expect(await form().getByLabel('帳號').inputValue()).toBe('0955123123');
});

it('forgets the user when the platform ends the session', async () => {
  // Sorting puts `accessToken` before `user_info`, which the first pattern below relies on. The
  // second pattern names them as alternatives, so it fails if either is left.
  const stored = () => page.evaluate(() => Object.keys(localStorage).sort().join());
  // The last call of a sign-in, answered when the login page is long gone.
  await app.order({ path: 'v1/new_albums_sync', delay: 1500, status: 401, body: { message: '請先登入' } });
  await askForMore();
  await enterPassword('用戶登入', homeOwner.mobile, homeOwner.password);
  await loginPageIsGone();
  // This has to be seen within the 1.5 seconds that the refusal is held back; it proves that there
  // was something to forget.
  await expect.poll(stored).toMatch(/accessToken.*user_info/);

  // The late 401 brings the login page back without a tap.
  await form().waitFor();
  await expect.poll(stored).not.toMatch(/accessToken|user_info/);
  expect(await form().getByLabel('帳號').inputValue()).toBe('');

  // A visitor again, also to the platform, and no longer among the user's boards.
  await page.getByRole('button', { name: '關閉', exact: true }).tap();
  await expect.poll(current).toContain('我的');
  // The request is awaited from before the tap that causes it. Its headers are keyed in lower
  // case, and a visitor's request carries no authorization at all.
  const asking = page.waitForRequest('**/api/user/notifications/stats*');
  await bar().getByText('首頁').tap();
  expect((await asking).headers().authorization).toBeUndefined();
});

it('opens the page of a message that starts the app after the sign-in, once a session has ended', async () => {
  const permissions = ['notifications'];
  // Opening a picture puts the tab on the app's origin as a signed-in user without starting the
  // app, so that the session can end before the first start.
  const member = await app.open({ user: 'homeOwner', address: 'favicon.png', permissions });
  await app.reset(); // ends the session
  // The message travels in the part after the #, percent-encoded because JSON has quotes and
  // braces.
  await member.goto(`${app.url}#push=${encodeURIComponent('{"type":"503"}')}`);
  // All else has begun: messages reach the phone.
  await expect.poll(() => app.push({ title: '新的作品', type: 200 })).toBe(1);
  // The sign-in lies in front; the page that the message asks for comes once it is closed.
  await member.getByRole('button', { name: '關閉', exact: true }).tap();
  await member.getByText('私訊').waitFor();
});

it('signs all tabs of a browser in and out together', async () => {
  // A second page of the same context shares its storage with the first, like two tabs of one
  // browser.
  const other = await page.context().newPage();
  await other.goto(app.url);
  await other.getByRole('navigation').getByText('我的').tap();
  await other.getByText('請登錄').waitFor();

  await page.bringToFront();
  await askForMore('設計師登入');
  await enterPassword('設計師登入', designer.email, designer.password);
  await loginPageIsGone();
  await other.bringToFront();
  await other.getByText('銷售線索').waitFor();
  await other.getByRole('button', { name: '設置' }).tap();
  await other.getByRole('button', { name: '登出' }).tap();
  // This tab is neither reloaded nor tapped after the sign-out in the other one; it has to notice
  // by itself.
  await page.getByText('請登錄').waitFor();
  expect(app.errors).toEqual([]);
});
