import { hideKeyboard } from '@atrio/toolkit';
import { showPatternPicker, showRegionPicker } from '@atrio/widgets';
import { computed, observable, observableRef } from 'mobx';
import type { DecorationItem } from '../models/decoration_data';
import { send } from '../network';
import { type OptionData, type ServerConfigData, serverConfigManager } from './server_config';

const parts = ['region', 'room', 'hall', 'bath', 'kind'] as const;
type Part = (typeof parts)[number];

/** Ids of options; '' for what isn't chosen. */
export type HomeIds = Record<Part, string>;

/** For each part of a home what `read` makes of it. */
const ofParts = <Value>(read: (part: Part) => Value) =>
  Object.fromEntries(parts.map((part) => [part, read(part)])) as Record<Part, Value>;

/** Where a home is and what it is like, chosen from the platform's lists. A choice without its option is none. */
export class HomeChoices {
  @observable accessor ids: HomeIds = ofParts(() => '');
  /** Absent until the lists have come. */
  @observableRef accessor options: ServerConfigData | undefined;

  @computed private get chosen(): Record<Part, OptionData | undefined> {
    return ofParts((part) => this.options?.[part].find(({ id }) => id === this.ids[part]));
  }

  get regionText(): string {
    return this.chosen.region?.value ?? '';
  }

  /** '' while any part of it isn't chosen. */
  get patternText(): string {
    const { room, hall, bath, kind } = this.chosen;
    return room && hall && bath && kind ? [room, hall, bath, kind].map(({ value }) => value).join(' ') : '';
  }

  async loadOptions(): Promise<ServerConfigData | undefined> {
    this.options ??= await serverConfigManager.loadData();
    return this.options;
  }

  clear(): void {
    this.ids = ofParts(() => '');
  }

  /** What has been chosen already stays. */
  fill(known: HomeIds): void {
    this.ids = ofParts((part) => this.ids[part] || known[part]);
  }

  /** A profile names what was chosen; the lists have to be there. */
  fillFromProfile(item: DecorationItem): void {
    this.fill(
      ofParts((part) => this.options?.[part].find(({ value }) => value === item[`${part}Cn`])?.id ?? ''),
    );
  }

  /** Answers whether one was picked. */
  async pickRegion(title?: string): Promise<boolean> {
    const { region } = await this.beginPicking();
    const index = await showRegionPicker(region, this.indexIn(region, 'region'), title);
    if (index === undefined) return false;
    this.ids.region = region[index].id;
    return true;
  }

  async pickPattern(): Promise<void> {
    const { room, hall, bath, kind } = await this.beginPicking();
    const lists = { room, hall, bath, kind };
    const indexes = ofParts((part) => (part === 'region' ? 0 : this.indexIn(lists[part], part)));
    const picked = await showPatternPicker(lists, indexes);
    if (picked) {
      this.ids = ofParts((part) => (part === 'region' ? this.ids.region : lists[part][picked[part]].id));
    }
  }

  private indexIn(options: readonly OptionData[], part: Part): number {
    return options.findIndex(({ id }) => id === this.ids[part]);
  }

  /** The lists; those that could not be loaded before are asked for again. */
  private async beginPicking(): Promise<Record<Part, readonly OptionData[]>> {
    hideKeyboard();
    if (!this.options) await send(() => this.loadOptions(), { mayStop: true });
    return this.options ?? ofParts(() => []);
  }
}
