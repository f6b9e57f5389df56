/*
 * Starts the Firebase app once, when this module is first loaded, and wraps its analytics,
 * performance and messaging SDKs in the interfaces that the plugins expect. Each start function
 * imports its own SDK, so a service that is never started costs no loading.
 */
import type { AnalyticsSdk, PerformanceSdk, PushSdk } from '@atrio/plugins';
import { initializeApp } from '@firebase/app';

export const app = initializeApp(JSON.parse(import.meta.env.VITE_FIREBASE_CONFIG!));

export async function startAnalytics(): Promise<AnalyticsSdk> {
  const sdk = await import('@firebase/analytics');
  // The app tells its screens itself.
  const analytics = sdk.initializeAnalytics(app, { config: { send_page_view: false } });
  return {
    logEvent: (name, parameters) => sdk.logEvent(analytics, name, parameters),
    // An empty id is sent as null, which clears the user.
    setUserId: (id) => sdk.setUserId(analytics, id || null),
    setDefaultEventParameters: sdk.setDefaultEventParameters,
  };
}

export async function startPerformance(): Promise<PerformanceSdk> {
  const { initializePerformance, trace } = await import('@firebase/performance');
  const performance = initializePerformance(app);
  return {
    recordHttp({ method, url, status, milliseconds }) {
      // The path alone is kept, without the query, and cut because Firebase takes at most 100
      // characters for an attribute.
      const attributes = { method, status: String(status), path: new URL(url).pathname.slice(0, 100) };
      // The call is over by now, so its start is reckoned back from the present by its duration.
      trace(performance, 'platform_call').record(Date.now() - milliseconds, milliseconds, { attributes });
    },
  };
}

export async function startMessaging(vapidKey: string): Promise<PushSdk> {
  const { getMessaging, getToken } = await import('@firebase/messaging');
  return {
    getToken: (serviceWorkerRegistration) =>
      getToken(getMessaging(app), { vapidKey, serviceWorkerRegistration }),
  };
}
