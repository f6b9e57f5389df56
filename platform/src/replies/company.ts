// A company as others' replies carry it: in works and articles, in rows of lists, in searches and histories.

import { type Address, type Company, optionName, type Phone, type World } from '../world';
import { to } from '../world/links';
import { events } from './events';
import { image } from './image';
import { jump } from './jump';

/**
 * Never undefined: an id that no company has yields the editorial company, so callers use the
 * result without a check.
 */
export const companyOf = ({ companies, editorial }: World, id: number): Company =>
  companies.find((company) => company.id === id) ?? editorial;

/**
 * Renames the stored fields for the client and joins the coordinates as latitude, comma,
 * longitude, without a space.
 */
export const address = ({ id, region, section, street, full, lat, lng }: Address) => ({
  id,
  region,
  section,
  street_name: street,
  full_address: full,
  latlng: `${lat},${lng}`,
});

/** `contact` is what one dials: a pause stands before the extension. */
export const phone = ({ id, hostTel, extension, isMobile }: Phone) => ({
  id,
  host_tel: hostTel,
  number: extension,
  contact: `${hostTel},${extension}`,
  tel_type: isMobile ? 'mobile' : 'tel',
  is_show: true,
});

/**
 * The lowest budget as a phrase: 80 becomes `80萬起`. The editorial company has no price, so it gets
 * an empty string.
 */
export const cost = ({ minBudget, isEditorial }: Company) => (isEditorial ? '' : `${minBudget}萬起`);

/**
 * Only the first price in the list is shown, so its order matters: a first price of 8 gives
 * `8萬/坪`, and an empty list an empty string.
 */
export const constructionCost = ({ constructionPrices: [first] }: Company) =>
  first ? `${first.price}萬/坪` : '';

/**
 * Names follow the order of styleIds, one for each id.
 */
export const styleNames = ({ options }: World, { styleIds }: Company) =>
  styleIds.map((id) => optionName(options.style, id));

/** Where it works, in words. */
export function constructionRegion({ options }: World, { constructionRegionIds: ids }: Company): string {
  // Only the counts are compared, so the ids must be distinct and come from options.region. With
  // three regions on offer, three ids give `全台灣`, while two give both names joined by `、`; no ids
  // give an empty string.
  return ids.length === options.region.length
    ? '全台灣'
    : ids.map((id) => optionName(options.region, id)).join('、');
}

/**
 * The client expects numbers for these states. Each certificate value needs its entry in the
 * table, or the status comes out undefined.
 */
export const checks = ({ isIdentityChecked, certificate }: Company) => ({
  check_identity_status: isIdentityChecked ? 3 : 0,
  certificate_check_status: { none: 0, team: 3, personal: 4 }[certificate],
});

/**
 * What the company has published, picked from the whole world on each call. The filters keep the
 * world's order, which matters to callers that take the first item. Of the articles only those of
 * type `開箱文` count.
 */
function amounts({ works, videos, articles }: World, { id }: Company) {
  const own = ({ companyId }: { companyId: number }) => companyId === id;
  return {
    works: works.filter(own),
    videos: videos.filter(own),
    unboxings: articles.filter((article) => own(article) && article.type === '開箱文'),
  };
}

/** The company of a work, a video or an article. */
export function company(world: World, item: Company) {
  const { works, videos, unboxings } = amounts(world, item);
  // The types are deliberate per field and differ from those in companyRow: ids and work_count are
  // strings here, while videos_count and honors_count are numbers. The company needs at least one
  // address, as the first is read without a check. The phone is optional: without it contact is
  // empty, numbers.data is an empty list and is_open_phone is false.
  return {
    id: `${item.id}`,
    user_id: `${item.userId}`,
    name: item.name,
    logo: item.logo,
    logo_url: item.logo,
    address: item.addresses[0].full,
    main_address: address(item.addresses[0]),
    construction_region_cn: constructionRegion(world, item),
    display_construction_region: constructionRegion(world, item),
    cost: `${item.minBudget}`,
    cost_cn: cost(item),
    design_cost: `${item.designFee}`,
    construction_val_cn: item.constructionPrices.map(({ kindId, price }) => ({
      kind_id: kindId,
      kind: optionName(world.options.kind, kindId),
      price,
    })),
    ...checks(item),
    decoration_register_status: item.isRegistered ? 1 : 0,
    is_self: false,
    is_self_editorial_department: item.isEditorial,
    work_count: `${works.length}`,
    work_view_count: `${works.reduce((sum, work) => sum + work.viewCount, 0)}`,
    message_count: `${item.messageCount}`,
    unboxing_articles_count: unboxings.length,
    videos_count: videos.length,
    honors_count: item.honors.length,
    contact: item.phone ? phone(item.phone).contact : '',
    numbers: {
      data: item.phone ? [phone(item.phone)] : [],
    },
    is_open_message: item.takesConsultations,
    is_open_phone: item.phone !== undefined,
    has_im: item.hasChat,
    button_type: item.hasChat ? 'im' : 'message',
    button_txt: item.hasChat ? '私訊設計師' : '找他設計',
    style: styleNames(world, item),
    style_cn: styleNames(world, item).join('、'),
    open_app_params: jump(to.company(item.id)),
  };
}

/**
 * An empty list for a count of zero, so that spreading it into data_labels adds no label at all
 * instead of one saying 0.
 */
const countOf = (count: number, text: string) => (count ? [{ key: 'count', val: text }] : []);

/** A row of the company list, the featured companies, the rankings and the company search. */
export function companyRow(world: World, item: Company) {
  const { works, videos, unboxings } = amounts(world, item);
  // Only approved reviews count, and the quoted one is the first of these, so the number and the
  // quotation come from the same list.
  const reviews = world.reviews.filter(
    ({ companyId, status }) => companyId === item.id && status === '審核通過',
  );
  // Posts in any other status add neither to the count nor to the text shown.
  const posts = world.posts.filter(
    ({ companyId, status }) => companyId === item.id && status === 'published',
  );
  const { designers } = item;
  // Summed here and averaged below: designers with 5, 8 and 10 years make 23, and 23 / 3 rounds to
  // 8. The check on designers.length below keeps a company without designers from dividing zero by
  // zero.
  const years = designers.reduce((sum, { yearsOfWork }) => sum + yearsOfWork, 0);
  // Unlike in `company`, ids are numbers here, and has_im and is_open_message are 1 or 0 instead
  // of booleans. The region and section come from the first address, which must exist.
  return {
    id: item.id,
    user_id: item.userId,
    name: item.name,
    logo_url: item.logo,
    background_url: item.cover.url,
    cover_img: { url: item.cover.url },
    cost_cn: cost(item),
    region_cn: item.addresses[0].region,
    section_cn: item.addresses[0].section,
    decoration_register_status: item.isRegistered ? 1 : 0,
    is_ad: item.isAd,
    is_selected: item.isSelected,
    is_self: false,
    is_self_editorial_department: item.isEditorial,
    service_labels: item.serviceLabels.map((val) => ({ key: 'service', val })),
    data_labels: [
      ...countOf(works.length, `作品 ${works.length}`),
      ...countOf(reviews.length, `業主評價 ${reviews.length}`),
      ...countOf(unboxings.length, `開箱 ${unboxings.length}`),
    ],
    list_labels: item.rankLabel ? [item.rankLabel] : [],
    has_im: item.hasChat ? 1 : 0,
    is_open_message: item.takesConsultations ? 1 : 0,
    videos_amount: videos.length,
    content_labels: {
      article_comment: reviews[0]?.content ?? '',
      construction_progress_count: posts.length,
      construction_progress: posts[0]?.content ?? '',
      designers_count: designers.length
        ? `${designers.length}位設計師，平均${Math.round(years / designers.length)}年經驗`
        : '',
    },
    open_app_params: jump(to.company(item.id)),
    events: events(300, 'company', item.id, to.company(item.id)),
  };
}

/** The fuller row of the category page's search and of the browsing history. */
export function companyListItem(world: World, item: Company) {
  const { works, videos, unboxings } = amounts(world, item);
  // The five most viewed works, fewer if there are fewer. The sort is stable, so works with equal
  // views keep the world's order, and toSorted leaves `works` itself untouched for the sums below.
  const hotWorks = works.toSorted((one, other) => other.viewCount - one.viewCount).slice(0, 5);
  // The first of the company's videos in the order of world.videos; without any, latest_video is
  // undefined.
  const video = videos.at(0);
  // A design fee of 5000 reads `5000元/坪`, and zero gives an empty string, not a price of nothing.
  // collect_count is the company's own, whereas all_interact_count adds up the collections of its
  // works: two works with 3 and 4 give 7.
  return {
    id: `${item.id}`,
    user_id: `${item.userId}`,
    name: item.name,
    logo_url: item.logo,
    cost_cn: cost(item),
    style_cn: styleNames(world, item),
    style_list: styleNames(world, item),
    design_cost_cn: item.designFee > 0 ? `${item.designFee}元/坪` : '',
    display_construction_region: constructionRegion(world, item),
    service_region: constructionRegion(world, item),
    service_points_cn: item.servicePoints,
    warranty_period_cn: item.warranty,
    industry_prize_cn: item.honors.map(({ name }) => name).join('、'),
    one_medal: item.honors[0]?.name ?? '',
    is_ad: item.isAd,
    is_self_editorial_department: item.isEditorial,
    ...checks(item),
    is_open_message: item.takesConsultations ? 1 : 0,
    has_im: item.hasChat ? 1 : 0,
    im_button_text: '私訊',
    work_count: works.length,
    videos_amount: videos.length,
    unboxing_articles_count: unboxings.length,
    collect_count: item.collectCount,
    all_interact_count: works.reduce((sum, work) => sum + work.collectCount, 0),
    latest_video: video && {
      id: video.id,
      name: video.title,
      cover_img: image(video.cover),
      open_app_params: jump(to.video(video)),
    },
    hot_works: hotWorks.map((work) => ({
      id: work.id,
      name: work.name,
      cover_img: image(work.cover),
      open_app_params: jump(to.work(work.id)),
    })),
    main_address: address(item.addresses[0]),
    addresses: item.addresses.map(address),
    open_app_params: jump(to.company(item.id)),
  };
}
