/*
 * Shapes an article for two lists. The entry for a company's list looks up the article's work in
 * the world and nests that work's record in the reply, while the entry for the editors' page needs
 * nothing but the article. Both open the article through the same jump.
 */
import type { Article, World } from '../world';
import { to } from '../world/links';
import { image, ratio } from './image';
import { jump } from './jump';
import { day } from './taiwan_time';
import { workRecord } from './work';

/** An unboxing in the list of a company, with the home that it is about. */
export function companyArticle(world: World, article: Article, origin: string) {
  // An article whose workId matches no work leaves this undefined, and the reply then carries an
  // empty object as its work.
  const work = world.works.find(({ id }) => id === article.workId);
  const { cover } = article;
  return {
    id: article.id,
    title: article.title,
    abstract: article.firstSentence,
    author: article.author,
    author_avatar: article.authorAvatar,
    publish_time: day(article.publishedAt),
    comments: '',
    images: article.photos.map(({ url }) => url),
    cover_img: { id: cover.id, url: cover.url, aspect_ratio: ratio(cover) },
    view_count: article.viewCount,
    collect_count: article.collectCount,
    favor_count: article.favorCount,
    open_app_params: jump(to.article(article.id)),
    work: work ? { ...workRecord(world, work, origin), events: [] } : {},
  };
}

/** An entry of the editors' own home page. */
export const editorContent = (article: Article) => ({
  id: `${article.id}`,
  title: article.title,
  image: image(article.cover),
  open_app_params: jump(to.article(article.id)),
});
