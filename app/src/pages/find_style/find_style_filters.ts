/*
 * Adds a menu of spaces to the shared works menus and reports the choices to the statistics. A
 * confirmed choice is first told as an event, then handed to `confirm` as request parameters.
 */
import { DropDownChoices, type DropDownItem } from '@atrio/widgets';
import type { OptionData, ServerConfigData } from '../../platform_settings/server_config';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { type MenuName, toItem, WorksMenus } from '../../widgets/filters';

/**
 * The order is binding: the page opens menus by their index here, and `MenuView` lists its panels
 * in the same order.
 */
export const menuTitles = ['屋況', '坪數', '空間', '預算'];

const events: Partial<Record<MenuName, [key: string, title: string]>> = {
  kind: ['dv_kind', '屋況'],
  size: ['dv_acreage', '坪數'],
  space: ['dv_space', '空間'],
  budget: ['dv_budget', '預算'],
};

function tell(menu: MenuName, value: string) {
  // The `!` holds only for menus listed in `events`; another name would throw here.
  const [key, title] = events[menu]!;
  FirebaseEventV2.findStyleFilter(key, `${title}_${value}`);
}

const all: DropDownItem<OptionData> = { text: '全部', standsAlone: 'menu' };

/** The menus over the works of a style. */
export class FindStyleFilters extends WorksMenus {
  readonly spaces = new DropDownChoices<OptionData>({ max: Number.POSITIVE_INFINITY });

  constructor(onChange: () => void) {
    super(menuTitles, onChange, tell);
    this.spaces.setItems([all]);
  }

  override fill(config: ServerConfigData) {
    super.fill(config);
    this.spaces.setItems([all, ...config.space.map(toItem)]);
  }

  onSpaceMenuItemsConfirm = (items: DropDownItem<OptionData>[]) => {
    // 全部 has no data and drops out, so choosing it sends an empty `filter_space`, yet
    // `items.length` is 1 and the menu counts as set. 客廳 (1) and 廚房 (3) give "1,3" and the event
    // text 空間_客廳_廚房.
    const spaces = items.flatMap(({ data }) => data ?? []);
    tell('space', spaces.map(({ value }) => value).join('_'));
    this.confirm('space', { filter_space: spaces.map(({ id }) => id).join() }, items.length > 0);
  };
}
