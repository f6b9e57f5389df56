import { computed, observable, observableRef } from 'mobx';
import type { ItemBannerModel } from '../../models/item_banner_model';
import type { StrategyListModel } from '../../models/strategy_list_model';

/** An entry of the directory with the items that the list shows for it. */
export type StrategySection = {
  groupIndex: number;
  entryIndex: number;
  title: string;
  children: readonly StrategyListModel[];
};

export class StrategyModel {
  @observableRef accessor bannerList: readonly ItemBannerModel[] = [];
  @observableRef accessor groupList: readonly StrategyListModel[] = [];
  /** From 0, the bar looks like the header, to 1, it is plain: the header has gone. */
  @observable accessor appBarProgress = 0;
  shareUrl = '';
  /** Names of the items that have been reported as seen. */
  readonly exposedNames = new Set<string>();

  @computed get sectionList(): StrategySection[] {
    return this.groupList.flatMap((group, groupIndex) =>
      group.children.map(({ name: title, children }, entryIndex) => ({
        groupIndex,
        entryIndex,
        title,
        children,
      })),
    );
  }
}
