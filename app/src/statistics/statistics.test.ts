/*
 * Sends statistics through the app's own network client to a platform that listens as a local
 * server, then asks that server what it was told. Time is driven by the tests, and isOffline lets
 * them cut the network and restore it. The server, the tab frame at the bottom and the queues are
 * shared, so the records are cleared before each test, and the pages, the tab and the network are
 * put back after it.
 */
import { clock } from '@atrio/basics';
import { driveClock } from '@atrio/basics/test/driven_clock';
import { SpManager } from '@atrio/cache';
import { browserTransport, RequestFailure } from '@atrio/network';
import { createPlatform } from '@atrio/platform';
import { clipboard } from '@atrio/plugins';
import { type PageName, routeManager, ToastManager } from '@atrio/toolkit';
import { configure } from 'mobx';
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { ESEventModel } from '../models/es_event_model';
import { formClient } from '../network';
import { currentTab } from '../ui/current_tab';
import { signOut, VersionCacheManager } from '../user';
import { ChannelStatistics } from './channel_statistics';
import { esEvent } from './es_event';
import { statisticsDuration } from './statistics_duration';
import { statisticsManager } from './statistics_manager';
import { statisticsVisit } from './statistics_visit';

// The tests set observable state such as currentTab.index directly, which MobX would otherwise
// warn about.
configure({ enforceActions: 'never' });
vi.spyOn(ToastManager, 'showInfo').mockReturnValue();

const time = driveClock(new Date(2024, 2, 7));
/**
 * The platform reads the same driven clock as the app, so both agree on the time.
 */
const platform = createPlatform({ say: () => undefined, now: () => clock.now() });
let server: Awaited<ReturnType<typeof platform.listen>>;
let isOffline = false;
beforeAll(async () => {
  await SpManager.init();
  server = await platform.listen();
  routeManager.init({ loadPage: async () => () => null, options: [], rootPageName: 'TabPage' });
  void routeManager.pushPage('TabPage');
  // Puts the server's address in place of the request's own base address. isOffline is read at
  // each call, so a test can change it between two tries.
  formClient.transport = (request) => {
    if (isOffline) throw new RequestFailure('connection', request);
    return browserTransport({ ...request, baseUrl: `${server.address}/` });
  };
});
afterAll(() => server.close());

/**
 * Uses fetch directly and not formClient, so the records can be read while isOffline is set.
 */
const standIn = (path: string, method = 'GET') => fetch(`${server.address}/_stand_in/${path}`, { method });
type Told = { event: string; data: Record<string, unknown> };
const told = async (): Promise<Told[]> => (await standIn('records?service=statistics')).json();
/**
 * Asks again until it fits, since many reports are sent without being awaited. The lists must also
 * be equally long, so an event too many doesn't match.
 */
const tellsPlatform = (expected: object[]) =>
  vi.waitFor(async () => expect(await told()).toMatchObject(expected));

beforeEach(() => standIn('records', 'DELETE'));
afterEach(() => {
  isOffline = false;
  routeManager.pop('TabPage');
  currentTab.index = 0;
});

/**
 * Doesn't wait for the promise of pushPage; it relies on the new route being the current one as
 * soon as the call returns.
 */
const open = (name: PageName, args = {}) => {
  void routeManager.pushPage(name, args);
  return routeManager.currentRoute!;
};

describe('the behaviour log', () => {
  // The ids start at 1 at every call, which lets the tests tell the events and their order apart.
  const save = (count: number) => {
    for (let id = 1; id <= count; id++) {
      esEvent.saveBehavior(new ESEventModel({ event_category: 'im', event_action: 'click', source_id: id }));
    }
  };
  // One inner list for each batch that arrived. The ids come back as text and are made numbers
  // again.
  const arrived = async () =>
    (await told()).map(({ data }) =>
      (data.data as { source_id: string }[]).map(({ source_id }) => +source_id),
    );

  it('goes out when there are more than 80 events, and with the app to the background', async () => {
    save(80);
    // Has no action, so it is dropped before the queue. Were it kept, it would be the 81st and set
    // off a batch.
    esEvent.saveBehavior(new ESEventModel({ event_category: 'im' }));
    expect(await arrived()).toEqual([]);
    // Now 81 wait, more than the 80 that may stay behind: one batch of 80 goes out and a single
    // event remains.
    save(1);
    await vi.waitFor(async () => expect((await arrived())[0]).toHaveLength(80));
    // A flush lets nothing stay behind, so the remaining event follows as a batch of its own, with
    // id 1 because save began anew.
    await esEvent.sendBehaviors();
    expect((await arrived())[1]).toEqual([1]);
  });

  it('is not told what the user before did', async () => {
    VersionCacheManager.setAccessToken('his');
    save(3);
    // Signing out empties the queue, so the three events before it are never sent.
    await signOut();
    save(1);
    await esEvent.sendBehaviors();
    expect(await arrived()).toEqual([[1]]);
  });

  it('brings 500 events of a time without network once each and in order', async () => {
    isOffline = true;
    // All 500 are added before the first try can fail, since the loop doesn't wait.
    save(500);
    void esEvent.sendBehaviors();
    // Gives the failing call time to end. The queue removes a batch only once it has arrived, so
    // nothing is lost here.
    await time.advance(60_000);
    isOffline = false;
    // The second call finds a sending under way and returns at once, so no batch goes out twice.
    // The 500 events need seven batches: six of 80 and one of 20.
    await Promise.all([esEvent.sendBehaviors(), esEvent.sendBehaviors()]);
    expect((await arrived()).flat()).toEqual(Array.from({ length: 500 }, (_, index) => index + 1));
  });
});

describe('a visit says where one came from', () => {
  const companyID = String(platform.run.world.companies[0].id);
  const worksId = String(platform.run.world.works[0].id);

  // Each case has its title, what came before, the page that is then opened, and the source
  // expected for it. The order counts: the last case shows that the push message before it no
  // longer has an effect.
  it.each<[string, () => void, PageName, string]>([
    ['the list of companies', () => (currentTab.index = 2), 'CompanyDetailsPage', 'list'],
    ['another tab', () => (currentTab.index = 1), 'CompanyDetailsPage', 'other'],
    ['a search', () => open('SearchPage'), 'CompanyDetailsPage', 'search'],
    ['a link', () => (statisticsVisit.fromLink = true), 'CompanyDetailsPage', 'other'],
    ['a push message', () => (statisticsVisit.fromPush = true), 'WorksDetailPage', 'push'],
    ['then the page before again', () => open('CompanyDetailsPage'), 'WorksDetailPage', 'company_detail'],
  ])('%s', async (_, comeFrom, name, source_from) => {
    comeFrom();
    statisticsVisit.visit(open(name, { companyID, worksId }));
    await time.advance(1000);
    await tellsPlatform([{ event: 'api/visits', data: { source_from } }]);
  });

  // The expected list has one entry, so a visit reported for the pictures as well would not match.
  it('but pictures opened from their work are no second one', async () => {
    const work = open('WorksDetailPage', { worksId });
    statisticsVisit.visit(work);
    statisticsVisit.visit(open('WorksBrowserSinglePage', { worksId, worksData: {} }));
    await time.advance(1000);
    await tellsPlatform([{ data: { source_id: worksId, source_from: 'index' } }]);
  });

  it('but the ranking counts for itself', async () => {
    open('RankingCompanyPage');
    statisticsVisit.visit(open('CompanyDetailsPage', { companyID }));
    // Both calls concern the same company, yet a single report is expected, with the source given
    // here.
    statisticsVisit.companyVisit(companyID, { source: 'ranking' });
    await time.advance(1000);
    await tellsPlatform([{ data: { source_from: 'ranking' } }]);
  });
});

it('times each page while it is in front, whatever lies over it', async () => {
  // Calls follow first, so that the coming seconds count for the page that is in front at that
  // moment.
  const read = async (seconds: number) => {
    statisticsDuration.follow();
    await time.advance(seconds * 1000);
  };
  open('ArticleDetailPage', { articleID: '5' });
  await read(3);
  // A sheet is no page: its 4 seconds belong to the article below and make 7 with the 3 before.
  const sheet = routeManager.layers.show(() => null, { kind: 'sheet' });
  await read(4);
  sheet.close();
  const works = open('WorksDetailPage', { worksId: '6' });
  await read(10);
  works.close();
  // Coming back to the article starts a new entry of 2 seconds; it isn't added to the earlier 7.
  await read(2);
  // Stops the measuring first, so the 10 seconds without network below count for no page.
  statisticsDuration.stop();
  isOffline = true;
  void statisticsDuration.send();
  await time.advance(10_000);
  isOffline = false;
  await read(1);
  statisticsDuration.stop();
  // The entries of the failed try go along with the new one, so the first record holds all four in
  // order.
  await statisticsDuration.send();
  const items = JSON.parse(String((await told())[0].data.items));
  expect(items).toEqual([
    { source_id: '5', source_type: 'article', visit_time: 7 },
    { source_id: '6', source_type: 'work', visit_time: 10 },
    { source_id: '5', source_type: 'article', visit_time: 2 },
    { source_id: '5', source_type: 'article', visit_time: 1 },
  ]);
});

// Three things are recorded but two reports are expected: one screenshot and the share.
it('names the page before the one that is shared, and the list of which a screenshot is taken', async () => {
  statisticsManager.recordScreenshot();
  currentTab.index = 2;
  statisticsManager.recordScreenshot();
  open('WorksDetailPage');
  // The same kind of page twice, so that the page before the shared one is a work too. The sheet
  // on top must not be taken for a page.
  open('WorksDetailPage');
  routeManager.layers.show(() => null, { kind: 'sheet' });
  statisticsManager.recordShare({ type: 'works', sourceId: '6' }, 'line');
  await vi.waitFor(async () => expect(await told()).toHaveLength(2));
  // The reports are sent independently, so either may arrive first.
  expect((await told()).map(({ data }) => data)).toEqual(
    expect.arrayContaining([
      { type: 'index', source_id: '0', share_type: 'screenshot', strategy_name: '' },
      { type: 'work', source_id: '6', share_type: 'line', strategy_name: '案例详情推荐' },
    ]),
  );
});

it('tells once what led to the installation, also when the first start had no network', async () => {
  // The id must have exactly 19 digits to be recognised.
  const anchor = `裝潢靈感 <a id="${'7'.repeat(19)}">`;
  const peek = vi.spyOn(clipboard, 'peek').mockResolvedValue(anchor);
  isOffline = true;
  // The id is read from the clipboard and stored before the report fails, so it outlives this try.
  void ChannelStatistics.send();
  await time.advance(10_000);
  isOffline = false;
  peek.mockResolvedValue('something else');
  // Uses the stored id although the clipboard has changed. Its success sets the flag that makes
  // the next call return at once, hence the single record.
  await ChannelStatistics.send();
  await ChannelStatistics.send();
  expect(await told()).toMatchObject([{ event: 'v1/channel_stat', data: { hash_value: '7'.repeat(19) } }]);
});
