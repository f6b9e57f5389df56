import { loose, Model, type ModelClass, many } from '@atrio/network';
import { Region } from '../user/current_region';

/** A region of the picker, or a group of them. */
export class ItemRegionModel extends Model(
  {
    ...Region.fields,
    children: many((): ModelClass<ItemRegionModel> => ItemRegionModel),
  },
  loose,
) {}
