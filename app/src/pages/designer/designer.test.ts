/*
 * Runs DesignerController against a test platform whose next answers can be ordered: failing, late
 * or with a given body. The tests cover what happens between requests: which period the figures
 * belong to, what is reloaded on return from another page, and what stays on show after a failure.
 * Each opens its own page through `open` and closes it at the end, since the ground and its layers
 * are shared.
 */
import { layers, ToastManager } from '@atrio/toolkit';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { signOut } from '../../user';
import { DesignerController } from './designer_controller';

const ground = await startGround();
/**
 * Replaced by a spy that shows nothing, so the tests can read which message was given last.
 */
const toast = vi.spyOn(ToastManager, 'show').mockImplementation(() => {});

const open = async () => {
  await ground.signIn('designer');
  const designer = ground.open('TabPage', {}, () => new DesignerController());
  // The count is '' until the first answer has come. Waiting here keeps that first load from using
  // up an answer that a test orders afterwards.
  await vi.waitFor(() => expect(designer.board.figures[0].count).not.toBe(''));
  return designer;
};

it('never shows the figures of one period under the name of another', async () => {
  const { board } = await open();
  const count = () => board.figures[1].count;
  const ofWeek = count();

  await ground.order({ path: 'api/company/home_statistics', status: 503, body: { message: '稍後再試' } });
  const failing = board.load('14');
  // Looked at before the answer is awaited: `load` sets the period at once, while the record still
  // belongs to '7', hence `isLate`. The failure then puts the period back.
  expect(board).toMatchObject({ period: '14', isLate: true });
  await failing;
  expect(toast).toHaveBeenLastCalledWith('稍後再試');
  expect(board).toMatchObject({ period: '7', isLate: false });

  // The answer for the fortnight comes after that for the week.
  await ground.order({ path: 'api/company/home_statistics', delay: 300 });
  // The second call supersedes the first, whose late answer must change neither period nor
  // figures.
  await Promise.all([board.load('14'), board.load('7')]);
  expect([board.period, count()]).toEqual(['7', ofWeek]);
  await board.load('14');
  expect(Number(count())).toBeGreaterThan(Number(ofWeek));
  layers.top?.close();
});

it('counts the leads anew for whoever comes back from reading them', async () => {
  const { board, onDataBoardItemClick } = await open();
  onDataBoardItemClick(0);
  // Ordered while the leads are open, so only the reload after closing them can bring the 99.
  await ground.order({ path: 'api/company/home_statistics', body: { clue_count: 99 } });
  layers.top?.close();
  await vi.waitFor(() => expect(board.figures[0].count).toBe('99'));
  layers.top?.close();
});

it('asks for nothing more when the session has ended over the leads', async () => {
  const { onDataBoardItemClick } = await open();
  // Kept now, because the tap puts the leads on top and `layers.top` then means that page.
  const home = layers.top!;
  onDataBoardItemClick(0);
  await signOut();
  home.close();
  const before = ground.sent.length;
  layers.top!.close();
  // Lets the code waiting for the leads to close run on, so that a request it made would be
  // counted.
  await new Promise(setImmediate);
  expect(ground.sent.slice(before)).toEqual([]);
});

it('lists only posts that can be changed, and keeps them when they can not be loaded again', async () => {
  const path = 'v1/construction_progresses';
  const post = { id: 7, status: '0', content: { construction_case: { name: '林宅' }, images: [] } };
  // Of the three entries only the one with id 7 stays: null and the one with an empty id are
  // filtered out.
  await ground.order({ path, body: { data: [null, post, { id: '', content: {} }] } });
  const { posts } = await open();
  await vi.waitFor(() => expect(posts.items).toHaveLength(1));
  expect(posts.items[0]).toMatchObject({ showNameAndStage: '林宅 | ', showImageUrl: '' });

  await ground.order({ path, status: 500, body: {} });
  await posts.refresh();
  expect(toast).toHaveBeenLastCalledWith('獲取失敗');
  expect(posts.items).toHaveLength(1);
  await posts.loadMore(); // there is no second page to ask for
  expect(posts).toMatchObject({ footer: 'ended', items: [{ id: '7' }] });
  layers.top?.close();
});

it('says that there is no advice only once the platform has answered', async () => {
  await ground.order({ path: 'api/company/home', status: 500, body: {} });
  const designer = await open();
  await vi.waitFor(() => expect(designer.info.status).toBe('error'));
  designer.onRefresh();
  expect(designer.info.status).toBe('loading');
  await vi.waitFor(() => expect(designer.info.status).toBe('content'));
  // This time a record is already there, so the failure shows a message and the advice stays.
  await ground.order({ path: 'api/company/home', status: 500, body: {} });
  designer.onRefresh();
  await vi.waitFor(() => expect(toast).toHaveBeenLastCalledWith('請求內容失敗'));
  expect(designer.home.helpTips).not.toEqual([]);
  layers.top?.close();
});
