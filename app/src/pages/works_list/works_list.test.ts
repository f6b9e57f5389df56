/*
 * Tests the works list through its controller, with requests answered by the ground that
 * `startGround` sets up. The ids of the plain list and of the expected paid works are gathered
 * once at the top and serve as the measure for the tests. Each test opens its own list, waits for
 * the items and compares ids; `ground.order` makes a request fail where a test needs that.
 */
import { toList } from '@atrio/network';
import { ToastManager } from '@atrio/toolkit';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { WorkModel } from '../../models/work_model';
import { jsonClient } from '../../network';
import { WorksListController } from './works_list_controller';

/**
 * The ground has to stand before the request below is sent, hence the awaits at the top level in
 * this order.
 */
const ground = await startGround();
const { world } = ground.platform.run;
const { data } = await jsonClient.get('hyperf/works', { params: { per_page: 50 } });
/** The list without paid works in front. */
const plainIds = toList(data).map((work) => Number(new WorkModel(work).id));
/**
 * Each call makes a new controller and with it a new loader, whose first load asks for the paid
 * works again. A shared list would make the tests depend on their order.
 */
const open = () => ground.open('WorksListPage', {}, () => new WorksListController());
const ids = (list: WorksListController) => list.works.items.map(({ id }) => Number(id));
const shown = (list: WorksListController, length: number) =>
  vi.waitFor(() => expect(list.works.items).toHaveLength(length));
/**
 * One work, the first in the world's order, for each of the first four companies at the level
 * `vip`. The `!` needs each of these companies to have a work.
 */
const paid = world.companies
  .filter(({ paidLevel }) => paidLevel === 'vip')
  .slice(0, 4)
  .map((company) => world.works.find(({ companyId }) => companyId === company.id)!.id);

it('begins with paid works, which come once, also when what follows them fails', async () => {
  const list = open();
  await shown(list, paid.length);
  // Ordered only after the paid works have arrived, so the failure hits the plain page that
  // follows them.
  await ground.order({ path: 'hyperf/works', status: 422, body: {} });
  const toast = vi.spyOn(ToastManager, 'show');
  await list.works.loadMore();
  expect(ids(list)).toEqual(paid);
  expect(list.works.footer).toBe('failed');
  expect(toast).toHaveBeenCalledWith('數據載入失敗!');

  // Each load brings up to ten plain works, less those already shown as paid. The exact number
  // depends on the overlap, so a lower bound is tested, and the set proves that none comes twice.
  await list.works.loadMore();
  await list.works.loadMore();
  const works = ids(list);
  expect(works.slice(0, paid.length)).toEqual(paid);
  expect(works.length).toBeGreaterThan(15);
  expect(new Set(works).size).toBe(works.length);
});

it('hands a work on with its place in the list that its neighbours come from', async () => {
  const list = open();
  await shown(list, paid.length);
  await list.works.loadMore();
  const work = list.works.items.at(-1)!;
  // The place counts in the plain list, not in the one on screen, where the paid works push it
  // down. A work seen only as a paid one gets 0.
  expect(plainIds[list.works.placeOf(work)]).toBe(Number(work.id));
  expect(list.works.placeOf(list.works.items[0])).toBe(0);
});

it('shows the plain list after a failure and for every question', async () => {
  // The failed attempt uses up the loader's first time, so the refresh below goes straight to the
  // plain list.
  await ground.order({ path: 'v1/vip_index', status: 422, body: {} });
  const list = open();
  await vi.waitFor(() => expect(list.works.status).toBe('error'));
  list.refreshPage();
  await shown(list, 10);
  expect(ids(list)).toEqual(plainIds.slice(0, 10));

  // From `similarity` the first tap gives `budget_desc` and the second `budget_asc`.
  list.onPriceMenuTap();
  list.onPriceMenuTap();
  expect(list.sortKey).toBe('budget_asc');
  await shown(list, 10);
  const budgets = list.works.items.map(({ budgetCn }) => Number.parseInt(budgetCn, 10));
  expect(budgets).toEqual(budgets.toSorted((one, other) => one - other));
});

it('keeps the ticked styles to itself', async () => {
  // A tick is written on the option object itself, so two lists that shared these objects would
  // show each other's ticks.
  const [one, other] = [open(), open()];
  await vi.waitFor(() => expect(other.filters.styleList).not.toHaveLength(0));
  one.filters.onStyleBarItemTap(one.filters.styleList[0]);
  expect(one.filterParams).toHaveProperty('filter_style', '1');
  expect(other.filters.styleList[0].selected).toBe(false);
});
