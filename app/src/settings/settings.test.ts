/*
 * Checks what the environment getters and the developer proxy's rule make of the stored settings.
 */
import { SpManager } from '@atrio/cache';
import { beforeAll, expect, it } from 'vitest';
import { EnvConfig } from './env_config';
import { ProxyHttpOverrides } from './proxy_http_overrides';

beforeAll(() => SpManager.init());

// Stored number, then env, debug and timeout: 0 falls back to 1, while 4 is passed on as it is,
// with the usual 15 seconds.
it.each([
  [0, 1, false, 15],
  [2, 2, true, 15],
  [3, 3, false, 120],
  [4, 4, false, 15],
])('environment %i', (stored, env, debug, receiveTimeout) => {
  SpManager.setInt('Env', stored);
  expect(EnvConfig).toMatchObject({ env, debug, receiveTimeout });
  SpManager.remove('Env');
});

it('names the developer proxy once for each port', () => {
  SpManager.setBool('proxyIsOpen', true);
  SpManager.setString('proxyAddress', '192.168.0.7');
  // An address without a port gives no rule.
  expect(ProxyHttpOverrides.rule).toBe('');
  SpManager.setString('proxyPort', '8888,8889');
  expect(ProxyHttpOverrides.rule).toBe('PROXY 192.168.0.7:8888; PROXY 192.168.0.7:8889');
});
