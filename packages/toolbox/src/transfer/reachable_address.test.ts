/*
 * Checks which of a device's named addresses is chosen, and how many are tried, with `fetch`
 * replaced so that no network is needed.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { getUrlByAddressAndPort } from './reachable_address';

const fetch = vi.fn(async () => new Response('success'));
vi.stubGlobal('fetch', fetch);
// Calls must not add up across cases, since the last one counts them.
afterEach(() => void fetch.mockReset());

it.each([
  [['192.168.1.9'], '192.168.1.9', 'http://192.168.1.9'],
  [['10.0.0.1', '192.168.1.9'], '192.168.1.9', 'http://192.168.1.9'],
  [['127.0.0.1'], 'localhost', 'http://127.0.0.1'],
  // Those of this machine itself, which another one may not name.
  [['127.0.0.1', '0.0.0.0', 'localhost', '127.0.0.1/x?'], '192.168.1.9', ''],
])('%j, heard from %s, is at "%s"', async (addresses, heardFrom, url) => {
  expect(await getUrlByAddressAndPort(addresses, 13000, heardFrom)).toBe(url);
});

it('gives up after some that don’t answer', async () => {
  fetch.mockRejectedValue(new Error('nobody'));
  // An empty `heardFrom` puts no address in front, so the first 20 of the 1000 are tried.
  expect(await getUrlByAddressAndPort(Array(1000).fill('10.0.0.1'), 13000, '')).toBe('');
  expect(fetch).toHaveBeenCalledTimes(20);
});
