import { keepLaunchAddress } from '@atrio/plugins';
import { BrowserHistory, layers } from '@atrio/toolkit';
import { Capacitor } from '@capacitor/core';

/** Lets the back key close the top layer; from the last one it leaves the app. */
export async function listenToBackKey(): Promise<void> {
  keepLaunchAddress();
  new BrowserHistory(layers);
  addEventListener('keydown', ({ key, isComposing }) => {
    // Who takes back characters that are being composed stays where they are.
    if (key !== 'Escape' || isComposing) return;
    // It never leaves the app, which the first page's own guard is about; menus over that page add theirs.
    const [first, ...others] = layers.open;
    if (others.length || first?.guards.length > 1) void layers.back();
  });
  if (!Capacitor.isNativePlatform()) return;
  const { App } = await import('@capacitor/app');
  await App.addListener('backButton', async () => {
    if (!(await layers.back())) await App.exitApp();
  });
}
