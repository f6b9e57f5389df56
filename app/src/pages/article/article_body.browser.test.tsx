/*
 * Draws articles from strings of HTML in a real browser page and checks what a reader meets there:
 * buttons, links, directory anchors and measured sizes. The tests share one host and one React
 * root, so a new drawing takes the place of the one before it. The two tap spies are shared as
 * well and are not reset between tests.
 */
import '../../ui/app.css';
import { tryAttacks } from '@atrio/widgets/test/attacks';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { appJump } from '../../actions/app_jump_manager';
import { ArticleBody } from './article_body';
import { readArticle } from './article_html';

// Vitest lifts this call above the imports, so the work card gets the spy and a tap on it opens no
// page.
vi.mock('../../actions/app_jump_manager', () => ({ appJump: vi.fn() }));

const host = document.body.appendChild(document.createElement('div'));
host.id = 'app';
const root = createRoot(host);
const onImageTap = vi.fn();
const onLinkTap = vi.fn();
/**
 * flushSync has the drawing in the page before this returns, so a test can query right after it.
 */
function show(content: string) {
  const article = readArticle(content);
  flushSync(() => root.render(<ArticleBody {...{ article, onImageTap, onLinkTap }} />));
  return article;
}
/**
 * An empty size leaves out both attributes: ratioOf then gives undefined, and the directory passes
 * the picture by.
 */
const image = (name: string, size = 'data-width="800" data-height="600"') =>
  `<img src="https://x.test/${name}.jpg" ${size}>`;

test('pictures keep their place, links of all kinds do what they say', () => {
  show(`<p>${image('a')}</p><p><a href="https://x.test/1">${image('b')}</a></p>
    <p><a href="https://x.test/2">二</a></p><figure><figcaption>看看這個作品</figcaption></figure>
    <a class="article-work-view" style="display:none" href="/works?page_type=201&page_id=7#top">
      <div class="work-img-arr"><div><img class="work-img" src="https://x.test/c.jpg"></div><div><i class="num">9</i></div></div>
      <div class="tip-view">木頭香</div></a>
    <iframe src="https://x.test/embed/M7lc1UVf-VE"></iframe><img src="asset:assets/images/icon/icon_avatar.png">`);
  const [first, second, card] = host.querySelectorAll('button');
  // 800 by 600 must hold its place by ratio: the height is 0.75 of the width.
  expect(first.offsetHeight).toBe(Math.round(first.offsetWidth * 0.75));
  second.click();
  expect(onImageTap).toHaveBeenCalledWith('https://x.test/b.jpg');
  expect(host.querySelector('iframe')).toBe(null);
  expect(host.querySelector('img[src="/assets/images/icon/icon_avatar.webp"]')).not.toBe(null);
  // The link around picture b became a button, so the first link left is the one to /2. Had the
  // tap on b reached its link too, the list of calls below would hold two entries.
  host.querySelector('a')!.click();
  expect(onLinkTap.mock.calls).toEqual([['https://x.test/2']]);
  expect(card.textContent).toBe('9木頭香');
  card.click();
  expect(appJump).toHaveBeenCalledWith(expect.objectContaining({ page_type: 201, page_id: '7' }));
});

test('the directory holds headings and the large pictures below them', () => {
  const { directory } = show(
    `${image('first')}<h2>廚房</h2>${image('a')}<h3>小的</h3>${image('flat', 'data-width="800" data-height="100"')}
     ${image('unknown', '')}<h1></h1><h2>廚房</h2><div>${image('a')}</div>
     <h2>玄關${image('b')}</h2><h2> ${image('alone')}</h2>`,
  );
  // The picture above the first heading has no section, a side of 100 is not above 100, and a
  // missing size counts as 0. A heading without text opens no section, so its picture joins b
  // under 玄關, which makes 2.
  expect(directory.map(({ name, images }) => [name, images.length])).toEqual([
    ['廚房', 1],
    ['廚房', 1],
    ['玄關', 2],
  ]);
  const target = (anchor: string) => host.querySelector(`[data-anchor="${anchor}"]`)!;
  for (const { name, anchor, images } of directory) {
    expect(target(anchor).textContent).toBe(name);
    for (const image of images) expect(target(image.anchor).querySelector('img')!.src).toBe(image.src);
  }
  const anchors = [...host.querySelectorAll<HTMLElement>('[data-anchor]')].map(
    ({ dataset }) => dataset.anchor,
  );
  // Three headings and four pictures make 7. Picture a stands under two headings and has an anchor
  // for each place.
  expect(new Set(anchors).size).toBe(7);
});

test('a long text comes part after part, whole and in order', async () => {
  // With 60 nodes to a part these make 60, 60 and 30; later parts come from timers, hence the
  // poll. Numbers as words show a gap or a swap.
  const words = Array.from({ length: 150 }, (_, index) => `${index}`);
  show(words.map((word) => `<p>${word}</p>`).join(''));
  await expect
    .poll(() => Array.from(host.querySelectorAll('p'), ({ textContent }) => textContent))
    .toEqual(words);
});

test('no published attack gets through an article', async () => {
  expect(await tryAttacks(host, show)).toEqual([]);
});

test('the text is as large as people want texts to be', () => {
  show('<p>浴室是家裡最小的地方。</p>');
  const text = host.querySelector('p')!;
  const sizes = ['1', '1.3'].map((size) => {
    host.style.setProperty('--text', size);
    return getComputedStyle(text).fontSize;
  });
  expect(sizes).toEqual(['18px', '23.4px']);
  // The host outlives this test, and the larger text would reach the next one.
  host.removeAttribute('style');
});

test('a small sign in the text stays small', async () => {
  show('<img src="data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7">');
  const sign = host.querySelector('img')!;
  // Its own size is known for certain once it is decoded.
  await sign.decode();
  expect([sign.offsetWidth, sign.offsetHeight]).toEqual([1, 1]);
});
