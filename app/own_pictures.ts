// The app's own pictures are drawn as SVG. In the app an SVG picture would be a document of its own, which takes
// as much memory as a page of text and as long to start as a card to draw. So people get them in other forms.
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import sharp from 'sharp';
import type { Plugin } from 'vite';

const images = `${import.meta.dirname}/public/assets/images/`;
const drawings = readdirSync(images, { encoding: 'utf8', recursive: true }).filter((file) =>
  file.endsWith('.svg'),
);

/** Sharp on phones that have three pixels in place of one. */
const density = 3 * 72;
const photoOf = (drawing: string) =>
  sharp(images + drawing, { density })
    .webp({ quality: 90 })
    .toBuffer();

/** What moves, and what has no size of its own, is shown as it is drawn. */
const staysDrawing = (svg: string) => /<animate|@keyframes/.test(svg) || !/<svg[^>]* width=/.test(svg);

/** Each `NAME.svg` can be had as `NAME.webp`. */
export const picturesAsPhotos: Plugin = {
  name: 'pictures-as-photos',
  apply: 'serve',
  configureServer({ middlewares }) {
    middlewares.use('/assets/images/', async (request, response, next) => {
      const drawing = request.url!.slice(1).replace(/\.webp$/, '.svg');
      if (!request.url!.endsWith('.webp') || !drawings.includes(drawing)) return next();
      response.setHeader('Content-Type', 'image/webp').end(await photoOf(drawing));
    });
  },
};

const place = '/assets/images/';

/** Phones keep the pictures: their folder gets another name when one of them has changed. */
const edition = drawings
  .reduce(
    (hash, drawing) => hash.update(drawing).update(readFileSync(images + drawing)),
    createHash('sha256'),
  )
  .digest('hex')
  .slice(0, 8);

export const picturesOfBuild: Plugin = {
  name: 'pictures-of-build',
  apply: 'build',
  transform: {
    filter: { code: place },
    handler: (code) => code.replaceAll(place, `${place}${edition}/`),
  },
  async generateBundle() {
    const folder = `${place.slice(1)}${edition}/`;
    const emit = (file: string, source: string | Buffer) =>
      this.emitFile({ type: 'asset', fileName: folder + file, source });
    const pictures = drawings.map(async (drawing) => {
      const svg = readFileSync(images + drawing, 'utf8');
      if (staysDrawing(svg)) emit(drawing, svg);
      emit(drawing.replace(/svg$/, 'webp'), await photoOf(drawing));
    });
    await Promise.all(pictures);
  },
};

const isOnFirstScreen =
  /^(tab\/.*|home\/home_(diamond_.*|icon_.*)|search\/search_(icon|tab_indicator)|placeholder\/bg_company_logo)\.svg$/;

/** Whoever has lost the network must still see how to leave a page or a dialog. */
const isWayOut = /^icon\/icon_(close|arrow_left)\.svg$/;

/** These small pictures, by name, come with the code and are drawn as part of the page. */
export const firstPictures = Object.fromEntries(
  drawings
    .filter((file) => isOnFirstScreen.test(file) || isWayOut.test(file))
    .map((file) => [
      file.slice(0, -'.svg'.length),
      readFileSync(images + file, 'utf8')
        .replace(/>\s+</g, '><')
        .trim(),
    ]),
);

/** Small pictures stand in the style sheets themselves: no request, and they are there with the first card. */
export const picturesInStyles = {
  postcssPlugin: 'pictures-in-styles',
  async Declaration(declaration: { value: string }) {
    for (const [url, file] of declaration.value.matchAll(/url\('\/assets\/images\/(.*?\.svg)'\)/g)) {
      const photo = await sharp(images + file, { density: 144 })
        .resize({ width: 750, withoutEnlargement: true }) // the first frame waits for the header's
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
