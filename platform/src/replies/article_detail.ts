/*
 * Turns an article into the full page its reader opens and into the smaller card for articles
 * about a finished home. Both take the facts of the home from the linked work and the company from
 * companyOf. The full page also depends on who is calling: the origin goes into its addresses, and
 * the user decides the collect and favor marks.
 */
import type { Call } from '../core/call';
import type { Article, World } from '../world';
import { to } from '../world/links';
import { isKept } from './board';
import { commentCount } from './comment';
import { company, companyOf } from './company';
import { events } from './events';
import { homeFacts } from './home_facts';
import { image } from './image';
import { jump } from './jump';
import { day } from './taiwan_time';

const articlePage = 405;

/** Kinds of articles as their own page names them. */
const categories: Record<Article['type'], string> = {
  開箱文: '開箱文',
  個案文: '個案文',
  攻略: '攻略文',
  活動: '活動文',
};

/** An article with its text, as its reader sees it. */
export function articleDetail({ world, user, origin }: Call, item: Article) {
  // Addresses are made absolute before anything else, because `imgs` below is read out of this
  // text and would otherwise carry bare paths. The pattern there only finds images whose `src`
  // comes first in the tag.
  const content = withAddresses(item.html, origin);
  return {
    id: item.id,
    name: item.title,
    author: item.author,
    publish_time: day(item.publishedAt),
    collect_count: item.collectCount,
    favor_count: item.favorCount,
    view_count: `${item.viewCount}`,
    comment_count: commentCount(world, 'article', item.id),
    content,
    imgs: Array.from(content.matchAll(/<img src="([^"]+)"/g), ([, address]) => address),
    description: item.intro,
    category: categories[item.type],
    first_sentence: item.firstSentence,
    quoted_price_url: `${origin}/decorationfrom`,
    cover_img: image(item.cover),
    company: company(world, companyOf(world, item.companyId)),
    is_collect: isKept(world, user, 'article', item.id),
    is_favor: user?.likes.has(`article:${item.id}`) ?? false,
    house_info: houseInfo(world, item),
    open_app_url: {
      company_url: `${origin}/company/${item.companyId}`,
      company_advisory_url: `${origin}/company/${item.companyId}/consult`,
      comment_url: `${origin}/article/${item.id}/comments`,
      collect_url: `${origin}/article/${item.id}/collect`,
      label_url: labelNames(world, item).map((name) => ({
        name,
        shorten_url: `${origin}/labels/${encodeURIComponent(name)}`,
      })),
    },
    work_id: item.workId,
    open_app_params: jump(to.article(item.id)),
  };
}

/** The card of an article that shows a finished home. */
export function unboxingArticle(world: World, item: Article) {
  return {
    id: item.id,
    name: item.title,
    first_sentence: item.firstSentence,
    view_count: `${item.viewCount}`,
    collect_count: `${item.collectCount}`,
    company: company(world, companyOf(world, item.companyId)),
    house_info: houseInfo(world, item),
    cover_img: image(item.cover),
    open_app_params: jump(to.article(item.id)),
    events: events(articlePage, 'article', item.id, to.article(item.id)),
  };
}

/**
 * An article without a matching work gets an empty object instead of failing. Otherwise style_cn
 * is taken out of the facts and sent as type_cn, so it doesn't appear under both names.
 */
function houseInfo(world: World, { workId }: Article) {
  const work = world.works.find(({ id }) => id === workId);
  if (!work) return {};
  const { style_cn, ...facts } = homeFacts(world, work);
  return { attr: '住宅', type_cn: style_cn, ...facts };
}

/**
 * The names come in the order of the world's label tree, not of labelIds, and ids that no child
 * label has drop out silently.
 */
const labelNames = ({ labels }: World, { labelIds }: Article): string[] =>
  labels
    .flatMap(({ children }) => children)
    .filter(({ id }) => labelIds.includes(id))
    .map(({ name }) => name);

/** Links between our own things name the page that the app opens in place of the web site's. */
function withAddresses(html: string, origin: string): string {
  const pageTypes: Record<string, number> = { works: 201, video: 204, company: 301, article: articlePage };
  return html
    .replace(
      /(?<=href=")\/(works|video|company|article)\/(\d+)(?=")/g,
      (path, name: string, id) => `${origin}${path}?page_type=${pageTypes[name]}&amp;page_id=${id}`,
    )
    .replace(/(?<=(?:src|href)=")\/(?=\w)/g, `${origin}/`);
}
