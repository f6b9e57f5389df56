/*
 * Opens the pages behind a company page one after another and checks that each way back ends at
 * the very spot that was left. `visit` carries this out: it measures the tapped element, opens the
 * page, lets the caller look at it, goes back and measures again. All visits share one company
 * page, so each must leave it uncovered for the next. A second walk reads the news of all
 * companies, beginning with a failed load.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginWalks } from './walk';

const app = await beginWalks();

/**
 * Level 1 tells the title of an opened page from other headings with the same words, as 設計作品 also
 * names a section of the company page.
 */
const heading = (page: Page, name: string) => page.getByRole('heading', { name, level: 1, exact: true });

it('leads from a company into each of the pages behind it, and back to the same place', async () => {
  const page = await app.open({ address: '?page_type=301&page_id=1' });
  const module = (name: string) => page.getByRole('region', { name });

  /** Opens a page by a tap, looks at it, and comes back to where the company page was left. */
  const visit = async (door: ReturnType<Page['locator']>, title: string, look: () => Promise<unknown>) => {
    // Brought to the middle by hand, so that the real tap need not scroll and spoil the position
    // measured before it.
    await door.evaluate((element) => element.scrollIntoView({ block: 'center' }));
    await door.tap({ trial: true }); // until taps count again, which may scroll the page
    // Measured only after the trial tap, because that may still move the page.
    const place = await door.boundingBox();
    await door.tap();
    await heading(page, title).waitFor();
    await look();
    await page.goBack();
    // The opened page has to be gone before the comparison, or the position could be taken in the
    // middle of the change.
    await heading(page, title).waitFor({ state: 'detached' });
    expect(await door.boundingBox()).toEqual(place);
  };

  await visit(page.getByText('查看全部').first(), '全部資訊', () =>
    page.getByText('*此價格為過去作品參考，最終以設計師溝通為準').waitFor(),
  );
  await visit(page.getByRole('button', { name: /滿意才付款/ }), '服務保障', () =>
    page.getByText(/^\d個階段分期檢驗，滿意才付階段款$/).waitFor(),
  );

  await visit(module('設計作品').getByRole('button', { name: '查看全部' }), '設計作品', async () => {
    const works = page.getByRole('feed').getByRole('button');
    await works.first().waitFor();
    const first = await works.first().textContent();
    await page.getByRole('tab', { name: '老屋翻新', exact: true }).tap();
    // Another kind of work has to bring another first card. Comparing with the text read before
    // avoids naming a work that the list must hold.
    await expect.poll(() => works.first().textContent()).not.toBe(first);
  });

  // Waits for the third review, so an empty or nearly empty list does not pass.
  await visit(module('業主評價').getByRole('button', { name: '更多業主評價' }), '業主評價', () =>
    page.getByRole('feed').getByRole('article').nth(2).waitFor(),
  );
  await visit(module('業主開箱').getByRole('button', { name: '查看全部' }), '業主開箱', () =>
    page.getByRole('feed').getByText('業主點評').first().waitFor(),
  );

  await visit(module('施工動態').getByRole('button', { name: '查看全部' }), '施工動態', async () => {
    const post = page.getByRole('feed').getByRole('article').first();
    // The site's name is taken from the label of the post's last button. It serves to find that
    // button again, and to check that the page behind it belongs to the same site.
    const site = await post.getByRole('button').last().getAttribute('aria-label');
    await post.getByRole('button', { name: '圖片 1' }).tap();
    await page.getByRole('img', { name: /^圖片 1 \// }).waitFor();
    await page.goBack();
    await post.getByRole('button', { name: site! }).tap({ position: { x: 20, y: 30 } });
    await page.getByRole('heading', { name: '未完待更新' }).waitFor();
    await page.getByText(site!, { exact: true }).last().waitFor();
    await page.goBack();
    // `visit` goes back once more after this. The details must have left first, so that its step
    // leaves the list and not the page above it.
    await heading(page, '動態詳情').waitFor({ state: 'detached' });
  });
  expect(app.errors).toEqual([]);
});

it('shows the news of all companies in either order, and tries again after a failure', async () => {
  // Has to be in place before the list is opened, as the walk expects the retry button in place of
  // the first news.
  await app.order({ path: 'v1/construction_progresses_list_paginate', status: 500, body: {} });
  const page = await app.open();
  await page.getByRole('navigation').getByText('找設計師').tap();
  await page.getByRole('button', { name: '施工動態 追蹤全過程' }).tap();
  await page.getByRole('button', { name: '請求錯誤，請重試' }).tap();

  const dates = page.getByRole('feed').getByText(/^\d{4}-\d\d-\d\d 更新$/);
  const first = () => dates.first().textContent();
  await dates.first().waitFor();
  const newest = (await first())!;
  await page.getByRole('button', { name: '最舊排序' }).tap();
  // The dates are written year first with fixed widths, so comparing them as text also orders them
  // in time: "2023-05-01 更新" is less than "2024-01-10 更新". The comparison is strict, so the same
  // date at the top of both orders would not do.
  await expect.poll(async () => (await first())! < newest).toBe(true);

  await page.getByRole('button', { name: '返回' }).last().tap();
  await heading(page, '施工動態').waitFor({ state: 'detached' });
  expect(app.errors).toEqual([]);
});
