import { Model, many } from '@atrio/network';
import { jsonClient } from '../network';
import { ItemBannerModel } from './item_banner_model';

class ItemBannerListBean extends Model({ data: many(ItemBannerModel) }) {}

/** The banners of some positions. */
export async function requestBanners(positions: string[], bind: AbortSignal): Promise<ItemBannerModel[]> {
  const call = { params: { filter_name_en: positions }, bind };
  return new ItemBannerListBean(await jsonClient.get('v1/new_banners', call)).data;
}

/** The same for places that nobody misses: nothing when they can't be had. */
export const loadBanners = (positions: string[], bind: AbortSignal) =>
  requestBanners(positions, bind).catch(() => undefined);
