/*
 * Feeds the service time manager one answer after another through a replaced transport, on a clock
 * that the test drives, and reads the time it makes of them.
 */
import { driveClock } from '@atrio/basics/test/driven_clock';
import { SpManager } from '@atrio/cache';
import type { Send } from '@atrio/network';
import { beforeAll, expect, it } from 'vitest';
import { formClient } from '../network';
import { serviceTimeManager } from './service_time';

const time = driveClock(new Date(2024, 2, 7));
beforeAll(() => SpManager.init());

const answer =
  (data: unknown): Send =>
  async (request) => ({ request, status: 200, headers: new Headers(), data });

it('keeps the platform’s time once told, also when no timer ran', async () => {
  formClient.transport = answer('nonsense');
  await serviceTimeManager.get();
  expect(serviceTimeManager.time).toBe(0);
  formClient.transport = answer({ time: 5000 });
  await serviceTimeManager.get();
  // Has no effect, as the offset is set by now: 5000 and the 60 seconds below make 5060.
  formClient.transport = answer({ time: 1 });
  await serviceTimeManager.get();
  await time.advance(60_000);
  expect(serviceTimeManager.time).toBe(5060);
});
