import { logE } from '@atrio/log_wrapper';
import { Model, many } from '@atrio/network';
import { observable, observableRef } from 'mobx';
import type { ESEventModel } from '../models/es_event_model';
import { ItemRegionModel } from '../models/item_region_model';
import { jsonClient, whenPlatformIsBack } from '../network';
import { currentRegion, type Region } from '../user/current_region';

class RegionTree extends Model({ region_tree: many(ItemRegionModel) }) {}

/** The region that lists and the home feed are about, and the groups of regions that it is picked from. */
class RegionBottomSheetControl {
  @observableRef accessor regionGroups: ItemRegionModel[] = [];
  /** Counts the choices for the whole app, also those of the region that stands there already. */
  @observable accessor picks = 0;

  get defaultRegion(): Region | undefined {
    return currentRegion.region;
  }

  /** Also keeps it for the next start. */
  set defaultRegion(region: Region) {
    currentRegion.region = region;
    currentRegion.store();
    this.picks++;
  }

  get hasChosenRegion(): boolean {
    return currentRegion.isChosen;
  }

  set hasChosenRegion(isChosen: boolean) {
    currentRegion.isChosen = isChosen;
  }

  /** What the statistics call it: 其他 while the user has chosen none. */
  get countedName(): string {
    return this.hasChosenRegion ? (this.defaultRegion?.name ?? '台北市') : '其他';
  }

  /**
   * Makes an event count for the region that was picked on its page, else for the one that the user has chosen;
   * 0 stands for none.
   */
  stamp(event?: ESEventModel, picked?: Pick<Region, 'id'>): ESEventModel | undefined {
    const chosen = this.hasChosenRegion ? this.defaultRegion : undefined;
    if (event) event.region = (picked ?? chosen)?.id ?? 0;
    return event;
  }

  /** Brings back the stored region at once, then loads the groups. */
  async init(): Promise<void> {
    currentRegion.restore();
    try {
      await this.load();
    } catch (error) {
      logE(error);
      whenPlatformIsBack(() => void this.init());
    }
  }

  /** Loads the groups; without a stored region their first one serves. */
  async load(bind?: AbortSignal): Promise<void> {
    const { region_tree } = new RegionTree(await jsonClient.get('v1/index_geo', { bind }));
    if (!region_tree.length) throw new Error('The platform knows no regions');
    this.regionGroups = region_tree;
    currentRegion.region ??= region_tree[0].children[0];
  }
}

export const regionControl = new RegionBottomSheetControl();
