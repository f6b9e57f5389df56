/*
 * Walks through the search and the page of labels, from typed characters or a menu to a work or a
 * label and back again. The tests note the position of an element before leaving and compare it
 * after the return, so whatever scrolls must have come to rest before it is measured. Starting the
 * app again by its address shows which words and labels outlast a restart.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginWalks, drawFinger } from './walk';

const app = await beginWalks();

async function openSearch(page: Page) {
  await page.getByRole('button', { name: '搜索' }).first().tap();
  const search = page.getByRole('textbox', { name: '搜索' });
  await search.waitFor();
  return search;
}

it('leads from a few Chinese characters to a home and back, and remembers them', async () => {
  const page = await app.open();
  const box = await openSearch(page);
  await page.getByText('猜你喜歡').waitFor();

  // An input method: what it composes is no word yet.
  const keyboard = await page.context().newCDPSession(page);
  const suggestions = page.getByRole('list', { name: '搜索建議' });
  await box.tap();
  // Text in composition already stands in the box, so the box alone doesn't tell the app whether a
  // word is finished.
  await keyboard.send('Input.imeSetComposition', { text: 'ㄅㄟˇ', selectionStart: 3, selectionEnd: 3 });
  // Nothing is expected to happen, so there is nothing to wait for; a second gives a hasty search
  // the time to show itself.
  await page.waitForTimeout(1000);
  expect(await box.inputValue()).toBe('ㄅㄟˇ');
  expect(await suggestions.isVisible()).toBe(false);
  // Ends the composition with finished characters, which must now bring suggestions.
  await keyboard.send('Input.insertText', { text: '北歐' });
  await suggestions.getByRole('button', { name: '北歐風廚房' }).tap();

  await page.getByText(/為您搜尋到\d+個內容/).waitFor();
  await suggestions.waitFor({ state: 'detached' });
  expect(await box.inputValue()).toBe('北歐風廚房');
  const results = page.getByRole('feed').last();
  const cards = results.getByRole('article');
  await page.getByRole('button', { name: '圖片', exact: true }).first().tap();
  // An empty list has no such text either, so the next line makes sure that there are cards.
  await expect.poll(() => cards.getByText(/坪/).count()).toBe(0);
  await cards.first().waitFor();

  await page.getByRole('tab', { name: '作品' }).tap();
  await results.getByText('北歐風').first().waitFor();
  await drawFinger(page, [180, 700], [180, 200]);
  const work = cards.nth(3);
  await work.getByRole('button').last().tap({ trial: true }); // the list comes to rest
  const place = await work.boundingBox();
  await work.getByRole('button').last().tap();
  await work.waitFor({ state: 'hidden' });
  await page.goBack();
  await work.waitFor();
  expect(await work.boundingBox()).toEqual(place);

  await box.fill('zzzz');
  await box.press('Enter');
  await page.getByText('沒有符合條件的內容').waitFor();

  // After a restart the words are still there, until they are deleted.
  await page.goto(app.url);
  await openSearch(page);
  await page.getByRole('button', { name: 'zzzz' }).waitFor();
  await page.getByRole('button', { name: '刪除最近搜尋' }).tap();
  const yes = page.getByRole('button', { name: '是', exact: true });
  await yes.tap();
  // The question has to be gone before the app is started again, or the restart could come before
  // the words are deleted.
  await yes.waitFor({ state: 'detached' });
  await page.goto(app.url);
  await openSearch(page);
  await page.getByText('猜你喜歡').waitFor();
  expect(app.errors).toEqual([]);
});

it('shows what stands above the labels as soon as it can be had', async () => {
  await app.order({ path: 'api/banners', status: 400, body: {} });
  const page = await app.open();
  await page.getByRole('button', { name: '學裝修', exact: true }).first().tap();
  const guide = page.getByRole('button', { name: '裝修攻略', exact: true });
  await page.getByRole('region', { name: '看風格' }).waitFor();
  // The page is up, as its region is there, but the failed request has left out what stands above.
  expect(await guide.count()).toBe(0);
  await openSearch(page);
  // Coming back from the search has to be enough to ask again, as no retry text is tapped.
  await page.goBack();
  await guide.waitFor();
});

it('leads along the menu of labels into one and back', async () => {
  const page = await app.open();
  const openTab = () => page.getByRole('button', { name: '學裝修', exact: true }).first().tap();
  await app.order({ path: 'api/labels', status: 500, body: {} });
  await openTab();
  await page.getByText(/請求錯誤|重試/).tap();

  const menu = page.getByRole('navigation', { name: '分類' });
  const current = () => menu.locator('[aria-current=true]').textContent();
  await menu.getByRole('button', { name: '看風格' }).tap();
  const styles = page.getByRole('region', { name: '看風格' });
  const top = async () => (await styles.boundingBox())!.y;
  // The menu has scrolled the region up until its top edge is less than 60 pixels from that of the
  // window.
  await expect.poll(top).toBeLessThan(60);
  await expect.poll(current).toBe('看風格');
  // The finger moves 200 pixels down, which scrolls the page up again, and the marked entry of the
  // menu has to follow.
  await drawFinger(page, [250, 300], [250, 500]);
  await expect.poll(current).toBe('學裝修');

  // Measured after scrolling, so an equal value at the end means that the page came back to this
  // place and not to its top.
  const place = await top();
  await styles.getByRole('button', { name: '北歐風' }).tap();
  await page.getByText('相關主題').waitFor();
  const cards = page.getByRole('feed').last().getByRole('article');
  await page.getByRole('tab', { name: '公司' }).tap();
  await cards.getByText('接案地區').first().waitFor();
  await page.getByRole('tab', { name: '圖片' }).tap();
  await cards
    .getByText(/北歐風/)
    .first()
    .waitFor();
  await page.getByRole('button', { name: '日式風' }).tap(); // takes the page's place
  await page.getByRole('button', { name: '日式風' }).first().waitFor();
  await page.goBack();
  // One step back is enough after two labels: the second had replaced the first.
  await styles.waitFor();
  expect(await top()).toBe(place);

  await page.goto(app.url);
  await openTab();
  // The label looked at first is still listed after the restart, although another took its place.
  await page.getByRole('region', { name: '最近瀏覽' }).getByRole('button', { name: '北歐風' }).waitFor();
  expect(app.errors).toEqual([]);
});
