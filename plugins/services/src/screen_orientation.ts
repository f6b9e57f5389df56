// The types know only how to unlock.
type Lockable = ScreenOrientation & { lock?(orientation: 'portrait-primary'): Promise<void> };

/** Which way round the app may be held. Browsers obey only in full screen. */
export const screenOrientation = {
  keepPortrait(): void {
    void (globalThis.screen?.orientation as Lockable | undefined)?.lock?.('portrait-primary').catch(() => {});
  },
  allowAll(): void {
    globalThis.screen?.orientation?.unlock?.();
  },
};
