import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginWalks, button, drawFinger, signIn } from './walk';

const app = await beginWalks();

async function openPictures(page: Page) {
  await button(page, '看圖').tap();
  await button(page, '空間').waitFor();
}

it('leads from the home page to pictures of a room, through the work of one, and back to it', async () => {
  const page = await app.open({ user: 'homeOwner' });
  await openPictures(page);
  await button(page, '空間').tap();
  await button(page, '廚房').tap();
  await button(page, '篩選').tap();
  const pictures = button(page, /^廚房/);
  await expect.poll(() => pictures.count()).toBeGreaterThan(4);
  const picture = pictures.nth(4);
  // As long as the menu lies over it, a tap would scroll it on in search of a free place.
  await picture.tap({ trial: true });
  const place = await picture.boundingBox();
  await picture.tap();

  await expect.poll(() => cardInView(page)).toBeTruthy();
  const name = await cardInView(page);
  const card = page.getByRole('article', { name });
  await card.getByRole('tab', { name: '廚房 · 1', selected: true }).waitFor();
  // The next card looks in from below with the top of its picture, which settles as the card comes up.
  expect(
    await page.evaluate(() => document.getAnimations().some((one) => one.timeline instanceof ViewTimeline)),
  ).toBe(true);
  await drawFinger(page, [350, 300], [20, 300]);
  await expect.poll(() => card.getByRole('tab', { name: '廚房 · 1' }).count()).toBe(0);
  await card.getByRole('tab', { name: '廚房' }).tap();
  await card.getByRole('tab', { name: '廚房 · 1', selected: true }).waitFor();

  const like = card.getByRole('button', { name: '點讚' });
  await like.tap();
  await expect.poll(() => like.getAttribute('aria-pressed')).toBe('true');

  await drawFinger(page, [180, 500], [180, 150]);
  await expect.poll(() => cardInView(page)).not.toBe(name);
  await page.goBack();
  await expect.poll(() => picture.boundingBox()).toEqual(place);
});

it('leads from a picture looked at before to its work, and back', async () => {
  const page = await app.open();
  await page.getByText('我的', { exact: true }).last().tap();
  await button(page, '我看過的').tap();
  await signIn(page);
  await button(page, '我看過的').tap();
  await page.getByRole('tab', { name: '圖片' }).tap();
  await page.locator('[data-hero]').getByRole('button').first().tap();
  await button(page, '查看完整作品').tap();
  await page.getByRole('heading', { name: '作品信息' }).waitFor();
  await page.goBack();
  await button(page, '關閉').first().tap();
  await page.getByRole('tab', { name: '圖片', selected: true }).waitFor();
});

it('leafs through two hundred pictures without a blank one, and lets go of those it has shown', async () => {
  const page = await app.open();
  await openPictures(page);
  // One photo stands for all: to draw two hundred takes the platform minutes.
  const photo = await fetch(`${app.url}pictures/room/modern/living/white/4x3/1-0.webp`);
  const body = Buffer.from(await photo.arrayBuffer());
  await page.route('**/pictures/room/**', (route) => route.fulfill({ body, contentType: 'image/webp' }));
  await button(page, /^客廳/).first().tap();
  const seen = new Set<string>();
  const weights: number[] = [];
  const look = async () => {
    await expect.poll(() => pictureInView(page), { timeout: 20_000, interval: 20 }).toBeTruthy();
    return pictureInView(page);
  };
  while (seen.size < 200) {
    const picture = await look();
    expect(seen).not.toContain(picture);
    seen.add(picture);
    if (seen.size % 100 === 0) weights.push(await weigh(page));
    // At the end the next ones are on their way.
    await expect.poll(() => goToNextCard(page).then(look)).not.toBe(picture);
  }
  expect(weights[1]).toBeLessThan(weights[0] * 1.5);
}, 300_000);

/** The name of the work whose card lies in the middle. */
const cardInView = (page: Page) =>
  page.evaluate(() => document.elementFromPoint(187, 300)?.closest('article')?.ariaLabel ?? '');

/** The address of the picture in the middle, once it can be seen. */
const pictureInView = (page: Page) =>
  page.evaluate(() => {
    const place = document.elementFromPoint(187, 300)?.closest('[style*="touch-action"]');
    const picture = place?.querySelector('img');
    return picture?.complete && picture.naturalWidth ? picture.src : '';
  });

const goToNextCard = (page: Page) =>
  page.evaluate(async () => {
    let pager = document.elementFromPoint(187, 300)!.closest('article')!.parentElement!;
    while (!/auto|scroll/.test(getComputedStyle(pager).overflowY)) pager = pager.parentElement!;
    pager.scrollBy(0, Number.parseFloat(getComputedStyle(pager).height));
    for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
  });

/** Bytes that the page holds. */
async function weigh(page: Page): Promise<number> {
  const cdp = await page.context().newCDPSession(page);
  await cdp.send('HeapProfiler.collectGarbage');
  const { usedSize } = await cdp.send('Runtime.getHeapUsage');
  await cdp.detach();
  return usedSize;
}
