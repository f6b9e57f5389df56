import { clock, formatDate } from '@atrio/basics';
import { SpManager } from '@atrio/cache';

const today = () => formatDate(clock.date(), 'yyyyMMdd');

/** Remembers which of the server's popups have been shown: those shown once only, and those shown once a day. */
export const CacheExt = {
  addPopup(id: string): void {
    SpManager.setStringList('PopupOnce', [...SpManager.getStringList('PopupOnce'), id]);
  },

  hasPopup(id: string): boolean {
    return SpManager.getStringList('PopupOnce').includes(id);
  },

  addPopupDay(id: string): void {
    SpManager.setStringList('PopupOnceADay', [
      ...SpManager.getStringList('PopupOnceADay'),
      `${today()}_${id}`,
    ]);
  },

  hasPopupDay(id: string): boolean {
    const shown = SpManager.getStringList('PopupOnceADay');
    const day = today();
    // Once a new day has begun, the old ones are forgotten.
    if (shown.length && !shown.some((entry) => entry.startsWith(day))) SpManager.remove('PopupOnceADay');
    return shown.includes(`${day}_${id}`);
  },
};
