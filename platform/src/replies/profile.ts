/*
 * Tells a decoration profile with its raw ids and numbers beside their names in words, so a client
 * can both fill in a form and show the facts. The call slots are shared with the consultation
 * reply.
 */
import { type DecorationProfile, optionName, type World } from '../world';

/** Their places, from 1, are what clients send. */
export const callSlots = ['上午9:00-12:00', '中午12:00-14:00', '下午14:00-18:00', '晚上18:00-21:00'];

export function profile(world: World, item: DecorationProfile) {
  const { options } = world;
  // "2026-03" gives "2026年3月"; without a month after the dash the text is empty.
  const [year, month] = item.planTime.split('-');
  // Call times go out twice: slots 1 and 3 become "1,3" and the list of the first and third names.
  // Since slots count from 1, a 0 would find no name.
  return {
    id: item.id,
    kind: item.kindId,
    kind_cn: optionName(options.kind, item.kindId),
    room: item.roomId,
    room_cn: optionName(options.room, item.roomId),
    hall: item.hallId,
    hall_cn: optionName(options.hall, item.hallId),
    bath: item.bathId,
    bath_cn: optionName(options.bath, item.bathId),
    size: item.size,
    size_value: `${item.size}坪`,
    budget: item.budget,
    budget_value: item.budget,
    budget_cn: item.budget ? `${item.budget}萬` : '',
    style: item.styleId,
    style_cn: optionName(options.style, item.styleId),
    region_id: item.regionId,
    region_cn: optionName(options.region, item.regionId),
    space: item.spaceId,
    space_cn: optionName(options.space, item.spaceId),
    contact: item.contact,
    detail: item.detail,
    nickname: item.nickname,
    plan_time: item.planTime,
    plan_time_cn: month ? `${year}年${Number(month)}月` : '',
    call_time: item.callTimes.join(','),
    call_time_cn: item.callTimes.map((slot) => callSlots[slot - 1]),
    number: { contact: item.forwardingNumber },
  };
}
