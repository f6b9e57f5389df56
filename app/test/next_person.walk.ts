import { testAccounts } from '@atrio/platform/test_settings';
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { storedTexts } from './stored_texts';
import { beginWalks } from './walk';

const app = await beginWalks();

const { userID, mobile, email } = testAccounts.homeOwner;

/** Stands in all that the first one types and gets, and in nothing else. */
const word = '葡萄柚';
const traces = new RegExp(`${word}|${mobile}`);

type Place = {
  /** The page with the way to it; without one that is the tab of one's own. */
  link?: string;
  /** The buttons that lead from there to it. */
  way: (string | RegExp)[];
  field: string;
};

const places: Place[] = [
  { link: '?page_type=1000', way: [], field: '搜索' },
  { link: '?page_type=301&page_id=2', way: ['在線諮詢', '關閉'], field: '訊息' },
  { link: '?page_type=405&page_id=4', way: [/評論內容/], field: '評論內容請勿留下個人資料' },
  { way: ['意見反饋'], field: '意見' },
  { link: '?page_type=301&page_id=1', way: ['請設計師聯絡我'], field: '補充訊息' },
];

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).last();

async function take(page: Page, { link, way, field }: Place) {
  await page.goto(app.url + (link ?? ''));
  if (!link) await page.getByRole('navigation').getByText('我的', { exact: true }).tap();
  for (const name of way) await button(page, name).tap();
  const found = page.getByRole('textbox', { name: field, exact: true });
  await found.waitFor();
  return found;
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
  await button(page, '諮詢').tap();
  await button(page, '同意').tap();
  await page.getByRole('heading', { name: '諮詢成功' }).waitFor();
  await (await take(page, places[0])).fill(word);
  await page.keyboard.press('Enter');
  await expect.poll(() => app.push({ title: `給${word}`, type: 701, user_id: userID })).toBe(1);
  await expect
    .poll(() => kept(page))
    .toEqual(
      expect.arrayContaining(['file', 'notification', expect.stringContaining('searchKeywordRecent')]),
    );
}

/** Somebody who has never been here. */
async function enter(page: Page) {
  const form = page.getByRole('tabpanel', { name: '用戶登入' });
  if (!(await form.isVisible())) await page.getByText('請登錄').tap();
  await form.getByRole('checkbox').check();
  const account = `09${Date.now() % 100_000_000}`.padEnd(10, '0');
  await form.getByLabel('帳號').fill(account);
  await form.getByRole('button', { name: '發送' }).tap();
  await form.getByText(/^5\d S$/).waitFor();
  const { code } = (await app.codes()).find(({ to }: { to: string }) => to === account);
  await form.getByLabel('驗證碼').fill(code);
  await form.getByRole('button', { name: '登入', exact: true }).tap();
  await form.waitFor({ state: 'detached' });
}

async function signOut(page: Page) {
  await page.goto(app.url); // none of the pages with forms has been opened since
  await page.getByRole('navigation').getByText('我的', { exact: true }).tap();
  await button(page, '設置').tap();
  await button(page, '登出').tap();
}

it.each<[string, (page: Page) => Promise<unknown>]>([
  ['a sign-out', signOut],
  [
    'a sign-out in another tab',
    async (page) => {
      await (await take(page, places[4])).fill(word);
      const other = await page.context().newPage();
      await signOut(other);
      await expect.poll(() => seen(page)).not.toMatch(traces);
      await other.close();
      await page.goto(app.url);
      await page.getByRole('navigation').getByText('我的', { exact: true }).tap();
    },
  ],
  [
    'a session that the platform ends',
    async (page) => {
      await (await take(page, places[3])).fill(word);
      await page.getByLabel('聯繫方式').fill(email);
      await page.getByRole('checkbox').check();
      await app.order({ path: 'api/suggestions', status: 401, body: { message: '請先登入' } });
      await button(page, '提交').tap();
      await page.getByRole('tabpanel', { name: '用戶登入' }).waitFor();
    },
  ],
])('%s leaves nothing for the next person', async (_, leave) => {
  const page = await app.open({ user: 'homeOwner', permissions: ['notifications'] });
  await page.evaluate(() => {
    for (const [name, value] of [
      ['ShowImGuide', 'false'],
      ['IM_TARGET_INFO_MASK', 'true'],
    ])
      localStorage.setItem(`CapacitorStorage.${name}`, value);
  });
  await leaveTraces(page);
  await leave(page);
  await enter(page);
  await expect.poll(() => kept(page)).toEqual([]);
  for (const place of places) {
    await take(page, place);
    await page.waitForTimeout(1000); // some forms are filled in late
    expect(await seen(page)).not.toMatch(traces);
  }
  expect(await kept(page)).toEqual([]);
});
