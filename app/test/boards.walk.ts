/*
 * Follows one board from its making to its sharing, with walks that build on each other. The first
 * opens `page` and signs in; the later ones go on with that page and with what the board holds by
 * then, so they need this order. The number of entries is the thread: 7 after the first walk, 5
 * after removals, 13 with the photos, 15 with what was looked at. A guest on a second page joins
 * for the sharing, which is why `button` and `openBoards` can be told the page to act on.
 */
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { expect, it } from 'vitest';
import { beginWalks, drawFinger, linkOpener, signIn } from './walk';

const app = await beginWalks();
let page: Page;

/**
 * The default is read at each call, so it is the page that the first walk has opened by then.
 */
const button = (name: string | RegExp, on = page) => on.getByRole('button', { name, exact: true });
const board = '想住的家';

/** Puts what the page shows into the newest board of this name, in the sheet that has opened. */
async function pickBoard() {
  await button(board).first().tap();
  await button('完成').tap();
  // Waiting for the message keeps a following `goto` from cutting off the save.
  await page.getByText(`已加入到靈感集 ${board}`).waitFor();
}

const openBoards = (on = page) => on.getByRole('navigation').getByText('靈感集').tap();

it('keeps works, pictures, articles, topics, videos and companies in a board made on the way', async () => {
  page = await app.open({
    address: '?page_type=701',
    permissions: ['clipboard-read', 'clipboard-write'],
    isLasting: true,
  });
  const inFeed = button('收藏').first();
  await inFeed.tap();
  await signIn(page);
  await inFeed.tap();
  const name = page.getByRole('textbox', { name: '新建靈感集' });
  await name.fill(board);
  // It is made, but nobody says so, nor where it could be seen: whoever tries again has it once.
  await app.order({ path: 'v1/new_albums', method: 'POST', isCut: true });
  await app.order({ path: 'v1/new_albums', method: 'GET', status: 500, body: {} });
  await name.press('Enter');
  await page.getByText('創建失敗').waitFor();
  await name.press('Enter');
  await pickBoard();
  await expect.poll(() => inFeed.getAttribute('aria-pressed')).toBe('true');

  await page.goto(`${app.url}?page_type=201&page_id=40`);
  await button('保存到靈感集').tap();
  // Both tries with Enter must have made one board between them.
  await expect.poll(() => button(board).count()).toBe(1);
  await pickBoard();
  await page.getByRole('button', { name: '保存到靈感集', pressed: true }).waitFor();
  // Passes over pictures whose surrounding element is inert, which couldn't be tapped.
  await page.locator('div:not([inert]) > [data-hero]').first().tap();
  await page.getByRole('heading', { name: /^1\// }).waitFor();
  // The viewer has a button of the same name as the page beneath; its own comes last.
  await button('保存到靈感集').last().tap();
  await pickBoard();
  // Four more entries: with the two works and the picture from before, the board holds 7.
  for (const place of ['405&page_id=4', '403&page_id=2', '204&page_id=1', '301&page_id=1']) {
    await page.goto(`${app.url}?page_type=${place}`);
    await button(/^收藏/).first().tap();
    await pickBoard();
  }
});

it('shows a board by kind, moves entries to another one, and removes them', async () => {
  await page.goto(app.url);
  await openBoards();
  const card = page.getByRole('article').filter({ hasText: board }).first();
  await card.getByText('共7個靈感').waitFor();
  await button(board).first().tap();
  const entries = page.getByRole('feed').last().getByRole('article');
  await expect.poll(() => entries.count()).toBe(7);
  await button('全部').tap();
  await page.getByRole('menuitem', { name: '作品' }).tap();
  await page.getByText('共 2 個靈感').waitFor();

  await button('編輯靈感集').tap();
  await button('管理靈感').tap();
  const tick = (index: number) => entries.nth(index).getByRole('button').last().tap();
  await tick(0);
  await page.getByText('已選中 1 個靈感').waitFor();
  await button('移動到').tap();
  await button('還沒分類').tap();
  await button('完成').last().tap();
  await page.getByText('已加入到靈感集 還沒分類').waitFor();

  // The moved work is still in this board too: both works are ticked here, and the removal of two
  // takes the 7 entries to 5.
  await button('編輯靈感集').tap();
  await button('管理靈感').tap();
  await tick(0);
  await tick(1);
  await button('移除').tap();
  await page.getByText('沒有符合條件的內容').waitFor();
  await button('完成').tap();
  // The filter's button bears the kind that is chosen, so it is no longer called 全部.
  await button('作品').tap();
  await page.getByRole('menuitem', { name: '全部' }).tap();
  await page.getByText('共 5 個靈感').waitFor();
});

it('takes nine photos of those picked, of which one is broken, and says so', async () => {
  // Each index gives another width and colour, so no two photos are alike: 1 gives 400 pixels and
  // a red of 30, 8 gives 1100 and 240, still within 255.
  const draw = async (index: number) => ({
    name: `${index}.jpg`,
    mimeType: 'image/jpeg',
    buffer: await sharp({
      create: {
        width: 300 + index * 100,
        height: 900,
        channels: 3,
        background: { r: index * 30, g: 150, b: 120 },
      },
    })
      .jpeg()
      .toBuffer(),
  });
  const photos = await Promise.all([1, 2, 3, 4, 5, 6, 7, 8].map(draw));
  // Keeps the first 50 bytes of a JPEG: it has the right type but can't be read as a picture.
  const broken = { ...photos[0], name: 'broken.jpg', buffer: photos[0].buffer.subarray(0, 50) };
  // Slow enough for the progress bar to be seen and for the back key to be tried during the
  // upload.
  await app.order({ path: 'api/images', delay: 1500 });
  await button('添加靈感').tap();
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button('相冊上傳').tap()]);
  // Ten files with the broken one in the middle. Nine are taken, eight of them arrive, and 5 + 8
  // makes the 13 that are counted below.
  await chooser.setFiles([...photos.slice(0, 4), broken, ...photos.slice(4), photos[0]]);
  await page.getByText('最多選擇9張照片').waitFor();
  await page.getByRole('progressbar').waitFor();
  await page.goBack();
  await page.getByText('正在上傳圖片，請等待上傳完成').waitFor();

  const left = page.getByRole('region', { name: '未上傳的照片' });
  await left.getByRole('img', { name: 'broken.jpg' }).waitFor();
  await page.getByText('共 13 個靈感').waitFor();
  await page.goto(app.url); // it outlives a restart
  await openBoards();
  await button(board).first().tap();
  await left.getByRole('img', { name: 'broken.jpg' }).waitFor();
  await button('放棄').tap();
  await left.waitFor({ state: 'detached' });
});

it('is shared with somebody, who sees it but may not delete it', async () => {
  const guest = await app.open({ address: '?page_type=900' });
  const form = guest.getByRole('tabpanel', { name: '用戶登入' });
  await form.getByRole('checkbox').check();
  await form.getByLabel('帳號').fill('0955123123');
  await form.getByRole('button', { name: '發送' }).tap();
  await form.getByText(/^\d+ S$/).waitFor();
  await form.getByLabel('驗證碼').fill((await app.codes())[0].code);
  await form.getByRole('button', { name: '登入', exact: true }).tap();
  await form.waitFor({ state: 'detached' });
  const follow = await linkOpener(guest);
  await openBoards(guest);
  await guest.getByText('暫無數據').waitFor();

  await button('分享/協作').tap();
  await button('添加帳號').tap();
  await page.getByRole('textbox', { name: '行動電話號碼' }).fill('0955123123');
  await button('提交').tap();
  await page.getByRole('listitem').filter({ hasText: '0955123123' }).getByText('通知Ta').tap();
  await button('複製鏈接').last().tap();
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  // Copying takes a moment, and reading needs the clipboard permission given in the first walk.
  await expect.poll(copied).toMatch(/album/);
  // Only typed: 完成 leaves it alone, or the platform would refuse it.
  await page.getByRole('textbox', { name: '行動電話號碼' }).fill('0999999999');
  await button('完成').tap();

  await follow(await copied());
  const shared = guest.frameLocator('iframe[src*=album]');
  await shared.getByText('共13個靈感').waitFor();
  await shared.getByText('打開我的靈感集').tap();
  await button(board, guest).tap();
  await guest.getByText('共 13 個靈感').waitFor();
  await button('編輯靈感集', guest).tap();
  await button('刪除靈感集', guest).tap();
  await button('確定', guest).tap();
  await guest.getByText('只有建立者可以刪除靈感集').waitFor();
});

it('finds what was looked at, puts it into a board, and forgets it', async () => {
  await button('添加靈感').tap();
  await button('瀏覽紀錄').tap();
  await page.getByRole('tab', { name: '公司' }).tap();
  // What is picked under one tab stays picked under the next: a single 完成 takes the company and
  // the topic, 13 + 2 = 15.
  await button('木晨小宅研究室').first().tap();
  await page.getByRole('tab', { name: '專題' }).tap();
  await button('給貓一片天空').tap();
  await page.getByRole('img', { name: '已選取' }).last().waitFor();
  await button('完成').last().tap();
  await page.getByText('共 15 個靈感').waitFor();

  await page.goto(app.url);
  await page.getByRole('navigation').getByText('我的').tap();
  await button('我看過的').tap();
  // A swipe of 290 pixels to the left, which has to bring the next tab.
  await drawFinger(page, [330, 500], [40, 500]);
  await page.getByRole('tab', { name: '圖片', selected: true }).waitFor();
  for (const kind of ['文章', '影音', '專題']) {
    await page.getByRole('tab', { name: kind }).tap();
    await page.getByRole('tab', { name: kind, selected: true }).waitFor();
    await button('清除紀錄').waitFor();
  }
  // 專題 is in front after the loop, and only its list is emptied: 文章 still has an entry to open.
  await button('清除紀錄').tap();
  await button('確認').tap();
  await page.getByText('暫無記錄').waitFor();
  await page.getByRole('tab', { name: '文章' }).tap();
  await button(/^開箱/).first().tap();
  await page.getByRole('heading', { level: 1 }).last().waitFor();
});
