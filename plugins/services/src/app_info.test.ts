/*
 * Checks that two starts in a row find the same device ids in the store.
 */
import { SpManager } from '@atrio/cache';
import { expect, test } from 'vitest';
import { AppInfoManager, imeiNewBuilder } from './app_info';
import { secureStore } from './secure_store';

test('a device id is made once, and one that is too short is replaced', async () => {
  await SpManager.init();
  secureStore.write('designUUID', 'A'.repeat(21));
  // Without its line break this has 20 + 2 = 22 characters, just enough to be kept; the 21 above
  // are one too few.
  secureStore.write('appDesignUUID', `${'B'.repeat(20)}\nBB`);
  const idsAtStart = async () => {
    const info = new AppInfoManager();
    await info.initInfo({ appVersion: '1.0.0', buildNumber: '1' });
    return [info.fingerImei, info.appImei];
  };
  const [made, kept] = await idsAtStart();
  expect(made).toMatch(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{11}t$/);
  expect(kept).toBe('b'.repeat(22));
  expect(await idsAtStart()).toEqual([made, kept]);
  expect(imeiNewBuilder()).not.toBe(made);
});
