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
