/*
 * Takes the region sheet through four openings in one test: nothing to pick from, closed without a
 * pick, a pick for one page and a pick for the app. They share `regionControl`, so their order
 * matters, and each builds on the regions and choices left before.
 */
import { SpManager } from '@atrio/cache';
import { layers } from '@atrio/toolkit';
import { configure } from 'mobx';
import { beforeAll, expect, test, vi } from 'vitest';
import { jsonClient } from '../../network';
import { regionControl } from '../../platform_settings/region_control';
import { changeDefaultRegion, pickRegion } from './region_bottom_sheet';

configure({ enforceActions: 'never' });

const taipei = { id: 1, name: '台北市' };
const tainan = { id: 7, name: '台南市' };
const answer = vi.fn();

beforeAll(async () => {
  // Storage has to be ready first, as the test reads the kept region back from it.
  await SpManager.init();
  // Replaces the network: each request calls `answer` once, so its calls count the requests.
  jsonClient.transport = async (request) => ({
    status: 200,
    data: answer(),
    request,
    headers: new Headers(),
  });
});

/** What the user does once the sheet is there. */
const tap = async (region?: object) => {
  // The sheet opens after an await inside `pickRegion`, so it isn't there yet when the call
  // returns.
  await vi.waitFor(() => expect(layers.top?.kind).toBe('sheet'));
  layers.top?.close(region);
};

test('a region for one page leaves the app its own, a new one for the app is kept', async () => {
  // An answer without regions leaves the groups empty, so `pickRegion` gives up before any sheet,
  // and the next call loads again.
  answer.mockReturnValueOnce({});
  const early = pickRegion();
  expect(layers.top?.kind).toBe('dialog'); // the loading overlay
  expect(await early).toBeUndefined();
  expect(layers.open).toEqual([]); // nothing had come to pick from

  answer.mockReturnValueOnce({ region_tree: [{ id: 100, name: '全台', children: [taipei, tainan] }] });
  const notPicked = pickRegion();
  await tap();
  expect(await notPicked).toBeUndefined();
  expect(regionControl).toMatchObject({ defaultRegion: taipei, hasChosenRegion: false });
  const forPage = pickRegion();
  await tap(tainan);
  expect(await forPage).toBe(tainan);
  expect(regionControl).toMatchObject({ defaultRegion: taipei, hasChosenRegion: true });

  const forApp = changeDefaultRegion();
  // The second child of the loaded group, Tainan, this time as the object that `regionControl`
  // itself holds.
  const region = regionControl.regionGroups[0]!.children[1];
  await tap(region);
  expect(await forApp).toBe(region);
  expect(regionControl).toMatchObject({ defaultRegion: tainan, hasChosenRegion: true });
  expect(JSON.parse(SpManager.getString('lastLocationAddress'))).toMatchObject(tainan);
  // Four openings but two requests: the empty answer and the full one. Once groups are there, they
  // are reused.
  expect(answer).toHaveBeenCalledTimes(2);
});
