/*
 * Drives the shared profile manager through overlapping, failing and abandoned loads. Requests
 * stay pending in `answers`, in the order they were sent, until a test settles them by index. The
 * manager outlives each test, so the setup signs out to empty it.
 */
import { SpManager } from '@atrio/cache';
import type { JsonMap } from '@atrio/network';
import { ToastManager } from '@atrio/toolkit';
import { beforeEach, expect, it, vi } from 'vitest';
import { jsonClient } from '../network';
import { signOut, VersionCacheManager } from '../user';
import { DecorationItem, decorationDataManager } from './decoration_data';

/** Answers the loads by hand, in any order. */
const answers: { resolve: (reply: JsonMap) => void; reject: (failure: Error) => void }[] = [];
vi.spyOn(jsonClient, 'request').mockImplementation(
  () => new Promise((resolve, reject) => answers.push({ resolve, reject })),
);
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
const reply = (...ids: number[]) => ({ data: ids.map((id) => ({ id })) });
const idsOf = (items?: readonly DecorationItem[]) => items?.map(({ id }) => id);

beforeEach(async () => {
  await SpManager.init();
  VersionCacheManager.setAccessToken('t');
  await signOut();
  VersionCacheManager.setAccessToken('t');
  // Emptied in place, because the mock keeps pushing to this same array and the tests count from
  // 0.
  answers.length = 0;
});

it('gives everybody the answer to the newest question', async () => {
  const first = decorationDataManager.refresh();
  const second = decorationDataManager.refresh();
  // Nothing is known yet but a load is running, so this joins the second one and sends no request.
  const third = decorationDataManager.getData();
  // The overtaken load doesn't store its answer; it waits for the newer one, so `first` gives [1,
  // 2] too.
  answers[0].resolve(reply(1));
  answers[1].resolve(reply(1, 2));
  expect((await Promise.all([first, second, third])).map(idsOf)).toEqual([
    [1, 2],
    [1, 2],
    [1, 2],
  ]);
  expect(idsOf(await decorationDataManager.getData())).toEqual([1, 2]);
  expect(answers).toHaveLength(2);
});

it('keeps the profiles when a load fails, and says so', async () => {
  const loading = decorationDataManager.refresh();
  answers[0].resolve(reply(1));
  await loading;
  const failing = decorationDataManager.refresh();
  // The loader turns the rejection into undefined, so `failing` resolves with the old list instead
  // of throwing.
  answers[1].reject(new Error('offline'));
  expect(idsOf(await failing)).toEqual([1]);
  expect(toast).toHaveBeenCalledWith('獲取裝修檔案失敗');
});

it('forgets the profiles at the sign-out, also those still on their way', async () => {
  const loading = decorationDataManager.refresh();
  answers[0].resolve(reply(1));
  await loading;
  const late = decorationDataManager.refresh();
  await signOut();
  expect(decorationDataManager.items).toEqual([]);
  answers[1].resolve(reply(1));
  // The sign-out cleared `loading`, so the late answer no longer matches it and is dropped.
  expect(await late).toBeUndefined();
  expect(decorationDataManager.items).toEqual([]);
});

it('reads a profile leniently, and keeps the own number apart from the one for companies', () => {
  const item = new DecorationItem({
    size: '30.5',
    budget_value: null,
    contact: 912,
    number: { contact: '02-7700' },
  });
  expect(item).toMatchObject({
    size: 30,
    budgetValue: 0,
    contact: '912',
    phoneForward: '02-7700',
    callTimeCn: [],
  });
  // A `number` that is no object has no `contact` to read, which gives "" rather than an error.
  expect(new DecorationItem({ number: 'none' }).phoneForward).toBe('');
});
