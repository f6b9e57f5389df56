import { double, type Field, flag, from, int, Model, many, one, text, texts } from '@atrio/network';
import { AppJumpModel } from './app_jump_model';
import { KindItem, MainAddress, PhoneNumber } from './company_model';
import { CompanyVideoModel } from './company_video_model';
import { HouseInfo } from './house_info_model';
import { distanceTo } from './user_position';

/** Texts for people: one that is missing leaves no gap. */
export const words: Field<string[]> = {
  read: (value, readers) => texts.read(value, readers).filter(Boolean),
};

class ImgModel extends Model({ id: int, url: text }) {}

/** When a company is there for its customers. */
export class ServiceTimeCn extends Model({
  start_day: text,
  end_day: text,
  start_time: text,
  end_time: text,
}) {
  get isKnown(): boolean {
    return Object.values(this).some(Boolean);
  }

  override toString(): string {
    if (!this.isKnown) return '-';
    return `${this.start_day}至${this.end_day} ${this.start_time}-${this.end_time}`;
  }
}

export class AddressModel extends MainAddress {
  /** From the user, in whole kilometres at least; 0 while it isn't known. */
  get distance(): number {
    const distance = distanceTo(this);
    return Number.isFinite(distance) && distance > 0 ? Math.max(1, distance) : 0;
  }
}

/** A picture or film at the top of the page. */
export class CompanyBackgroundModel extends Model({
  url: text,
  /** "image" or "video". */
  type: text,
  /** Who keeps it: "system", "local" or "link". */
  backgroundFrom: from('background_from', text),
  title: text,
  description: text,
  coverImg: from('cover_img', one(ImgModel)),
  youtubeCoverImg: from('youtube_cover_img', one(ImgModel)),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
  videoId: from('video_id', text),
  youtubeTitle: from('youtube_title', text),
  youtubeDescription: from('youtube_description', text),
}) {}

class CommentScoreModel extends Model({ label: text, score: double }) {}

/** What a home owner says about the company. */
export class CompanyCommentModel extends Model({
  comments: text,
  author: from('comments_author', text),
  authorAvatar: from('author_avatar', text),
  images: words,
  publishTime: from('publish_time', text),
  total: from('comments_score.total', double),
  topThree: from('comments_score.top_three', many(CommentScoreModel)),
}) {}

/** An article in which a home owner shows the finished home. */
export class CompanyUnboxModel extends Model({
  id: int,
  name: text,
  beforeImageUrl: from('before_image_url', text),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
  ownerRequire: from('owner_require', text),
  designHighlight: from('design_highlight', text),
  firstSentence: from('first_sentence', text),
  houseInfo: from('house_info', one(HouseInfo)),
}) {}

export class CompanyHonorModel extends Model({
  id: int,
  name: from('h_name', text),
  isImportant: from('is_important', flag),
}) {}

class CompanyYearHonorModel extends Model({
  year: from('honor_date', int),
  honors: from('honor_data', many(CompanyHonorModel)),
}) {}

export class CompanyDesignersModel extends Model({
  id: int,
  name: text,
  workExp: from('work_exp', int),
  position: text,
  avatar: one(ImgModel),
}) {}

class StagePaymentCnItem extends Model({ name: text, paymentRateCn: from('payment_rate_cn', text) }) {}

class NewServiceProcessCnItem extends Model({
  id: int,
  title: text,
  shortTitle: from('short_title', text),
}) {}

class ConstructionProgressesModel extends Model({
  id: int,
  createdAt: from('created_at', text),
  content: text,
  stage: from('construction_stage_cn', text),
  images: words,
}) {}

/** A home that is being built, with the news from there; the first is the current one. */
export class CompanyConstructionModel extends Model({
  id: int,
  name: text,
  roomPatternCn: from('room_pattern_cn', text),
  sizeCn: from('size_cn', text),
  budgetCn: from('budget_cn', text),
  regionCn: from('region_cn', text),
  progresses: many(ConstructionProgressesModel),
}) {}

/** All that is known of one design company. */
export class CompanyDetailInfoModel extends Model({
  id: int,
  name: text,
  companyFullName: from('company_full_name', text),
  companyNo: from('company_no', text),
  companySizeCn: from('company_size_cn', text),
  foundTime: from('found_time', text),
  logoUrl: from('logo_url', text),
  /** The account that answers for the company. */
  userId: from('user_id', text),
  /** The platform's official account, and its editors: each has a page of its own. */
  isSelf: from('is_self', flag),
  isSelfEditorialDepartment: from('is_self_editorial_department', flag),
  /** Pays for advertising. */
  isAd: from('is_ad', flag),
  /** 1: holds the state's registration. */
  decorationRegisterStatus: from('decoration_register_status', int),
  honorsAmount: from('honors_amount', int),

  hasIm: from('has_im', int),
  imTip: from('im_tip', text),
  isOpenMessage: from('is_open_message', int),
  isOpenPhone: from('is_open_phone', int),
  number: one(PhoneNumber),
  website: text,
  facebook: text,
  line: text,
  lineMe: from('line_me', text),
  serviceTimeCn: from('service_time_cn', one(ServiceTimeCn)),
  nearAddress: from('near_address', one(AddressModel)),
  addresses: many(AddressModel),

  costCn: from('cost_cn', text),
  partCostCn: from('part_cost_cn', text),
  /** In 元 for each 坪; 0 is negotiable, -1 no design service. */
  designCost: from('design_cost', int),
  measureCostCn: from('measure_cost_cn', text),
  constructionCost: from('construction_cost', text),
  constructionValCn: from('construction_val_cn', many(KindItem)),
  warrantyPeriodCn: from('warranty_period_cn', text),
  stagePaymentCn: from('stage_payment_cn', many(StagePaymentCnItem)),
  newServiceProcessCn: from('new_service_process_cn', many(NewServiceProcessCnItem)),

  conceptRemark: from('concept_remark', text),
  styleCn: from('style_cn', words),
  servicePointsCn: from('service_points_cn', words),
  serviceRegionCn: from('service_region_cn', words),
  constructionRegionCn: from('construction_region_cn', words),
  designers: many(CompanyDesignersModel),
  honorsTimeline: from('honors_timeline', many(CompanyYearHonorModel)),

  newBackground: from('new_background', many(CompanyBackgroundModel)),
  videos: many(CompanyVideoModel),
  articleComments: from('article_comments', many(CompanyCommentModel)),
  unboxingArticles: from('unboxing_articles', many(CompanyUnboxModel)),
  constructionProgresses: from('construction_progresses', many(CompanyConstructionModel)),

  copyUrl: from('copy_url', text),
  fbShareUrl: from('fb_share_url', text),
  lineShareUrl: from('line_share_url', text),
}) {}

/** A selection of the company's works; the list is asked for it with `searchKey` = `searchVal`. */
export class CompanyTabsModel extends Model({
  name: text,
  /** "video" for the tab of the videos. */
  type: text,
  searchKey: from('search_key', text),
  searchVal: from('search_val', text),
  amount: int,
}) {}

export class CompanyDetailBean extends Model({
  tabs: from('meta.extra.tabs', many(CompanyTabsModel)),
  data: one(CompanyDetailInfoModel),
}) {}
