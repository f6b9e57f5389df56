import { it } from 'vitest';
import { buildForDevelopers } from './build_app';
import { beginWalks } from './walk';

const app = await beginWalks(buildForDevelopers());

/** By the numbers that links have for them. */
const pages = [
  100, 200, 201, 203, 204, 205, 300, 301, 302, 403, 404, 405, 410, 500, 501, 503, 600, 700, 701, 900, 1000,
  1101,
];

it.each(pages)('no component misses changes on page %i', async (type) => {
  // The network would never rest while a film plays.
  await app.order({ path: '_stand_in/video_site/*', status: 204, times: 'always' });
  const page = await app.open({ user: 'homeOwner', address: `?page_type=${type}&page_id=1` });
  await page.waitForLoadState('networkidle', { timeout: 200_000 });
});
