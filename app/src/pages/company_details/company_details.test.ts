/*
 * Drives the real controller against a test ground that answers its requests and moves its clock,
 * then checks the text helpers on small records built by hand. The ground, the toast spy and
 * userPosition are shared by the whole file, so a test has to clear or restore what it changes. An
 * answer given to ground.order has to be in place before the request it is meant for, and it
 * serves one request: the next one to the same path succeeds again.
 */
import { analytics } from '@atrio/plugins';
import { layers, ToastManager } from '@atrio/toolkit';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { CompanyDetailBean } from '../../models/company_details_model';
import { userPosition } from '../../models/user_position';
import { CompanyDetailsController } from './company_details_controller';
import {
  barsShownAt,
  designCostText,
  designerText,
  regionText,
  sectionTitles,
} from './company_details_texts';

/**
 * The clock starts in the morning, so the few seconds that the tests advance stay within one day,
 * and the quotation's once-a-day rule isn't reset halfway.
 */
const ground = await startGround({ startTime: new Date(2026, 4, 20, 9) });
/**
 * Replaces the toast with a recorder that shows nothing.
 */
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
const show = 'hyperf/companies/:companyId/show';
const works = 'hyperf/companies/:companyId/web_works';

const open = (companyID: string) =>
  ground.open('CompanyDetailsPage', { companyID }, () => new CompanyDetailsController());
/**
 * Loading is asynchronous, so the status is checked again and again until it matches or the wait
 * times out.
 */
const shown = (company: CompanyDetailsController, status = 'content') =>
  vi.waitFor(() => expect(company.status).toBe(status));
/**
 * Wraps partial data in the shape of a server reply. The tabs sit under meta.extra, beside the
 * record and not in it.
 */
const bean = (data: object, tabs: object[] = []) =>
  new CompanyDetailBean({ data, meta: { extra: { tabs } } });

it.each([
  ['a refusal', { status: 500, body: { message: '系統忙碌中', code: 500 } }, ['系統忙碌中']],
  ['a reply that says it is none', { body: { code: 404, data: {} } }, []],
  ['a record that is none', { body: { code: 200, data: 'gone' } }, []],
])('loads again after %s', async (_, answer, words) => {
  // The rows share one spy, so a toast from the row before would otherwise be counted here.
  toast.mockClear();
  await ground.order({ path: show, ...answer });
  const company = open('1');
  await shown(company, 'error');
  expect(toast.mock.calls.flat()).toEqual(words);
  // The failing answer has been used up by the first load, so this second one gets the usual
  // company.
  company.onRetry();
  await shown(company);
  expect(company.info.name).toBe('沐嶼室內設計');
});

it('stays when its works fail, and goes through them tab by tab', async () => {
  // Only the works fail here. The company's own request succeeds, which is why its status is
  // content while the list's is error.
  await ground.order({ path: works, status: 500, body: {} });
  const company = open('1');
  const { list } = company.works;
  await vi.waitFor(() => expect(list.status).toBe('error'));
  expect(company.status).toBe('content');
  await list.refresh();
  expect([list.items.length, list.footer]).toEqual([10, 'idle']);
  await ground.order({ path: works, status: 500, body: {} });
  await list.loadMore();
  expect(list.footer).toBe('failed');
  company.works.onPulled(51); // asks for the rest, and doesn't leave it out
  await vi.waitFor(() => expect(list.items.length).toBe(20));
  // Not awaited yet, so that the pull on the next line falls into a running load. If that pull
  // moved on to the next tab, the count below would not match the first tab's amount.
  const rest = list.loadMore();
  company.works.onPulled(51); // they are on their way
  await rest;
  expect([list.items.length, list.footer]).toEqual([company.works.tabs[0].amount, 'ended']);

  company.works.onPulled(-80); // there is nothing before the first tab
  // A pull of 50 isn't enough and one of 51 is, so these two steps fix the threshold from both
  // sides.
  company.works.onPulled(50);
  expect(company.works.tabIndex).toBe(0);
  company.works.onPulled(51);
  expect(company.works.tabIndex).toBe(1);
  await vi.waitFor(() => expect(list.items.length).toBe(company.works.tabs[1].amount));
});

it('offers a quotation once, unless the page has gone meanwhile', async () => {
  const events = vi.spyOn(analytics, 'logEvent');
  // The spy isn't cleared during the test, so this is a running total. That is why both rounds of
  // the loop below expect 1: the second visit adds nothing.
  const offers = () => events.mock.calls.filter(([, sent]) => sent?.dv_element === '一鍵報價').length;
  const first = open('2');
  await shown(first);
  expect(first.contacts.imTipVisible).toBe(true);
  // Moving past the first section hides the tip at once, while the offer is logged only 2000 ms
  // later.
  first.sections.glideTo(1);
  expect(first.contacts.imTipVisible).toBe(false);
  // Closes the page within those 2000 ms. Its scope ends with it, so the 3000 ms that follow bring
  // no offer.
  layers.top!.close();
  await ground.time.advance(3000);
  expect(offers()).toBe(0);

  // The same company twice: the first visit makes the offer, and the second finds that it has been
  // made. Neither can reuse '2', which was opened above.
  for (const id of ['3', '3']) {
    const company = open(id);
    await shown(company);
    company.sections.glideTo(1);
    await ground.time.advance(3000);
    expect(offers()).toBe(1);
  }
});

it('says where the user is, and how far the nearest address, when both are known', async () => {
  // Has to come before the page opens, since the controller reads the position when it builds the
  // request.
  Object.assign(userPosition, { latitude: 25.03, longitude: 121.56 });
  await shown(open('1'));
  // Earlier tests have asked for companies too, so the last such request is the one to look at.
  const call = ground.sent.findLast(({ path }) => path.endsWith('/show'))!;
  expect(call.headers.get('x-user-geoip')).toBe('25.03,121.56');
  const distance = (latlng: string) => bean({ near_address: { latlng } }).data.nearAddress.distance;
  // A thousandth of a degree of longitude is about 0.1 km here, yet reads as 1: short distances
  // are raised to a whole kilometre.
  expect(distance('25.03,121.561')).toBe(1);
  // A tenth of a degree of latitude is about 11.1 km.
  expect(distance('25.13,121.56')).toBeCloseTo(11.1, 1);
  // Empty, half a pair and words all give 0, which the address line takes as no distance to show.
  expect(['', '25.03', 'here,there'].map(distance)).toEqual([0, 0, 0]);
  // Puts the shared position back to unknown for later tests, and shows that the distance needs
  // both ends.
  Object.assign(userPosition, { latitude: 0, longitude: 0 });
  expect(distance('25.13,121.56')).toBe(0);
});

it('reads what is missing or broken as nothing', () => {
  // 新北市 stands in both lists but is read once, and the null between the names is dropped.
  const { data } = bean({
    construction_region_cn: ['台北市', null, '新北市'],
    service_region_cn: ['新北市', '基隆市'],
    new_background: [null, { url: 'a.jpg' }],
    article_comments: [{}],
  });
  expect(regionText(data)).toBe('台北市、新北市、基隆市');
  expect(data.newBackground).toHaveLength(1);
  expect(data.articleComments[0]).toMatchObject({ total: 0, topThree: [], images: [] });
});

// -1 and 0 are codes with words of their own, any other negative fee reads as empty, and a
// positive one is a price with separators.
it.each([
  [-2, ''],
  [-1, '不提供設計服務'],
  [0, '面議'],
  [2500, '2,500元/坪'],
])('a design fee of %s reads "%s"', (design_cost, expected) => {
  expect(designCostText(bean({ design_cost }).data)).toBe(expected);
});

// Without a position the bar goes but the template's two spaces stay, hence the expected text
// starts with them. Less than a year of work leaves the position alone.
it.each([
  [{ position: '主任設計師', work_exp: 10 }, '主任設計師 | 從業10年'],
  [{ position: '', work_exp: 10 }, '  從業10年'],
  [{ position: '設計師', work_exp: 0 }, '設計師'],
])('a designer reads as %o', (designer, expected) => {
  expect(designerText(bean({ designers: [designer] }).data.designers[0])).toBe(expected);
});

// The first title is there for any record. An empty expectation is filtered out, so the row with
// nothing expects that title alone.
it.each([
  ['nothing', {}, [], ''],
  ['a works tab', {}, [{}], '作品'],
  ['a video', { videos: [{}] }, [], '作品'],
  ['a LINE id', { line: '@home' }, [], '團隊'],
  ['awards', { honors_timeline: [{}] }, [], '團隊'],
])('has a tab for %s', (_, data, tabs, expected) => {
  expect(sectionTitles(bean(data, tabs))).toEqual(['基礎資訊', expected].filter(Boolean));
});

// Half of the 4:3 header is 0.375 of the width. Less the start at 0.28125 that leaves 0.09375, and
// divided by 0.20125 it gives 0.47. At 0.65 the result is just over 1 and is clamped.
it('shows its bars once half a 16:9 picture has passed', () => {
  expect([0, 0.375, 0.5, 0.65, 1].map((passed) => Number(barsShownAt(passed).toFixed(2)))).toEqual([
    0, 0, 0.47, 1, 1,
  ]);
});
