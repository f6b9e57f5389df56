import { from, int, loose, Model, one, text } from '@atrio/network';
import { AppJumpModel } from '../../models/app_jump_model';

/** A company as the page shows it on which it is asked for a consultation. */
export class CompanyCardBean extends Model(
  {
    name: text,
    logo: text,
    /** The lowest budget it works for, in 萬; 0 where that is a matter of talk. */
    cost: int,
    constructionRegion: from('construction_region', text),
    /** The home owners it has served. */
    consultNum: from('consult_num', int),
    checkIdentityStatus: from('check_identity_status', int),
    certificateCheckStatus: from('certificate_check_status', int),
    openAppParams: from('open_app_params', one(AppJumpModel)),
  },
  loose,
) {
  get companyWorksCost(): string {
    return `接案預算：${this.cost < 1 ? '面議' : `${this.cost}萬起`}`;
  }

  get companyWorksRegion(): string {
    return `接案地區：${this.constructionRegion}`;
  }

  get companyConsultNum(): string {
    return this.consultNum < 1 ? '' : `已服務 ${this.consultNum} 位業主`;
  }
}
