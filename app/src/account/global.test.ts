/*
 * Tests objects that live as long as the app: environment, developer proxy, platform time, daily
 * tips and unread counts. They share one driven clock and one store, so what a test stores or
 * advances is still there for the next unless it is removed. Answers of the platform come from a
 * `transport` set on `formClient`, which is put back after each test.
 */
import { driveClock } from '@atrio/basics';
import { SpManager } from '@atrio/cache';
import type { Send } from '@atrio/network';
import { badge } from '@atrio/plugins';
import { configure } from 'mobx';
import { afterEach, beforeAll, expect, it } from 'vitest';
import { formClient } from '../network';
import { serviceTimeManager } from '../platform_settings/service_time';
import { EnvConfig } from '../settings/env_config';
import { ProxyHttpOverrides } from '../settings/proxy_http_overrides';
import { imBubble } from '../ui/im_bubble';
import { signOut, VersionCacheManager } from '../user';
import { userUnreadManager } from './user_unread';

// Lets MobX state be changed outside actions without a warning.
configure({ enforceActions: 'never' });

/**
 * Months count from zero, so this is 7 March, 23:00: one hour before the day changes, which the
 * test of the tips relies on.
 */
const time = driveClock(new Date(2024, 2, 7, 23, 0));
const { transport } = formClient;
beforeAll(() => SpManager.init());
afterEach(() => {
  formClient.transport = transport;
});

/**
 * Makes a `Send` that gives the same answer whatever is asked.
 */
const answer =
  (status: number, data: unknown): Send =>
  async (request) => ({ request, status, headers: new Headers(), data });

it.each([
  [0, 1, false, 15],
  [2, 2, true, 15],
  [3, 3, false, 120],
  [4, 4, false, 15],
])('environment %i', (stored, env, debug, receiveTimeout) => {
  SpManager.setInt('Env', stored);
  // One object is read for all rows, so its values have to follow the store. A stored 0 reads as
  // environment 1.
  expect(EnvConfig).toMatchObject({ env, debug, receiveTimeout });
  SpManager.remove('Env');
});

it('names the developer proxy once for each port', () => {
  SpManager.setBool('proxyIsOpen', true);
  SpManager.setString('proxyAddress', '192.168.0.7');
  // An address without a port makes no rule yet.
  expect(ProxyHttpOverrides.rule).toBe('');
  SpManager.setString('proxyPort', '8888,8889');
  expect(ProxyHttpOverrides.rule).toBe('PROXY 192.168.0.7:8888; PROXY 192.168.0.7:8889');
});

it('keeps the platform’s time once told, also when no timer ran', async () => {
  formClient.transport = answer(200, 'nonsense');
  await serviceTimeManager.get();
  expect(serviceTimeManager.time).toBe(0);
  formClient.transport = answer(200, { time: 5000 });
  await serviceTimeManager.get();
  formClient.transport = answer(200, { time: 1 });
  await serviceTimeManager.get();
  // The first usable answer, 5000, stays and the later 1 is ignored. The 60,000 ms add 60, since
  // this time counts seconds: 5060.
  await time.advance(60_000);
  expect(serviceTimeManager.time).toBe(5060);
});

it('shows each tip once a day', async () => {
  const ask = () => [
    imBubble.containWorks('7'),
    imBubble.containCompany('7'),
    imBubble.containCompanyQuote('7'),
  ];
  // False means that the tip wasn't noted yet. Asking notes it, so the second round gives true.
  expect([ask(), ask()].flat()).toEqual([false, false, false, true, true, true]);
  // '17' contains '7' but is another id, so it still counts as new.
  expect(imBubble.containWorks('17')).toBe(false);
  // This hour leads past midnight into 8 March, where the same ids are new again.
  await time.advance(3_600_000);
  expect([ask(), ask()].flat()).toEqual([false, false, false, true, true, true]);
});

it('counts what waits for the user, and forgets it with the user', async () => {
  VersionCacheManager.setAccessToken('t');
  formClient.transport = answer(200, { unread_notification_count: '3', suggestions_new_reply_count: 1 });
  await userUnreadManager.get(undefined, { load: true });
  userUnreadManager.setUnFeedback();
  userUnreadManager.setUnFeedback();
  expect(userUnreadManager.counts).toMatchObject({
    unread_notification_count: 3,
    suggestions_new_reply_count: 0,
  });
  expect(badge.get()).toBe(3);
  await signOut();
  await userUnreadManager.get((counts) => expect(counts.unread_notification_count).toBe(0));
  expect(badge.get()).toBe(0);
});
