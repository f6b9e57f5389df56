/*
 * Runs the home feed, the header's geometry, the search words and the region offer against a
 * replaced network transport. The tests steer it through `replies`, which is built anew before
 * each one, and read from `asked` what was requested and in which order. Several change a reply
 * between two calls to play a failure and the recovery from it, so the order of these steps is
 * part of what they test.
 */
import { SpManager } from '@atrio/cache';
import { RequestFailure } from '@atrio/network';
import { geolocation } from '@atrio/plugins';
import { layers, PageScope } from '@atrio/toolkit';
import { configure } from 'mobx';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { geocoderSettings } from '../../actions/location_manager';
import { formClient, jsonClient } from '../../network';
import { regionControl } from '../../platform_settings/region_control';
import { beginHomeFeed, HomeFeed, takeHomeFeed } from './home_feed';
import { headerShape, headerTravel, maxHeaderHeight } from './home_header_shape';
import { locateUserLocation } from './home_location';
import { SearchWords } from './search_words';

// Lets observables be written outside of MobX actions without a warning.
configure({ enforceActions: 'never' });

/** What the platform answers, by path; nothing stands for a failure. */
let replies: Record<string, unknown>;
/**
 * Kept in the order of sending, with the query spread beside the path, so that paging can be
 * checked.
 */
let asked: { path: string; amount?: number; page?: number }[];

beforeAll(async () => {
  await SpManager.init();
  // Both clients get the same transport, so it makes no difference to a test which of them a
  // request goes through.
  for (const client of [formClient, jsonClient])
    client.transport = async (request) => {
      const { path, query } = request;
      asked.push({ path, ...query });
      // The request has been noted by now, so failed ones count in `asked` as well.
      if (!replies[path]) throw new RequestFailure('status', request);
      return { status: 200, data: replies[path], request, headers: new Headers() };
    };
});

/**
 * `works(5, 100)` gives the ids 100 to 104, which can't be mixed up with paid works counted from
 * 1.
 */
const works = (count: number, from = 1) => ({
  data: Array.from({ length: count }, (_, index) => ({ type: 'work', id: from + index })),
});

beforeEach(() => {
  asked = [];
  replies = {
    'v1/tabs': [{ name: '推薦', type: 'recommend' }],
    'v1/new_banners': { data: [{ id: 1 }] },
    'v1/tabs/new_vip_works': works(3),
    'v1/tabs/new_search': works(5, 100),
  };
});

/**
 * Works show as their id and other entries as their type, so one list checks both order and kind.
 */
const shown = ({ list }: HomeFeed) => list.items.map(({ type, id }) => (type === 'work' ? id : type));
const pagesOf = (path: string) => asked.filter((request) => request.path === path);

it('moves the content of the header first, and then the page', () => {
  // 160 + 388 + 48 + 6 make 602, and the small banner adds about 125.09.
  expect(maxHeaderHeight(false)).toBeCloseTo(602 + (686 * 62) / 340);
  const pulled = { travelled: 0, folded: 0, pageOffset: 0 };
  expect(headerShape(-50)).toEqual(pulled);
  expect(headerShape(100)).toEqual({ travelled: 100, folded: 150, pageOffset: 0 });
  // The travel is about 152.9. One and a half times that would fold 229.4, so the cap of about
  // 173.1 holds, and the 300 beyond the travel go to the page.
  const { travelled, folded, pageOffset } = headerShape(headerTravel + 300);
  expect(travelled).toBe(headerTravel);
  expect(folded).toBeCloseTo(48 + (686 * 62) / 340);
  expect(pageOffset).toBeCloseTo(300);
});

it('goes on with the search after banners and a few paid works, and keeps these when it fails', async () => {
  const feed = new HomeFeed();
  const lead = ['banner_left', 'banner_right', 1, 2, 3];
  replies['v1/tabs/new_search'] = undefined;
  await feed.refresh();
  // `refresh` returns with the paid works and starts the search without waiting for it, so its
  // failure shows only later, in the footer.
  await vi.waitFor(() => expect(feed.list.footer).toBe('failed'));
  expect(shown(feed)).toEqual(lead);
  expect(feed.list.status).toBe('content');

  replies['v1/tabs/new_search'] = works(5, 100);
  await feed.list.loadMore();
  expect(shown(feed)).toEqual([...lead, 100, 101, 102, 103, 104]);
  // Index 2 is the first paid work, behind the two carousels. Taking it out must not change
  // `amount`, which counts only what the search found.
  feed.remove(feed.list.items[2]);
  await feed.list.loadMore();
  // The list's second page is the search's first. It is asked for twice because the first try
  // failed; then page 2 goes out with the 5 found works.
  expect(pagesOf('v1/tabs/new_search')).toMatchObject([
    { page: 1, amount: 0 },
    { page: 1, amount: 0 },
    { page: 2, amount: 5 },
  ]);
});

it('stays with the paid works when there are many', async () => {
  const feed = new HomeFeed();
  // Ten is just enough for a full page, so further pages come from the paid works too.
  replies['v1/tabs/new_vip_works'] = works(10);
  await feed.refresh();
  await feed.list.loadMore();
  expect(pagesOf('v1/tabs/new_vip_works')).toMatchObject([{ page: 1 }, { page: 2 }]);
  expect(pagesOf('v1/tabs/new_search')).toEqual([]);
});

it('fails without tabs, and asks for them again', async () => {
  const feed = new HomeFeed();
  const tabs = replies['v1/tabs'];
  // The paid works still answer, but the first page waits for them and the tabs together, so one
  // failure fails both.
  replies['v1/tabs'] = undefined;
  await feed.refresh();
  expect(feed.list.status).toBe('error');
  replies['v1/tabs'] = tabs;
  await feed.refresh();
  // The first tab is put in front by the feed itself, which is why index 1 opens the recommended
  // one.
  expect(feed.tabItems.map(({ name }) => name)).toEqual(['我家', '推薦']);
  expect(feed.list.status).toBe('content');
});

it('has its homes even when they could not be had behind the first screens', async () => {
  const { 'v1/tabs': tabs } = replies;
  delete replies['v1/tabs'];
  await beginHomeFeed();
  // The tabs must be back before `takeHomeFeed`, which sees the error status and asks anew at
  // once.
  replies['v1/tabs'] = tabs;
  const { feed, loading } = takeHomeFeed();
  await loading;
  expect(shown(feed)).toContain(1);
});

it('proposes only what can be read as a search word', async () => {
  const words = new SearchWords();
  // The map and the null are dropped, the number becomes text, and the first word left is the
  // current one.
  replies['hyperf/search/input/keywords'] = { data: [{ keyword: '無印風' }, '北歐風', null, 30] };
  await words.load();
  expect([words.current, words.list]).toEqual(['北歐風', ['北歐風', '30']]);
});

it('offers the region where one is, the first that the address names, once home is in front', async () => {
  const region = [
    { id: 2, value: '新北市' },
    { id: 1, value: '台北市' },
  ];
  replies['api/configs'] = { region };
  Object.assign(geocoderSettings, { host: 'https://geocoder.test/', key: 'key' });
  const find = vi
    .spyOn(geolocation, 'find')
    .mockResolvedValue({ longitude: 122, latitude: 21, isPrecise: true });
  // The address names both regions, 台北市 first. The order of the configured list decides, so 新北市 is
  // offered.
  const address = { status: 'OK', results: [{ formatted_address: '台北市旁的新北市' }] };
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(Response.json(address));

  const home = layers.show(() => null, { name: 'TabPage' });
  // This page lies over home, so the position must not be asked for until it closes.
  const linked = layers.show(() => null, { name: 'ArticleDetailPage' });
  const locating = locateUserLocation(new PageScope({}, home));
  // A turn of the event loop lets pending promises run; without it the next check would pass too
  // early to mean anything.
  await new Promise((resolve) => setTimeout(resolve));
  expect(find).not.toHaveBeenCalled();
  linked.close();
  await vi.waitFor(() => expect(layers.top?.kind).toBe('dialog'));
  layers.top?.close('accept');
  await locating;
  expect(regionControl).toMatchObject({ defaultRegion: { id: 2, name: '新北市' }, countedName: '其他' });
});
