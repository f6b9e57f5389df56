/*
 * Home owner and designer talk to each other from separate phones, and each step on one side is
 * confirmed by what then shows on the other. `rowOf`, `openFirstChat` and `write` do the tapping.
 * The walks also break the connection on purpose by aborting requests, then reload and count what
 * arrived, so that lost and doubled messages both come to light. Row and message states such as 未讀
 * (unread) and 已讀 (read) depend on who has opened the chat, so the order of the steps matters.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginWalks, drawFinger, signIn } from './walk';

const app = await beginWalks();

const chats = '?page_type=503';
/**
 * A picture that the app itself serves. The first walk fetches it and hands it over as if it were
 * a photo from the phone.
 */
const room = 'pictures/room/modern/living/white/4x3/1-1.webp';

/** The row of a chat: the home page beneath may name the same company. */
const rowOf = (page: Page, peer: string) => page.getByRole('button', { name: new RegExp(`^${peer} \\d+月`) });

/** Opens a chat for the first time on this phone, which explains the page. */
async function openFirstChat(page: Page, peer: string) {
  await rowOf(page, peer).tap();
  // The page shows two hints one after the other, with the same button. The strings merely name
  // them for the reader. A chat that shows no hints must be opened by a plain tap on its row, or
  // this would wait for a button that does not come.
  for (const _ of ['the company', 'more to send']) await page.getByText('我知道了').tap();
}

const write = async (page: Page, text: string) => {
  // Playwright matches parts of a name unless told otherwise, so `exact` keeps out longer labels
  // that contain these words.
  await page.getByLabel('訊息', { exact: true }).fill(text);
  await page.getByRole('button', { name: '發送', exact: true }).tap();
};

it('carries texts, phrases, photos, works and profiles both ways, and shows what was read', async () => {
  const owner = await app.open({ user: 'homeOwner', address: chats });
  const designer = await app.open({ user: 'designer', address: chats });

  await openFirstChat(owner, '沐嶼室內設計');
  await owner.getByText('發送', { exact: true }).first().tap(); // the profile that is offered
  const ownerRow = rowOf(designer, '小澄');
  // The `s` flag lets the dot cross the line breaks in the row, and the text has to end in a digit
  // from 1 to 9, the mark of something new.
  await expect.poll(() => ownerRow.innerText()).toMatch(/裝修訊息.*[1-9]$/s);
  // Has to be seen before the designer opens the chat, because that turns the owner's messages to
  // read and the count below to 0.
  await expect.poll(() => owner.getByText('未讀').count()).toBeGreaterThan(0);

  await openFirstChat(designer, '小澄');
  await designer.getByText('小澄個人裝修信息').last().waitFor();
  await expect.poll(() => owner.getByText('未讀').count()).toBe(0);

  await write(designer, '您好，收到了！');
  await owner.getByText('您好，收到了！').last().waitFor();
  // Tapping 工期 gives a ready question, which then only has to be sent. Its wording is checked on
  // the designer's side.
  await owner.getByRole('button', { name: '工期' }).tap();
  await owner.getByRole('button', { name: '發送' }).tap();
  await designer.getByText('從簽約到入住，一般需要多久？').last().waitFor();
  const heard = (await designer.getByRole('article').allInnerTexts()).join();
  expect(heard).toMatch(/您好，收到了！.*從簽約到入住/s); // also by ear, in the order in which it was said

  await owner.getByRole('button', { name: '更多' }).tap();
  await owner.getByRole('button', { name: '案例收藏' }).tap();
  const work = owner.locator('button[aria-pressed]:has(strong)').first();
  // The title is read from whichever work comes first, so the walk does not depend on what the
  // list holds.
  const title = await work.locator('strong').innerText();
  await work.tap();
  await owner.getByText('發送', { exact: true }).last().tap();
  await designer.getByText(title).last().waitFor();

  await designer.getByRole('button', { name: '更多' }).tap();
  // Waiting begins before the tap that opens the chooser, since an event that fires before anyone
  // listens is missed.
  const choosing = designer.waitForEvent('filechooser');
  await designer.getByRole('button', { name: '圖片' }).last().tap();
  const photo = Buffer.from(await (await fetch(app.url + room)).arrayBuffer());
  const upload = '**/upload/picture*';
  // Uploads are cut off before the file is chosen, which holds the photo at 0% and leaves it
  // unsent when the page is loaded anew.
  await designer.route(upload, (route) => route.abort());
  await (await choosing).setFiles({ name: 'room.webp', mimeType: 'image/webp', buffer: photo });
  await designer.getByText('0%').waitFor();
  await designer.unroute(upload);
  await designer.goto(`${app.url}${chats}`); // starts anew, with the photo still to send
  // Exactly one: the photo must survive the reload and must not be sent twice.
  await expect.poll(() => owner.locator('img[src*="/uploads/"]').count()).toBe(1);

  // The owner goes back to the list first, so that the next message is still unread when it
  // reaches the row.
  await owner.getByRole('button', { name: '返回' }).tap();
  await ownerRow.tap();
  await write(designer, '週四給您看平面圖。');
  const designerRow = rowOf(owner, '沐嶼室內設計');
  // Ends in 1 because the owner had the chat open for what came before, and just this message is
  // new.
  await expect.poll(() => designerRow.innerText()).toMatch(/週四給您看平面圖。\s*1$/);

  const { y } = (await designerRow.boundingBox())!;
  // The finger moves 180 pixels to the left, 30 pixels below the top of the row. After that, 確定
  // confirms and the row has to leave the list.
  await drawFinger(owner, [330, y + 30], [150, y + 30]);
  await owner.getByText('確定', { exact: true }).tap();
  await designerRow.waitFor({ state: 'detached' });
  expect(app.errors).toEqual([]);
});

it("takes a visitor's chat along at the sign-in", async () => {
  const page = await app.open({ address: '?page_type=301&page_id=2' });
  await page.getByRole('button', { name: '在線諮詢' }).tap();
  for (const _ of ['the company', 'more to send']) await page.getByText('我知道了').tap();
  await page.getByRole('button', { name: '關閉', exact: true }).tap(); // the form for a first profile
  await write(page, '請問可以只做廚房嗎？');
  // Once the message is marked as read, it has surely arrived, so the sign-in that follows has a
  // chat to take along.
  await page.getByText('已讀').waitFor();
  await page.getByRole('button', { name: '返回' }).tap();
  await page.getByRole('button', { name: '登入' }).tap();
  await signIn(page);
  await page.getByText('需要先付丈量費嗎？').waitFor(); // from the account's own chat with this company
  await page.goto(`${app.url}${chats}`);
  // Looks for a row with any one of these five wordings, as the answer to the visitor's question
  // is not always the same.
  await page
    .getByRole('button', { name: /可以的|收到|了解|想法|沒問題/ })
    .first()
    .waitFor();
  expect(app.errors).toEqual([]);
});

it('sends what two tabs had still to say when they were closed, each word once', async () => {
  const page = await app.open({ user: 'designer', address: chats });
  const phone = page.context();
  const sending = '**/hyperf/im/send/message';
  // Set on the phone and not on a page, so it holds for both tabs, including the one opened next.
  await phone.route(sending, (route) => route.abort());
  const other = await phone.newPage();
  await other.goto(`${app.url}${chats}`);
  await openFirstChat(page, '板橋王先生');
  await write(page, '第一個分頁');
  await openFirstChat(other, 'Mia');
  await write(other, '第二個分頁');
  await page.close();
  // Sending works again only after the first tab is closed. Its text can therefore reach the
  // platform only through the tab that is loaded anew below.
  await phone.unroute(sending);
  await other.goto(`${app.url}${chats}`);
  for (const [peer, text] of [
    ['板橋王先生', '第一個分頁'],
    ['Mia', '第二個分頁'],
  ]) {
    await expect.poll(() => rowOf(other, peer).innerText()).toContain(text);
    await rowOf(other, peer).tap();
    // Takes only the designer's own messages (我, me) with this text. If both tabs had sent what
    // was waiting, the count below would be 2.
    const sent = other.getByRole('article', { name: '我' }).filter({ hasText: text });
    await sent.getByText('未讀').first().waitFor();
    expect(await sent.count()).toBe(1);
    await other.getByRole('button', { name: '返回' }).last().tap();
  }
});
