/*
 * Checks the lists of companies by the requests they send: `askedBy` performs a tap, catches the
 * request for the first page that it causes and hands back its filters. Choosing a filter must put
 * it into the request, and taking it back must remove it. The other walks look at the ways in and
 * out of these lists, and at the platform's own accounts, which open at the same kind of address
 * as a company.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginWalks, button } from './walk';

const app = await beginWalks();

/**
 * Counts only the cards in sight, as a page that is covered may keep its own in the document.
 */
const companies = (page: Page) => page.getByRole('article').filter({ visible: true });

/** What a list of companies is asked for once `act` has been done. */
async function askedBy(page: Page, act: () => Promise<unknown>): Promise<Record<string, string>> {
  // The wait and the act start together. Were the act awaited first, its request could be gone
  // before anyone watched for it. The pattern asks for page 1, so loading further pages while
  // scrolling does not count.
  const [request] = await Promise.all([
    page.waitForRequest((call) => /hyperf\/\S*(companies|list)\?page=1&/.test(call.url())),
    act(),
  ]);
  // Paging is dropped, so that `{}` means no filter at all. For example,
  // `?page=1&per_page=10&filter_style=2,3` gives `{ filter_style: '2,3' }`.
  const { page: _, per_page: __, ...filters } = Object.fromEntries(new URL(request.url()).searchParams);
  return filters;
}

it('narrows the companies by each menu and by tags, takes it back, and returns to where one was', async () => {
  const page = await app.open();
  await button(page, '找設計師').tap();
  await companies(page).first().waitFor();

  await button(page, '公司地址').tap();
  await button(page, '北部').tap();
  await button(page, '新北市').tap();
  expect(await askedBy(page, () => button(page, '確認').tap())).toHaveProperty('filter_address_region_id');
  // The menu now bears the name of the chosen region, and is opened again by it.
  await button(page, '新北市').first().tap();
  await button(page, '重置').tap();
  expect(await askedBy(page, () => button(page, '確認').tap())).toEqual({});

  await button(page, '預算').tap();
  // A budget takes effect at the tap itself, unlike the region and the styles, which wait for a
  // button.
  expect(await askedBy(page, () => button(page, '150-250萬').tap())).toHaveProperty('filter_budget');
  await button(page, '150-250萬').first().tap();
  expect(await askedBy(page, () => button(page, '不限').tap())).toEqual({});

  await button(page, '風格').tap();
  // The third style is one too many. The notice has to appear, and the request below may hold only
  // the first two, 2 and 3.
  for (const style of ['北歐風', '日式風', '工業風']) await button(page, style).tap();
  await page.getByText('最多選擇兩項').waitFor();
  expect(await askedBy(page, () => button(page, '篩選').tap())).toEqual({ filter_style: '2,3' });
  await button(page, '北歐風/日式風').tap();
  await button(page, '重置').tap();
  expect(await askedBy(page, () => button(page, '篩選').tap())).toEqual({});

  const tag = button(page, '業主評價');
  // The same tag works as a switch: the first tap sets the filter and the second removes it.
  expect(await askedBy(page, () => tag.tap())).toEqual({ filter_tags: 'review' });
  expect(await askedBy(page, () => tag.tap())).toEqual({});

  const company = companies(page).nth(5);
  await company.scrollIntoViewIfNeeded();
  // Measured after scrolling and before the company is opened. The sixth card is taken so that
  // there is some way down the list to come back to.
  const place = await company.boundingBox();
  const name = await company.getByRole('heading').innerText();
  await company.getByRole('button', { name }).tap();
  await page.getByRole('heading', { name, level: 1 }).waitFor();
  await page.goBack();
  await expect.poll(() => company.boundingBox()).toEqual(place);
});

it('leads to the featured companies and the rankings of a region', async () => {
  const page = await app.open();
  await button(page, '找設計師').tap();
  await button(page, /^Atrio優選公司/).tap();
  const label = page.getByRole('tab', { name: '小宅專家' });
  await label.waitFor();
  expect(await askedBy(page, () => label.tap())).toHaveProperty('filter_label');
  await expect.poll(() => label.getAttribute('aria-selected')).toBe('true');
  // The second tap takes the label back, while the region stays in the request. This list is asked
  // with a region from the start, hence not `{}`.
  expect(await askedBy(page, () => label.tap())).toEqual({ filter_region_id: '1' });

  await button(page, '查看優選說明').tap();
  await page.getByText('設計公司需上傳裝修資質').waitFor();
  await button(page, '關閉').tap();
  await button(page, '返回').tap();

  await button(page, '首頁').tap();
  await button(page, '設計師榜').tap();
  await companies(page).first().waitFor();
  await page.getByRole('tab', { name: '風格榜' }).tap();
  // 北歐風 is style 2 here as well, the same number as in the list of companies above.
  expect(await askedBy(page, () => page.getByRole('tab', { name: '北歐風' }).last().tap())).toEqual({
    filter_region_id: '1',
    filter_style: '2',
  });
  await companies(page).first().waitFor();
  await button(page, '台北市').last().tap();
  const region = page.getByRole('dialog').getByRole('button', { name: '台中市' });
  // Another region must not inherit the style that was chosen for the one before.
  expect(await askedBy(page, () => region.tap())).not.toHaveProperty('filter_style');
  await button(page, '台中市').first().waitFor();
});

it('has a way back where a notification leads to other companies', async () => {
  const page = await app.open({ user: 'homeOwner', address: '?page_type=600' });
  await button(page, '找其他公司').first().tap();
  await companies(page).first().waitFor();
  await button(page, '返回').tap();
  await button(page, '找其他公司').first().waitFor();
});

it("shows the platform's own accounts in the place of a company", async () => {
  // Ordered before the page opens, so that the first load meets it. It is not marked `always`, and
  // the walk counts on the retry getting through without cancelling it.
  await app.order({ path: 'v1/companies/:companyID', status: 500, body: {} });
  const page = await app.open({ address: '?page_type=301&page_id=41' });
  await page.getByText('請求錯誤，請重試').tap();
  await page.getByRole('tab', { name: '詳情' }).tap();
  await page.getByText('週一至週六').waitFor();
  await page.getByRole('link', { name: 'Atrio 美好家居' }).waitFor();
  await page.getByRole('tab', { name: '影音' }).tap();
  await page.getByRole('feed').getByRole('button').first().waitFor();
  // A single step back has to lead out of the account, though two tabs were tapped on the way.
  // Changing tabs must therefore add no steps to the history.
  await page.goBack();
  await button(page, '首頁').waitFor();

  await page.goto(`${app.url}?page_type=301&page_id=42`);
  await page.getByText('Atrio平台官方帳號').waitFor();
  // The other account is left by the button on the page instead of the browser's way back, and
  // must lead home just the same.
  await button(page, '返回').tap();
  await button(page, '首頁').waitFor();
});
