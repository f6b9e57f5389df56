/*
 * Holds the choices of three menus and turns what is confirmed into params for the request. `fill`
 * replaces the first choices with the server's options; a confirm changes the param of its own
 * menu only, hides the menu and then calls onChange, which can rely on the new params.
 */
import { DropDownChoices, DropDownController, type DropDownItem } from '@atrio/widgets';
import type { OptionData, ServerConfigData } from '../../platform_settings/server_config';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { toItem } from '../../widgets/filters';

type Item = DropDownItem<OptionData>;

/**
 * The page makes its panels in this order, so it has to match the titles given to
 * DropDownController.
 */
export const menuNames = ['style', 'space', 'color'] as const;
type MenuName = (typeof menuNames)[number];

const all: Item = { text: '全部', standsAlone: 'menu' };

/** The menus over the pictures: by style, by room, by colour. */
export class PictureListFilters {
  readonly dropDownController = new DropDownController(['風格', '空間', '顏色']);
  readonly menus = { style: choices([all]), space: choices([all]), color: choices([]) };
  /** Changed by confirming a menu only. */
  params: Readonly<Record<string, string>> = {};

  constructor(private readonly onChange: () => void) {}

  fill({ style, space, img_colors }: ServerConfigData): void {
    this.menus.style.setItems([all, ...style.map(toItem)]);
    this.menus.space.setItems([all, ...space.map(toItem)]);
    this.menus.color.setItems(img_colors.map((color) => ({ ...toItem(color), color: `rgb(${color.rgb})` })));
  }

  onMenuItemsConfirm(menu: MenuName, items: readonly Item[]): void {
    // 全部 carries no data and drops out here, so choosing it leaves no ids and its param is
    // removed.
    const options = items.flatMap(({ data }) => data ?? []);
    FirebaseEventV2.imageListFilter(`dv_${menu}`, options.map(({ value }) => value).join('_'));
    // Builds a new object, so params handed on earlier stay as they were. Ids 3 and 5 of style
    // give filter_style "3,5".
    const { [`filter_${menu}`]: _, ...others } = this.params;
    const ids = options.map(({ id }) => id).join();
    this.params = ids ? { ...others, [`filter_${menu}`]: ids } : others;
    this.dropDownController.hide({ isHighlighted: items.length > 0 });
    this.onChange();
  }
}

function choices(items: readonly Item[]): DropDownChoices<OptionData> {
  const made = new DropDownChoices<OptionData>({ max: Number.POSITIVE_INFINITY });
  made.setItems(items);
  return made;
}
