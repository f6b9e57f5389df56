import { from, Model, text } from '@atrio/network';

/** The facts of a home, in words. */
export class HouseInfo extends Model({
  typeCn: from('type_cn', text),
  sizeCn: from('size_cn', text),
  kindCn: from('kind_cn', text),
  roomCn: from('room_cn', text),
  regionCn: from('region_cn', text),
  patternCn: from('pattern_cn', text),
}) {}
