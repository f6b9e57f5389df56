// The types know only how to unlock.
type Lockable = ScreenOrientation & { lock?(orientation: 'portrait-primary'): Promise<void> };

const mark = (isTurning: boolean) =>
  globalThis.document?.documentElement.toggleAttribute('data-turning', isTurning);

/** Which way round the app may be held. Browsers obey only in full screen: elsewhere the app's styles see to it. */
export const screenOrientation = {
  keepPortrait(): void {
    mark(false);
    void (globalThis.screen?.orientation as Lockable | undefined)?.lock?.('portrait-primary').catch(() => {});
  },
  allowAll(): void {
    mark(true);
    globalThis.screen?.orientation?.unlock?.();
  },
};
