/*
 * Draws one flat record of a company, in which lists such as styles, service regions and prizes
 * are mostly joined into single texts with "、". Share links and service time come from the helpers
 * of the company page, so the two replies agree on them. Unlike that page, it doesn't blank out
 * facts for a company without a concept. The caller says whether the reader has collected the
 * company, since the world alone is not asked for it here.
 */
import { type Company, optionName, type World } from '../world';
import { to } from '../world/links';
import { checks, constructionCost, constructionRegion, cost, phone, styleNames } from './company';
import { lineLink, serviceTime, shareLink } from './company_detail';
import { jump } from './jump';
import { workCard } from './work';

/** The older record of a company, from which the editors' home page is drawn. */
export function companyRecord(world: World, item: Company, origin: string, isCollected: boolean) {
  const link = shareLink(origin, item.id);
  // Holds the company's works in the world's order; the reply ranks them by views and keeps the
  // first five.
  const works = world.works.filter(({ companyId }) => companyId === item.id);
  const regions = item.serviceRegionIds.map((id) => optionName(world.options.region, id));
  // The design cost is shown only above 0, so 0 and negative fees both give an empty text. The
  // same honors appear three times in different shapes: joined names, names alone, and medals with
  // id and year. The share link for LINE is the company's page, offered only if the company has a
  // LINE name. toSorted ranks a copy of the works.
  return {
    id: item.id,
    user_id: `${item.userId}`,
    name: item.name,
    logo_url: item.logo,
    background_url: item.cover.url,
    movie_url: '',
    ...checks(item),
    is_ad: item.isAd,
    is_self: false,
    is_self_editorial_department: item.isEditorial,
    is_collect: isCollected,
    is_open_phone: item.phone !== undefined,
    is_open_message: item.takesConsultations,
    message_count: `${item.messageCount}`,
    region_cn: item.addresses[0].region,
    cost_cn: cost(item),
    style_cn: styleNames(world, item).join('、'),
    warranty_period_cn: item.warranty,
    sample_room_cn: '',
    concept_remark: item.concept,
    team_remark: item.teamRemark,
    design_cost_cn: item.designFee > 0 ? `${item.designFee}元/坪` : '',
    construction_cost: constructionCost(item),
    construction_region_cn: constructionRegion(world, item),
    service_region_cn: regions.join('、'),
    service_item_cn: item.servicePoints.join('、'),
    industry_prize_cn: item.honors.map(({ name }) => name).join('、'),
    construction_val: item.constructionPrices.map(({ kindId, price }) => ({
      kind: optionName(world.options.kind, kindId),
      price,
    })),
    service_time: serviceTime(item),
    service_process: item.process.map(({ title, detail }) => ({ step: title, process_detail: detail })),
    honors: item.honors.map(({ name }) => ({ h_name: name })),
    medals: item.honors.map(({ id, year, name }) => ({
      id,
      sid: id,
      h_name: name,
      date: `${year}`,
      link: '',
      type_cn: '',
      open_params: {},
    })),
    designers: item.designers.map(({ avatar, name }) => ({ avatar, d_name: name })),
    address: item.addresses.map(({ full }) => ({ full_address: full })),
    number: item.phone ? { contact: phone(item.phone).contact, is_show: true } : {},
    facebook: item.facebook,
    line: item.line,
    copy_url: link,
    fb_share_url: link,
    line_share_url: lineLink(item) && link,
    contact_us: item.isEditorial ? contacts(origin) : [],
    hot_works: works
      .toSorted((one, other) => other.viewCount - one.viewCount)
      .slice(0, 5)
      .map((work) => workCard(world, work)),
    open_app_params: jump(to.company(item.id)),
  };
}

/**
 * A function because the first entry needs the origin; the values are ready-made HTML. Only an
 * editorial company gets these entries, others an empty list.
 */
const contacts = (origin: string) => [
  { name: '官方網站', value: `<p><a href="${origin}/?page_type=100">Atrio 美好家居</a></p>` },
  { name: '投稿信箱', value: '<p>story@example.com</p>' },
  { name: '客服電話', value: '<p><a href="tel:0277000123">02-7700-0123</a></p>' },
];
