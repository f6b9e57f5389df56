import { flag, from, int, Model, one, strict, text } from '@atrio/network';
import { AppJumpModel } from './app_jump_model';

export class MainAddress extends Model({
  id: int,
  fullAddress: from('full_address', text),
  /** "latitude,longitude" */
  latlng: text,
}) {}

export class PhoneNumber extends Model({
  id: int,
  contact: text,
  telType: from('tel_type', text),
}) {}

/** What the company asks for one kind of home. */
export class KindItem extends Model({ kind: text, price: text }) {}

/** A design company as works, videos, articles and company lists carry it. */
export class CompanyModel extends Model({
  id: text,
  /** The account that answers for the company. */
  userId: from('user_id', text),
  name: text,
  logo: (json) => strict.text(json.logo) || strict.text(json.logo_url),
  mainAddress: from('main_address', one(MainAddress)),
  constructionRegionCn: from('construction_region_cn', text),
  costCn: from('cost_cn', text),
  decorationRegisterStatus: from('decoration_register_status', int),
  isSelf: from('is_self', flag),
  /** The platform's own editors. */
  isSelfEditorialDepartment: from('is_self_editorial_department', flag),
  workCount: from('work_count', text),
  workViewCount: from('work_view_count', text),
  messageCount: from('message_count', text),
  /** Whether the company takes consultations, and calls. */
  isOpenMessage: from('is_open_message', flag.or(true)),
  hasIm: from('has_im', flag),
  styleCn: from('style_cn', text),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {}
