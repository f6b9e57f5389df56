import type { Company, Work } from '../world';
import type { Call } from './call';

/** Works or companies, those of the region that the app is set to in front. */
export function regionFirst<T extends Work | Company>({ headers }: Call, items: T[]): T[] {
  const regionId = Number(headers['x-atrio-location']);
  const isThere = (item: Work | Company) =>
    Number(('regionId' in item ? item.regionId : item.addresses[0].regionId) === regionId);
  return items.toSorted((one, other) => isThere(other) - isThere(one));
}
