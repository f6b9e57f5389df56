import { hideKeyboard } from '@atrio/toolkit';
import { showPatternPicker, showRegionPicker } from '@atrio/widgets';
import { computed, observable } from 'mobx';
import type { DecorationItem } from '../models/decoration_data';
import { PlatformOptions } from './platform_options';
import type { OptionData, ServerConfigData } from './server_config';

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
  private readonly platform = new PlatformOptions();
  readonly loadOptions = this.platform.load;

  /** Absent until the lists have come. */
  get options(): ServerConfigData | undefined {
    return this.platform.all;
  }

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

  /** A profile names what was chosen; the lists have to be there. */
  idsOf(item: DecorationItem): HomeIds {
    return ofParts((part) => this.options?.[part].find(({ value }) => value === item[`${part}Cn`])?.id ?? '');
  }

  /** Answers whether one was picked. */
  async pickRegion(title?: string): Promise<boolean> {
    const options = await this.beginPicking();
    if (!options) return false;
    const index = await showRegionPicker(options.region, this.indexIn(options, 'region'), title);
    if (index === undefined) return false;
    this.ids.region = options.region[index].id;
    return true;
  }

  async pickPattern(): Promise<void> {
    const options = await this.beginPicking();
    if (!options) return;
    const { room, hall, bath, kind } = options;
    const indexes = ofParts((part) => this.indexIn(options, part));
    const picked = await showPatternPicker({ room, hall, bath, kind }, indexes);
    if (picked) {
      this.ids = ofParts((part) => (part === 'region' ? this.ids.region : options[part][picked[part]].id));
    }
  }

  private indexIn(options: ServerConfigData, part: Part): number {
    return options[part].findIndex(({ id }) => id === this.ids[part]);
  }

  private beginPicking(): Promise<ServerConfigData | undefined> {
    hideKeyboard();
    return this.platform.get();
  }
}
