/*
 * Checks which requests WorkListController's list makes for its tabs and how it bears short pages
 * and failures. The tests open the controller with tabs built here, order particular replies from
 * the ground and wait for the list to reach a status.
 */
import { ToastManager } from '@atrio/toolkit';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { CompanyTabsModel } from '../../models/company_details_model';
import { VideoModel } from '../../models/video_model';
import { WorkListController } from './work_list_controller';

const ground = await startGround();
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();

const tab = (tab: object) => new CompanyTabsModel({ search_key: 'kind', search_val: '2', ...tab });
const tabs = [tab({ name: '全部' }), tab({ name: '老屋翻新' }), tab({ name: '全部', type: 'video' })];
const open = (company_work_tabs?: CompanyTabsModel[]) =>
  ground.open('WorkListPage', { companyID: '1', company_work_tabs }, () => new WorkListController());
const shown = (list: WorkListController, status = 'content') =>
  vi.waitFor(() => expect(list.workList.status).toBe(status));

it('asks each tab for its own kind, and without tabs for everything', async () => {
  const list = open(tabs);
  // Neither tap waits for the replies before it, so the rows that end up on the page must be those
  // of the last tab, the videos.
  list.onWorkClassTabBarTap(1);
  list.onWorkClassTabBarTap(2);
  await shown(list);
  expect(list.workList.items.every((item) => item instanceof VideoModel)).toBe(true);
  await shown(open());
  expect(ground.sent.map(({ path }) => path.split('/').at(-1))).toEqual([
    'web_works',
    'works',
    'videos',
    'web_works',
  ]);
});

it('goes on after a short page', async () => {
  // One work is far from a full page, yet it must not be taken for the end of the list.
  await ground.order({
    path: 'hyperf/companies/:companyId/web_works',
    body: { code: 200, data: [{ id: 1 }] },
  });
  const { workList } = open(tabs);
  await vi.waitFor(() => expect(workList.items).toHaveLength(1));
  await workList.loadMore();
  expect(workList.items.length).toBeGreaterThan(1);
});

it('shows that its works could not be had, and tells when only further ones are missing', async () => {
  const path = 'hyperf/companies/:companyId/web_works';
  // Here the failure is a code in the body, further down it is an HTTP status; both have to count
  // as failures.
  await ground.order({ path, body: { code: 500, data: [] } });
  const list = open(tabs);
  await shown(list, 'error');
  // A failed first load shows in the list itself, so no toast is wanted.
  expect(toast).not.toHaveBeenCalled();

  await list.workList.refresh();
  const { length } = list.workList.items;
  await ground.order({ path, status: 500, body: {} });
  // Two calls at once must come to a single failure with a single toast, and the rows already
  // there stay.
  await Promise.all([list.workList.loadMore(), list.workList.loadMore()]);
  expect(toast.mock.calls).toEqual([['數據載入失敗!']]);
  expect([list.workList.items.length, list.workList.footer]).toEqual([length, 'failed']);
  // The ordered failure has been used up, so a list with a failed footer can go on loading.
  await list.workList.loadMore();
  expect(list.workList.items.length).toBeGreaterThan(length);
});
