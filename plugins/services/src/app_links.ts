import { Capacitor } from '@capacitor/core';
import { takeLaunchLink } from './launch_address';

interface LaunchQueue {
  setConsumer(consume: (launch: { targetURL?: string }) => void): void;
}

/** Addresses for which the phone, or the browser of an installed app, opens this app instead of a page. */
export const appLinks = {
  /** The address that started the app; later only the first call has it. */
  async takeLaunchLink(): Promise<string> {
    if (Capacitor.isNativePlatform()) {
      const { App } = await import('@capacitor/app');
      return (await App.getLaunchUrl())?.url ?? '';
    }
    return takeLaunchLink();
  },

  /** Links that come while the app runs. */
  async addEventHandler(handler: (link: string) => void): Promise<void> {
    if (Capacitor.isNativePlatform()) {
      const { App } = await import('@capacitor/app');
      // Phones tell of the link that started the app once more.
      let told = (await App.getLaunchUrl())?.url;
      await App.addListener('appUrlOpen', ({ url }) => {
        if (url && url !== told) handler(url);
        told = undefined;
      });
    } else {
      const { launchQueue } = globalThis as { launchQueue?: LaunchQueue };
      launchQueue?.setConsumer(({ targetURL }) => targetURL && handler(targetURL));
    }
  },
};
