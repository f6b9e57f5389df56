import { readJson } from '@atrio/basics';
import { SpManager } from '@atrio/cache';
import { flag, int, loose, Model, text } from '@atrio/network';
import { observable, observableRef } from 'mobx';

/** A county or city. */
export class Region extends Model({ id: int, name: text, is_hot: flag }, loose) {}

/** The region that every call names; the picker of regions changes it. */
class CurrentRegion {
  @observableRef accessor region: Region | undefined;
  /** Picked by the user, now or in an earlier run. */
  @observable accessor isChosen = false;

  restore(): void {
    const region = new Region(readJson(SpManager.getString('lastLocationAddress')));
    if (!region.id) return; // none is stored, or none that can be read
    this.region = region;
    this.isChosen = true;
  }

  store(): void {
    SpManager.setString('lastLocationAddress', JSON.stringify(this.region?.toJson()));
  }
}

export const currentRegion = new CurrentRegion();
