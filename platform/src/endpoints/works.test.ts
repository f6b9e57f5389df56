/*
 * Checks the works endpoints from outside, through one client of a platform that is started once
 * for the three tests. `list` and `ids` reduce replies to plain ids, so two endpoints can be
 * compared by what they return and in which order. The recommendations remember earlier calls, so
 * that test depends on the order of its own.
 */
import { expect, test } from 'vitest';
import { startPlatform } from '../start_platform';

const platform = await startPlatform();
const client = platform.client();

const list = async (path: string) => (await client.call(path)).body.data;
const ids = (works: { id: unknown }[]) => works.map(({ id }) => Number(id));

test('works are filtered and sorted, the same in the list and one after the other', async () => {
  const query = 'filter_style=1,2&filter_size_range=20,40&filter_sort=budget_asc';
  const cards = await list(`hyperf/works?${query}&page=2&per_page=10`);
  expect(cards).toHaveLength(10);
  for (const { style_cn, size_cn } of cards) {
    expect(['現代風', '北歐風']).toContain(style_cn);
    expect(parseInt(size_cn, 10)).toBeGreaterThanOrEqual(20);
    expect(parseInt(size_cn, 10)).toBeLessThanOrEqual(40);
  }
  const budgets = cards.map(({ budget_cn }: { budget_cn: string }) => parseInt(budget_cn, 10));
  // `toSorted` sorts a copy, so the received order is not compared with itself.
  expect(budgets).toEqual(budgets.toSorted((one: number, other: number) => one - other));
  // Without `per_page` the ids match only if the default page size is ten too.
  expect(ids(await list(`hyperf/works/switch?${query}&page=2`))).toEqual(ids(cards));
});

test('a work has its pictures and others like it, another few each time', async () => {
  const work = (await client.call('hyperf/works/7')).body.data;
  expect(work.images.length).toBeGreaterThan(3);
  const recommended = async () => ids(await list('v1/works_recommend?workID=7'));
  const first = await recommended();
  expect(first).not.toContain(7);
  // The ranking is cut in groups of six: places 0 to 5 first, then 6 to 11, hence no overlap.
  expect((await recommended()).filter((id) => first.includes(id))).toEqual([]);
  expect((await client.call('hyperf/works/99999')).status).toBe(404);
});

test('each picture of the feed is among those of its work', async () => {
  const pictures = await list('hyperf/images?filter_space=3&filter_color=1,2&page=1');
  expect(pictures.length).toBeGreaterThan(5);
  for (const { id, space_cn, work } of pictures) {
    expect(space_cn).toBe('廚房');
    expect(ids(work.images)).toContain(id);
  }
  expect((await client.call(`api/capture/${pictures[0].id}/info`)).body.work_name).toBe(
    pictures[0].work.name,
  );
});
