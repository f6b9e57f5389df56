/*
 * Picks a region's companies and sorts them by the count that the ranking's name selects, highest
 * first; filtering makes a new array, so the world's own order stays.
 */
import type { Company, World } from '../world';

const values = {
  hot: ({ viewCount }: Company) => viewCount,
  service: ({ favorCount }: Company) => favorCount,
  style: ({ collectCount }: Company) => collectCount,
};

export type Ranking = keyof typeof values;

/** The companies that build in a region, the best first. */
export const rankedCompanies = ({ companies }: World, ranking: Ranking, regionId: number): Company[] =>
  companies
    .filter(({ constructionRegionIds }) => constructionRegionIds.includes(regionId))
    .sort((one, other) => values[ranking](other) - values[ranking](one));
