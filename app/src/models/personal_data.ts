import { from, Model, many, text } from '@atrio/network';

/** What the user can write or choose; the picture is changed otherwise. */
export type PersonalField = 'nickname' | 'address' | 'signature';

export class RegionEntry extends Model({ id: text, name: text }) {}

/** What the platform knows of the signed-in user, and the regions to live in. */
export class PersonalData extends Model({
  id: text,
  avatar: text,
  nickname: text,
  mobile: text,
  signature: text,
  regionId: from('region_id', text),
  regions: from('meta.region', many(RegionEntry)),
}) {
  get regionName(): string {
    return this.regions.find(({ id }) => id === this.regionId)?.name ?? '';
  }
}
