import react from '@vitejs/plugin-react';
import { defineConfig, type Plugin } from 'vite';
import { createPlatform } from '../platform/src/index.ts';
import { designUnits } from '../postcss_units.ts';

/** Answers the app's calls from the same process, so that there is nothing to configure. */
function standInPlatform(): Plugin {
  return {
    name: 'stand-in-platform',
    configureServer: ({ middlewares }) => void middlewares.use(createPlatform().handle),
    configurePreviewServer: ({ middlewares }) => void middlewares.use(createPlatform().handle),
  };
}

export default defineConfig({
  root: import.meta.dirname,
  plugins: [react(), standInPlatform()],
  css: { postcss: { plugins: [designUnits()] } },
  optimizeDeps: { exclude: ['@sqlite.org/sqlite-wasm'] },
  worker: { format: 'es' },
  build: { target: 'chrome116', chunkSizeWarningLimit: 700 },
});
