/*
 * Checks the search from outside, through the client of one platform that is started for the three
 * tests together. Names, keywords and sizes are largely read from that platform's own world, so
 * the expectations follow its data.
 */
import { expect, test } from 'vitest';
import { startPlatform } from '../start_platform';

const platform = await startPlatform();
const client = platform.client();

const ask = async (path: string, params: Record<string, string>) =>
  (await client.call(`${path}?${new URLSearchParams(params)}`)).body;
const search = (keyword: string, more = {}) => ask('hyperf/search/result', { keyword, ...more });

test('finds the homes that have all the words, in any order', async () => {
  for (const keyword of ['台北 廚房 北歐風', '北歐風廚房 臺北市', '廚房,台北,北歐']) {
    const { data, meta } = await search(keyword, { type: 'work' });
    expect(meta.pagination.total).toBeGreaterThan(0);
    // Guards against a search that takes any one of the words as enough: fewer than a tenth of the
    // homes may fit.
    expect(meta.pagination.total).toBeLessThan(platform.run.world.works.length / 10);
    for (const work of data) expect(work).toMatchObject({ style_cn: '北歐風', region_cn: '台北市' });
  }
});

test('finds a company by its name, and nothing for nonsense', async () => {
  const { name } = platform.run.world.companies[3];
  expect((await search(name, { type: 'company' })).data[0].name).toBe(name);
  // The name has 室內設計 where the query says 設計公司, so a company must be found without its exact
  // name.
  expect((await search('沐嶼設計公司', { type: 'company' })).data[0].name).toBe('沐嶼室內設計');
  expect((await search('zzzz')).data).toEqual([]);
  expect((await search('<div class')).data).toEqual([]);
  // Read as a regular expression this would match everything.
  expect((await search('.*')).data).toEqual([]);
});

test('all that it offers by itself leads to something', async () => {
  const { hotKeywords, labels, guides } = platform.run.world;
  const subjects = guides.flatMap(({ children }) => children);
  // The first entry at the lowest level stands for its whole subject.
  const lookedUp = subjects.map(({ children }) => children[0].children[0].name);
  for (const keyword of [...hotKeywords, ...lookedUp]) {
    expect((await search(keyword)).data.length, keyword).toBeGreaterThan(0);
  }
  for (const { id, name } of labels.flatMap(({ children }) => children)) {
    const { total } = (await client.call(`api/labels/${id}`)).body.meta;
    // A label may be empty for some kinds, as long as one total is above zero.
    expect(Math.max(...Object.values<number>(total)), name).toBeGreaterThan(0);
  }
});
