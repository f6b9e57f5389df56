// The entries of the waterfalls: home feed, find-style page and search results. One shape for all kinds of
// cards; each kind fills the fields that its card shows.

import type { Ranking } from '../core/rankings';
import { forCard } from '../pictures/picture_paths';
import {
  type Article,
  type Company,
  type Link,
  optionName,
  type Photo,
  type Picture,
  type Video,
  type Work,
  type World,
} from '../world';
import { to } from '../world/links';
import { companyOf } from './company';
import { events } from './events';
import { homeFacts } from './home_facts';
import { ratio } from './image';
import { jump } from './jump';

/**
 * Goes into the reported events of the cards as the page they were listed on, also for cards in
 * search results or on the find-style page.
 */
const homePage = 100;

/**
 * The url is the one for cards, but the aspect ratio comes from the measures of the photo itself.
 */
const cover = (photo: Photo) => ({ id: photo.id, url: forCard(photo), aspect_ratio: ratio(photo) });

/**
 * The short form of a company inside another card, with a jump of its own so that a tap on the
 * company leads elsewhere than a tap on the card.
 */
function inlineCompany(world: World, id: number) {
  const { name, logo } = companyOf(world, id);
  return { id, name, logo_url: logo, open_app_params: jump(to.company(id)) };
}

/**
 * Spread last into a card to give it its destination and its events. The link alone decides where
 * a tap leads; kind and id only say what is reported, so the two may name different things, as
 * they do for pictures.
 */
const target = (kind: 'work' | 'img' | 'article' | 'video' | 'company', id: number, link: Link) => ({
  open_app_params: jump(link),
  event: events(homePage, kind, id, link),
});

/** A work, shown with its cover or with another of its pictures. */
export const feedWork = (world: World, work: Work, picture = work.cover) => ({
  type: 'work',
  id: work.id,
  name: work.name,
  ...homeFacts(world, work),
  section_cn: work.section,
  collect_count: `${work.collectCount}`,
  cover_img: cover(picture),
  company: inlineCompany(world, work.companyId),
  ...target('work', work.id, to.work(work.id)),
});

/**
 * The client gets the type "image", while events report "img". The id is the picture's own, yet a
 * tap opens the work to which the picture belongs.
 */
export const feedImage = (picture: Picture) => ({
  type: 'image',
  id: picture.id,
  cover_img: cover(picture),
  ...target('img', picture.id, to.work(picture.workId)),
});

/** Kinds of articles as the feed names them; the others go without a tag. */
const articleTypes: Partial<Record<Article['type'], string>> = {
  攻略: '攻略',
  開箱文: '開箱',
  個案文: '案例',
};

/**
 * Takes its company from the article itself, not from the work that the article may be about.
 */
export const feedArticle = (world: World, article: Article) => ({
  type: 'article',
  id: article.id,
  name: article.title,
  article_type: articleTypes[article.type] ?? '',
  collect_count: `${article.collectCount}`,
  cover_img: cover(article.cover),
  company: inlineCompany(world, article.companyId),
  ...target('article', article.id, to.article(article.id)),
});

/**
 * Needs no world, since a video's card names no company; it also goes without a collect count.
 */
export const feedVideo = (video: Video) => ({
  type: 'video',
  id: video.id,
  name: video.title,
  cover_img: cover(video.cover),
  ...target('video', video.id, to.video(video)),
});

/**
 * Here style_cn is a list with one name for each style, whereas a work's card has a single text
 * under that name. Region and section come from the first address, so a company must have at least
 * one.
 */
export const feedCompany = ({ options }: World, company: Company) => ({
  type: 'company',
  id: company.id,
  name: company.name,
  logo_url: company.logo,
  background_url: forCard(company.cover),
  style_cn: company.styleIds.map((id) => optionName(options.style, id)),
  region_cn: company.addresses[0].region,
  section_cn: company.addresses[0].section,
  collect_count: `${company.collectCount}`,
  ...target('company', company.id, to.company(company.id)),
});

/**
 * Stands for a whole list, so it has the fixed id 0 and no jump or events. The companies keep the
 * order in which the caller ranked them.
 */
export const feedRanking = (ranking: Ranking, companies: Company[]) => ({
  type: `${ranking}_list`,
  id: 0,
  data: companies.map(({ id, name, logo }) => ({ id, name, logo_url: logo })),
});
