import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { designUnits } from './postcss_units.ts';

const shared = { css: { postcss: { plugins: [designUnits()] } } };

// Logic runs in Node, widgets in a real phone-sized Chromium with touch: the one computes while the other waits.
// The walks come after them. Time limits are generous: a busy machine fails no test that a quiet one passes.
export default defineConfig({
  test: {
    projects: [
      // Walks through the built app, with a phone-sized browser and a platform of their own.
      {
        test: {
          name: 'walks',
          sequence: { groupOrder: 1 },
          include: ['app/test/*.walk.ts'],
          globalSetup: 'app/test/build_app.ts',
          testTimeout: 240_000,
          hookTimeout: 120_000,
          retry: 1,
          expect: { poll: { timeout: 40_000 } },
        },
      },
      {
        ...shared,
        test: {
          name: 'logic',
          sequence: { groupOrder: 0 },
          testTimeout: 60_000,
          setupFiles: 'app/test/patience.ts',
          include: ['**/*.test.ts'],
          exclude: ['**/node_modules/**', '**/dist/**', '**/*.browser.test.ts'],
        },
      },
      {
        ...shared,
        optimizeDeps: {
          exclude: ['@sqlite.org/sqlite-wasm'],
          // Named, so that a first run doesn't come upon them half-way and start over.
          include: [
            '@sentry/browser',
            '@tabler/icons-react',
            'embla-carousel',
            '@firebase/analytics',
            '@firebase/app',
            '@firebase/auth',
            '@firebase/messaging',
            '@firebase/performance',
            'mobx',
            'mobx-react-lite',
            'react-dom/client',
            'react/jsx-dev-runtime',
          ],
        },
        test: {
          name: 'widgets',
          sequence: { groupOrder: 0 },
          testTimeout: 90_000,
          retry: 1, // touches are timed: a busy machine may swallow one
          include: ['**/*.browser.test.{ts,tsx}'],
          exclude: ['**/node_modules/**', '**/dist/**'],
          expect: { poll: { timeout: 15_000 } },
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 375, height: 812 },
            provider: playwright({
              launchOptions: { executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' },
              contextOptions: { hasTouch: true, locale: 'zh-TW' },
            }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
    ],
  },
});
