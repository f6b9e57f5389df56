import type { CrashReportsSdk } from '@atrio/plugins';
import { appInfo } from '@atrio/plugins';
import { addBreadcrumb, browserTracingIntegration, captureException, init } from '@sentry/browser';

export function startSentry(dsn: string): CrashReportsSdk {
  init({
    dsn,
    release: appInfo.appVersion,
    sampleRate: 1,
    tracesSampleRate: 0.2,
    integrations: (usual) => [
      // Errors that nobody caught come from the app, which logs them too.
      ...usual.filter(({ name }) => name !== 'GlobalHandlers'),
      browserTracingIntegration(),
    ],
    // The platform doesn't know the headers that would link its own traces to these.
    tracePropagationTargets: [],
    // Nothing that a person typed, and no tokens.
    dataCollection: {
      userInfo: false,
      cookies: false,
      httpHeaders: false,
      httpBodies: [],
      urlQueryParams: false,
    },
  });
  return { captureException, addBreadcrumb: (message) => addBreadcrumb({ message }) };
}
