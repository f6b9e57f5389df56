import { BaseController, RecordLoader } from '@atrio/toolkit';
import { Sections } from '@atrio/widgets';
import { observable, observableRef } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import type { ItemBannerModel } from '../../models/item_banner_model';
import { loadBanners } from '../../models/load_banners';
import type { StrategyListModel } from '../../models/strategy_list_model';
import { jsonClient } from '../../network';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { AdBannerSlot } from '../../widgets/cards/ad_banner_slot';
import { StrategyGuide, type StrategySection } from './strategy_guide';

export class StrategyController extends BaseController {
  /** The page's header is there without it. */
  readonly guide = new RecordLoader(
    async (bind) => new StrategyGuide(await jsonClient.get('hyperf/decoration_guide/list', { bind })),
  );
  /** In the header. */
  @observableRef accessor bannerList: readonly ItemBannerModel[] = [];
  readonly bottomBanner = new AdBannerSlot('strategy_detail_bottom');
  /** The items, a section for each entry of the directory. */
  readonly sections = new Sections();
  /** From 0, the bar looks like the header, to 1, it is plain: the header has gone. */
  @observable accessor appBarProgress = 0;
  /** Names of the items that have been reported as seen. */
  private readonly exposedNames = new Set<string>();

  override onInit(): void {
    void this.guide.refresh();
    void this.loadStrategyBanner();
  }

  override onRetry = (): void => {
    void this.guide.retry();
    if (!this.bannerList.length) void this.loadStrategyBanner();
  };

  onSearchTap = (): void => {
    void this.push('SearchPage');
  };

  onBannerTap = ({ appJumpModel }: ItemBannerModel): void => appJump(appJumpModel);

  /** A tap on an entry of the directory. */
  onStrategySecondTap(index: number, { title }: StrategySection): void {
    FirebaseEventV2.strategyElement(`分類_${title}`);
    this.sections.glideTo(index);
  }

  /** A tap on an item, or on one of its labels. */
  onStrategyThirdTopTap = ({ name, appJumpModel }: StrategyListModel, { title }: StrategySection): void => {
    FirebaseEventV2.strategyElement(`分類_${title}_${name}`);
    appJump(appJumpModel);
  };

  onItemAppear = ({ name }: StrategyListModel): void => {
    if (this.exposedNames.has(name)) return;
    this.exposedNames.add(name);
    FirebaseEventV2.strategyExpose(name);
  };

  private async loadStrategyBanner(): Promise<void> {
    const banners = await loadBanners(['all_decoration_guide_banner'], this.scope.signal);
    if (banners) this.bannerList = banners;
  }
}
