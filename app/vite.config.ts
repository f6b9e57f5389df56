import react from '@vitejs/plugin-react';
import { defineConfig, type Plugin, runnerImport } from 'vite';
import { designUnits } from '../postcss_units.ts';
import app from './package.json' with { type: 'json' };

type PlatformModule = typeof import('../platform/src/index.ts');

/** Answers the app's calls from the same process, so that there is nothing to configure. */
function standInPlatform(): Plugin {
  const answer = async ({ middlewares }: { middlewares: { use(handle: unknown): unknown } }) => {
    const { module } = await runnerImport<PlatformModule>(`${import.meta.dirname}/../platform/src/index.ts`);
    middlewares.use(module.createPlatform().handle);
  };
  return { name: 'stand-in-platform', configureServer: answer, configurePreviewServer: answer };
}

export default defineConfig({
  root: import.meta.dirname,
  plugins: [react(), standInPlatform()],
  css: { postcss: { plugins: [designUnits()] } },
  define: { __APP_VERSION__: JSON.stringify(app.version), __BUILD_NUMBER__: JSON.stringify('1') },
  optimizeDeps: { exclude: ['@sqlite.org/sqlite-wasm'] },
  worker: { format: 'es' },
  build: {
    target: 'chrome116',
    chunkSizeWarningLimit: 700,
    // All that a start needs comes in one file: many small ones keep a slow phone busy.
    rolldownOptions: { output: { codeSplitting: { groups: [{ name: 'start', tags: ['$initial'] }] } } },
  },
});
