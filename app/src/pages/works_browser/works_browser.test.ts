/*
 * Runs the multi-work browser against the answers of a test ground, with the plain list fetched
 * first as the measure of the right order. Each test opens a controller and waits for its state,
 * since works and neighbours arrive asynchronously. Replies ordered beforehand make a request fail
 * or come back empty; the retry tests rely on such a reply being used up by one request.
 */
import { toList } from '@atrio/network';
import { ToastManager } from '@atrio/toolkit';
import { beforeEach, expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { WorkModel } from '../../models/work_model';
import { jsonClient } from '../../network';
import { statisticsVisit } from '../../statistics/statistics_visit';
import { WorksBrowserMultiController } from './works_browser_multi_controller';

const ground = await startGround();
/**
 * Fifty works, so that place 40 exists as one far outside the first ten.
 */
const { data } = await jsonClient.get('hyperf/works', { params: { per_page: 50 } });
const plainIds = toList(data).map((work) => Number(new WorkModel(work).id));
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
const visit = vi.spyOn(statisticsVisit, 'workVisit').mockReturnValue();
beforeEach(() => vi.clearAllMocks());

/** Opened from this place of the plain list. */
function open(place: number, worksId = plainIds[place]) {
  // No worksData is given, so the controller has to load the work itself before it can show it.
  // The last argument picks the picture, not the work.
  const args = { worksId: `${worksId}`, worksListViewIndex: place, worksPageViewIndex: 2 };
  return ground.open('WorksBrowserMultiPage', args, () => new WorksBrowserMultiController());
}
const ids = (browser: WorksBrowserMultiController) => browser.works.map(({ work }) => work.id);
const current = ({ works: shown, index }: WorksBrowserMultiController) => shown[index];

it('begins at the tapped work and its picture, between its neighbours in the list', async () => {
  const browser = open(12);
  // Place 12 brings works 10 to 19, where it has index 2. That is less than the reserve of 3, so 0
  // to 9 are fetched as well, and the index becomes 12 of 20.
  await vi.waitFor(() => expect(browser.works).toHaveLength(20));
  expect(ids(browser)).toEqual(plainIds.slice(0, 20));
  expect(current(browser)).toMatchObject({ index: 2, work: { id: plainIds[12] } });

  // 17 is the first index that asks for more: 20 works less the reserve of 3.
  browser.onPageChanged(17);
  await vi.waitFor(() => expect(browser.works).toHaveLength(30));
  expect(visit.mock.calls.map(([id]) => id)).toEqual([`${plainIds[12]}`, `${plainIds[17]}`]);
});

it('shows the work first, and a list that no longer has it after it', async () => {
  const browser = open(0, plainIds[40]);
  // The first ten do not contain the opened work, so they are all put behind it: 1 + 10.
  await vi.waitFor(() => expect(browser.works).toHaveLength(11));
  expect(ids(browser)).toEqual([plainIds[40], ...plainIds.slice(0, 10)]);
});

it('keeps what is there when more cannot be had, and asks again', async () => {
  await ground.order({ path: 'hyperf/works/switch', status: 422, body: {} });
  const browser = open(5);
  await vi.waitFor(() => expect(toast).toHaveBeenCalledWith('數據載入失敗!'));
  // The tapped work stands alone, hence index 0; once its ten have come it is at 5.
  expect(browser).toMatchObject({ status: 'content', index: 0 });
  browser.onPull(100, true);
  await vi.waitFor(() => expect(browser).toMatchObject({ index: 5, works: { length: 10 } }));
});

it('says where the list ends, once it has', async () => {
  const browser = open(0);
  await vi.waitFor(() => expect(browser.works).toHaveLength(10));
  browser.onPull(-100, true);
  expect(toast).toHaveBeenLastCalledWith('當前是第一個案例哦');
  // Ordered only after the first ten are there, or their request would take the empty reply.
  await ground.order({ path: 'hyperf/works/switch', body: { data: [] } });
  browser.onPageChanged(9);
  await vi.waitFor(() => {
    // The end is known only when the empty reply has arrived, so the pull is repeated until the
    // toast says so.
    browser.onPull(100, true);
    expect(toast).toHaveBeenLastCalledWith('當前是最後一個案例咯');
  });
});

it('offers to try again when the work cannot be had', async () => {
  await ground.order({ path: 'hyperf/works/:id', status: 422, body: {} });
  const browser = open(3);
  await vi.waitFor(() => expect(browser.status).toBe('error'));
  browser.onRetry();
  await vi.waitFor(() => expect(browser.status).toBe('content'));
});

it('learns what somebody who signs in has made of the work in view', async () => {
  const browser = open(12);
  await vi.waitFor(() => expect(browser.works).toHaveLength(20));
  // Moves away from the tapped work, so that the test tells the work in view from the one first
  // opened.
  browser.onPageChanged(14);
  const { work } = current(browser);
  // The id must match: a work that is not among those shown would replace the whole list.
  const reply = { data: { id: work.id, is_favor: true } };
  await ground.order({ path: `hyperf/works/${work.id}`, body: reply });
  await ground.signIn('homeOwner');
  await vi.waitFor(() => expect(work.isFavor).toBe(true));
});
