import { type ConstructionCase, optionName, type World } from '../world';
import { pattern } from './home_facts';
import { dayAndTime } from './taiwan_time';

/** A home that a company is building. */
export const constructionCase = (world: World, site: ConstructionCase) => ({
  id: `${site.id}`,
  name: site.name,
  size: `${site.size}`,
  budget: `${site.budget}`,
  region: site.regionId,
  size_cn: `${site.size}坪`,
  budget_cn: site.budget ? `${site.budget}萬` : '',
  region_cn: optionName(world.options.region, site.regionId),
  room_pattern_cn: pattern(world, site),
  created_at: dayAndTime(site.createdAt),
});
