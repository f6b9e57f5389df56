/*
 * Builds the short card of an article for lists, with its counters sent as strings. The author is
 * looked up through companyOf, which falls back to the editorial company, so the card has a
 * company even for an unknown companyId.
 */
import type { Article, World } from '../world';
import { to } from '../world/links';
import { company, companyOf } from './company';
import { jump } from './jump';

export function article(world: World, item: Article) {
  const author = companyOf(world, item.companyId);
  return {
    id: `${item.id}`,
    title: item.title,
    intro: item.intro,
    url: '',
    view_count: `${item.viewCount}`,
    favor_count: `${item.favorCount}`,
    collect_count: `${item.collectCount}`,
    cover_img: item.cover.url,
    tag: item.type,
    is_open_message: author.takesConsultations,
    company: company(world, author),
    open_app_params: jump(to.article(item.id)),
  };
}
