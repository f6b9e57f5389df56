/*
 * Tests the controllers of the two company pages by acting on them and comparing the requests
 * sent, the tabs offered and the events logged. shown waits until the list has reached a status,
 * and asked gives the latest request for a list. The tests share the ground, the spy and the
 * default region, so their order matters: the first one leaves region 1 behind, which the later
 * ones expect in their queries.
 */
import { analytics } from '@atrio/plugins';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { regionControl } from '../../platform_settings/region_control';
import { Region } from '../../user/current_region';
import { PrimeCompanyController } from './prime_company_controller';
import { RankingCompanyController } from './ranking_company_controller';
import type { TopCompaniesController } from './top_companies_controller';

const region = new Region({ id: 2, name: '新北市' });
// Answers at once in place of a dialog. Vitest moves this call above the imports, which works
// because region is read only when pickRegion is called.
vi.mock('../../widgets/dialogs', () => ({ pickRegion: async () => region }));

const ground = await startGround();
const logged = vi.spyOn(analytics, 'logEvent').mockReturnValue();

const shown = (page: TopCompaniesController, status = 'content') =>
  vi.waitFor(() => expect(page.companies.status).toBe(status));
/**
 * The last match counts, and requests for the configuration are passed over because their path
 * ends in /configs.
 */
const asked = () => ground.sent.findLast(({ path }) => path.endsWith('/list'))!;

it('lists the companies of the region on its button', async () => {
  const prime = ground.open('PrimeCompanyPage', {}, () => new PrimeCompanyController());
  await shown(prime);
  const askedFor = () => [prime.regionName, asked().query!.filter_region_id];
  // The new default alone makes the page ask again, through the reaction set up in onInit.
  regionControl.defaultRegion = new Region({ id: 9, name: '高雄市' });
  expect(askedFor()).toEqual(['高雄市', 9]);
  await prime.onRegionSelected();
  // A region picked on the page outranks the default, so this change sends nothing and the latest
  // request still carries 2.
  regionControl.defaultRegion = new Region({ id: 1, name: '台北市' });
  expect(askedFor()).toEqual(['新北市', 2]);
});

it('narrows the featured companies by one label, and keeps it through a failure', async () => {
  const prime = ground.open('PrimeCompanyPage', {}, () => new PrimeCompanyController());
  await shown(prime);
  expect([asked().query, prime.tabIndex]).toEqual([{ page: 1, filter_region_id: 1 }, -1]);
  const titles = prime.tabTitle;
  const last = titles.length - 1;

  // Makes the next request for the list fail; the refresh after it has to succeed with the same
  // label still chosen.
  await ground.order({ path: 'hyperf/selected_company_list/list', status: 422, body: {} });
  prime.onTabBarChanged(last);
  await shown(prime, 'error');
  await prime.companies.refresh();
  expect([prime.companies.status, prime.tabTitle, prime.tabIndex]).toEqual(['content', titles, last]);
  expect(asked().query).toHaveProperty('filter_label');

  // The platform no longer lists the chosen label.
  const body = { data: [{ id: 1 }], meta: { extra: { labels: ['none'] } } };
  await ground.order({ path: 'hyperf/selected_company_list/list', body });
  await prime.companies.refresh();
  // The reply names no configured label, so the chosen one is the only tab left and its index
  // drops from last to 0.
  expect([prime.tabTitle, prime.tabIndex]).toEqual([[titles[last]], 0]);

  prime.onTabBarChanged(0);
  expect([asked().query, prime.tabIndex]).toEqual([{ page: 1, filter_region_id: 1 }, -1]);
  expect(logged).toHaveBeenLastCalledWith(
    '精選設計_頁面元素點擊',
    expect.objectContaining({ dv_element: expect.stringMatching(/^篩選_./) }),
  );
});

it('opens the ranking that it is told to, and forgets the style with the ranking and the region', async () => {
  const page = ground.open(
    'RankingCompanyPage',
    { companyRankingType: 2 },
    () => new RankingCompanyController(),
  );
  await shown(page);
  // No style has been tapped yet, so filter_style is missing; the name of the list went into the
  // path and not into the query.
  expect([asked().path, asked().query]).toEqual([
    'hyperf/style_company_list/list',
    { page: 1, filter_region_id: 1 },
  ]);
  expect(page.tabStyleTitle[0]).toBe('全部');

  page.onTabBarStyleChanged(2);
  expect(asked().query).toMatchObject({ filter_style: expect.any(Number) });
  await shown(page);
  expect(page.tabStyleIndex).toBe(2);
  page.onTabBarStyleChanged(0);
  // Going back to all styles sends 0, unlike the opening request, which has no such parameter.
  expect(asked().query).toMatchObject({ filter_style: 0 });

  await page.onRegionSelected();
  expect([asked().query, page.regionName]).toEqual([{ page: 1, filter_region_id: 2 }, '新北市']);
  expect(logged).toHaveBeenLastCalledWith(
    '風格榜_頁面元素點擊',
    expect.objectContaining({ dv_element: '地區_新北市' }),
  );

  page.onTabBarChanged(1);
  expect([asked().path, page.tabStyleTitle]).toEqual(['hyperf/service_company_list/list', []]);
  await shown(page);
  page.onItemTap(page.companies.items[0]);
  expect(ground.pages.at(-1)).toBe('CompanyDetailsPage');
  // The visit reaches the statistics some time after the tap, so its record is polled for.
  await vi.waitFor(async () =>
    expect(await ground.standIn('records?service=statistics')).toContainEqual(
      expect.objectContaining({ data: expect.objectContaining({ source_from: 'company_service_list' }) }),
    ),
  );
});
