import { Model, many } from '@atrio/network';
import { jsonClient } from '../network';
import { ItemBannerModel } from './item_banner_model';

class ItemBannerListBean extends Model({ data: many(ItemBannerModel) }) {}

/** The banners of some positions; nothing when they can't be had. */
export async function loadBanners(
  positions: string[],
  bind: AbortSignal,
): Promise<ItemBannerModel[] | undefined> {
  let banners: ItemBannerModel[] | undefined;
  await jsonClient.get('v1/new_banners', {
    params: { filter_name_en: positions },
    bind,
    onSuccess: (reply) => {
      banners = new ItemBannerListBean(reply).data;
    },
  });
  return banners;
}
