/*
 * Drives a SearchController through the handlers the page uses and checks which requests go out,
 * which pages open and what state is left. One ground serves the whole file, so recorded requests
 * and stored keywords are emptied before each test. A test orders a special answer with
 * ground.order before the step that is to receive it. It then waits for the state to change, since
 * a tab tap or a text change starts its request without returning a promise.
 */
import { SpManager } from '@atrio/cache';
import { layers } from '@atrio/toolkit';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { ItemCompanyModel } from '../../models/item_company_model';
import { recentKeywords } from './recent_keywords';
import { SearchController } from './search_controller';

const ground = await startGround({ startTime: new Date() });

const open = (args = {}) => ground.open('SearchPage', args, () => new SearchController());
const asked = (path: string) => ground.sent.filter((request) => request.path === path);
const results = 'hyperf/search/result';
const suggestions = 'hyperf/search/associative/words';

beforeEach(() => {
  // The recent keywords are one shared object with a stored copy, so those of one test would
  // otherwise turn up in the next.
  recentKeywords.clear();
  // Empties the record, so that asked() finds only requests of the current test.
  ground.sent.length = 0;
});
afterEach(() => vi.unstubAllEnvs());

it('opens the page for testers that a secret word names, and none for an empty setting', () => {
  vi.stubEnv('VITE_ENV_PAGE_WORD', 'open-env');
  vi.stubEnv('VITE_TEST_PAGE_WORD', '');
  const search = open({ searchHint: '北歐風' });
  search.onSearchBoxChanged('open-env');
  search.onSearchBoxSubmitted();
  expect(ground.pages.at(-1)).toBe('EnvPage');
  expect(search.hasSearched).toBe(false);
  // The page opened by the word has to go first, since SearchPage is expected to be the last one
  // again below.
  layers.top!.close();

  // The text is trimmed before it is compared or searched, so a lone space leaves no keyword and
  // the hint takes its place.
  search.onSearchBoxChanged(' ');
  search.onSearchBoxSubmitted(); // searches the hint
  expect(ground.pages.at(-1)).toBe('SearchPage');
  expect(recentKeywords.keywords).toEqual(['北歐風']);
  expect(search.inputText).toBe('北歐風');
});

it('takes six quick taps on the icon only where the testers’ tools are built in', () => {
  const search = open();
  // The round without the tools comes first: its taps return before they are counted, so the
  // second round starts from none and its sixth tap opens the page.
  for (const isBuiltIn of [false, true]) {
    vi.stubEnv('DEV', false);
    vi.stubEnv('VITE_TESTER_TOOLS', isBuiltIn ? '1' : '');
    for (let tap = 0; tap < 6; tap++) search.onSearchIconTap();
    expect(ground.pages.at(-1)).toBe(isBuiltIn ? 'EnvPage' : 'SearchPage');
  }
});

it('suggests nothing for a text that is being composed, or that is gone when the answer comes', async () => {
  const search = open();
  search.onCompositionStart();
  search.onSearchBoxChanged('ㄅㄟ');
  search.onSearchBoxChanged('北');
  // The same 500 lets a request go out once the composition has ended, so an empty list here means
  // that it was held back and not merely late.
  await ground.time.advance(500);
  expect(asked(suggestions)).toEqual([]);
  search.onCompositionEnd();
  await ground.time.advance(500);
  await vi.waitFor(() => expect(search.during.suggestions.length).toBeGreaterThan(0), 5000);
  expect(asked(suggestions)).toHaveLength(1);
  expect(asked(suggestions)[0].query).toMatchObject({ keyword: '北' });

  // Clearing the box ends a composition, too.
  search.onCompositionStart();
  search.onSearchValueCleared();
  search.onSearchBoxChanged('日式');
  await ground.time.advance(500);
  expect(asked(suggestions).at(-1)!.query).toMatchObject({ keyword: '日式' });

  // Clearing and submitting must both drop suggestions already asked for: the answer takes 100,
  // the step comes before it, and the wait of 200 outlasts it.
  const leave = [() => search.onSearchValueCleared(), () => search.onSearchBoxSubmitted()];
  for (const step of leave) {
    await ground.order({ path: suggestions, delay: 100 });
    search.onSearchBoxChanged('北歐');
    await ground.time.advance(500);
    step();
    await new Promise((resolve) => setTimeout(resolve, 200));
    expect(search.during.suggestions).toEqual([]);
  }
});

it('shows what the open tab was asked for, also while a further page of another one is on its way', async () => {
  const { after } = open({ searchKeyword: '北歐風' });
  await vi.waitFor(() => expect(after.works.status).toBe('content'));
  expect(asked(results)[0].query).toEqual({ page: 1, keyword: '北歐風' });

  // A further page of works is held back for 200 while the companies load. The tab change resets
  // the works, so the late page must leave their list empty even after the wait of 300.
  await ground.order({ path: results, delay: 200 });
  void after.works.loadMore();
  after.onClassTabBarTap(2);
  await vi.waitFor(() => expect(after.companies.status).toBe('content'));
  expect(asked(results).at(-1)!.query).toEqual({ page: 1, keyword: '北歐風', type: 'company' });
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(after.works.items).toEqual([]);
  for (const company of after.companies.items) expect(company).toBeInstanceOf(ItemCompanyModel);

  await ground.order({ path: results, status: 500, body: { message: '忙線中' } });
  after.onClassTabBarTap(1);
  await vi.waitFor(() => expect(after.works.status).toBe('error'));
  // The view retries with this same method. The ordered failure was used up by the request before,
  // so this one succeeds.
  await after.load();
  expect(after.works.status).toBe('content');
});

it('goes through the guessed keywords and begins again, and stops turning after a failure', async () => {
  const { guesses } = open({ searchKeyword: '北歐風' }).after;
  const words = () => guesses.keywords.map(({ word }) => word);
  await vi.waitFor(() => expect(words()).toHaveLength(6));
  const first = words();
  // The changes ask for pages 2, 3 and 4. Page 4 comes empty, so page 1 is loaded in its place and
  // the first words are back.
  await guesses.change();
  expect(words()).not.toEqual(first);
  await guesses.change();
  await guesses.change();
  expect(words()).toEqual(first);

  await ground.order({ path: 'hyperf/search/guess', status: 500, body: {} });
  await guesses.change();
  // The next page is 2 by now, so isChanging can be false only because the loader has stopped
  // loading.
  expect(guesses.isChanging).toBe(false);
  expect(words()).toEqual(first);
});

it('fails before the search with a view that can load again', async () => {
  // The refusal stands in the code of the body, which requestOffers turns into an error: 500 / 100
  // is 5 and not 2.
  await ground.order({ path: 'hyperf/search/before', body: { code: 500, message: '忙線中' } });
  const { before } = open();
  await vi.waitFor(() => expect(before.offers.status).toBe('error'));
  await before.offers.retry();
  expect(before.offers.status).toBe('content');
});

it('remembers the last twenty keywords, each once', () => {
  // The twenty-first keyword pushes out 家1. Adding 家5 again then moves it to the front instead of
  // storing it twice, and reset() makes the checks read the stored list.
  for (let count = 1; count <= 21; count++) recentKeywords.add(`家${count}`);
  recentKeywords.add('家5');
  recentKeywords.reset();
  expect(recentKeywords.keywords).toHaveLength(20);
  expect(recentKeywords.keywords.slice(0, 2)).toEqual(['家5', '家21']);
  expect(recentKeywords.keywords).not.toContain('家1');
  expect(SpManager.getStringList('searchKeywordRecent')).toEqual(recentKeywords.keywords);
});
