/*
 * Turns the option ids and numbers of a home into the words that replies show, by looking the ids
 * up in the world's options.
 */
import { optionName, type Work, type World } from '../world';

/**
 * Asking for these three ids alone lets cases, consultations and profiles use the pattern too.
 */
type Rooms = Pick<Work, 'roomId' | 'hallId' | 'bathId'>;

/** "3房2廳2衛" */
export const pattern = ({ options }: World, { roomId, hallId, bathId }: Rooms) =>
  optionName(options.room, roomId) + optionName(options.hall, hallId) + optionName(options.bath, bathId);

/** The facts of a home in words; what its owner keeps private is empty. */
export function homeFacts(world: World, work: Work) {
  const { options } = world;
  return {
    style_cn: optionName(options.style, work.styleId),
    kind_cn: optionName(options.kind, work.kindId),
    room_cn: optionName(options.room, work.roomId),
    region_cn: optionName(options.region, work.regionId),
    pattern_cn: pattern(world, work),
    size_cn: `${work.size}坪`,
    budget_cn: work.budget ? `${work.budget}萬` : '',
  };
}
