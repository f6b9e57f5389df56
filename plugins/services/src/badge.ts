let shown = 0;

/** The count on the app's icon. Browsers show it only for installed apps. */
export const badge = {
  get: () => shown,

  set(count: number): void {
    shown = Math.max(0, count);
    void globalThis.navigator?.setAppBadge?.(shown).catch(() => {});
  },
};
