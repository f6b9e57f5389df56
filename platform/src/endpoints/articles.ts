/*
 * Serves what surrounds a single article: its detail, other works of the same company and further
 * articles. These look the article up by the id in the path, so an unknown one ends in 404. The
 * reading rate is only noted, without a lookup.
 */
import type { Call } from '../core/call';
import { get, post } from '../core/endpoint';
import { find } from '../core/find';
import { pageOf } from '../core/paging';
import { articleDetail, unboxingArticle } from '../replies/article_detail';
import { workCard } from '../replies/work';
import { addNote } from '../stand_in/recorder';
import type { Article } from '../world';

export const articleEndpoints = [
  get('v1/app_article_detail/:articleId', (call) => articleDetail(call, articleOf(call))),

  get('v1/articles/:articleId/recommend_works', (call) => {
    const { world } = call;
    const { companyId, workId } = articleOf(call);
    const works = world.works.filter((work) => work.companyId === companyId && work.id !== workId);
    return pageOf(call, works, (work) => workCard(world, work));
  }),

  get('v1/article/:articleId/may_like', (call) => {
    const { world } = call;
    const { id, labelIds } = articleOf(call);
    const others = world.articles.filter((item) => item.type === '開箱文' && item.id !== id);
    const similar = others.filter((item) => item.labelIds.some((label) => labelIds.includes(label)));
    // A Set keeps first positions, so articles that share a label lead and none comes twice:
    // similar [4] and others [2, 4, 7] give 4, 2, 7. Paging sees six at most.
    return pageOf(call, [...new Set([...similar, ...others])].slice(0, 6), (item) =>
      unboxingArticle(world, item),
    );
  }),

  post('api/app/v1/article/readCompleteRate', ({ run, path, fields }) =>
    addNote(run, 'statistics', path, fields),
  ),
];

function articleOf(call: Call): Article {
  const id = call.id('articleId');
  return find(call.world.articles, id, '找不到這篇文章');
}
