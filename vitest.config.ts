import react from '@vitejs/plugin-react';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { designUnits } from './postcss_units.ts';

const shared = { plugins: [react()], css: { postcss: { plugins: [designUnits()] } } };

// Logic runs in Node, widgets in a real phone-sized Chromium with touch.
export default defineConfig({
  test: {
    projects: [
      // Walks through the built app, with a phone-sized browser and a platform of their own.
      {
        test: {
          name: 'walks',
          include: ['app/test/*.walk.ts'],
          globalSetup: 'app/test/build_app.ts',
          testTimeout: 120_000,
          hookTimeout: 60_000,
          expect: { poll: { timeout: 20_000 } },
        },
      },
      {
        ...shared,
        test: {
          name: 'logic',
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
            'embla-carousel-react',
            'firebase/analytics',
            'firebase/app',
            'firebase/auth',
            'firebase/messaging',
            'firebase/performance',
            'mobx',
            'mobx-react-lite',
            'react-dom/client',
            'react/jsx-dev-runtime',
          ],
        },
        test: {
          name: 'widgets',
          include: ['**/*.browser.test.{ts,tsx}'],
          exclude: ['**/node_modules/**', '**/dist/**'],
          expect: { poll: { timeout: 5000 } }, // a busy machine takes its time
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
