import { from, Model, many, text } from '@atrio/network';
import { ItemWorkModel } from '../../models/item_work_model';

/** A tab over the feed. Its `type` says where its entries come from: "home", "recommend", else the search. */
export class HomeTabItem extends Model({ name: text, type: text, source_id: text }) {}

/** The platform answers a bare list. */
export class HomeTabList extends Model({ tabs: from('result', many(HomeTabItem)) }) {}

/** A page of the feed. */
export class ItemTypeHomeList extends Model({ data: many(ItemWorkModel) }) {}

/** Stands before the platform's own tabs. */
export const myHouseTab = new HomeTabItem({ name: '我家', type: 'home' });
