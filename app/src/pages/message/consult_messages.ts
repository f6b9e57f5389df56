import { flag, from, live, Model, many, one, text, texts } from '@atrio/network';
import { AppJumpModel } from '../../models/app_jump_model';

/** A work that the home owner has kept. */
class SenderWorksItem extends Model({
  id: text,
  image: from('image.url', text),
  openAppParams: from('open_app_params', one(AppJumpModel)),
}) {}

/** A consultation: to a company the one it got, to a home owner the one that was sent. */
export class ConsultMsgItemModel extends Model({
  id: text,
  name: text,
  logo: text,
  budget: text,
  perBudget: from('per_budget', text),
  createdAt: from('created_at', text),
  day: from('created_at_date', text),
  /** What the company has made of it, in its own words. */
  dealStatusCn: live(from('deal_status_cn', text)),
  /** "no_follow_up", "following_up" or "ignore" */
  status: text,
  statusCn: from('status_cn', text),
  realSize: from('real_size', text),
  sizeType: from('size_type', text),
  houseType: from('house_type', text),
  kind: text,
  planTimeCn: from('plan_time_cn', text),
  content: text,
  callTimeList: from('call_time_list', texts),
  /** "轉" stands before an extension. */
  number: text,
  address: text,
  liveMember: from('live_member', text),
  needs: text,
  deliverStatus: from('deliver_status', text),
  deliverTimeCn: from('deliver_time_cn', text),
  senderLine: from('sender_line', text),
  likeStyle: from('like_style', text),
  hasBadge: from('icon_data.is_show', flag),
  badge: from('icon_data.title', text),
  senderWorks: from('sender_works', many(SenderWorksItem)),
  /** One that nobody waits for any longer can't be opened. */
  isValid: from('is_valid', flag),
}) {
  get deliverShow(): string {
    return [this.deliverStatus, this.deliverTimeCn].filter(Boolean).join(' | ');
  }
}

/** What a company can mark a consultation with. */
class ConsultStatusMarkModel extends Model({ id: text, value: from('name', text) }) {}

export class ConsultConfigModel extends Model({
  noFollowUpCount: from('no_follow_up_count', text),
  followingUpCount: from('following_up_count', text),
  ignoreCount: from('ignore_count', text),
  dealStatus: from('deal_status', many(ConsultStatusMarkModel)),
}) {}
