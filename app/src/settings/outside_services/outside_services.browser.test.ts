/*
 * Runs connectServices in a browser, first without and then with settings, and watches which
 * software is loaded and which outside addresses are asked for. A content security policy blocks
 * the outside requests, and each violation it reports shows where an SDK wanted to go. The case
 * without settings has to come first, because a module once loaded stays loaded.
 */
import { analytics, crashReports, outsideSignIn } from '@atrio/plugins';
import { expect, it, vi } from 'vitest';
import { connectServices } from './connect_services';

/** Addresses outside this machine. They are only asked for: the policy lets nothing leave. */
const asked: string[] = [];
const policy = document.createElement('meta');
policy.httpEquiv = 'Content-Security-Policy';
policy.content = "connect-src 'self' ws:; script-src 'self' 'unsafe-inline' 'unsafe-eval'";
document.head.append(policy);
document.addEventListener('securitypolicyviolation', ({ blockedURI }) => asked.push(blockedURI));

/**
 * Resource entries stay in the page's timeline, so a script fetched at any time since the page
 * began is found.
 */
const isLoaded = (sdk: string) =>
  performance.getEntriesByType('resource').some(({ name }) => name.includes(sdk));

function useServices() {
  connectServices();
  analytics.logEvent('APP启动');
  crashReports.captureException(new Error('oops'));
}

it('loads the software of the outside services only with their settings, and tells them what happened', async () => {
  useServices();
  // It would come after a second.
  await new Promise((resolve) => setTimeout(resolve, 1500));
  // Both sentry_sdk and firebase_sdk have this in their names, so one check covers them.
  expect(isLoaded('_sdk')).toBe(false);

  vi.stubEnv('VITE_SENTRY_DSN', 'https://key@crashes.example/1');
  const firebase = {
    apiKey: 'k',
    authDomain: 'homes.example',
    projectId: 'homes',
    appId: '1:2:web:3',
    measurementId: 'G-TEST',
  };
  vi.stubEnv('VITE_FIREBASE_CONFIG', JSON.stringify(firebase));
  // Connects again, since connectServices reads the settings at each call.
  useServices();
  // It can't open its window without the software that it asks for.
  await expect(outsideSignIn.signIn('google')).rejects.toThrow();
  await expect
    .poll(() => asked, { timeout: 60_000 })
    .toEqual(
      expect.arrayContaining([
        expect.stringContaining('https://crashes.example/api/1/envelope/'),
        expect.stringContaining('https://www.googletagmanager.com/gtag/js'),
        expect.stringContaining('https://apis.google.com/js/api.js'),
      ]),
    );
  expect(isLoaded('_sdk')).toBe(true);
});
