import type { Link } from '../world';

/** What a tap on something leads to, as the client's jump router reads it. */
export function jump(link: Link, strategy = '') {
  return {
    page_type: link.pageType,
    page_id: link.pageId ?? '',
    type: link.type ?? '',
    jump_url: link.url ?? '',
    keyword: encodeURIComponent(link.keyword ?? ''),
    video_id: link.videoId ?? '',
    strategy_name: strategy,
    is_open_message: true,
  };
}
