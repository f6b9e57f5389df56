// Categories: groups of labels, and all that carries one.

import type { Call } from '../core/call';
import { get } from '../core/endpoint';
import { find } from '../core/find';
import { findByWords } from '../core/find_by_words';
import { pageOf } from '../core/paging';
import { regionFirst } from '../core/region_first';
import { companyListItem, companyOf } from '../replies/company';
import { image } from '../replies/image';
import { jump } from '../replies/jump';
import type { Label, Link, Photo, World } from '../world';
import { to } from '../world/links';

/**
 * Two levels: `world.labels` holds groups, and the labels proper are their `children`. Lookups by
 * id search only the children, so the id of a group isn't found. What carries a label is matched
 * by the label's name through `findByWords`, so renaming a label changes what is counted and found
 * for it.
 */
export const labelEndpoints = [
  get('api/labels', ({ world, origin }) => ({
    data: world.labels.map((group) => label(origin, group)),
    meta: {
      recommend_Label_name: '推薦',
      recommend_labels: labelsOf(world)
        .filter(({ id }) => world.recommendedLabelIds.includes(id))
        .map((item) => label(origin, item)),
    },
  })),

  get('api/labels/:id', (call) => {
    const { world, origin } = call;
    const { id, name } = labelOf(call);
    return {
      id,
      name,
      meta: {
        share_url: shareLink(origin, name),
        total: {
          work_total: findByWords.works(world, world.works, name).length,
          company_total: findByWords.companies(world, world.companies, name).length,
          article_total: findByWords.articles(world, world.articles, name).length,
          video_total: findByWords.videos(world, world.videos, name).length,
        },
      },
    };
  }),

  get('api/related_labels/:id', (call) => {
    const { id } = labelOf(call);
    // The `!` holds because `labelOf` found the id among the children of these same groups.
    const group = call.world.labels.find(({ children }) => children.some((item) => item.id === id))!;
    // A label isn't related to itself. In a group of ten, nine others remain and eight are sent; a
    // label alone in its group gets an empty list.
    const others = group.children.filter((item) => item.id !== id);
    return { data: others.slice(0, 8).map((item) => label(call.origin, item)) };
  }),

  get('api/related_topics/:id', (call) => {
    const { world } = call;
    return {
      data: findByWords
        .themes(world, world.themes, labelOf(call).name)
        .slice(0, 3)
        .map((theme) => contentItem({ ...theme, link: to.theme(theme.id) })),
    };
  }),

  get('api/label_searches', (call) => {
    const { world, fields } = call;
    const keyword = fields.text('keyword');
    // Expects an item already brought into the shape of `Content`, and adds the company that
    // stands behind it.
    const withCompany = (item: Content & { companyId: number }) => ({
      ...contentItem(item),
      company: companyListItem(world, companyOf(world, item.companyId)),
    });
    // An unknown or missing `sourceType` gives articles. Each kind fills in what `Content` names
    // differently: a work has `name` for `title`, a video `watchCount` for `viewCount`. Of the
    // three, only works are put in order by region.
    switch (fields.text('sourceType')) {
      case 'work':
        return pageOf(call, findByWords.works(world, regionFirst(call, world.works), keyword), (work) =>
          withCompany({ ...work, title: work.name, link: to.work(work.id) }),
        );
      case 'video':
        return pageOf(call, findByWords.videos(world, world.videos, keyword), (video) =>
          withCompany({ ...video, viewCount: video.watchCount, link: to.video(video) }),
        );
      default:
        return pageOf(call, findByWords.articles(world, world.articles, keyword), (article) =>
          withCompany({ ...article, link: to.article(article.id) }),
        );
    }
  }),

  get('v1/searches', (call) => {
    const { world, fields } = call;
    // Ordered before paging, so that the region counts across the whole result and not just within
    // one page.
    const companies = regionFirst(call, world.companies);
    return pageOf(call, findByWords.companies(world, companies, fields.text('keyword')), (company) =>
      companyListItem(world, company),
    );
  }),
];

/**
 * Goes down one level only.
 */
const labelsOf = ({ labels }: World): Label[] => labels.flatMap(({ children }) => children);

const labelOf = (call: Call): Label => find(labelsOf(call.world), call.id('id'), '找不到這個主題');

/** The app has no link to a label's own page; its search finds the same. */
const shareLink = (origin: string, keyword: string) =>
  `${origin}/?${new URLSearchParams({ page_type: '1000', keyword })}`;

/**
 * Calls itself for the children, so a group brings its labels along, each with a share link; it
 * ends at a label whose `children` is empty.
 */
const label = (origin: string, { id, name, isHighlight, children }: Label): object => ({
  id,
  name,
  is_highlight: isHighlight ? 1 : 0,
  meta: { share_url: shareLink(origin, name) },
  children_labels: { data: children.map((item) => label(origin, item)) },
});

/**
 * What `contentItem` reads. Works, videos, articles and themes are spread into it, with the
 * missing fields added by the caller.
 */
type Content = {
  id: number;
  title: string;
  cover: Photo;
  collectCount: number;
  viewCount: number;
  link: Link;
};

/**
 * Counts go out as text, so 0 becomes '0' and not an empty string.
 */
const contentItem = ({ id, title, cover, collectCount, viewCount, link }: Content) => ({
  id,
  title,
  collect_count: `${collectCount}`,
  view_count: `${viewCount}`,
  watch_count: '',
  share_count: '',
  image: image(cover),
  open_app_params: jump(link),
});
