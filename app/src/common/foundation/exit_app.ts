import { Capacitor } from '@capacitor/core';

/** Leaves the app; a browser goes back to the page before it. */
export function exitApp(): void {
  if (Capacitor.isNativePlatform()) void import('@capacitor/app').then(({ App }) => App.exitApp());
  else history.back();
}
