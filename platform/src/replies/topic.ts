/*
 * Shapes topics in two sizes: a short entry that needs only the topic, and a detailed one that
 * resolves its groups of articles and links, marks what the reader has liked or kept, and
 * recommends other topics.
 */
import type { Theme, User, World } from '../world';
import { to } from '../world/links';
import { article } from './article';
import { isKept } from './board';
import { jump } from './jump';

/** A topic in lists. */
export function topic(item: Theme) {
  // The number of articles counts ids over the groups, so an article in two groups counts twice.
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

/** A topic with all that belongs to it, as its reader sees it. */
export function topicDetail(world: World, item: Theme, origin: string, reader?: User) {
  // Without a reader isFavor is false. Likes are kept as texts such as "topic:12".
  return {
    id: `${item.id}`,
    title: item.title,
    intro: item.intro,
    mode: item.mode,
    favor_count: item.favorCount,
    collect_count: item.collectCount,
    fb_share_count: `${item.facebookShares}`,
    line_share_count: `${item.lineShares}`,
    isFavor: reader?.likes.has(`topic:${item.id}`) ?? false,
    isCollect: isKept(world, reader, 'topic', item.id),
    label_name: item.label,
    open_app_params: jump(to.theme(item.id)),
    groups: { data: item.groups.map((group) => topicGroup(world, group)) },
    meta: {
      share_url: `${origin}/theme/${item.id}`,
      recommend: related(world, item).map(({ id, title, cover }) => ({
        topic_id: id,
        title,
        cover_img: cover.url,
      })),
    },
  };
}

function topicGroup(world: World, { id, name, mode, articleIds, links }: Theme['groups'][number]) {
  // Articles come in the world's order, not in that of articleIds, and ids without an article drop
  // out.
  const articles = world.articles.filter((item) => articleIds.includes(item.id));
  return {
    id,
    name,
    is_show: true,
    mode,
    assocs: {
      data: [
        ...articles.map((item) => ({ id: item.id, type: 'article', article: article(world, item) })),
        ...links.map(({ cover, ...link }) => ({ ...link, type: 'link', cover_img: cover })),
      ],
    },
  };
}

/** First those about the same thing, then the next ones. */
function related({ themes }: World, { id, label }: Theme) {
  // Leaves out the topic itself and starts with higher ids, so neighbouring topics recommend
  // different ones instead of the same first few.
  const others = [...themes.filter((one) => one.id > id), ...themes.filter((one) => one.id < id)];
  const isAlike = (one: Theme) => Number(one.label === label);
  // The sort is stable, so topics with equal labels keep the order from above. For topic 3 of 1 to
  // 5 that order is 4, 5, 1, 2; if only 1 shares the label, the result is 1, 4, 5, 2.
  return others.toSorted((one, other) => isAlike(other) - isAlike(one)).slice(0, 5);
}
