/*
 * Lists themes, shows a single one and serves the banners of editorial pages. The banner call
 * names its page by number, which is turned into a position and then into that position's banners;
 * a number without a position gives an empty list, so 6 leads to 'theme_list' and 7 to nothing.
 */
import { get } from '../core/endpoint';
import { find } from '../core/find';
import { pageOf } from '../core/paging';
import { events } from '../replies/events';
import { image } from '../replies/image';
import { jump } from '../replies/jump';
import { topic, topicDetail } from '../replies/topic';

/** The pages that have editorial banners, by the number that calls name them with. */
const bannerPositions: Record<number, string> = { 6: 'theme_list', 8: 'category_list' };

export const topicEndpoints = [
  get('api/topics', (call) => {
    const { world, fields } = call;
    const isHot = fields.text('sort') === 'hot';
    // Sorts a copy, so that world.themes keeps its order. Any sort other than 'hot', even a
    // missing one, means newest first.
    const sorted = world.themes.toSorted((one, other) =>
      isHot ? other.viewCount - one.viewCount : other.publishedAt - one.publishedAt,
    );
    return pageOf(call, sorted, topic);
  }),

  get('api/topics/:themeId', (call) => {
    const { world, user, origin } = call;
    const id = call.id('themeId');
    return topicDetail(world, find(world.themes, id, '找不到這個專題'), origin, user);
  }),

  get('api/banners', ({ world, fields }) => ({
    data: (world.banners[bannerPositions[fields.int('cate_id')]] ?? []).map((item) => ({
      id: item.id,
      title: item.title,
      img_url: item.wide,
      small_img_url: item.small,
      image: image({ id: item.id, url: item.wide, width: 2, height: 1 }),
      open_app_params: { ...jump(item.link), event: events(404, 'banner', item.id, item.link) },
    })),
  })),
];
