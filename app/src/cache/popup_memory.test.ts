/*
 * Moves a driven clock past midnight to tell lasting popup marks from daily ones.
 */
import { driveClock } from '@atrio/basics/test/driven_clock';
import { SpManager } from '@atrio/cache';
import { expect, it } from 'vitest';
import { CacheExt } from './popup_memory';

it('remembers popups for good or for a day', async () => {
  await SpManager.init();
  const time = driveClock(new Date(2024, 2, 7, 23, 50));
  expect(CacheExt.hasPopup('5')).toBe(false);
  CacheExt.addPopup('5');
  CacheExt.addPopupDay('spring_sale');
  expect(CacheExt.hasPopup('5')).toBe(true);
  expect(CacheExt.hasPopupDay('spring_sale')).toBe(true);
  // The whole entry is compared, so the ending of '20240307_spring_sale' doesn't count.
  expect(CacheExt.hasPopupDay('sale')).toBe(false);

  await time.advance(20 * 60_000);
  expect(CacheExt.hasPopup('5')).toBe(true);
  expect(CacheExt.hasPopupDay('spring_sale')).toBe(false);
  // The `hasPopupDay` call above cleared the list: at 00:10 on 8 March no entry began with
  // '20240308'.
  expect(SpManager.getStringList('PopupOnceADay')).toEqual([]);
  time.release();
});
