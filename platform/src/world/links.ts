/*
 * Turns ids, page addresses and search words into the Link objects that banners, notifications and
 * help tips carry, with numeric ids made strings and, for a video, its youtubeId set beside the
 * id.
 */
import type { Link, Video } from './world_types';

/** Where a tap leads in the app. */
export const to = {
  work: (id: number): Link => ({ pageType: 201, pageId: String(id) }),
  video: (video: Video): Link => ({ pageType: 204, pageId: String(video.id), videoId: video.youtubeId }),
  company: (id: number): Link => ({ pageType: 301, pageId: String(id) }),
  theme: (id: number): Link => ({ pageType: 403, pageId: String(id) }),
  article: (id: number): Link => ({
    pageType: 405,
    pageId: String(id),
    url: `/article/${id}?page_type=405&page_id=${id}`,
  }),
  aggregation: (id: number): Link => ({ pageType: 700, pageId: String(id) }),
  page: (url: string): Link => ({ pageType: 800, url }),
  search: (keyword: string): Link => ({ pageType: 1000, keyword }),
};
