/*
 * Signs in at awkward moments and checks that the app catches up: with several pages open, on the
 * home page, during a restart, and after a link that asks for a sign-in. The first test prepares
 * likes and a comment through a client of its own, so the account has marks that the visitor's
 * phone doesn't know of yet. Each test opens a new page, which starts signed out.
 */
import { SignedClient } from '@atrio/platform/signed_client';
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginWalks, linkOpener, signIn } from './walk';

const app = await beginWalks();

const back = (page: Page) => page.getByRole('button', { name: '返回', exact: true }).last().tap();
const tabs = (page: Page) => page.getByRole('navigation');

it('signs in halfway, and finds one’s own marks on all pages that were open', async () => {
  const owner = await new SignedClient(app.url, 'another-phone').signIn('homeOwner');
  // The same article and video are opened by link below.
  for (const [source_type, source_id] of [
    ['article', '3'],
    ['video', '5'],
  ]) {
    await owner.call('api/favors', { form: { action_type: '1', source_type, source_id } });
  }
  const content = '這盞燈哪裡買？';
  await owner.call('api/comments', { form: { comment_type: 'article', id_value: '3', content } });

  const page = await app.open();
  const follow = await linkOpener(page);
  // The pages pile up in this order and are left in the reverse one: comments, video, article, and
  // the first page at the bottom.
  await follow(`${app.url}?page_type=503`);
  await follow(`${app.url}?page_type=405&page_id=3`);
  await follow(`${app.url}?page_type=204&page_id=5`);
  await follow(`${app.url}?page_type=501&page_id=3&type=article`);

  // The visitor's own words of old: after the sign-in nobody is asked whether to report himself.
  const comment = page.getByRole('article').filter({ hasText: content }).last();
  await comment.getByText(content).tap();
  await page.getByRole('button', { name: '舉報' }).tap();
  await signIn(page);
  // A menu without 刪除 is closed, so the next round can tap the comment again. One with it stays
  // open, and is closed after the poll.
  const isMine = async () => {
    await comment.getByText(content).tap();
    const menu = page.getByRole('dialog').filter({ hasText: '複製' });
    const words = await menu.innerText();
    if (!words.includes('刪除')) await menu.getByRole('button', { name: '取消' }).tap();
    return words.includes('刪除');
  };
  await expect.poll(isMine).toBe(true); // once the comments have been loaded anew
  await page.getByRole('button', { name: '取消' }).tap();
  // The names only tell which page comes up in each round. `last()` takes the bar of the page on
  // top, as those below may still be in the document.
  for (const _ of ['video', 'article']) {
    await back(page);
    const likes = page.getByRole('contentinfo').last();
    await likes.getByRole('button', { name: '點讚', pressed: true }).waitFor();
  }
  await back(page);
  await page.getByText('拾柒設計').waitFor();
  await back(page);
  await tabs(page).getByText('靈感集').tap();
  await page.getByText('我們的新家').waitFor();
});

it('shows homes like one’s own at home after a sign-in', async () => {
  const page = await app.open();
  // Cut to four, because more homes may load below and would make two equal lists differ.
  const homes = async () => (await page.getByRole('feed').getByRole('article').allInnerTexts()).slice(0, 4);
  await page.getByRole('main').getByRole('tab', { name: '我家' }).tap();
  await page.getByRole('tab', { name: '我家', selected: true }).waitFor();
  await expect.poll(homes).toHaveLength(4);
  const ofVisitors = await homes();
  await tabs(page).getByText('靈感集').tap();
  await signIn(page);
  await tabs(page).getByText('首頁').tap();
  // The old homes may stand there until the new ones arrive, hence the poll.
  await expect.poll(homes).not.toEqual(ofVisitors);
});

it('goes on with a sign-in during which the app was closed', async () => {
  const page = await app.open();
  await tabs(page).getByText('靈感集').tap();
  // The answer about the user is held back for 5 seconds, so that the reload falls between getting
  // the token and knowing who signed in.
  await app.order({ path: 'v1/user', delay: 5000 });
  await signIn(page, undefined, { who: 'designer', isRefused: true });
  await page.waitForFunction(() => Object.keys(localStorage).some((key) => key.includes('accessToken')));
  // Only a refusal ends a session.
  await app.order({ path: 'v1/user', status: 500, body: {} });
  const refused = page.waitForResponse((response) => response.status() === 500);
  await page.reload();
  // The first reload meets the 500 and must keep the session. Reloading again before that answer
  // came could cancel the request and leave the case untested.
  await refused;
  await page.reload();
  // The designer's tabs replace those of a visitor, so a missing 靈感集 shows that the sign-in was
  // completed.
  await tabs(page).getByText('靈感集').waitFor({ state: 'detached' });
  await tabs(page).getByText('我的').tap();
  await page.getByText('銷售線索').waitFor();
});

it('leads a visitor who follows a link to the boards to the sign-in, and back home', async () => {
  const page = await app.open({ address: '?page_type=900' });
  await page.getByRole('button', { name: '關閉', exact: true }).tap();
  await tabs(page).locator('[aria-current]').getByText('首頁').waitFor();
});
