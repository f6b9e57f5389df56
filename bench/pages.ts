// The pages that have the most to show, beside the first screen. The stand-in platform gives them more than usual.
import { createPlatform, type Platform } from '../platform/src';
import { startSession } from '../platform/src/core/sessions';
import type { Target } from './target';

const messages = 5000;
/**
 * Strings, since the chats' uids are searched for them; starting a session takes the number.
 */
const [homeOwner, designer] = ['1001', '2001'];
const longTitle = '三百張照片';
/**
 * Matches only with a third div in a row under #app, so a page in the second one can't pass for
 * the detail.
 */
const thirdPage = '#app > div + div + div main *';

/** Its two ready accounts have a very long conversation, and each article three hundred pictures. */
export function fullPlatform(): Platform {
  const platform = createPlatform({ say: () => {} });
  const { run } = platform;
  const chat = run.world.chats.find(({ uids }) => uids.includes(homeOwner) && uids.includes(designer))!;
  // Held before the list is replaced, since each new message copies one of these: with 3 samples,
  // index 4 copies sample 1. An empty list would leave messages with only an id and a time.
  const samples = chat.messages;
  chat.messages = Array.from({ length: messages }, (_, index) => ({
    ...samples[index % samples.length],
    id: 1_000_000 + index,
    sentAt: run.now() - (messages - index) * 60_000,
  }));
  const { articles } = run.world;
  // Looked up by the start of its title, before the loop makes all titles equal.
  const { photos, html } = articles.find(({ title }) => title.startsWith(longTitle))!;
  // Changes the articles in place, and all share one set of photos. The title becomes exactly
  // longTitle, which the article page's tap selector asks for in full.
  for (const article of articles) Object.assign(article, { title: longTitle, photos, html });
  return platform;
}

/**
 * Each page starts from the app's target and overrides what differs; the pictures, for one, keep
 * its offset. The chat's session starts during this call, even if another page is measured, so the
 * platform must be the one behind app.url.
 */
export function fullPages(app: Target, { run }: Platform): Target[] {
  return [
    {
      ...app,
      name: 'company page',
      tap: '[role=feed] article:has([class*=_styles_]) > button',
      detailScroll: '[class*=_scroller_]:has([data-section])',
      offset: 2400,
    },
    {
      ...app,
      name: 'article',
      tap: `[role=feed] button[aria-label="${longTitle}"]`,
      detailScroll: '[class*=_scroller_]:has([class*=_body_] img)',
      offset: 1600,
    },
    {
      ...app,
      name: 'pictures',
      enter: '看圖',
      detail: thirdPage,
      list: '[class*=_pictures_] img',
      tap: '[class*=_pictures_] button',
      scroll: '[class*=_scroller_]:has([class*=_pictures_])',
      detailScroll: '[class*=_pager_][class*=_cards_]',
    },
    {
      ...app,
      name: 'chat',
      url: `${app.url}?page_type=503`,
      list: 'button:has(> span time) img',
      tap: 'button:has(> span time)',
      detail: thirdPage,
      scroll: '[class*=_scroller_]:has(button > span time)',
      detailScroll: '[class*=_scroller_]:has([class*=_bubble_])',
      offset: 0,
      stored: {
        ...app.stored,
        'CapacitorStorage.accessToken202309': startSession(run, Number(designer)).access_token,
        'CapacitorStorage.user_info_key': JSON.stringify({ user_id: designer, role: 'design' }),
        'CapacitorStorage.ShowImGuide': 'false',
      },
    },
  ];
}
