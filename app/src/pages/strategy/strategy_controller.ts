import { strict, toList, toMap } from '@atrio/network';
import { BaseStatusController } from '@atrio/toolkit';
import { Sections } from '@atrio/widgets';
import { appJump } from '../../actions/app_jump_manager';
import type { ItemBannerModel } from '../../models/item_banner_model';
import { loadBanners } from '../../models/load_banners';
import { StrategyListModel } from '../../models/strategy_list_model';
import { jsonClient } from '../../network';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { AdBannerSlot } from '../../widgets/cards/ad_banner_slot';
import { StrategyModel, type StrategySection } from './strategy_model';

export class StrategyController extends BaseStatusController {
  readonly model = new StrategyModel();
  readonly bottomBanner = new AdBannerSlot('strategy_detail_bottom');
  /** The items, a section for each entry of the directory. */
  readonly sections = new Sections();

  override onInit(): void {
    void this.loadStrategyBanner();
    void this.loadStrategyList();
  }

  override onRetry = (): void => {
    this.toLoading();
    if (!this.model.bannerList.length) void this.loadStrategyBanner();
    void this.loadStrategyList();
  };

  onSearchTap = (): void => {
    void this.push('SearchPage');
  };

  onBannerTap = ({ appJumpModel }: ItemBannerModel): void => appJump(appJumpModel);

  /** A tap on an entry of the directory. */
  onStrategySecondTap = (section: number): void => {
    FirebaseEventV2.strategyElement(`分類_${this.model.sectionList[section].title}`);
    this.sections.glideTo(section);
  };

  /** A tap on an item, or on one of its labels. */
  onStrategyThirdTopTap = ({ name, appJumpModel }: StrategyListModel, { title }: StrategySection): void => {
    FirebaseEventV2.strategyElement(`分類_${title}_${name}`);
    appJump(appJumpModel);
  };

  onItemAppear = ({ name }: StrategyListModel): void => {
    const { exposedNames } = this.model;
    if (exposedNames.has(name)) return;
    exposedNames.add(name);
    FirebaseEventV2.strategyExpose(name);
  };

  private async loadStrategyBanner(): Promise<void> {
    const banners = await loadBanners(['all_decoration_guide_banner'], this.scope.signal);
    if (banners) this.model.bannerList = banners;
  }

  private async loadStrategyList(): Promise<void> {
    await jsonClient.get('hyperf/decoration_guide/list', {
      bind: this.scope.signal,
      onSuccess: ({ data, meta }) => {
        this.model.shareUrl = strict.text(toMap(toMap(meta).extra).share_url);
        this.model.groupList = toList(data).map((group) => new StrategyListModel(group));
        if (this.model.groupList.length) this.toContent();
        else this.toEmpty();
      },
      onFailed: this.toError,
    });
  }
}
