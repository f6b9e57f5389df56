/*
 * Runs the app's shared configuration and region managers against a ground that answers their
 * requests and keeps them in `sent`. With `order` a test prepares the answer for a path, here
 * failures. Both managers live on between the tests, so what one test leaves in them meets the
 * next.
 */
import { SpManager } from '@atrio/cache';
import { beforeEach, expect, it, vi } from 'vitest';
import { startGround } from '../../test/start_ground';
import { regionControl } from './region_control';
import { serverConfigManager } from './server_config';

const ground = await startGround();

beforeEach(() => {
  ground.sent.length = 0;
});

it('loads the configuration once, after a failure again, and gives everybody options of their own', async () => {
  await ground.order({ path: 'api/configs', status: 500, body: {} });
  expect(await serverConfigManager.loadData()).toBeUndefined();
  const [one, other] = await Promise.all([serverConfigManager.loadData(), serverConfigManager.loadData()]);
  // The failed request makes one; the two callers after it share the second, because they wait for
  // the same promise.
  expect(ground.sent).toHaveLength(2);
  expect(one!.style.length).toBeGreaterThan(3);
  one!.style[0]!.selected = true;
  expect(other!.style[0]).toMatchObject({ id: one!.style[0]!.id, selected: false });
});

it('starts with the first region, and later with the one picked', async () => {
  SpManager.setString('lastLocationAddress', '{"id":');
  await regionControl.init();
  const [first, second] = regionControl.regionGroups[0]!.children;
  expect(regionControl).toMatchObject({ defaultRegion: first, hasChosenRegion: false });
  // Only the setter stores a region. A default that nobody picked leaves the stored text as it
  // was.
  expect(SpManager.getString('lastLocationAddress')).toBe('{"id":');

  regionControl.defaultRegion = second!;
  await regionControl.init();
  expect(regionControl).toMatchObject({ defaultRegion: { name: second!.name }, hasChosenRegion: true });
  expect(Object.fromEntries(ground.sent.at(-1)!.headers)).toMatchObject({
    'x-atrio-region': String(second!.id),
  });
});

it('learns of the regions once the platform is there, when it was away at the start', async () => {
  // The tests before have filled the groups of the shared control.
  regionControl.regionGroups = [];
  await ground.order({ path: 'v1/index_geo', status: 500, body: {} });
  const { fetch } = globalThis;
  let time = 0;
  // While the time told is 0 the platform counts as away; other requests still reach the ground.
  vi.stubGlobal('fetch', async (...call: Parameters<typeof fetch>) =>
    String(call[0]).includes('current_time') ? Response.json({ time }) : fetch(...call),
  );
  await regionControl.init();
  await ground.time.advance(3000);
  expect(regionControl.regionGroups).toEqual([]);
  time = 1;
  await ground.time.advance(3000);
  await vi.waitFor(() => expect(regionControl.regionGroups).not.toEqual([]));
  vi.unstubAllGlobals();
});
