/*
 * Checks the home feed through real calls to one platform shared by all the tests. Clients with
 * names of their own keep the refusal and the survey answer of one test out of the feeds of the
 * others. The remaining tests look at the order by region, the ranking cards, and where each tab's
 * feed ends.
 */
import { expect, test } from 'vitest';
import type { SignedClient } from '../signed_client';
import { startPlatform } from '../start_platform';

const platform = await startPlatform();

type Entry = { type: string; id: number; company: { id: number } };
const page = async (client: SignedClient, path: string): Promise<Entry[]> =>
  (await client.call(path)).body.data;

test('the feed shows all kinds of cards, and never again what its reader refused', async () => {
  const client = platform.client('one');
  const path = 'v1/tabs/new_search?type=recommend&page=1';
  const before = await page(client, path);
  expect(before).toHaveLength(20);
  const kinds = ['work', 'image', 'article', 'video', 'company', 'hot_list', 'recommend', 'survey'];
  // The set leaves each kind once and both sides are sorted, so only the presence of the kinds
  // matters, not their order or number.
  expect([...new Set(before.map(({ type }) => type))].sort()).toEqual(kinds.sort());

  const { id, company } = before.find(({ type }) => type === 'work')!;
  const refusal = { type: 'del', id, source_type: 'work', choice: '這公司不喜歡' };
  expect((await client.call('v1/user_feedbacks', { json: refusal })).status).toBe(204);
  const after = await page(client, path);
  // Hidden entries are taken out after the page is cut and nothing moves up to fill it, so the
  // page gets shorter.
  expect(after.length).toBeLessThan(20);
  // Some cards, such as the survey, have no company, hence the optional access.
  expect(after.some((entry) => entry.company?.id === company.id)).toBe(false);
  // The refusal belongs to the device that sent it: another client still gets the full page.
  expect(await page(platform.client('other'), path)).toEqual(before);
});

test('an answered survey stays away', async () => {
  const client = platform.client('asked');
  const path = 'v1/tabs/new_search?type=recommend&page=1';
  await client.call('api/survey/store', { json: { survey_id: 1, content: 5 } });
  expect((await page(client, path)).map(({ type }) => type)).not.toContain('survey');
});

test('works of the region that the app is set to come first', async () => {
  const client = platform.client();
  const headers = { 'x-atrio-location': '13' };
  const { body } = await client.call('hyperf/works/find_style?filter_style=1', { headers });
  // Company cards stand between the works and are left out here, so that only the regions of works
  // are compared.
  const regions = body.data.flatMap((entry: { region_cn: unknown; type: string }) =>
    entry.type === 'work' ? entry.region_cn : [],
  );
  expect(regions[0]).toBe('高雄市');
  // The last work of the region isn't the last of all, which shows that other regions follow
  // instead of being filtered out.
  expect(regions.lastIndexOf('高雄市')).toBeLessThan(regions.length - 1);
});

test('the cards of the rankings name those who lead them in the region', async () => {
  const client = platform.client();
  const headers = { 'x-atrio-location': '13' };
  const ids = (list: { id: number }[]) => list.map(({ id }) => id);
  const kinds: string[] = [];
  for (const number of [1, 2, 3]) {
    const path = `v1/tabs/new_search?type=recommend&page=${number}`;
    const { data } = (await client.call(path, { headers })).body;
    for (const card of data.filter(({ type }: Entry) => type.endsWith('_list'))) {
      // Turns the card's type into the path of its full ranking: hot_list becomes
      // hot_company_list.
      const list = `hyperf/${card.type.replace('_', '_company_')}/list?page=1&filter_region_id=13`;
      const ranked = ids((await client.call(list)).body.data);
      // The card must show the first ten of that ranking in the same order, for the same region.
      expect(ids(card.data)).toEqual(ranked.slice(0, 10));
      kinds.push(card.type);
    }
  }
  // The cards are placed at 3, 26 and 47; with 20 entries to a page, that puts one on each of the
  // first three pages.
  expect(kinds).toEqual(['hot_list', 'style_list', 'service_list']);
});

test('every tab has a feed of its own that ends', async () => {
  const client = platform.client();
  const { body: tabs } = await client.call('v1/tabs');
  for (const { type, source_id } of tabs) {
    const path = `v1/tabs/new_search?type=${type}&source_id=${source_id}`;
    expect((await page(client, `${path}&page=1`)).length, type).toBeGreaterThan(9);
    // A page far past the end is an empty list and not an error, so a client that keeps scrolling
    // can stop.
    expect(await page(client, `${path}&page=99`)).toEqual([]);
  }
});
