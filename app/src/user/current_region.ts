import { SpManager } from '@atrio/cache';
import { observable, observableRef } from 'mobx';
import { ItemRegionModel } from '../models/item_region_model';

/**
 * The region that every call names. It stands apart from the picker, which needs the network, as the network
 * needs this.
 */
class CurrentRegion {
  @observableRef accessor region: ItemRegionModel | undefined;
  /** Picked by the user, now or in an earlier run. */
  @observable accessor isChosen = false;

  restore(): void {
    try {
      const region = new ItemRegionModel(JSON.parse(SpManager.getString('lastLocationAddress')));
      if (!region.id) return;
      this.region = region;
      this.isChosen = true;
    } catch {
      // None is stored, or none that can be read.
    }
  }

  store(): void {
    SpManager.setString('lastLocationAddress', JSON.stringify(this.region?.toJson()));
  }
}

export const currentRegion = new CurrentRegion();
