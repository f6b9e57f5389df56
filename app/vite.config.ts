import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import sharp from 'sharp';
import { defineConfig, type Plugin, type PreviewServer, runnerImport, type ViteDevServer } from 'vite';
import { designUnits } from '../postcss_units.ts';
import app from './package.json' with { type: 'json' };

type PlatformModule = typeof import('../platform/src/index.ts');

const platformFolder = path.resolve(import.meta.dirname, '../platform');

/** Answers the app's calls from the same process, so that there is nothing to configure. */
async function startPlatform({ httpServer, middlewares }: ViteDevServer | PreviewServer) {
  const load = async () => {
    const { module } = await runnerImport<PlatformModule>(`${platformFolder}/src/index.ts`);
    return module.createPlatform();
  };
  let platform = await load();
  middlewares.use((request, response, next) => platform.handle(request, response, next));
  return {
    /** `next` is for the sockets that aren't the platform's. */
    takeSockets: (next?: () => void) =>
      httpServer?.on('upgrade', (request, socket, head) => platform.upgrade(request, socket, head, next)),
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

/** The page runs its own code and nothing else; the outside services bring theirs when they are set up. */
const contentSecurityPolicy: Plugin = {
  name: 'content-security-policy',
  transformIndexHtml() {
    const firebase = process.env.VITE_FIREBASE_CONFIG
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

const images = `${import.meta.dirname}/public/assets/images/`;
const isOnFirstScreen =
  /^(tab\/.*|home\/home_(diamond_.*|icon_.*)|search\/search_(icon|tab_indicator)|placeholder\/bg_company_logo)\.svg$/;

/** The small pictures of the first screen by name: they come with the code and are drawn as part of the page. */
const firstPictures = Object.fromEntries(
  readdirSync(images, { encoding: 'utf8', recursive: true })
    .filter((file) => isOnFirstScreen.test(file))
    .map((file) => [
      file.slice(0, -'.svg'.length),
      readFileSync(images + file, 'utf8')
        .replace(/>\s+</g, '><')
        .trim(),
    ]),
);

/**
 * Small pictures stand in the style sheets themselves: no request, and they are there with the first card. As
 * photos, since an SVG picture is a document of its own and takes as long to start as a card to draw.
 */
const picturesInStyles = {
  postcssPlugin: 'pictures-in-styles',
  async Declaration(declaration: { value: string }) {
    for (const [url, file] of declaration.value.matchAll(/url\('\/assets\/images\/(.*?\.svg)'\)/g)) {
      const photo = await sharp(images + file, { density: 144 })
        .webp({ quality: 85 })
        .toBuffer();
      if (photo.length > 6000) continue;
      declaration.value = declaration.value.replace(
        url,
        `url("data:image/webp;base64,${photo.toString('base64')}")`,
      );
    }
  },
};

export default defineConfig({
  root: import.meta.dirname,
  plugins: [standInPlatform, contentSecurityPolicy],
  css: { postcss: { plugins: [designUnits(), picturesInStyles] } },
  define: {
    __APP_VERSION__: JSON.stringify(app.version),
    __BUILD_NUMBER__: JSON.stringify('1'),
    __FIRST_PICTURES__: JSON.stringify(firstPictures),
  },
  optimizeDeps: { exclude: ['@sqlite.org/sqlite-wasm'] },
  worker: { format: 'es' },
  build: {
    target: 'chrome116',
    chunkSizeWarningLimit: 700,
    rolldownOptions: {
      output: {
        // All that a start needs comes in one file: many small ones keep a slow phone busy.
        codeSplitting: { groups: [{ name: 'start', tags: ['$initial'] }] },
        // It names the files of all other pages, so these are short.
        chunkFileNames: 'assets/[hash].js',
        assetFileNames: 'assets/[hash][extname]',
      },
    },
  },
});
