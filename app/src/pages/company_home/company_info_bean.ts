import { flag, from, int, type JsonMap, live, Model, many, one, strict, text, toList } from '@atrio/network';
import { AppJumpModel } from '../../models/app_jump_model';
import { ServiceTimeCn } from '../../models/company_details_model';
import { KindItem } from '../../models/company_model';
import { WorkModel } from '../../models/work_model';

/** A prize, or a mark of the platform. */
class CompanyListItemMedalModel extends Model({
  id: int,
  sid: int,
  name: from('h_name', text),
  date: text,
  link: text,
  appJumpModel: from('open_params', one(AppJumpModel)),
  typeCn: from('type_cn', text),
}) {}

/** A way to reach a company; `value` is HTML. */
export class ContactInfo extends Model({ name: text, value: text }) {}

class ServiceProcess extends Model({ step: text, detail: from('process_detail', text) }) {}
class Honor extends Model({ title: from('h_name', text) }) {}
class Designer extends Model({ imageUrl: from('avatar', text), title: from('d_name', text) }) {}
class FullAddress extends Model({ full_address: text }) {}

/** The older record of a company, from which the editors' home page is made. */
export class CompanyInfoBean extends Model({
  id: int,
  userId: from('user_id', int),
  name: text,
  logoUrl: from('logo_url', text),
  backgroundUrl: from('background_url', text),
  movieUrl: from('movie_url', text),
  checkIdentityStatus: from('check_identity_status', int),
  certificateCheckStatus: from('certificate_check_status', int),
  isAd: from('is_ad', flag),
  isSelf: from('is_self', flag),
  isSelfEditorialDepartment: from('is_self_editorial_department', flag),
  isCollect: live(from('is_collect', flag)),

  conceptRemark: from('concept_remark', text),
  teamRemark: from('team_remark', text),
  regionCn: from('region_cn', text),
  styleCn: from('style_cn', text),
  costCn: from('cost_cn', text),
  designCostCn: from('design_cost_cn', text),
  constructionCost: from('construction_cost', text),
  constructionVal: from('construction_val', many(KindItem)),
  constructionRegionCn: from('construction_region_cn', text),
  serviceRegionCn: from('service_region_cn', text),
  serviceItemCn: from('service_item_cn', text),
  serviceProcess: from('service_process', many(ServiceProcess)),
  warrantyPeriodCn: from('warranty_period_cn', text),
  sampleRoomCn: from('sample_room_cn', text),
  designers: many(Designer),
  honors: many(Honor),
  medals: readMedals,
  hotWorks: from('hot_works', many(WorkModel)),

  messageCount: from('message_count', text),
  serviceTime: from('service_time', one(ServiceTimeCn)),
  addresses: ({ address }) =>
    many(FullAddress)
      .read(address, strict)
      .map(({ full_address }) => full_address),
  contactUs: from('contact_us', many(ContactInfo)),
  contact: from('number.contact', text),
  isContactShown: from('number.is_show', flag),
  isOpenPhone: from('is_open_phone', flag.or(true)),
  isOpenMessage: from('is_open_message', flag.or(true)),
  facebook: text,
  line: text,

  fbShareUrl: from('fb_share_url', text),
  lineShareUrl: from('line_share_url', text),
  copyUrl: from('copy_url', text),
}) {
  /** When somebody is there; empty where nothing is known of it. */
  get serviceTimeStr(): string {
    return this.serviceTime.isKnown ? `${this.serviceTime}` : '';
  }
}

/** Prizes of the trade come as one text, and are one more medal. */
function readMedals({ medals, industry_prize_cn }: JsonMap): CompanyListItemMedalModel[] {
  const h_name = strict.text(industry_prize_cn);
  return many(CompanyListItemMedalModel).read([...toList(medals), ...(h_name ? [{ h_name }] : [])], strict);
}
