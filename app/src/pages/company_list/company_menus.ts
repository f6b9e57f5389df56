import { from, int, loose, Model, type ModelClass, many, text } from '@atrio/network';

/** A choice in a menu. An empty id stands for all. */
export class MenuItem extends Model(
  { id: text, name: text, children: many((): ModelClass<MenuItem> => MenuItem) },
  loose,
) {}

/** What the companies can be narrowed by, and how many news there are from their building sites. */
export class MenuData extends Model(
  {
    address: many(MenuItem),
    budget: many(MenuItem),
    style: many(MenuItem),
    filterTags: from('filter_tags', many(MenuItem)),
    newConstructionProgressCount: from('new_construction_progress_count', int),
  },
  loose,
) {}
