/*
 * Checks toggleLike against a transport that accepts whatever it is sent, looking both at the
 * requests and at the record that is changed in place. The first test drives the clock by hand,
 * because the guard in like.ts measures the time between taps.
 */
import { driveClock } from '@atrio/basics/test/driven_clock';
import type { ApiRequest } from '@atrio/network';
import { ToastManager } from '@atrio/toolkit';
import { expect, test, vi } from 'vitest';
import { formClient } from '../network';
import { toggleLike } from './like';
import { reportManager } from './report_manager';

test('a second like within a second is refused, a report beside it is not', async () => {
  const toast = vi.spyOn(ToastManager, 'show').mockImplementation(() => {});
  const sent: ApiRequest[] = [];
  formClient.transport = async (request) => {
    sent.push(request);
    return { status: 200, data: { message: '成功' }, request, headers: new Headers() };
  };
  const time = driveClock(new Date(2024, 2, 7));
  const work = { isFavor: false, favorCount: 7 };
  expect(await toggleLike(work, 'works', '12')).toBe(true);
  // The refusal includes the full second: at 1000 ms nothing is sent and the record keeps its 8
  // likes.
  await time.advance(1000);
  expect(await toggleLike(work, 'works', '12')).toBe(false);
  expect(work).toEqual({ isFavor: true, favorCount: 8 });
  expect(toast).toHaveBeenCalledWith('當前操作過於頻繁');
  await reportManager.reportResource('works', '12');
  // One more millisecond is enough. The record is liked by now, so this tap sends '0' and takes
  // the like back.
  await time.advance(1);
  await toggleLike(work, 'works', '12');
  expect(sent.map(({ path, body }) => [path, (body as Record<string, unknown>).action_type])).toEqual([
    ['api/favors', '1'],
    ['api/reports', undefined],
    ['api/favors', '0'],
  ]);
  time.release();
});

test('a like that the platform has not counted yet can be taken back', async () => {
  formClient.transport = async (request) => ({ status: 200, data: {}, request, headers: new Headers() });
  // Liked, yet counted as 0: taking one away would give -1, which toggleLike raises to 0.
  const work = { isFavor: true, favorCount: 0 };
  await toggleLike(work, 'works', '12');
  expect(work).toEqual({ isFavor: false, favorCount: 0 });
});
