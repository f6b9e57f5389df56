import { flag, from, int, live, Model, many, one, strict, text } from '@atrio/network';
import { ServiceTimeCn } from '../../models/company_details_model';

/** A way to reach a company; `value` is HTML. */
export class ContactInfo extends Model({ name: text, value: text }) {}

class FullAddress extends Model({ full_address: text }) {}

/** The older record of a company, from which the editors' home page is made. */
export class CompanyInfoBean extends Model({
  id: int,
  name: text,
  logoUrl: from('logo_url', text),
  backgroundUrl: from('background_url', text),
  conceptRemark: from('concept_remark', text),
  isCollect: live(from('is_collect', flag)),

  serviceTime: from('service_time', one(ServiceTimeCn)),
  addresses: ({ address }) =>
    many(FullAddress)
      .read(address, strict)
      .map(({ full_address }) => full_address),
  contactUs: from('contact_us', many(ContactInfo)),
  contact: from('number.contact', text),
  isContactShown: from('number.is_show', flag),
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
