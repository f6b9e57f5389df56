import { createPlatform, type Platform } from '../platform/src';
import { startSession } from '../platform/src/core/sessions';
import type { Target } from './target';

const messages = 5000;
const [homeOwner, designer] = ['1001', '2001'];

/** The platform, with a very long conversation between its two ready accounts. */
export function platformWithLongChat(): Platform {
  const platform = createPlatform({ say: () => {} });
  const { run } = platform;
  const chat = run.world.chats.find(({ uids }) => uids.includes(homeOwner) && uids.includes(designer))!;
  const samples = chat.messages;
  // The samples repeat in turn under ids from 1000000 to 1004999. Times rise by a minute: index 0
  // lies 5000 minutes back, index 4999 one minute.
  chat.messages = Array.from({ length: messages }, (_, index) => ({
    ...samples[index % samples.length],
    id: 1_000_000 + index,
    sentAt: run.now() - (messages - index) * 60_000,
  }));
  return platform;
}

/** That chat, opened by the designer from the list of chats. */
export const longChat = (app: Target, { run }: Platform): Target => ({
  name: 'long chat',
  url: `${app.url}?page_type=503`,
  list: 'button:has(> span time) img',
  tap: 'button:has(> span time)',
  detail: '[class*=_bubble_]',
  scroll: '[class*=_scroller_]:has(button > span time)',
  detailScroll: '[class*=_scroller_]:has([class*=_bubble_])',
  stored: {
    ...app.stored,
    'CapacitorStorage.accessToken202309': startSession(run, Number(designer)).access_token,
    'CapacitorStorage.user_info_key': JSON.stringify({ user_id: designer, role: 'design' }),
    'CapacitorStorage.ShowImGuide': 'false',
  },
});
