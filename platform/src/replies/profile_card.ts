/*
 * Flattens a decoration profile into a card of texts for a chat. The kind of home and its rooms
 * run together in one pattern, and the number given is the forwarding one, not the contact.
 */
import { type DecorationProfile, optionName, type World } from '../world';
import { pattern } from './home_facts';

/** A decoration profile as it is sent into a chat. */
export function profileCard(world: World, item: DecorationProfile) {
  const { region, kind } = world.options;
  return {
    'customize:type': 'info',
    name: item.nickname,
    budget: `${item.budget}`,
    city: optionName(region, item.regionId),
    size: `${item.size}`,
    pattern: optionName(kind, item.kindId) + pattern(world, item),
    remark: item.detail,
    tel: item.forwardingNumber,
    plat_time: item.planTime,
    call_time: item.callTimes.join(','),
  };
}
