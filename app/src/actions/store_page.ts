import { ToastManager } from '@atrio/toolkit';
import { openLink } from './open_link';

declare global {
  interface ImportMetaEnv {
    readonly VITE_STORE_PAGE?: string;
  }
}

/** Opens the app's page in the app store; false when it has none. */
export function openStorePage(): boolean {
  const storePage = import.meta.env.VITE_STORE_PAGE;
  if (storePage) openLink(storePage);
  return Boolean(storePage);
}

/** What the settings tell about the app is that page. */
export function openAbout(): void {
  if (!openStorePage()) ToastManager.show('暫時無法打開應用商店');
}
