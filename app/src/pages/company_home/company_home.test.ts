/*
 * Runs the real controller on the test ground, with phone calls, clipboard and launcher replaced
 * by spies. It covers the way back from a failed load, the jump to LINE and the sorting of contact
 * links. Ground and spies are shared by the tests, so what they record piles up unless it is
 * cleared.
 */
import { clipboard, launcher } from '@atrio/plugins';
import { expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { PhoneCallManager } from '../../actions/phone_call_manager';
import { EnvConfig } from '../../settings/env_config';
import { CompanyHomeController } from './company_home_controller';

const ground = await startGround();
const call = vi.spyOn(PhoneCallManager, 'call').mockResolvedValue();
vi.spyOn(clipboard, 'write').mockResolvedValue(true);
const launch = vi.spyOn(launcher, 'open').mockReturnValue(true);

/** In the place of the company page. */
const open = () => ground.open('CompanyDetailsPage', { companyID: '41' }, () => new CompanyHomeController());

it('loads all again after its record has failed', async () => {
  // The test counts on the first request using up this failure, so that the retry gets a normal
  // answer.
  await ground.order({ path: 'v1/companies/:companyID', status: 422, body: {} });
  const home = open();
  await vi.waitFor(() => expect(home.status).toBe('error'));
  home.onRetry();
  expect(home.status).toBe('loading');
  await vi.waitFor(() => expect(home.status).toBe('content'));
  const [articles, videos, activities] = home.tabs.map(({ list }) => list);
  await vi.waitFor(() => expect(activities!.status).toBe('content'));
  // Articles and activities share one path and differ only by a filter; an activity among the
  // articles would mean that the filter made no difference.
  expect(articles!.items.map(({ id }) => id)).not.toContain(activities!.items[0].id);
  expect(videos!.items.length).toBeGreaterThan(0);
});

it('adds its editors as friends in LINE itself', async () => {
  const home = open();
  await vi.waitFor(() => expect(home.status).toBe('content'));
  home.onLineIconTap();
  expect(launch).toHaveBeenCalledWith(expect.stringContaining('addFriends'));
  // No page was added, so the jump went out through the launcher.
  expect(ground.pages.at(-1)).toBe('CompanyDetailsPage');
});

// Each row holds an address, the number that should be called and the page that should be on top.
// Only plain digits are called: '02-7700' does nothing. The app's own host counts only at the
// start of an address, so the last row opens as a web page although it carries page_type=404.
it.each([
  ['tel:0277000123', '0277000123', 'CompanyDetailsPage'],
  ['tel:02-7700', undefined, 'CompanyDetailsPage'],
  ['tel:', undefined, 'CompanyDetailsPage'],
  [`${EnvConfig.mHost}?page_type=404`, undefined, 'ThemeListPage'],
  [`${EnvConfig.mHost}about`, undefined, 'WebViewPage'],
  [`https://other.example.com/?from=${EnvConfig.mHost}&page_type=404`, undefined, 'WebViewPage'],
])('follows the contact %s', (address, called, page) => {
  // Without this, the second row would still find the first row's number at index 0.
  call.mockClear();
  open().onContactLinkTap(address);
  expect([call.mock.calls[0]?.[0], ground.pages.at(-1)]).toEqual([called, page]);
});
