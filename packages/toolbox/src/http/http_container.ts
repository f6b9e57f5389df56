/*
 * Keeps the exchanges in a plain array that MobX doesn't watch, with an atom beside it: what
 * changes the array reports the change, and the getter reports the read. How much is shown follows
 * from the page number.
 */
import type { HttpRecord } from '@atrio/network';
import { observable } from 'mobx';
import { CalmAtom } from '../core/calm_atom';
import { HttpEntry } from './http_entry';

const pageSize = 10;
const limit = 500;

/** The newest exchanges with the platform, as the inspector lists them: newest first, ten more at a time. */
export class HttpContainer {
  @observable accessor page = 1;
  private entries: HttpEntry[] = [];
  private count = 0;
  private readonly change = new CalmAtom();

  addRequest = (record: HttpRecord): void => {
    // The count isn't set back on clearing, so an id never comes twice and can serve as a list
    // key.
    this.entries.unshift(new HttpEntry(++this.count, record));
    // Cuts off whatever lies from index 500 on, which is the oldest entry.
    this.entries.splice(limit);
    this.change.reportChanged();
  };

  get pagedRequests(): HttpEntry[] {
    this.change.reportObserved();
    return this.entries.slice(0, this.page * pageSize);
  }

  loadNextPage = (): void => {
    // With 25 entries the page stops at 3, since 30 is no longer below 25.
    if (this.page * pageSize < this.entries.length) this.page++;
  };

  resetPaging = (): void => {
    this.page = 1;
  };

  collapseAll = (): void => {
    for (const entry of this.entries) entry.isExpand = false;
  };

  clearRequests = (): void => {
    this.entries = [];
    this.page = 1;
    this.change.reportChanged();
  };
}

export const httpContainer = new HttpContainer();
