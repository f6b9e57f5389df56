/*
 * Turns the server configuration into the choices over the works list, and the choices made into
 * request parameters. It adds regions, rooms and styles to what `WorksMenus` offers; `fill` has to
 * run before there is anything to choose. Confirmed menus and ticked styles are handed to the base
 * class, which was given `onChange` at construction.
 */
import { DropDownChoices, type DropDownItem } from '@atrio/widgets';
import { observableRef } from 'mobx';
import type { OptionData, ServerConfigData } from '../../platform_settings/server_config';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { anyOf, byId, type MenuName, WorksMenus } from '../../widgets/filters';

const menuTitles = ['地區', '屋況', '坪數', '預算', '格局'];

/**
 * The `!` in the constructor needs an entry here for each menu reported through it. Styles have
 * none, since `onStyleBarItemTap` reports them itself.
 */
const eventKeys: Partial<Record<MenuName, string>> = {
  region: 'dv_region',
  kind: 'dv_kind',
  size: 'dv_acreage',
  budget: 'dv_budget',
  room: 'dv_pattern',
};

/** The menus over the works list, and the strip of styles under them. */
export class WorksListFilters extends WorksMenus {
  readonly regions = new DropDownChoices<string>({ max: 50 });
  readonly rooms = new DropDownChoices<string>({ max: 20 });
  @observableRef accessor styleList: readonly OptionData[] = [];

  constructor(onChange: () => void) {
    super(menuTitles, onChange, (menu, value) => FirebaseEventV2.worksListFilter(eventKeys[menu]!, value));
  }

  override fill(config: ServerConfigData): void {
    super.fill(config);
    const { region, service_region, room, style } = config;
    this.rooms.setItems([anyOf(room, 'menu'), ...room.map(byId)]);
    // Each service region becomes a group holding the regions whose ids are among its `children`,
    // in the order of `region`. An id without a matching region is left out.
    this.regions.setGroups([
      { text: '全台灣', items: [{ text: '全部', standsAlone: 'menu' }] },
      ...service_region.map(({ value, children }) => {
        const regions = region.filter(({ id }) => children.includes(id));
        return { text: value, items: [anyOf(regions, 'group'), ...regions.map(byId)] };
      }),
    ]);
    this.styleList = style;
  }

  readonly onRegionDropDownItemsConfirm = (items: DropDownItem<string>[]): void =>
    this.confirmIds('region', items);
  readonly onRoomDropDownItemsConfirm = (items: DropDownItem<string>[]): void =>
    this.confirmIds('room', items);

  /**
   * With the styles 3 and 5 ticked, "3_5" is reported and "3,5" is sent as `filter_style`. Once
   * the last tick is gone nothing is reported, and the empty object leaves the parameter out.
   */
  onStyleBarItemTap(option: OptionData): void {
    option.selected = !option.selected;
    const ids = this.styleList.filter(({ selected }) => selected).map(({ id }) => id);
    if (ids.length) FirebaseEventV2.worksListFilter('dv_style', ids.join('_'));
    this.answer('style', ids.length ? { filter_style: ids.join() } : {});
  }
}
