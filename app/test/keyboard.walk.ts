/*
 * Walks one long route through the running app with Tab, Enter and Escape alone, checking along
 * the way where the focus lands. tabTo goes on from wherever the last step left the focus, so the
 * steps depend on their order.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { startApp } from './walk';

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  app = await startApp();
});
afterAll(() => app.close());

/** What somebody hears of the place where the focus is. */
const focused = (page: Page) =>
  page.evaluate(() => {
    const element = document.activeElement!;
    // An empty aria-label still counts, as ?? passes over a missing one only, while an empty text
    // gives way to the element's name, such as input.
    return element.getAttribute('aria-label') ?? (element.textContent || element.localName);
  });

/** Goes on with the tab key until the focus is on what is called so. */
async function tabTo(page: Page, name: string | RegExp) {
  const passed: string[] = [];
  for (let step = 0; step < 60; step++) {
    await page.keyboard.press('Tab');
    const here = await focused(page);
    // A string is taken as a pattern and matches anywhere, so 諮詢 would also stop at 設計諮詢; callers
    // anchor with ^ and $ where that matters.
    if (here.match(name)) return;
    passed.push(here.slice(0, 20));
  }
  throw new Error(`The tab key leads to no ${name}, but to ${passed.join(', ')}`);
}

it('leads by keys alone from the home page to a company that is asked, and back', async () => {
  const page = await app.open({ user: 'homeOwner' });
  await page.getByRole('feed').first().waitFor();
  await tabTo(page, '三分鐘找到設計師');
  await page.keyboard.press('Enter');
  await expect.poll(() => focused(page)).toBe('找設計師');
  await page.getByRole('article').filter({ hasText: '沐嶼室內設計' }).first().waitFor();
  await tabTo(page, '預算');
  await page.keyboard.press('Enter');
  await page.getByRole('region', { name: '預算' }).waitFor();
  await page.keyboard.press('Escape');
  // The focus has to return to the button that opened the region, or the next tabTo would start
  // from elsewhere.
  await expect.poll(() => focused(page)).toBe('預算');
  await tabTo(page, /^沐嶼室內設計/);
  await page.keyboard.press('Enter');
  await expect.poll(() => focused(page)).toBe('沐嶼室內設計');
  expect(await page.title()).toContain('沐嶼室內設計');

  await tabTo(page, '請設計師聯絡我');
  await page.keyboard.press('Enter');
  await expect.poll(() => focused(page)).toBe('設計諮詢');
  await expect.poll(() => page.getByLabel('正式稱呼').inputValue()).toBe('小澄'); // it knows what was asked before
  await tabTo(page, /^諮詢$/);
  await page.keyboard.press('Enter');
  await page.getByRole('dialog').waitFor();
  await tabTo(page, /^同意$/);
  await page.keyboard.press('Enter');
  await expect.poll(() => focused(page)).toBe('諮詢成功');

  await page.keyboard.press('Escape');
  await expect.poll(() => focused(page)).toBe('請設計師聯絡我');
  await page.keyboard.press('Escape');
  await expect.poll(() => focused(page)).toMatch(/^沐嶼室內設計/);
  await page.keyboard.press('Escape'); // leads no further
  // Nothing signals that a message stays away, so it gets 300 ms to appear before it is counted.
  await page.waitForTimeout(300);
  expect(await page.getByText('再按一次退出程序').count()).toBe(0);
  expect(await page.title()).toContain('找設計師');
  expect(app.errors).toEqual([]);
});
