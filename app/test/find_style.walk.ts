/*
 * Walks through the list of works by style: once through its filters, once along its styles and
 * into a work. Both tests enter from the home page through `openFromHome` and get a page of their
 * own, but share `app`, whose list of errors must still be empty at the end of each. The list
 * loads anew after a choice, so its contents are polled until they fit.
 */
import { expect, it } from 'vitest';
import { beginWalks, drawFinger } from './walk';

const app = await beginWalks();

/**
 * The list is told from other `main` elements by the word 屋況 in it. Returning only after the first
 * work is there lets callers measure and tap at once.
 */
async function openFromHome() {
  const page = await app.open();
  await page.getByRole('button', { name: '找風格' }).first().tap();
  const list = page.getByRole('main').filter({ hasText: '屋況' });
  const works = list.getByRole('article');
  await works.first().waitFor();
  return { page, list, works };
}

it('narrows the works of a style with one filter after the other, and widens them again', async () => {
  const { page, list, works } = await openFromHome();
  /** In the open menu, or in the bar of the menus. */
  const tap = (name: string) => list.getByRole('button', { name, exact: true }).last().tap();
  /** Size and budget of the homes, as their cards tell them: "38坪 · 3房 · 350萬 · 現代風". */
  const homes = async () =>
    (await works.getByText(/^\d+坪/).allTextContents()).map((text) =>
      text.match(/\d+(?=[坪萬])/g)!.map(Number),
    );
  // `homes` gives pairs: the card above becomes [38, 350], as digits before 房 are passed over. An
  // empty list must not count, because `every` is true for it and would pass while the works are
  // still loading.
  const all = (isRight: (size: number, budget: number) => boolean) =>
    expect
      .poll(homes)
      .toSatisfy((found: [number, number][]) => found.length > 0 && found.every((home) => isRight(...home)));

  await list.getByRole('button', { name: '空間' }).first().tap(); // over the picture: brings the works up first
  await tap('廚房');
  await tap('篩選');
  const pictures = works.locator('img[src*="/room/"]');
  await expect
    .poll(() => pictures.evaluateAll((all) => all.map((one) => (one as HTMLImageElement).src)))
    .toSatisfy((urls: string[]) => urls.length > 0 && urls.every((url) => url.includes('/kitchen/')));

  await tap('屋況');
  await tap('透天別墅');
  await tap('確認');
  await all((size) => size >= 48);

  await tap('坪數');
  await list.getByLabel('輸入最小坪數').fill('5');
  await tap('確認');
  await page.getByText('最小坪數不能大於最大坪數').waitFor();
  // The refused entry leaves the menu open, so the 5 is cleared in it before a range is picked.
  await tap('重置');
  await tap('45-60坪');
  await tap('確認');
  // The lower bound is exclusive: a home of 45 fails, one of 60 passes.
  await all((size) => size > 45 && size <= 60);
  const before = await homes();

  await tap('預算');
  await list.getByLabel('輸入最低價').fill('600');
  await list.getByLabel('輸入最高價').fill('700');
  await tap('確認');
  await all((size, budget) => size <= 60 && budget >= 600 && budget <= 700);

  await tap('預算');
  await tap('重置');
  await tap('確認');
  // Only the budget was reset, so the same homes must come back in the same order, still narrowed
  // by the other filters.
  await expect.poll(homes).toEqual(before);
  expect(app.errors).toEqual([]);
});

it('leads along the styles to the last one, into a work and back to where one was', async () => {
  const { page, list, works } = await openFromHome();
  const last = list.getByRole('button', { name: /^混搭風/ });
  const { y } = (await last.boundingBox())!;
  const drawStrip = () => drawFinger(page, [350, y + 20], [20, y + 20]);
  const isLast = () => last.getAttribute('aria-pressed');
  // Each stroke draws the strip 330 pixels to the left. The one after the loop goes beyond the end
  // and must not change the choice.
  while ((await isLast()) !== 'true') await drawStrip();
  await drawStrip();
  expect(await isLast()).toBe('true');
  await works
    .getByText(/· 混搭風$/)
    .first()
    .waitFor();

  const work = works.nth(6);
  const cover = work.getByRole('button').last();
  // A trial tap scrolls and waits like a real one but does not press. Without it the real tap
  // might scroll, and `place` would be out of date.
  await cover.tap({ trial: true }); // scrolls there
  const place = await work.boundingBox();
  await work.getByRole('button').last().tap();
  await work.waitFor({ state: 'hidden' });
  await page.goBack();
  await work.waitFor();
  expect(await work.boundingBox()).toEqual(place);

  // The floating bar leads to another style, also beside an open menu; its works are shown from the first one on.
  await list.getByRole('button', { name: '篩選' }).tap();
  await list.getByRole('button', { name: '確認' }).waitFor();
  await list.getByRole('tab', { name: '日式風' }).tap();
  await works
    .getByText(/· 日式風$/)
    .first()
    .waitFor();
  await expect.poll(async () => (await works.first().boundingBox())!.y).toBeGreaterThan(0);
  expect(app.errors).toEqual([]);
});
