/*
 * Loads the top banner and the decoration guide, each with its own loader, and answers the taps
 * and appearances of the header's blocks. The view reads the getters, which follow the loaders'
 * records, and passes the handlers on to its elements. `load` may be called again and again: it
 * asks only for parts that are still missing.
 */
import { random } from '@atrio/basics';
import { RecordLoader, routeManager } from '@atrio/toolkit';
import { appJump } from '../../actions/app_jump_manager';
import { shellServices } from '../../actions/shell_services';
import type { ItemBannerModel } from '../../models/item_banner_model';
import { requestBanners } from '../../models/load_banners';
import { StrategyListModel } from '../../models/strategy_list_model';
import { jsonClient } from '../../network';
import { regionControl } from '../../platform_settings/region_control';
import { showQuotation } from '../../quotation/show_quotation';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';

/** What stands above the feed: the top banner, the entrances, the guide and the selected companies. */
export class HomeHeader {
  /**
   * Wrapped in an object so that "answered, but no banner" (a record with `drawn` undefined)
   * differs from "no answer yet" (no record). `hasTopBanner` depends on this.
   */
  private readonly banners = new RecordLoader(async (bind) => ({
    drawn: random.pick(await requestBanners(['app_top_banner'], bind)),
  }));
  /**
   * The answer is a bare list of groups; as the children of one model they are parsed together.
   */
  private readonly guide = new RecordLoader(async (bind) => {
    const { data } = await jsonClient.get('hyperf/decoration_guide/banners', { bind });
    return new StrategyListModel({ children_labels: data });
  });
  /**
   * Kept for as long as this header lives, so another banner shown later would not be reported.
   */
  private isTopBannerExposed = false;

  /** Asks for what isn't there yet. */
  load(): void {
    // A drawn banner stays, so pulling down doesn't change it. An answer without one is asked for
    // again.
    if (!this.topBanner && !this.banners.isLoading) void this.banners.refresh();
    if (!this.strategyList.length && !this.guide.isLoading) void this.guide.refresh();
  }

  /** One of the platform's banners, drawn by chance. */
  get topBanner(): ItemBannerModel | undefined {
    return this.banners.record?.drawn;
  }

  /** The banner's place is kept as long as there may be one. */
  get hasTopBanner(): boolean {
    // True until the answer is there, so the page starts with room for a banner and shrinks only
    // when there is none.
    return !this.banners.record || this.topBanner !== undefined;
  }

  /** The groups of the decoration guide. */
  get strategyList(): readonly StrategyListModel[] {
    return this.guide.record?.children ?? [];
  }

  onTopBannerAppear = () => {
    // Leaves before the flag is set, so an appearance without a banner doesn't use up the one
    // report.
    if (this.isTopBannerExposed || !this.topBanner) return;
    this.isTopBannerExposed = true;
    shellServices.saveBehavior(regionControl.stamp(this.topBanner.appJumpModel.exposure));
  };

  onTopBannerTap = () => {
    const jump = this.topBanner?.appJumpModel;
    // Comes before the jump, which is handed the same object.
    regionControl.stamp(jump?.click);
    appJump(jump);
  };

  onEntranceIconTap = (index: number) => {
    // The index must follow the order of `entrances`, as it does in the view, which maps that same
    // array.
    const { title, open } = entrances[index];
    FirebaseEventV2.homeElement(`${regionControl.countedName}_功能_${title}`);
    open();
  };

  /**
   * As a field it stays the same function through every render, so the view's watch on the block
   * isn't set up anew.
   */
  onEntranceAppear = () => FirebaseEventV2.homeModule('金剛區模塊');

  onStrategyItemTap = (child: StrategyListModel | undefined, index: number) => {
    FirebaseEventV2.homeElement(`裝修攻略版位${index + 1}`);
    // A group without entries has no child. That, or a `page_type` of 99 or less, leads to the
    // general guide page.
    if (child && child.appJumpModel.page_type > 99) appJump(child.appJumpModel);
    else void routeManager.pushPage('StrategyPage');
  };

  onStrategyMoreTap = () => {
    FirebaseEventV2.homeElement('裝修攻略點更多');
    void routeManager.pushPage('StrategyPage');
  };

  onCherryPickTap = () => void routeManager.pushPage('PrimeCompanyPage');

  onCherryPickItemTap = (index: number) => {
    // Index 0 is the left of the two names; any other index counts as the second.
    FirebaseEventV2.homeElement(index === 0 ? '安心服務' : '真實口碑');
    this.onCherryPickTap();
  };

  onCherryPickAppear = () => FirebaseEventV2.homeModule('Atrio安心模塊');
}

/** The entrances under the top banner, by the names of their pictures. */
export const entrances = [
  {
    title: '算報價',
    icon: 'home_diamond_calculate',
    // Opens the quotation where one is, instead of pushing a page like its neighbours.
    open: () => void showQuotation({ type: 'before_quoted_price_index_tab' }),
  },
  { title: '整屋案例', icon: 'home_diamond_house', open: () => void routeManager.pushPage('WorksListPage') },
  { title: '找風格', icon: 'home_diamond_style', open: () => void routeManager.pushPage('FindStylePage') },
  { title: '看圖', icon: 'home_diamond_image', open: () => void routeManager.pushPage('PictureListPage') },
  {
    title: '設計師榜',
    icon: 'home_diamond_designer',
    open: () => void routeManager.pushPage('RankingCompanyPage'),
  },
];
