/** Pages of the phone's own settings; `app` is the one about this app. */
export type SystemPage =
  'app' | 'device' | 'developer' | 'notification' | 'sound' | 'display' | 'wifi' | 'location' | 'security';

/** The phone's own settings. A browser opens none: say how to get there. */
export const systemSettings = {
  /** Whether it was opened. */
  open: (_page: SystemPage = 'app'): boolean => false,
};
