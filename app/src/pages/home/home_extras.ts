// What the home page sees to once its feed is there: nobody waits for it.

import { imageDefaults } from '@atrio/widgets';
import { loadBanners } from '../../models/load_banners';
import { formClient, quietly } from '../../network';
import { VersionCacheManager } from '../../user';

export { locateUserLocation } from './home_location';

export function loadExtraData(signal: AbortSignal): void {
  void loadSplashImage(signal);
  void quietly(formClient.get('api/user_labels', { bind: signal }));
}

/** Keeps the banner that greets at the next start, where its picture has three seconds in all. */
async function loadSplashImage(signal: AbortSignal) {
  const [first] = (await loadBanners(['mobile_boot_ad', 'ad_banner_boot'], signal)) ?? [];
  if (!first) return;
  VersionCacheManager.setSplashImage(first);
  imageDefaults.fetchAhead?.(first.coverImg);
}
