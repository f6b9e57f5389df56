// The outside services are connected when the build has their settings; else the stand-in platform notes
// down what they would have been told.
import { analytics, crashReports, outsideSignIn, performance, push } from '@atrio/plugins';

declare global {
  interface ImportMetaEnv {
    /** Where crash reports go: "https://<public key>@<host>/<project>". */
    readonly VITE_SENTRY_DSN?: string;
    /** JSON of the web app's configuration, for analytics, performance, push messages and outside accounts. */
    readonly VITE_FIREBASE_CONFIG?: string;
    /** The public key of the web push certificate; without it there are no push messages. */
    readonly VITE_FIREBASE_VAPID_KEY?: string;
  }
}

export function connectServices(): void {
  const { VITE_SENTRY_DSN, VITE_FIREBASE_CONFIG, VITE_FIREBASE_VAPID_KEY } = import.meta.env;
  if (VITE_SENTRY_DSN) {
    crashReports.connect(async () => (await import('./sentry_sdk')).startSentry(VITE_SENTRY_DSN));
  }
  if (!VITE_FIREBASE_CONFIG) return;
  const firebase = () => import('./firebase_sdk');
  analytics.connect(async () => (await firebase()).startAnalytics());
  performance.connect(async () => (await firebase()).startPerformance());
  outsideSignIn.connect(async () => (await import('./firebase_sign_in')).firebaseSignIn);
  if (VITE_FIREBASE_VAPID_KEY) {
    push.connect(async () => (await firebase()).startMessaging(VITE_FIREBASE_VAPID_KEY));
  }
}
