import { DropDownChoices, DropDownController, type DropDownItem, RangeFilter } from '@atrio/widgets';
import type { OptionData, ServerConfigData } from '../../platform_settings/server_config';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { budgetFilterSettings, sizeFilterSettings } from '../../widgets/filters';

export const menuTitles = ['屋況', '坪數', '空間', '預算'];

type Item = DropDownItem<OptionData>;
type RangeMenu = {
  name: 'size' | 'budget';
  filter: RangeFilter<OptionData>;
  eventKey: string;
  title: string;
};

/** The menus over the works: what is chosen in them, and what the works are asked for with. */
export class FindStyleFilters {
  readonly dropDownController = new DropDownController(menuTitles);
  /** A kind stands for its id, 不限 for the ids of all. */
  readonly kinds = new DropDownChoices<string>({ max: Number.POSITIVE_INFINITY });
  readonly spaces = new DropDownChoices<OptionData>({ max: Number.POSITIVE_INFINITY });
  readonly size = new RangeFilter<OptionData>(sizeFilterSettings);
  readonly budget = new RangeFilter<OptionData>(budgetFilterSettings);
  /** Changed by confirming a menu only. */
  params: Readonly<Record<string, string>> = {};

  constructor(private readonly onChange: () => void) {}

  /** Fills the menus with what the platform offers. */
  fill({ kind, space, size, budget }: ServerConfigData) {
    const all = kind.map(({ id }) => id).join();
    this.kinds.setItems([
      { text: '不限', data: all, standsAlone: 'menu' },
      ...kind.map(({ id, value }) => ({ text: value, data: id })),
    ]);
    this.spaces.setItems([{ text: '全部', standsAlone: 'menu' }, ...space.map(toItem)]);
    this.size.presets = size.map(toItem);
    this.budget.presets = budget.map(toItem);
  }

  onKindDropDownItemsConfirm = (items: DropDownItem<string>[]) => {
    const ids = items.map(({ data }) => data).join();
    if (ids) FirebaseEventV2.findStyleFilter('dv_kind', `屋況_${ids.replaceAll(',', '_')}`);
    this.confirm('kind', ids ? { filter_kind: ids } : {}, items.length > 0);
  };

  onSpaceMenuItemsConfirm = (items: Item[]) => {
    const spaces = items.flatMap(({ data }) => data ?? []);
    FirebaseEventV2.findStyleFilter('dv_space', `空間_${spaces.map(({ value }) => value).join('_')}`);
    this.confirm('space', { filter_space: spaces.map(({ id }) => id).join() }, items.length > 0);
  };

  onSizeConfirmTap = () =>
    this.confirmRange({ name: 'size', filter: this.size, eventKey: 'dv_acreage', title: '坪數' });

  onBudgetConfirmTap = () =>
    this.confirmRange({ name: 'budget', filter: this.budget, eventKey: 'dv_budget', title: '預算' });

  private confirmRange({ name, filter: { typedRange, option }, eventKey, title }: RangeMenu) {
    const preset = option?.data;
    let value = '';
    let params = {};
    if (typedRange) {
      value = typedRange.join('to');
      params = { [`filter_${name}_range`]: typedRange.join() };
    } else if (preset) {
      value = preset.value.replaceAll('-', '_') + (name === 'budget' ? ';' : '');
      params = { [`filter_${name}`]: preset.id };
    }
    FirebaseEventV2.findStyleFilter(eventKey, `${title}_${value}`);
    this.confirm(name, params, value !== '');
  }

  /** Puts a menu's new answer in the place of its old one. */
  private confirm(name: string, answer: Record<string, string>, isHighlighted: boolean) {
    const others = Object.entries(this.params).filter(([key]) => !key.startsWith(`filter_${name}`));
    this.params = { ...Object.fromEntries(others), ...answer };
    this.dropDownController.hide({ isHighlighted });
    this.onChange();
  }
}

const toItem = (data: OptionData): Item => ({ text: data.value, data });
