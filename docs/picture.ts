// Photographs the built app for the README: four phones side by side.
import { type BrowserContextOptions, chromium } from 'playwright-core';
import sharp from 'sharp';
import { preview } from 'vite';

/**
 * Their order is that of the phones from left to right.
 */
const screens = ['', '?page_type=201&page_id=40', '?page_type=301&page_id=1', '?page_type=410'];

const phone: BrowserContextOptions = {
  viewport: { width: 375, height: 812 },
  deviceScaleFactor: 2,
  hasTouch: true,
  isMobile: true,
  locale: 'zh-TW',
  timezoneId: 'Asia/Taipei',
  reducedMotion: 'reduce',
};
/** Nothing is explained to somebody who has seen it all. */
const hints = {
  NewVersionUser: true,
  Decoration: true,
  ShowTabMask: false,
  PopupOnce: '["1","2","3"]',
  LocationNotAllow: true,
  WorkDetailGifMask: true,
};

/**
 * Serves what has been built and builds nothing itself, so a build must exist.
 */
const server = await preview({
  configFile: `${import.meta.dirname}/../app/vite.config.ts`,
  logLevel: 'error',
  preview: { host: '127.0.0.1', port: 4180 },
});
const url = server.resolvedUrls!.local[0];
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });

async function photograph(address: string): Promise<Buffer> {
  const context = await browser.newContext(phone);
  // Runs before the page's own scripts, so the app finds these values at its first look. They are
  // stored as text: `true` becomes "true".
  await context.addInitScript((hints) => {
    for (const [name, value] of Object.entries(hints))
      localStorage.setItem(`CapacitorStorage.${name}`, `${value}`);
  }, hints);
  const page = await context.newPage();
  await page.goto(url + address, { waitUntil: 'networkidle' });
  await page.waitForTimeout(6000); // until what comes up by itself is there
  // Each locator stands for a position among the matches. Tapping from the last to the first keeps
  // the earlier positions valid when a closed notice disappears.
  for (const notice of (await page.getByRole('button', { name: '關閉' }).all()).reverse()) await notice.tap();
  await page.waitForTimeout(1000);
  const photo = await page.screenshot();
  await context.close();
  return photo;
}

/**
 * A photo has 750 × 1624 pixels, twice the viewport; at a width of 400 that makes a height of 866,
 * so nothing is cut off.
 */
const [width, height, gap] = [400, 866, 40];
/**
 * With `dest-in` a photo stays only where this rectangle is opaque, which rounds its corners.
 */
const corners = Buffer.from(
  `<svg width="${width}" height="${height}"><rect width="100%" height="100%" rx="28"/></svg>`,
);
const phones: Buffer[] = [];
for (const address of screens) {
  phones.push(
    await sharp(await photograph(address))
      .resize(width, height)
      .composite([{ input: corners, blend: 'dest-in' }])
      .png()
      .toBuffer(),
  );
}
// Four phones need 4 × 440 + 40 = 1800 pixels across and 866 + 80 = 946 down; the third starts at
// 40 + 2 × 440 = 920.
await sharp({
  create: {
    width: phones.length * (width + gap) + gap,
    height: height + 2 * gap,
    channels: 3,
    background: '#ece8e1',
  },
})
  .composite(phones.map((input, index) => ({ input, left: gap + index * (width + gap), top: gap })))
  .webp({ quality: 80 })
  .toFile(`${import.meta.dirname}/app.webp`);
// The server and the browser are still open and would keep the process alive.
process.exit();
