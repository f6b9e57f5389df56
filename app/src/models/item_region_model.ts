import { flag, int, loose, Model, type ModelClass, many, text } from '@atrio/network';

/** A county or city, or a group of them. */
export class ItemRegionModel extends Model(
  {
    id: int,
    name: text,
    is_hot: flag,
    children: many((): ModelClass<ItemRegionModel> => ItemRegionModel),
  },
  loose,
) {}
