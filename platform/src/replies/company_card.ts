/*
 * Builds a company record by taking the shared one and laying further fields over it, chiefly
 * flags told as 1 or 0 and numbers read out of texts.
 */
import type { Company, World } from '../world';
import { company } from './company';
import { dayAndTime } from './taiwan_time';

/** A company as the pages that write to it show it. */
export function companyCard(world: World, item: Company) {
  const shared = company(world, item);
  // The shared record is spread first so that fields below win where names clash. parseInt reads
  // leading digits: "3000元" gives 3000, and a text without them gives 0.
  return {
    ...shared,
    id: item.id,
    user_id: item.userId,
    active: 1,
    active_cn: '最近在線',
    email: '',
    region: item.addresses[0].region,
    style: shared.style_cn,
    cost: item.minBudget,
    measure_cost: Number.parseInt(item.measureFee, 10) || 0,
    warranty_period: Number.parseInt(item.warranty, 10) || 0,
    message_count: item.messageCount,
    view_count: `${item.viewCount}`,
    created_at: dayAndTime(item.createdAt),
    sort: 0,
    has_im: item.hasChat ? 1 : 0,
    construction_region: shared.construction_region_cn,
    is_open_phone: item.phone ? 1 : 0,
    is_open_message: item.takesConsultations ? 1 : 0,
    is_important: item.paidLevel ? 1 : 0,
    is_auto_reply: item.hasAutoReply,
    main_address: item.addresses[0].full,
    consult_num: item.messageCount,
  };
}
