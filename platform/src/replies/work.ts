/*
 * Builds three replies for the same stored work, which differ in detail and in how values are
 * written. The list form and the card turn id and counts into text and attach the company, while
 * the record keeps them as stored and leaves the company to its caller. Style, size, region and
 * the like come from homeFacts in all three, and workDetail in work_detail.ts builds on the
 * record.
 */
import type { Work, World } from '../world';
import { to } from '../world/links';
import { article } from './article';
import { company, companyOf } from './company';
import { events } from './events';
import { homeFacts } from './home_facts';
import { image } from './image';
import { jump } from './jump';

/** A work in panorama lists and in the browsing history. */
export function work(world: World, item: Work) {
  const facts = homeFacts(world, item);
  // Takes the first match in the order of world.articles, not of articleIds: with articleIds 9, 4
  // and the articles stored as 4, 9, the work gets article 4. Without a match `article` is
  // undefined, and JSON leaves the key out.
  const about = world.articles.find(({ id }) => item.articleIds.includes(id));
  // Style appears twice, as `style` and `work_style`, with the same value. is_top_official is 1 or
  // 0, while the other flags are booleans.
  return {
    id: `${item.id}`,
    title: item.name,
    label: item.label,
    view_count: `${item.viewCount}`,
    style: facts.style_cn,
    size: facts.size_cn,
    budget: facts.budget_cn,
    region: facts.region_cn,
    work_style: facts.style_cn,
    work_kind: facts.kind_cn,
    is_new: item.isNew,
    is_vr: item.panorama !== undefined,
    is_self: false,
    is_top_official: item.isRepresentative ? 1 : 0,
    open_app_params: jump(to.work(item.id)),
    company: company(world, companyOf(world, item.companyId)),
    image: image(item.cover),
    article: about && article(world, about),
  };
}

/** A work in the works list, on company pages and in articles. */
export function workCard(world: World, item: Work) {
  // Looked up once, because the advertising flag, the paid level and the company record are all
  // taken from it.
  const owner = companyOf(world, item.companyId);
  // The facts are spread after id, name and label and before the rest, so a fact with the same key
  // would replace the former but be replaced by the latter. Keep that in mind when homeFacts gains
  // a field.
  return {
    id: `${item.id}`,
    name: item.name,
    label: item.label,
    ...homeFacts(world, item),
    is_vr: item.panorama !== undefined,
    is_new: item.isNew,
    is_ad: owner.isAd,
    is_represent: item.isRepresentative,
    has_article: item.articleIds.length > 0,
    view_count: `${item.viewCount}`,
    collect_count: `${item.collectCount}`,
    ad_level: owner.paidLevel,
    honors: item.honors.map(({ id, name }) => ({ id: `${id}`, h_name: name })),
    open_app_params: jump(to.work(item.id)),
    cover_img: image(item.cover),
    company: company(world, owner),
    events: events(200, 'work', item.id, to.work(item.id)),
  };
}

/** Where one can turn around in the work, or nothing. */
const panoramaLink = ({ id, panorama }: Work, origin: string): string =>
  panorama ? `${origin}/panorama/${id}` : '';

/** The work that an article about it carries. */
export function workRecord(world: World, item: Work, origin: string) {
  // workDetail spreads this record and adds to it, so new keys show up there as well. A work
  // without a panorama still has vr_link, as an empty text.
  return {
    id: item.id,
    type: 'work',
    name: item.name,
    ...homeFacts(world, item),
    style_origin: item.styleId,
    share_url: `${origin}/works/${item.id}`,
    work_concept: item.concept,
    is_vr: item.panorama !== undefined,
    vr_link: panoramaLink(item, origin),
    is_represent: item.isRepresentative,
    view_count: item.viewCount,
    collect_count: item.collectCount,
    open_app_params: jump(to.work(item.id)),
  };
}
