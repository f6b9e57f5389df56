import { PageScope } from '@atrio/toolkit';
import { observableRef } from 'mobx';
import { addQuery } from '../../actions/web_view_entrance';
import { CacheExt } from '../../cache/popup_memory';
import type { AppJumpModel } from '../../models/app_jump_model';
import type { ItemBannerModel } from '../../models/item_banner_model';
import { loadBanners } from '../../models/load_banners';

/** Where an advertising slot stands, and the platform's name of the place. */
const positions = {
  company_list_bottom: 'mobile_company_list_bottom_banner',
  company_detail_works_top: 'mobile_company_detail_banner',
  strategy_detail_bottom: 'mobile_decoration_bottom_ad_banner',
  works_list_room: 'mobile_work_list_banner',
  works_detail_center: 'mobile_work_detail_ad_banner',
  search_before: 'mobile_search_banner',
};
export type BannerFrom = keyof typeof positions;

/** Closing these hides them for the rest of the day. */
const closedForTheDay: BannerFrom[] = ['company_list_bottom', 'strategy_detail_bottom'];

/** The resource on whose page the slot stands. */
type Source = { type: 'work' | 'company'; id: string };

/**
 * The advertisements of one place on a page. The page's controller holds it, so that scrolling it out of view
 * and back neither loads nor counts them again.
 */
export class AdBannerSlot {
  @observableRef accessor banners: readonly ItemBannerModel[] = [];
  private hasBegun = false;

  constructor(
    readonly from: BannerFrom,
    private readonly source?: Source,
    private readonly bind: AbortSignal = PageScope.current.signal,
  ) {}

  /** Loads them, once; a failure leaves the place empty. */
  async load(): Promise<void> {
    if (this.hasBegun) return;
    this.hasBegun = true;
    const banners = await loadBanners([positions[this.from]], this.bind);
    if (!banners) return;
    if (this.source) for (const banner of banners) nameSource(banner.appJumpModel, this.source);
    this.banners = banners;
  }

  /** The user has closed it earlier today. */
  get isClosed(): boolean {
    return this.banners.length > 0 && CacheExt.hasPopupDay(this.name);
  }

  close(): void {
    if (closedForTheDay.includes(this.from)) CacheExt.addPopupDay(this.name);
    this.banners = [];
  }

  /** Popups are remembered in the same list, by their number alone. */
  private get name(): string {
    return `banner${this.banners[0].id}`;
  }
}

/** The quotation form wants to know which work or company made the user ask. */
function nameSource(jump: AppJumpModel, { type, id }: Source): void {
  const { page_type, jump_url } = jump;
  if (page_type !== 800 || !jump_url.includes('decorationfrom') || !id) return;
  const query = new URLSearchParams({ source_type: type, work_id: id }); // "work_id" for companies, too
  jump.jump_url = addQuery(jump_url, `${query}`);
}
