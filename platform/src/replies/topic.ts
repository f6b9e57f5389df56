import type { Theme } from '../world';
import { to } from '../world/make_discovery';
import { jump } from './jump';

/** A topic in lists. */
export function topic(item: Theme) {
  return {
    id: `${item.id}`,
    title: item.title,
    intro: item.intro,
    is_show: true,
    favor_count: `${item.favorCount}`,
    collect_count: `${item.collectCount}`,
    view_count: `${item.viewCount}`,
    articles: `${item.groups.flatMap(({ articleIds }) => articleIds).length}`,
    items: item.photos.map(({ url }) => ({ image_url: url })),
    open_app_params: jump(to.theme(item.id)),
  };
}
