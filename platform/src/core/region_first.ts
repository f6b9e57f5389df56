import type { Company, Work } from '../world';
import type { Call } from './call';

/** The region that the app is set to. */
export const regionOf = ({ headers }: Call): number => Number(headers['x-atrio-location']);

/** Works or companies, those of the region that the app is set to in front. */
export function regionFirst<T extends Work | Company>(call: Call, items: T[]): T[] {
  const regionId = regionOf(call);
  const isThere = (item: Work | Company) =>
    Number(('regionId' in item ? item.regionId : item.addresses[0].regionId) === regionId);
  return items.toSorted((one, other) => isThere(other) - isThere(one));
}
