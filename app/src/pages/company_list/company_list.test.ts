/*
 * Drives CompanyListController on the test ground and checks the requests and statistics that come
 * out of it. Toasts and both event logs are replaced by spies, so their calls can be examined.
 * Each test starts with open(), which waits for the menus; choose() then plays a whole visit to
 * one menu, and asked() reads back the latest company query from what the ground has recorded.
 */
import { advertising, analytics } from '@atrio/plugins';
import { ToastManager } from '@atrio/toolkit';
import type { DropDownChoices, DropDownItem } from '@atrio/widgets';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { jsonClient } from '../../network';
import { regionControl } from '../../platform_settings/region_control';
import { Region } from '../../user/current_region';
import { CompanyListController } from './company_list_controller';

const ground = await startGround();
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
const logged = vi.spyOn(analytics, 'logEvent').mockReturnValue();
const advertised = vi.spyOn(advertising, 'logEvent').mockReturnValue();

async function open() {
  const list = ground.open('CompanyListPage', {}, () => new CompanyListController());
  // Filled tags show that the menus have arrived. Before that the choices hold no items for
  // choose() to tap.
  await vi.waitFor(() => expect(list.filters.tags).not.toEqual([]));
  return { list, filters: list.filters };
}

/** What the companies were last asked for with. */
const asked = () => {
  const { page, per_page, ...filters } = ground.sent.findLast(({ path }) => path === 'hyperf/companies')!
    .query!;
  // Paging is checked here and taken out of the answer, so the tests compare filters only. It also
  // proves that a changed filter starts over at page 1.
  expect([page, per_page]).toEqual([1, 10]);
  return filters;
};

/** Ticks what these texts name, and confirms. */
function choose(
  choices: DropDownChoices<string>,
  confirm: (items: DropDownItem<string>[]) => void,
  ...names: string[]
) {
  // Clears what an earlier call left ticked, so the names given are the complete new choice. With
  // no names an empty choice is confirmed.
  choices.reset();
  for (const name of names) choices.tap(choices.items.find(({ text }) => text === name)!);
  confirm(choices.confirm());
}

it('asks for what is chosen, and for all again once it is reset', async () => {
  const { filters } = await open();
  const { addresses, budgets, styles, dropDownController } = filters;
  expect(asked()).toEqual({});

  choose(addresses, filters.onAddressDropDownsConfirm, '新北市');
  expect(asked()).toEqual({
    filter_address_region_id: addresses.items.find((i) => i.text === '新北市')!.data,
  });
  // 北歐風 is tapped first, yet the ids are expected as 1,2 and the names as 現代風_北歐風: the order of
  // the taps doesn't count in a menu, unlike with the tags.
  choose(styles, filters.onStyleDropDownsConfirm, '北歐風', '現代風');
  expect(asked()).toMatchObject({ filter_style: '1,2' });
  expect(advertised).toHaveBeenLastCalledWith(
    'BrowseCompany',
    expect.objectContaining({ dv_region: '新北市', dv_budget: '不限', dv_style: '現代風_北歐風' }),
  );

  // Confirming nothing and confirming 不限 both have to take the filter out of the query.
  choose(addresses, filters.onAddressDropDownsConfirm);
  choose(styles, filters.onStyleDropDownsConfirm, '不限');
  choose(budgets, filters.onBudgetDropDownItemChanged, '不限');
  expect(asked()).toEqual({});
  expect(advertised).toHaveBeenLastCalledWith(
    'BrowseCompany',
    expect.objectContaining({ dv_region: '全臺灣' }),
  );
  // The region is already unfiltered, so confirming nothing once more may only close the menu,
  // without another request.
  const calls = ground.sent.length;
  choose(addresses, filters.onAddressDropDownsConfirm);
  expect(ground.sent.length).toBe(calls);
  expect(dropDownController.isExpanded).toBe(false);
});

it('sends tags as they were chosen, and names them as they stand', async () => {
  const { filters } = await open();
  const [first, second] = filters.tags;
  // The second tag is chosen before the first. The query keeps that order, while the logged names
  // follow the order of the tags on the page.
  filters.onTagSelected(second);
  filters.onTagSelected(first);
  expect(asked()).toEqual({ filter_tags: `${second.id},${first.id}` });
  expect(logged).toHaveBeenLastCalledWith(
    '司列_篩選',
    expect.objectContaining({ dv_element: `標籤篩選_${first.name}_${second.name}` }),
  );
  // With both tags taken off, filter_tags has to vanish from the query rather than stay as an
  // empty value.
  filters.onTagSelected(first);
  filters.onTagSelected(second);
  expect(asked()).toEqual({});
});

it('has no news again after a sign-in that were seen before', async () => {
  const { list } = await open();
  await vi.waitFor(() => expect(list.constructionUpdateCount).toBeGreaterThan(0));
  // Plays the news having been seen. The controller takes the count from the first load of the
  // menus only, so the reload after the sign-in must leave the zero alone.
  list.constructionUpdateCount = 0;
  await ground.signIn('homeOwner'); // the menus are loaded anew
  await jsonClient.get('v1/companies/menu');
  expect(list.constructionUpdateCount).toBe(0);
});

it('is about the region of the app, and keeps its rows when a further page fails', async () => {
  const { list } = await open();
  const { companies } = list;
  await vi.waitFor(() => expect(companies.status).toBe('content'));
  // The failure is meant for the second page: the ten rows of the first stay, and the footer and a
  // toast tell of it.
  await ground.order({ path: 'hyperf/companies', status: 422, body: {} });
  await companies.loadMore();
  expect([companies.items.length, companies.footer]).toEqual([10, 'failed']);
  expect(toast).toHaveBeenCalledWith('數據載入失敗!');

  // The controller's reaction to the region id asks for the list anew at once, so the status is
  // already loading on the next line.
  regionControl.defaultRegion = new Region({ id: 9, name: '高雄市' });
  expect(companies.status).toBe('loading');
});
