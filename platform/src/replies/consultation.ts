/*
 * Tells one consultation in two ways, depending on who asks: a designer sees the sender with the
 * works that the sender has kept, and anyone else sees the company. The side is settled first,
 * then steers the name, logo and number at the head, the wording of the status and whether kept
 * works are looked up. A separate, smaller reply hands the raw values of a consultation back to
 * fill in the next form.
 */
import type { Call } from '../core/call';
import { type Consultation, optionName, type Work, type World } from '../world';
import { to } from '../world/links';
import { keptWorks } from './board';
import { companyOf } from './company';
import { homeFacts, pattern } from './home_facts';
import { image } from './image';
import { jump } from './jump';
import { callSlots } from './profile';
import { day, dayAndTime } from './taiwan_time';

/** Nobody waits any longer for an answer to what is older. */
const lifetime = 14 * 86_400_000;

/**
 * Looked up by side and then by status, so a new status needs a text on both sides.
 */
const stateNames = {
  designer: { no_follow_up: '待跟進', following_up: '已跟進', ignore: '忽略' },
  owner: { no_follow_up: '待回復', following_up: '已回復', ignore: '忽略' },
};

/** A consultation as the company sees it that got it, or the home owner who sent it. */
export function consultationMessage({ world, user, run }: Call, item: Consultation) {
  const { options } = world;
  // Whoever isn't a designer counts as the owner, also when there is no user at all.
  const side = user?.role === 'designer' ? 'designer' : 'owner';
  // Decided by the option's name, not its id: renaming that option would turn deliver_status to
  // "已交屋" for these homes.
  const isUnbuilt = optionName(options.kind, item.kindId) === '預售屋';
  // The owner's side gets an empty list, which leaves like_style and sender_works empty as well.
  const kept = side === 'designer' ? keptWorks(world, item.senderKey) : [];
  const styles = kept.map(({ styleId }) => optionName(options.style, styleId));
  // "2026-03" splits into "2026" and "03", and Number drops the zero for "2026年3月開始裝修". Without a
  // month the text stays empty.
  const [year, month] = item.planTime.split('-');
  // A budget of 120 for a size of 30 reads "每坪約4.0萬"; a size of 0 skips the division. Call times
  // count from 1, hence the step back by one. Only a consultation still without follow-up can run
  // out, once 14 days have passed.
  return {
    id: `${item.id}`,
    ...head(world, item, side),
    budget: `${item.budget}萬`,
    per_budget: item.size ? `每坪約${(item.budget / item.size).toFixed(1)}萬` : '',
    created_at: dayAndTime(item.createdAt),
    created_at_date: day(item.createdAt),
    deal_status_cn: world.dealStatuses.find(({ id }) => id === item.dealStatus)?.name ?? '',
    status: item.status,
    status_cn: stateNames[side][item.status],
    real_size: `${item.size}坪`,
    size_type: '室內',
    house_type: pattern(world, item),
    kind: optionName(options.kind, item.kindId),
    plan_time_cn: month ? `${year}年${Number(month)}月開始裝修` : '',
    content: item.content,
    call_time_list: item.callTimes.map((slot) => callSlots[slot - 1]),
    address: optionName(options.region, item.regionId),
    live_member: item.household,
    needs: item.needs,
    deliver_status: isUnbuilt ? '未交屋' : '已交屋',
    deliver_time_cn: '',
    sender_line: item.line,
    like_style: [...new Set(styles)].slice(0, 4).join('、'),
    icon_data: { is_show: item.workId > 0, title: '看過作品' },
    sender_works: kept.slice(0, 8).map((work) => senderWork(world, work)),
    is_valid: item.status !== 'no_follow_up' || run.now() - item.createdAt < lifetime,
  };
}

/** Each side sees the other; companies call by way of a number that ends with the consultation. */
function head(world: World, item: Consultation, side: keyof typeof stateNames) {
  if (side === 'owner') {
    const { name, logo } = companyOf(world, item.companyId);
    return { name, logo, number: item.contact };
  }
  // The sender's key is a text, so ids are compared as texts. A key that fits no user leaves the
  // logo empty.
  const sender = world.users.find(({ id }) => `${id}` === item.senderKey);
  // The extension is 10000 plus the consultation's id, so 25 gives 10025.
  return { name: item.name, logo: sender?.avatar ?? '', number: `02-7700-0123轉${10_000 + item.id}` };
}

function senderWork(world: World, work: Work) {
  const facts = homeFacts(world, work);
  return {
    id: `${work.id}`,
    open_app_params: jump(to.work(work.id)),
    style: facts.style_cn,
    budget: facts.budget_cn,
    size: facts.size_cn,
    kind: facts.kind_cn,
    region: facts.region_cn,
    room: facts.room_cn,
    image: image(work.cover),
  };
}

/** What the next form begins with. */
export const lastConsultation = (item: Consultation) => ({
  message_id: item.id,
  sender_name: item.name,
  content: item.content,
  region_id: `${item.regionId}`,
  size: `${item.size}`,
  house_type: { room: item.roomId, hall: item.hallId, bathroom: item.bathId },
  kind: `${item.kindId}`,
  budget: `${item.budget}`,
  sender_contact: item.contact,
  plan_time: item.planTime,
  call_time: item.callTimes.map(String),
});
