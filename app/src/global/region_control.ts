import { SpManager } from '@atrio/cache';
import { type JsonMap, toList } from '@atrio/network';
import { observable, observableRef } from 'mobx';
import { jsonClient } from '../network/api';
import { ItemRegionModel } from './business/item_region_model';

/** The region that lists and the home feed are about, and the tree that it is picked from. */
class RegionBottomSheetControl {
  @observableRef accessor regionGroups: ItemRegionModel[] = [];
  /** The region was picked by the user, now or in an earlier run. */
  @observable accessor hasChosenRegion = false;
  @observableRef private accessor region: ItemRegionModel | undefined;

  get defaultRegion(): ItemRegionModel | undefined {
    return this.region;
  }

  /** Also keeps it for the next start. */
  set defaultRegion(region: ItemRegionModel) {
    this.region = region;
    SpManager.setString('lastLocationAddress', JSON.stringify(region.toJson()));
  }

  /** Brings the stored region back at once and then loads the tree; its first region serves until one is picked. */
  async init(): Promise<void> {
    this.restore();
    await jsonClient.get('v1/index_geo', { onSuccess: (reply) => this.setTree(reply) });
  }

  private restore(): void {
    try {
      const region = new ItemRegionModel(JSON.parse(SpManager.getString('lastLocationAddress')));
      if (!region.id) return;
      this.region = region;
      this.hasChosenRegion = true;
    } catch {
      // None is stored, or none that can be read.
    }
  }

  private setTree({ region_tree }: JsonMap): void {
    this.regionGroups = toList(region_tree).map((group) => new ItemRegionModel(group));
    this.region ??= this.regionGroups[0]?.children[0];
  }
}

export const regionControl = new RegionBottomSheetControl();
