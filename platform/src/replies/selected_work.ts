// Works that the platform picks for its reader: by subject, or from what the reader has looked at.

import type { User, Work, World } from '../world';
import { to } from '../world/links';
import { isKept } from './board';
import { company, companyOf } from './company';
import { homeFacts } from './home_facts';
import { image } from './image';
import { jump } from './jump';

/** A work of an aggregation, which the client names again when the work is opened. */
export function aggregationItem(world: World, item: Work, strategy: string) {
  return {
    id: item.id,
    name: item.name,
    ...homeFacts(world, item),
    strategy_name: strategy,
    open_app_params: jump(to.work(item.id)),
    company: company(world, companyOf(world, item.companyId)),
    cover_img: image(item.cover),
  };
}

export function recommendedWork(world: World, item: Work, strategy: string, reader?: User) {
  return {
    id: item.id,
    name: item.name,
    ...homeFacts(world, item),
    strategy_name: strategy,
    is_collect: isKept(world, reader, 'work', item.id),
    images: { data: item.pictures.map(image) },
    open_app_params: jump(to.work(item.id), strategy),
  };
}
