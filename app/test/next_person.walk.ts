import { testAccounts } from '@atrio/platform/test_settings';
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { storedTexts } from './stored_texts';
import { reachField, type TypedField } from './typed_fields';
import { beginWalks, button } from './walk';

const app = await beginWalks();

const { userID, mobile, email } = testAccounts.homeOwner;

/** Stands in all that the first one types and gets, and in nothing else. */
const word = '葡萄柚';
const traces = new RegExp(`${word}|${mobile}`);

const search = { link: '?page_type=1000', way: [], field: '搜索' };
const feedback = { way: ['意見反饋'], field: '意見' };
const consultation = { link: '?page_type=301&page_id=1', way: ['請設計師聯絡我'], field: '補充訊息' };
const places: TypedField[] = [
  search,
  { link: '?page_type=301&page_id=2', way: ['在線諮詢', '關閉'], field: '訊息' },
  { link: '?page_type=405&page_id=4', way: [/評論內容/], field: '評論內容請勿留下個人資料' },
  feedback,
  consultation,
];

/** Each in a new run of the app: no code is there but that of its own page. */
async function take(page: Page, place: TypedField) {
  await page.goto(app.url + (place.link ?? ''));
  return reachField(page, place);
}

async function searchFor(page: Page, text: string) {
  await (await take(page, search)).fill(text);
  await page.keyboard.press('Enter');
}

/** Where something of the first one is kept. */
const kept = async (page: Page) =>
  (await storedTexts(page)).flatMap(([place, text]) => (traces.test(text) ? [place] : []));

/** All texts in the page, also those in fields and on pages beneath. */
const seen = (page: Page) =>
  page.evaluate(() =>
    [
      document.body.textContent,
      ...[...document.querySelectorAll('textarea, input')].map((it) => (it as HTMLInputElement).value),
    ].join('\n'),
  );

/** The first one types everywhere, searches, asks a company, and gets a message. */
async function leaveTraces(page: Page) {
  for (const place of places) await (await take(page, place)).fill(`${word}色的牆`);
  await button(page, /^屋況格局.*房/).waitFor(); // the platform knows their home
  await button(page, '諮詢').last().tap();
  await button(page, '同意').last().tap();
  await page.getByRole('heading', { name: '諮詢成功' }).waitFor();
  await searchFor(page, word);
  await expect.poll(() => app.push({ title: `給${word}`, type: 701, user_id: userID })).toBe(1);
  await expect
    .poll(() => kept(page))
    .toEqual(
      expect.arrayContaining(['file', 'notification', expect.stringContaining('searchKeywordRecent')]),
    );
}

/** Somebody who has never been here signs in. */
async function enter(page: Page) {
  const form = page.getByRole('tabpanel', { name: '用戶登入' });
  await form.getByRole('checkbox').check();
  const account = `09${Date.now() % 100_000_000}`.padEnd(10, '0');
  await form.getByLabel('帳號').fill(account);
  await form.getByRole('button', { name: '發送' }).tap();
  await form.getByText(/^\d+ S$/).waitFor();
  const { code } = (await app.codes()).find(({ to }: { to: string }) => to === account);
  await form.getByLabel('驗證碼').fill(code);
  await form.getByRole('button', { name: '登入', exact: true }).tap();
  await form.waitFor({ state: 'detached' });
}

it('leaves nothing for the next person, whoever ends the session, also in a second tab', async () => {
  const page = await app.open({ user: 'homeOwner', permissions: ['notifications'] });
  await page.evaluate(() => {
    for (const [name, value] of [
      ['ShowImGuide', 'false'],
      ['IM_TARGET_INFO_MASK', 'true'],
    ])
      localStorage.setItem(`CapacitorStorage.${name}`, value);
  });
  await leaveTraces(page);

  // The platform ends it, while something stands in both tabs.
  await (await take(page, feedback)).fill(word);
  const other = await page.context().newPage();
  await (await take(other, consultation)).fill(word);
  await page.getByLabel('聯繫方式').fill(email);
  await page.getByRole('checkbox').check();
  await app.order({ path: 'api/suggestions', status: 401, body: { message: '請先登入' } });
  await button(page, '提交').last().tap();
  await expect.poll(() => seen(other)).not.toMatch(traces);

  await enter(page);
  await expect.poll(() => kept(page)).toEqual([]); // also in the database, which the second tab holds
  await other.close();
  for (const place of places) {
    await take(page, place);
    await page.waitForTimeout(1000); // some forms are filled in late
    expect(await seen(page)).not.toMatch(traces);
  }
  expect(await kept(page)).toEqual([]);

  // The next one signs out by a tap.
  await searchFor(page, word);
  await expect.poll(() => kept(page)).not.toEqual([]);
  await page.goto(app.url);
  await page.getByRole('navigation').getByText('我的', { exact: true }).tap();
  await button(page, '設置').last().tap();
  await button(page, '登出').last().tap();
  await expect.poll(() => kept(page)).toEqual([]);
});
