/*
 * Describes what the platform answers for the designer's tab. The models list their fields with a
 * reader for each, and from() gives the key in the answer where it differs from the field's name.
 * DesignerInfoBean is the root and nests the others through one() and many().
 */
import { flag, from, int, Model, many, one, text } from '@atrio/network';
import { AppJumpModel } from '../../models/app_jump_model';

/** The designer's own company. */
class DesignerInfoModel extends Model({
  id: text,
  name: text,
  logo: text,
  /** As the platform words them. */
  worksCountTxt: from('works_count_txt', text),
  clueCountTxt: from('clue_count_txt', text),
  checkIdentityStatus: from('check_identity_status', int),
  certificateCheckStatus: from('certificate_check_status', int),
}) {
  /**
   * An empty part is dropped before joining, so no stray space is left: 'A' and '' give 'A'. With
   * both empty the result is '', for which the header shows '--'.
   */
  get info(): string {
    return [this.worksCountTxt, this.clueCountTxt].filter(Boolean).join(' ');
  }
}

export class DesignerNoticeModel extends Model({ id: text, title: text, url: text }) {}

/** Advice from the platform. */
export class DesignerAideModel extends Model({
  id: text,
  /** A line of HTML. */
  title: text,
  isRead: from('is_read', flag),
  typeCn: from('type_cn', text),
  /** 0xRRGGBB */
  typeColor: from('type_color', int),
  typeBackgroundColor: from('type_background_color', int),
  openAppParams: from('open_app_params', one(AppJumpModel)),
}) {}

/** An offer to the company, where there is one. */
export class DesignerBussinessModel extends Model({
  name: text,
  isShow: from('is_show', flag),
  openAppParams: from('open_app_params', one(AppJumpModel)),
}) {}

export class DesignerInfoBean extends Model({
  company: one(DesignerInfoModel),
  notices: many(DesignerNoticeModel),
  helpTips: from('help_tips', many(DesignerAideModel)),
  statisticsInstructionsUrl: from('statistics_instructions_url', text),
  bussinessOpenPage: from('bussiness_open_page', one(DesignerBussinessModel)),
}) {}
