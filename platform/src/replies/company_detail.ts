// All that the page of one company shows.

import { type Article, type Company, type HeaderMedia, optionName, type World } from '../world';
import { to } from '../world/links';
import { address, constructionCost, cost, phone, styleNames } from './company';
import { homeFacts, pattern } from './home_facts';
import { image } from './image';
import { jump } from './jump';
import { review, reviewsOf } from './review';
import { dayAndTime } from './taiwan_time';

/** How many entries of a list the page itself shows; the rest have pages of their own. */
const few = 3;

/**
 * The older company record uses this too, so both replies share a company under the same address.
 */
export const shareLink = (origin: string, id: number) => `${origin}/company/${id}`;

/**
 * Only renames the fields. companyDetail holds the result back until the company has told how it
 * works, while companyRecord sends it regardless.
 */
export const serviceTime = ({ serviceTime: time }: Company) => ({
  start_day: time.startDay,
  end_day: time.endDay,
  start_time: time.startTime,
  end_time: time.endTime,
});

/**
 * An empty or missing line comes back as it is instead of as a link without a name, so callers can
 * test the result for truth, as companyRecord does for its share link.
 */
export const lineLink = ({ line }: Company) => line && `https://line.example.com/ti/p/${line}`;

/**
 * Gathers the page from the company itself and from the videos, articles, reviews and cases in the
 * world that carry its id. A caller may pass the address to show as the near one; without it the
 * first address is taken, which also stays in the full list of addresses.
 */
export function companyDetail(world: World, item: Company, origin: string, near = item.addresses[0]) {
  // Videos and cases both carry a companyId, so one test serves both lists.
  const isOwn = ({ companyId }: { companyId: number }) => companyId === item.id;
  const regions = (ids: number[]) => ids.map((id) => optionName(world.options.region, id));
  // One that has just signed up hasn't told yet how it works.
  const isKnown = item.concept !== '';
  const link = shareLink(origin, item.id);
  // Until the concept is filled in, the fields that depend on it get blanks of their own kind: ''
  // for texts, [] for lists, {} for the service time, '0' for the founding year and -2 for the
  // design cost. Building sites become cards before they are filtered, because only the card knows
  // which posts are published; cutting to three comes last, so sites without news don't take up
  // places.
  return {
    id: item.id,
    user_id: `${item.userId}`,
    name: item.name,
    company_full_name: item.fullName,
    company_no: item.companyNo,
    company_size_cn: isKnown ? item.staff : '',
    found_time: isKnown ? `${item.foundedYear}年` : '0',
    logo_url: item.logo,
    is_self: false,
    is_self_editorial_department: item.isEditorial,
    is_ad: item.isAd,
    has_im: item.hasChat ? 1 : 0,
    im_tip: item.chatTip,
    is_open_message: item.takesConsultations ? 1 : 0,
    is_open_phone: item.phone ? 1 : 0,
    number: item.phone ? phone(item.phone) : {},
    decoration_register_status: item.isRegistered ? 1 : 0,
    honors_amount: item.honors.length,
    cost_cn: isKnown ? cost(item) : '',
    part_cost_cn: isKnown ? item.partialWork : '',
    design_cost: isKnown ? item.designFee : -2,
    measure_cost_cn: isKnown ? item.measureFee : '',
    construction_cost: constructionCost(item),
    construction_val_cn: item.constructionPrices.map(({ kindId, price }) => ({
      kind: optionName(world.options.kind, kindId),
      price,
    })),
    warranty_period_cn: isKnown ? item.warranty : '',
    concept_remark: item.concept,
    website: item.website,
    facebook: item.facebook,
    line: item.line,
    line_me: lineLink(item),
    copy_url: link,
    fb_share_url: link,
    line_share_url: link,
    service_time_cn: isKnown ? serviceTime(item) : {},
    style_cn: isKnown ? styleNames(world, item) : [],
    service_points_cn: item.servicePoints,
    service_region_cn: isKnown ? regions(item.serviceRegionIds) : [],
    construction_region_cn: isKnown ? regions(item.constructionRegionIds) : [],
    near_address: address(near),
    addresses: item.addresses.map(address),
    designers: item.designers.map(({ id, name, yearsOfWork, position, avatar }) => ({
      id,
      name,
      work_exp: yearsOfWork,
      position,
      avatar: { id, url: avatar },
    })),
    honors_timeline: honorsByYear(item),
    stage_payment_cn: item.paymentStages.map(({ name, rate }) => ({ name, payment_rate_cn: rate })),
    new_service_process_cn: item.process.map(({ id, title, shortTitle, detail }) => ({
      id,
      title,
      short_title: shortTitle,
      children: [{ id, title, description: detail }],
    })),
    new_background: item.header.map((media) => headerItem(media, origin)),
    videos: world.videos.filter(isOwn).map((video) => ({
      id: video.id,
      type: 'video',
      label_arr: video.labels,
      title: video.title,
      watch_count: video.watchCount,
      collect_count: video.collectCount,
      favor_count: video.favorCount,
      link: '',
      youtube_channel: video.channel,
      youtube_channel_type: 'company',
      cover_img: image(video.cover),
      open_app_params: jump(to.video(video)),
    })),
    article_comments: reviewsOf(world, item.id).slice(0, few).map(review),
    unboxing_articles: unboxingsOf(world, item.id)
      .slice(0, few)
      .map((article) => unboxCard(world, article)),
    construction_progresses: world.cases
      .filter(isOwn)
      .map((site) => constructionCase(world, site))
      .filter(({ progresses }) => progresses.length)
      .slice(0, few),
  };
}

/**
 * Keeps the order that the articles have in the world. Nothing is cut here; companyDetail takes
 * the first few itself.
 */
export const unboxingsOf = ({ articles }: World, id: number) =>
  articles.filter(({ companyId, type }) => companyId === id && type === '開箱文');

/**
 * Groups honors under their years, latest year first; within a year they keep the company's order.
 * Honors of 2021, 2023 and 2021 give 2023 with one entry, then 2021 with two.
 */
function honorsByYear({ honors }: Company) {
  // The set drops repeated years, without which a year would be listed once for each of its
  // honors. Sorting works on the new array, so the company's own list stays as it was.
  const years = [...new Set(honors.map(({ year }) => year))].sort((one, other) => other - one);
  return years.map((year) => ({
    honor_date: year,
    honor_data: honors
      .filter((honor) => honor.year === year)
      .map(({ id, name, isImportant }) => ({ id, h_name: name, is_important: isImportant })),
  }));
}

/**
 * A film takes the place of the photo as url, and the photo still serves as cover. The film's path
 * is joined to the origin as it stands, so it has to bring its own leading slash.
 */
function headerItem(media: HeaderMedia, origin: string) {
  const cover = { id: media.photo.id, url: media.photo.url };
  return {
    url: media.film ? origin + media.film : media.photo.url,
    type: media.type,
    background_from: media.from,
    title: media.title,
    description: media.description,
    cover_img: cover,
    youtube_cover_img: cover,
    video_id: media.youtubeId,
    youtube_title: media.title,
    youtube_description: media.description,
    open_app_params: media.link ? jump(media.link) : {},
  };
}

/**
 * An article without a picture from before falls back to its cover, so before_image_url is filled
 * either way.
 */
function unboxCard(world: World, article: Article) {
  const work = world.works.find(({ id }) => id === article.workId);
  // Stays undefined when the article's work isn't found, and house_info is then an empty object.
  const facts = work && homeFacts(world, work);
  return {
    id: article.id,
    name: article.title,
    before_image_url: (article.before ?? article.cover).url,
    owner_require: article.ownerRequire,
    design_highlight: article.designHighlight,
    first_sentence: article.firstSentence,
    house_info: facts ? { ...facts, type_cn: facts.kind_cn, attr: '' } : {},
    open_app_params: jump(to.article(article.id)),
  };
}

/**
 * Differs from the function of the same name in construction_case.ts: this one adds the posts of
 * the site and leaves out the raw size, budget and region.
 */
function constructionCase(world: World, site: World['cases'][number]) {
  // Posts in any other state are held back. A site left with none gets an empty list of
  // progresses, by which companyDetail drops it.
  const posts = world.posts.filter(({ caseId, status }) => caseId === site.id && status === 'published');
  // A budget of 0 gives an empty text instead of "0萬", while the size is written out whatever it
  // is.
  return {
    id: site.id,
    name: site.name,
    room_pattern_cn: pattern(world, site),
    size_cn: `${site.size}坪`,
    budget_cn: site.budget ? `${site.budget}萬` : '',
    region_cn: optionName(world.options.region, site.regionId),
    progresses: posts.map(({ id, publishedAt, content, stageId, photos }) => ({
      id,
      created_at: dayAndTime(publishedAt),
      content,
      construction_stage_cn: optionName(world.options.construction_stage, stageId),
      images: photos.map(({ url }) => url),
    })),
  };
}
