/*
 * Drives article pages through a simulated app: where reading resumes, what is reported about it,
 * where links lead, what is shared and how a chain of articles closes. These tests share one
 * `ground` with its clock and its stack of pages, so each closes what it has opened before the
 * next begins. The last two need no page and test one class alone.
 */
import { dialer, launcher } from '@atrio/plugins';
import { layers, ToastManager } from '@atrio/toolkit';
import { beforeEach, expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { EnvConfig } from '../../settings/env_config';
import { ArticleDetailBean } from './article_detail_bean';
import { ArticleDetailController } from './article_detail_controller';
import { ArticleScroll } from './article_scroll';

const ground = await startGround({ startTime: new Date(2026, 4, 20, 9) });
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
vi.spyOn(launcher, 'open').mockReturnValue(true);

const open = (articleID: string) =>
  ground.open('ArticleDetailPage', { articleID }, () => new ArticleDetailController());
const loaded = (article: ArticleDetailController) => vi.waitFor(() => expect(article.status).toBe('content'));
/**
 * The layer is kept in a variable, because `layers.top` may be another one once it closes. Waiting
 * for `closed` lets the next step find the stack settled.
 */
const close = async () => {
  const layer = layers.top!;
  layer.close();
  await layer.closed;
};

beforeEach(() => void (ground.sent = []));

it('opens an article where it was left on the same day', async () => {
  // The id '1' is also the start of '12', so this shows that offsets are kept apart by the whole
  // id.
  for (const [id, offset] of [
    ['12', 700],
    ['1', 250.5],
  ] as const) {
    const article = open(id);
    await loaded(article);
    article.scroll.moveTo(offset);
    await close();
  }
  const opened = async (id: string) => {
    const { offset } = open(id).scroll;
    await close();
    return offset;
  };
  // From 9:00, 14 hours lead to 23:00 of the same day; one hour more is midnight, and the offset
  // is 0 again.
  await ground.time.advance(14 * 3_600_000);
  expect([await opened('12'), await opened('1'), await opened('2')]).toEqual([700, 250.5, 0]);
  await ground.time.advance(3_600_000);
  expect(await opened('12')).toBe(0);
});

it('tells how long an article was read, each time that its reader leaves the app', async () => {
  const article = open('1');
  await loaded(article);
  const reports = () =>
    ground.sent.filter(({ path }) => path.endsWith('readCompleteRate')).map(({ body }) => body);
  const turnAway = (hidden: boolean) => {
    Object.assign(document, { hidden });
    if (hidden) article.onPause();
    document.dispatchEvent(new Event('visibilitychange'));
  };
  // The 65.9 seconds are reported as 65, rounded down. The minute away from the app doesn't count:
  // the next report holds just the 3 seconds after the return.
  await ground.time.advance(65_900);
  turnAway(true);
  await ground.time.advance(60_000);
  turnAway(false);
  article.reading.isReadComplete = true;
  await ground.time.advance(3000);
  open('2');
  layers.didEnter(layers.top!);
  // Article 2 lies on top by now, so neither these ten minutes nor the later pauses add a report
  // about article 1.
  await ground.time.advance(600_000);
  turnAway(true);
  await ground.time.advance(1000);
  turnAway(false);
  turnAway(true);
  expect(reports()).toEqual([
    { article_id: '1', time: 65, complete: false },
    { article_id: '1', time: 3, complete: true },
  ]);
  turnAway(false);
  await close();
  await close();
});

const own = EnvConfig.mHost;
it.each([
  ['an article', `${own}article/3?page_type=405&page_id=3`, 'ArticleDetailPage'],
  ['the same without a query', `${own}article/3`, 'ArticleDetailPage'],
  ['what our address says before its path', `${own}article/3?page_type=204&page_id=3`, 'VideoDetailPage'],
  ['a picture', `${own}?page_type=206&img_url=a.png`, 'ImageBrowserWithDefaultBar'],
  ['a notice of ours', `${own}notice/1`, 'WebViewPage'],
  ['a page that only names us', `https://evil.test/?x=${own}&page_type=301&page_id=1`, 'WebViewPage'],
  ['a number', 'tel:0223456789', 'call 0223456789'],
  ['a number with signs', 'tel:02-2345-6789', ''],
  ['a script', 'javascript:alert(1)', '鏈接跳轉失敗'],
  ['nothing', '', '鏈接錯誤'],
])('a link to %s leads to the right place', async (_, url, expected) => {
  // Spying on a method that is already spied on gives the same spy back, with its earlier calls,
  // hence `mockClear` for each row.
  const call = vi.spyOn(dialer, 'call').mockReturnValue(true);
  const article = open('1');
  const before = ground.pages.length;
  toast.mockClear();
  call.mockClear();
  article.onLinkTap(url);
  await ground.time.advance(10);
  const called = call.mock.calls.map(([phone]) => `call ${phone}`);
  // Joined into one string, so a row also fails when a second page, call or message comes along.
  expect([...ground.pages.slice(before), ...called, ...toast.mock.calls.flat()].join()).toBe(expected);
  while (ground.pages.length > 1) await close();
});

it.each([
  ['its own link', 'https://home.tw/7?from=app', 'https://home.tw/7?from=app'],
  ['its address where it has none', undefined, `${own}article/7`],
  ['its address where a text led to it', '/article/7', `${own}article/7`],
])('an article is shared by %s', async (_, articleDetailURL, link) => {
  const args = { articleID: '7', articleDetailURL };
  expect(ground.open('ArticleDetailPage', args, () => new ArticleDetailController()).shareModel.link).toBe(
    link,
  );
  await close();
});

it('one tap closes a chain of articles', async () => {
  open('1');
  open('2');
  const last = open('3');
  expect(last.canClose).toBe(true);
  last.onCloseTap();
  expect(ground.pages).toEqual(['TabPage']);
  expect(open('1').canClose).toBe(false);
  await close();
});

it('offers the way back to the top only to who goes back up a long way', () => {
  const scroll = new ArticleScroll(0);
  const shown = [600, 700, 650, 510, 499, 520].map((offset) => {
    scroll.moveTo(offset);
    return scroll.showBackTop;
  });
  // 650 and 510 are on the way up and show it. So is 499, but it is too near the top: the limit
  // lies between 499 and 510. 520 goes down again.
  expect(shown).toEqual([false, false, true, true, false, false]);
});

it('reads an introduction as its readers should', () => {
  // Non-breaking spaces between the characters vanish, while the plain ones around '&' stay.
  const { firstSentence } = new ArticleDetailBean({ first_sentence: '風&nbsp;和&nbsp;光 &amp; 貓' });
  expect(firstSentence).toBe('風和光 & 貓');
});
