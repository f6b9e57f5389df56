/*
 * Follows a request for advice from the form to the company that receives it, and a cost estimate
 * from an article to its result. The first walk uses three phones in turn: a visitor and a member
 * send requests, then a designer finds them, marks them as called and taps the number. Its later
 * checks count on the earlier requests, so the steps cannot change places. Both walks also check
 * that answers given once are filled in the next time.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginWalks, button } from './walk';

const app = await beginWalks();

/** Sends the form and agrees to the terms. */
async function send(page: Page) {
  await button(page, '諮詢').tap();
  await button(page, '同意').tap();
}

const isSent = (page: Page) => page.getByRole('heading', { name: '諮詢成功' }).waitFor();

it('asks a company from its page, a work and an article; the company calls, marks and finds it again', async () => {
  const visitor = await app.open({ address: '?page_type=301&page_id=1' });
  await button(visitor, '請設計師聯絡我').tap();
  // Each entry pairs the error that sending must show with the step that mends it. Some steps mend
  // one error and cause the next: 吳9 is no longer empty but holds a digit, and 0911 is there but
  // too short. The order is therefore part of the check. `pick` and `fill` are declared below,
  // which works because these functions run only in the loop.
  const mistakes: [error: string, mend: () => Promise<void>][] = [
    ['房屋所在地不能為空', () => pick(/^房屋所在地/)],
    ['屋況格局不能為空', () => pick(/^屋況格局/)],
    ['裝修面積不能為空', () => fill('裝修面積', '30')],
    ['裝修總預算不能為空', () => fill('裝修總預算', '200')],
    ['正式稱呼不能為空', () => fill('正式稱呼', '吳9')],
    ['暱稱只能輸入漢字或英文', () => fill('正式稱呼', '吳小姐')],
    ['手機號不能為空', () => fill('手機號', '0911')],
    ['手機號格式不正確', () => fill('手機號', '0911222333')],
  ];
  const pick = async (row: RegExp) => {
    await button(visitor, row).tap();
    // Confirms whatever the sheet has selected when it opens, then waits until it is gone, so that
    // it does not cover the next tap on the form.
    await button(visitor, '確認').tap();
    await button(visitor, '確認').waitFor({ state: 'detached' });
  };
  const fill = (row: string, text: string) => visitor.getByLabel(row).fill(text);
  for (const [error, mend] of mistakes) {
    // Sends before mending, so each round meets the error left by the one before. The last step
    // mends the number, and the complete form is first sent after the loop.
    await button(visitor, '諮詢').tap();
    await visitor.getByRole('alert').filter({ hasText: error }).waitFor();
    await mend();
  }

  // The connection goes at the worst moment: all stays, and one tap sends it once it is back.
  await visitor.context().setOffline(true);
  await send(visitor);
  await visitor.getByText('網絡請求失敗，請檢查網路鏈接後重試').waitFor();
  await visitor.context().setOffline(false);
  await send(visitor);
  await isSent(visitor);
  await visitor.goBack();
  await button(visitor, '請設計師聯絡我').waitFor();
  await expect.poll(() => button(visitor, '諮詢').count()).toBe(0);

  // The second time nothing is left to fill in.
  await visitor.goto(`${app.url}?page_type=201&page_id=18`);
  await button(visitor, '聯絡').tap();
  // Nobody typed the name on this page: it comes from the form sent before on the same phone. The
  // layout below is the one that `pick` merely confirmed there.
  await expect.poll(() => visitor.getByLabel('正式稱呼').inputValue()).toBe('吳小姐');
  await button(visitor, /^屋況格局.*1房 1廳 1衛/).waitFor();
  await send(visitor);
  await isSent(visitor);

  // On a new phone the platform knows what a member has asked before.
  const member = await app.open({ user: 'homeOwner', address: '?page_type=405&page_id=1' });
  // This phone has sent nothing yet, so the name that appears can only come with the account.
  await button(member, '免費諮詢').last().tap();
  await expect.poll(() => member.getByLabel('正式稱呼').inputValue()).toBe('小澄');
  await member.getByLabel('補充訊息').fill('想要一張大餐桌');
  await send(member);
  await isSent(member);

  const designer = await app.open({ user: 'designer', address: '?page_type=1101' });
  const messages = designer.getByRole('article');
  // Waits for the second of the two requests before counting, one from the company's page and one
  // from the work. The attempt without a connection must not have left a third.
  await messages.filter({ hasText: '吳小姐' }).nth(1).waitFor();
  await expect.poll(() => messages.filter({ hasText: '吳小姐' }).count()).toBe(2);
  const message = messages.filter({ hasText: '小澄' }).first();
  await message.getByRole('button', { expanded: false }).tap();
  await message.getByText('想要一張大餐桌').waitFor();
  // The tab reads like "已跟進(12)". Cutting off the first four characters leaves "12)", and
  // `parseInt` stops at the bracket and gives 12. Kept as the base for the counts below, so the
  // walk does not depend on how many were there before.
  const before = Number.parseInt(
    (
      await designer
        .getByRole('tab')
        .getByText(/^已跟進/)
        .innerText()
    ).slice(4),
    10,
  );
  const markAsCalled = async () => {
    // Playwright refuses to tap when several elements match, so just one message with 未處理 may be
    // open when this is called.
    await designer.getByRole('button', { name: '未處理' }).tap();
    await designer.getByRole('option', { name: '已聯絡' }).tap();
    // Confirms only once the option is really selected, as an earlier tap could confirm the old
    // state.
    await expect
      .poll(() => designer.getByRole('option', { name: '已聯絡' }).getAttribute('aria-selected'))
      .toBe('true');
    await button(designer, '確認').tap();
  };
  await markAsCalled();
  await message.getByRole('button', { name: '已聯絡' }).waitFor();
  await message.getByText('已跟進').waitFor();
  const followed = designer.getByRole('tab', { name: /^已跟進/ });
  // The count on the tab has to follow the mark without a reload.
  await expect.poll(() => followed.textContent()).toBe(`已跟進(${before + 1})`);

  // One that leaves its filter makes way for the next, which stays in sight.
  await designer.setViewportSize({ width: 375, height: 500 });
  await designer.getByRole('tab', { name: /^待跟進/ }).tap();
  await messages.filter({ hasText: '吳小姐' }).first().getByRole('button', { expanded: false }).tap();
  await markAsCalled();
  await expect.poll(() => followed.textContent()).toBe(`已跟進(${before + 2})`);
  // If the list is empty for a moment, there is no box and the value is undefined, which fails
  // this round of the poll and is tried again. Above 0 means that the top of the message is not
  // cut off in the low window.
  await expect.poll(async () => (await messages.first().boundingBox())?.y).toBeGreaterThan(0);
  await designer.setViewportSize({ width: 375, height: 812 });

  await followed.tap();
  // `[\s\S]*` also crosses line breaks, so the name and the mark may stand on different lines of
  // the message.
  await expect.poll(() => messages.first().innerText()).toMatch(/小澄[\s\S]*已跟進/);
  // Comes last: a test browser has no phone to hand the number to, and may wait for one.
  await messages.first().getByRole('button', { expanded: false }).tap();
  await messages
    .first()
    .getByRole('button', { name: /^手機號碼/ })
    .tap();
  await expect.poll(async () => JSON.stringify(await app.records('analytics'))).toContain('设计师拨号点击');
  expect(app.errors).toEqual([]);
});

it('works out what a home may cost, from an article to the estimate', async () => {
  const page = await app.open({ address: '?page_type=405&page_id=4' });
  const form = page.getByRole('region', { name: '算一算' });
  await form.scrollIntoViewIfNeeded();
  await form.getByRole('button', { name: /^裝修房屋所在地/ }).tap();
  await button(page, '確認').tap();
  await form.getByLabel('裝修坪數').fill('32');
  await form.getByLabel('手機號').fill('0911222333');
  await form.getByRole('button', { name: '老屋翻新' }).tap();
  await form.getByRole('button', { name: '立即報價' }).tap();
  await button(page, '同意').tap();
  // The estimate is shown in a sandboxed frame, so its text has to be looked for inside that.
  // Finding 32 there proves that the size typed into the form has reached the result.
  await page.locator('iframe[sandbox]:visible').contentFrame().getByText('32 坪').waitFor();
  await page.goBack();

  // The dialog knows the answers already.
  await button(page, '算報價').tap();
  const dialog = page.getByRole('dialog');
  // The size was typed only into the article's form, so finding 32 here shows that the two forms
  // share their answers.
  await expect.poll(() => dialog.getByLabel('房屋坪數').inputValue()).toBe('32');
  await dialog.getByRole('button', { name: '獲取報價' }).tap();
  await button(page, '同意授權').tap();
  await page.locator('iframe[sandbox]:visible').contentFrame().getByText('32 坪').waitFor();
  // The dialog has to close by itself once the estimate is shown, or it would still be there on
  // the way back.
  await expect.poll(() => dialog.count()).toBe(0);
  expect(app.errors).toEqual([]);
});
