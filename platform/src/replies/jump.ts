import type { Link } from '../world';

/** What a tap on something leads to, as the client's jump router reads it, and what the client reports of it. */
export function jump(link: Link, strategy = '') {
  const { pageType, pageId = '' } = link;
  const kind = kinds[pageType] ?? 'page';
  const event = {
    page_type: `${pageType}`,
    page_id: pageId,
    source_type: kind,
    source_id: pageId,
    event_category: kind,
    event_name: strategy || 'jump',
    event_value: 0,
  };
  return {
    page_type: pageType,
    page_id: pageId,
    type: link.type ?? '',
    jump_url: link.url ?? '',
    keyword: encodeURIComponent(link.keyword ?? ''),
    video_id: link.videoId ?? '',
    strategy_name: strategy,
    is_open_message: true,
    event: { click: { ...event, event_action: 'click' }, exposure: { ...event, event_action: 'exposure' } },
  };
}

/** What the pages of links are about. */
const kinds: Record<number, string> = {
  201: 'work',
  202: 'work',
  204: 'video',
  206: 'img',
  301: 'company',
  403: 'topic',
  405: 'article',
};
