/*
 * Checks the company pages, lists, rankings and building progress of a started platform, as a
 * client that hasn't signed in. The tests only read, and they lean on certain companies in the
 * starting data: 1 has everything, 40 almost nothing. Several of them take values from one reply,
 * such as a tab or a menu entry, and use them in the next request, so the two have to agree.
 */
import { expect, test } from 'vitest';
import { startPlatform } from '../start_platform';

const platform = await startPlatform();
const client = platform.client();

const get = async (path: string) => (await client.call(path)).body;
const show = (id: number) => get(`hyperf/companies/${id}/show`);

test('there are companies with everything, with next to nothing, and with each kind of header', async () => {
  const [full, bare] = [await show(1), await show(40)];
  // Every list in the reply of company 1 must have content. The key is compared along with the
  // result so that a failure names the empty list.
  for (const [key, value] of Object.entries(full.data))
    if (Array.isArray(value)) expect([key, value.length > 0]).toEqual([key, true]);
  expect(bare).toMatchObject({
    code: 200,
    data: { name: '海線設計', has_im: 0 },
    meta: { extra: { tabs: [] } },
  });
  // Collects the lists that do have content. For the bare company only its addresses may be left.
  const lists = Object.entries(bare.data).filter(([, value]) => Array.isArray(value) && value.length);
  expect(lists.map(([key]) => key)).toEqual(['addresses']);

  // Gathers the kind of header each company shows first. The set is sorted before comparing, as
  // the order of the companies doesn't matter.
  const headers = new Set<string>();
  for (const { id } of platform.run.world.companies) {
    const [first] = (await show(id)).data.new_background;
    headers.add(first ? `${first.background_from}-${first.type}` : 'none');
  }
  expect([...headers].sort()).toEqual(['link-video', 'local-video', 'none', 'system-image']);
  expect((await show(42)).data.is_self).toBe(true);
  // An unknown company is told by the code in the body, which is what this helper returns.
  expect(await show(77)).toMatchObject({ code: 404 });
});

test('each works tab lists as many as it says', async () => {
  const { tabs } = (await show(1)).meta.extra;
  expect(tabs.length).toBeGreaterThan(3);
  for (const { name, type, search_key, search_val, amount } of tabs) {
    // The name of the first tab and the type of the others decide which address to ask, as works,
    // videos and their mix have one each.
    const list = name === '全部' ? 'web_works' : type === 'video' ? 'videos' : 'works';
    // The page size of 50 has to be at least as large as the biggest tab, or the length would show
    // the page instead of the amount.
    const { data } = await get(`hyperf/companies/1/${list}?page=1&per_page=50&${search_key}=${search_val}`);
    expect([name, data.length]).toEqual([name, amount]);
  }
});

test('the company list follows its filters', async () => {
  const { address, style, filter_tags } = await get('v1/companies/menu');
  const total = async (query: string) =>
    (await get(`hyperf/companies?page=1&${query}`)).meta.pagination.total;
  const all = await total('');
  // The first address entry stands for everywhere, so the second is the first with real regions.
  // In the same way style[1] passes over the entry for any style.
  const region = address[1].children[0].id;
  for (const query of [
    `filter_address_region_id=${region}`,
    `filter_style=${style[1].id}`,
    `filter_tags=${filter_tags[1].id},${filter_tags[2].id}`,
    'filter_budget=1',
  ]) {
    const some = await total(query);
    // Each filter must leave some companies but not all. One that is ignored or that lets nothing
    // through fails here.
    expect([query, some > 0 && some < all]).toEqual([query, true]);
  }
});

test('featured companies and rankings know their region', async () => {
  for (const list of ['selected', 'hot', 'service', 'style']) {
    const { data, meta } = await get(`hyperf/${list}_company_list/list?page=1&filter_region_id=1`);
    expect(data.length).toBeGreaterThan(3);
    expect(meta.extra.share_url).toContain(platform.address);
    // Region 99 is expected to match no company, and the answer must be an empty list, not one for
    // all regions.
    const nowhere = await get(`hyperf/${list}_company_list/list?page=1&filter_region_id=99`);
    expect(nowhere.data).toEqual([]);
  }
});

test('the progress of all companies, of one, and of one of its homes', async () => {
  const list = 'v1/construction_progresses_list_paginate?page=1';
  const newest = (await get(list)).data;
  const oldest = (await get(`${list}&sort=asc`)).data;
  expect(newest[0].publish_time > oldest[0].publish_time).toBe(true);
  const own = (await get(`${list}&company_id=1`)).data;
  // Turning the ids into a set shows that every post on the page belongs to company 1.
  expect(new Set(own.map((post: { service: { id: string } }) => post.service.id))).toEqual(new Set(['1']));
  const { id } = own[0].construction_case;
  const { data } = await get(`v1/construction_progresses_list?company_id=1&construction_case_id=${id}`);
  // The list for one home must start with the same post, in the same form, as the list for its
  // company.
  expect(data[0]).toEqual(own[0]);
});
