import path from 'node:path';
import { defineConfig, type Plugin, type PreviewServer, runnerImport, type ViteDevServer } from 'vite';
import { giveLineToken, takeLine } from '../plugins/transfer_host/src/line_server.ts';
import { designUnits } from '../postcss_units.ts';
import { appWorker } from './own_files.ts';
import { firstPictures, picturesAsPhotos, picturesInStyles, picturesOfBuild } from './own_pictures.ts';
import app from './package.json' with { type: 'json' };

type PlatformModule = typeof import('../platform/src/index.ts');

const platformFolder = path.resolve(import.meta.dirname, '../platform');

/** Answers the app's calls from the same process, so that there is nothing to configure. */
async function startPlatform({ httpServer, middlewares }: ViteDevServer | PreviewServer) {
  const load = async () => {
    const { module } = await runnerImport<PlatformModule>(`${platformFolder}/src/index.ts`);
    return module.createPlatforms();
  };
  let platform = await load();
  middlewares.use(giveLineToken);
  middlewares.use((request, response, next) => platform.handle(request, response, next));
  return {
    /** `next` is for the sockets that aren't the platform's. */
    takeSockets: (next?: () => void) =>
      httpServer?.on('upgrade', (request, socket, head) => {
        if (!takeLine(request, socket, head)) platform.upgrade(request, socket, head, next);
      }),
    restart: async () => {
      platform = await load();
    },
  };
}

const standInPlatform: Plugin = {
  name: 'stand-in-platform',
  async configureServer(server) {
    const { takeSockets, restart } = await startPlatform(server);
    takeSockets(() => {}); // the page's link to this server answers its own
    let pause: NodeJS.Timeout;
    server.watcher.add(platformFolder).on('all', (_, file) => {
      if (!file.startsWith(platformFolder)) return;
      clearTimeout(pause);
      pause = setTimeout(
        () =>
          restart().then(
            () => server.config.logger.info('The platform has started anew.', { timestamp: true }),
            (error) => server.config.logger.error(`The platform can't start: ${error.stack}`),
          ),
        200,
      );
    });
  },
  async configurePreviewServer(server) {
    (await startPlatform(server)).takeSockets();
  },
};

/** What is set in the environment or in an `.env` file. */
let settings: Record<string, string> = {};

/** The page runs its own code and nothing else; the outside services bring theirs when they are set up. */
const contentSecurityPolicy: Plugin = {
  name: 'content-security-policy',
  configResolved({ env }) {
    settings = env;
  },
  transformIndexHtml() {
    const firebase = settings.VITE_FIREBASE_CONFIG
      ? ' https://apis.google.com https://www.googletagmanager.com'
      : '';
    return [
      {
        tag: 'meta',
        injectTo: 'head-prepend',
        attrs: {
          'http-equiv': 'Content-Security-Policy',
          content: `script-src 'self' 'wasm-unsafe-eval'${firebase}; object-src 'none'; base-uri 'none'`,
        },
      },
    ];
  },
};

export default defineConfig({
  root: import.meta.dirname,
  plugins: [standInPlatform, contentSecurityPolicy, picturesAsPhotos, picturesOfBuild, appWorker],
  css: { postcss: { plugins: [designUnits(), picturesInStyles] } },
  define: {
    __APP_VERSION__: JSON.stringify(app.version),
    __BUILD_NUMBER__: JSON.stringify('1'),
    __FIRST_PICTURES__: JSON.stringify(firstPictures),
  },
  optimizeDeps: { exclude: ['@sqlite.org/sqlite-wasm'] },
  worker: { format: 'es' },
  build: {
    // As the README says.
    target: ['chrome116', 'safari16.4', 'firefox121'],
    chunkSizeWarningLimit: 700,
    rolldownOptions: {
      output: {
        // All that a start needs comes in one file, and what many pages share in another: small ones keep a slow
        // phone busy, and each stays in its memory.
        codeSplitting: {
          groups: [
            { name: 'start', tags: ['$initial'], priority: 1 },
            { name: 'common', minShareCount: 5 },
          ],
        },
        // It names the files of all other pages, so these are short.
        chunkFileNames: 'assets/[hash].js',
        assetFileNames: 'assets/[hash][extname]',
      },
    },
  },
});
