/*
 * Walks a phone through the works: narrowing and sorting the list, going from it into the pictures
 * of a work and back, meeting one that is gone, and opening works from other places. Filters are
 * judged by the query the app sends, which `askedBy` catches while it carries out the tap.
 * Gestures go through `swipeUpFrom` and `zoomTo`, which check that the page has followed before
 * the walk goes on. All walks share one app and platform, so an order that holds for good has to
 * be cancelled within its walk.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginWalks, button, drawFinger, signIn } from './walk';

const app = await beginWalks();

/** The works list, whatever lies below or above it. */
const worksList = (page: Page) => page.locator('main').filter({ has: button(page, '篩選') });

/** What the works list is asked for once `act` has been done. */
async function askedBy(page: Page, act: () => Promise<unknown>): Promise<Record<string, string>> {
  // The waiting begins before `act` runs; a request sent at once by the tap would otherwise be
  // missed. The pattern takes first pages only, so loading more of the same list while scrolling
  // doesn't count.
  const [request] = await Promise.all([
    page.waitForRequest((call) => /hyperf\/works\?page=1&/.test(call.url())),
    act(),
  ]);
  // All values are strings, and of a name given twice the last one stays.
  return Object.fromEntries(new URL(request.url()).searchParams);
}

/** The page scrolls, also when the finger begins on a row that moves sideways. */
async function swipeUpFrom(place: Locator) {
  // Throws if the place isn't drawn, as there is no box then.
  const { x, y } = (await place.boundingBox())!;
  // The finger moves 100 pixels up, starting a little inside the place. Of these, more than 20
  // must arrive as scrolling, which leaves room for what the browser takes to recognise the
  // gesture.
  await drawFinger(place.page(), [x + 20, y + 20], [x + 20, y - 80]);
  await expect.poll(async () => (await place.boundingBox())!.y).toBeLessThan(y - 20);
}

it('narrows the works by each menu and by style, and sorts them', async () => {
  const page = await app.open({ address: '?page_type=200' });
  const works = worksList(page).getByRole('article');
  await works.first().waitFor();
  // Opens a menu, taps the choices in turn and answers with the query that confirming causes.
  // Without choices it confirms the menu as it stands.
  const choose = async (menu: string, ...choices: string[]) => {
    await button(page, menu).first().tap();
    for (const choice of choices) await button(page, choice).last().tap();
    return askedBy(page, () => button(page, '確認').tap());
  };
  expect(await choose('地區', '北部', '台北市', '新北市')).toHaveProperty('filter_region');
  // No restriction is not sent as a filter left out, but as the list of all six kinds.
  expect(await choose('屋況', '不限')).toMatchObject({ filter_kind: '1,2,3,4,5,6' });
  expect(await choose('預算', '150-250萬')).toHaveProperty('filter_budget');
  // Opened again and confirmed untouched, the menu must still send the budget chosen before.
  expect(await choose('預算')).toHaveProperty('filter_budget');

  await button(page, '坪數').first().tap();
  const least = page.getByPlaceholder('輸入最小坪數');
  await least.fill('5');
  await button(page, '確認').tap();
  await page.getByText('最小坪數不能大於最大坪數').waitFor();
  await least.fill('20');
  // Just the lower end was typed; the upper end of 500 is the app's own, and both travel in one
  // value.
  expect(await askedBy(page, () => button(page, '確認').tap())).toMatchObject({
    filter_size_range: '20,500',
  });

  const style = button(page, '北歐風').first();
  expect(await askedBy(page, () => style.tap())).toMatchObject({
    filter_style: '2',
    filter_sort: 'similarity',
  });
  // The same button takes the style off again, and the parameter goes altogether instead of being
  // sent empty.
  expect(await askedBy(page, () => style.tap())).not.toHaveProperty('filter_style');
  expect(await askedBy(page, () => button(page, '最新').tap())).toMatchObject({ filter_sort: 'new' });

  // Holds for every request until it is cancelled, so that a repeated one can't succeed before the
  // message has been seen.
  await app.order({ path: 'hyperf/works', status: 400, body: {}, times: 'always' });
  await askedBy(page, () => button(page, /^價格/).tap());
  await page.getByText('請求錯誤，請重試').waitFor();
  // Has to come before the tap on the message, which asks again and would just fail once more.
  await app.cancelOrders();
  await page.getByText('請求錯誤，請重試').tap();
  await works.first().waitFor();
  await app.order({ path: 'hyperf/works', body: { data: [] }, times: 'always' });
  await button(page, /^價格/).tap();
  await page.getByText('沒有符合條件的內容').waitFor();
  // The platform is shared: left in place, the empty answer would also meet the walks that follow.
  await app.cancelOrders();
});

it('leads from the list through the rooms of a work to the next one, and back to where one was', async () => {
  const page = await app.open({
    address: '?page_type=200',
    permissions: ['clipboard-read', 'clipboard-write'],
  });
  const works = worksList(page).getByRole('article');
  // The sixth work is used below, so the list must have come that far first.
  await expect.poll(() => works.count()).toBeGreaterThan(7);
  const name = (await works.nth(5).getByRole('button').last().getAttribute('aria-label'))!;
  const work = button(worksList(page), name);
  await swipeUpFrom(button(worksList(page), '北歐風'));
  // A trial does all that a tap does except the tap itself, scrolling into view included. The
  // place is measured after that, so the real tap doesn't move the list again and the box can be
  // compared at the end.
  await work.tap({ trial: true }); // scrolls there
  const place = await work.boundingBox();
  await work.tap();
  await page.getByRole('heading', { name, level: 1 }).waitFor();
  await swipeUpFrom(button(page, '第 2 張'));

  const room = page.getByRole('tab').last();
  await room.tap();
  await expect.poll(() => room.getAttribute('aria-selected')).toBe('true');
  await page.locator('div:not([inert]) > [data-hero]').last().tap();
  await page.getByText('上下滑動切換更多作品').dispatchEvent('click'); // it goes by itself, too
  const title = page.getByRole('region', { name }).getByRole('heading');
  const [index, count] = (await title.innerText()).split('/');
  // The last picture of the last room was tapped, so the title must count to its end, as in 9/9.
  expect(index).toBe(count);

  await zoomTo(page, 2);
  await zoomTo(page, 1);
  // Its neighbours come after it.
  const below = page.getByRole('region', { name }).locator('xpath=following::section');
  await below.first().waitFor({ state: 'attached' });
  await drawFinger(page, [180, 650], [180, 60]);
  // An empty name means that no work is in the middle just now. Taking it for the old one keeps
  // the poll going until another has arrived.
  const workInView = async () => (await pictureInView(page)).work || name; // none while they move
  await expect.poll(workInView).not.toBe(name);
  const next = page.getByRole('region', { name: await workInView() });
  await drawFinger(page, [350, 400], [20, 400]);
  await next.getByRole('heading', { name: /^2\// }).waitFor();

  // The download is awaited from before the tap, so that a quick one isn't missed.
  const [file] = await Promise.all([page.waitForEvent('download'), button(next, '下載').tap()]);
  expect(file.suggestedFilename()).toMatch(/\.webp$/);
  await button(next, '分享').tap();
  await button(page, '複製鏈接').tap();
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toMatch(/works\/\d+$/);

  const keep = button(next, '保存到靈感集');
  await keep.tap();
  await signIn(page);
  // The first tap only led to the sign-in; the choice of boards needs another one.
  await keep.tap();
  await keepInNewBoard(page, '想住的家');
  await button(next, '已保存').waitFor();

  // The first step back leads to the work one came from, not to the next one that was swiped to.
  // The second leads to the list, scrolled as it was.
  await page.goBack();
  await page.getByRole('heading', { name, level: 1 }).waitFor();
  await page.goBack();
  await expect.poll(() => work.boundingBox()).toEqual(place);
});

it('tells of a work that is gone, and shows one that can be had again', async () => {
  // Meets the first request only. The tap on the message asks anew, and then the work is there.
  await app.order({ path: 'hyperf/works/7', status: 404, body: {} });
  const page = await app.open({ address: 'works/7' });
  await page.getByText('當前作品不存在或者已經下架').waitFor();
  await expect.poll(() => button(page, '分享').count()).toBe(0);
  await page.getByText('當前內容不存在或者已經下架').tap();
  await page.getByText('點擊進入全屏模式').tap();
  await button(page, '訪問主頁').tap();
  await expect.poll(() => page.getByRole('heading', { name: '作品信息' }).isVisible()).toBe(false);
});

it('is a work, wherever it is opened from: the home page, a company, another work', async () => {
  const page = await app.open();
  const facts = page.getByRole('heading', { name: '作品信息' });
  const works = page.getByRole('article').filter({ has: button(page, '不感興趣') });
  await works.first().tap();
  await facts.waitFor();
  await page.goto(`${app.url}?page_type=301&page_id=1`);
  await page.getByRole('region', { name: '設計作品' }).getByRole('article').first().tap();
  await facts.waitFor();
  // The page before may remain in the document below the new one; the last header belongs to the
  // one on top.
  const title = page.locator('header').last().getByRole('heading');
  const name = await title.innerText();
  await page.getByRole('region', { name: '爲您推薦' }).getByRole('article').first().tap();
  await expect.poll(() => title.innerText()).not.toBe(name);
  await page.goBack();
  await expect.poll(() => title.innerText()).toBe(name);
});

/** The picture in the middle of the screen: its work, and how large it is drawn. */
const pictureInView = (page: Page) =>
  page.evaluate(() => {
    // The middle of the 375 by 812 screen. Whatever lies on top there is found, so a sheet or hint
    // over the picture would be taken instead.
    const place = document.elementFromPoint(187, 406)!;
    const picture = place.closest('[style*="touch-action"]')?.firstElementChild;
    return {
      work: place.closest('section')?.ariaLabel ?? '',
      scale: picture ? new DOMMatrix(getComputedStyle(picture).transform).a : 0,
    };
  });

/** Taps twice until the picture is so large; on a busy machine two taps may be too far apart. */
async function zoomTo(page: Page, wanted: number) {
  // Each try is a whole double tap, read 400 ms later to let the picture come to rest. Reading too
  // early could start another pair, which would undo the zoom just reached.
  await expect
    .poll(async () => {
      await page.touchscreen.tap(187, 406);
      await page.touchscreen.tap(187, 406);
      await page.waitForTimeout(400);
      return (await pictureInView(page)).scale;
    })
    .toBe(wanted);
}

async function keepInNewBoard(page: Page, name: string) {
  const sheet = page.getByRole('dialog').filter({ hasText: '加入到靈感集' });
  await sheet.getByRole('textbox').fill(name);
  // Enter makes the board; the tap after it waits until its button has appeared in the sheet.
  await sheet.getByRole('textbox').press('Enter');
  await button(sheet, name).tap();
  await button(sheet, '完成').tap();
}
