import { DropDownChoices, DropDownController, type DropDownItem, RangeFilter } from '@atrio/widgets';
import type { OptionData, ServerConfigData } from '../../platform_settings/server_config';
import { budgetFilterSettings, sizeFilterSettings } from './range_filter_settings';

export type MenuName = 'region' | 'kind' | 'size' | 'budget' | 'room' | 'space';

/** What the menus over a list of works have in common: what is chosen in them, and what the works are asked for with. */
export class WorksMenus {
  readonly dropDownController: DropDownController;
  /** A kind stands for its id, 不限 for the ids of all. */
  readonly kinds = new DropDownChoices<string>({ max: Number.POSITIVE_INFINITY });
  readonly size = new RangeFilter<OptionData>(sizeFilterSettings);
  readonly budget = new RangeFilter<OptionData>(budgetFilterSettings);
  /** Changed by confirming a menu only. */
  params: Readonly<Record<string, string>> = {};

  constructor(
    titles: readonly string[],
    private readonly onChange: () => void,
    /** Counts what was chosen in a menu. */
    private readonly tell: (menu: MenuName, value: string) => void,
  ) {
    this.dropDownController = new DropDownController(titles);
  }

  /** Fills the menus with what the platform offers. */
  fill({ kind, size, budget }: ServerConfigData): void {
    this.kinds.setItems([anyOf(kind, 'menu'), ...kind.map(byId)]);
    this.size.presets = size.map(toItem);
    this.budget.presets = budget.map(toItem);
  }

  readonly onKindDropDownItemsConfirm = (items: DropDownItem<string>[]): void =>
    this.confirmIds('kind', items);
  readonly onSizeConfirmTap = (): void => this.confirmRange('size');
  readonly onBudgetConfirmTap = (): void => this.confirmRange('budget');

  protected confirmIds(menu: MenuName, items: readonly DropDownItem<string>[]): void {
    const ids = items.flatMap(({ data }) => data ?? []).join();
    if (ids) this.tell(menu, ids.replaceAll(',', '_'));
    this.confirm(menu, ids ? { [`filter_${menu}`]: ids } : {}, ids !== '');
  }

  protected confirm(menu: MenuName, answer: Record<string, string>, isHighlighted: boolean): void {
    this.dropDownController.hide({ isHighlighted });
    this.answer(menu, answer);
  }

  /** Puts the new answer to one question in the place of its old one. */
  protected answer(question: MenuName | 'style', answer: Record<string, string>): void {
    const others = Object.entries(this.params).filter(([key]) => !key.startsWith(`filter_${question}`));
    this.params = { ...Object.fromEntries(others), ...answer };
    this.onChange();
  }

  private confirmRange(menu: 'size' | 'budget'): void {
    const { typedRange, option } = this[menu];
    const preset = option?.data;
    let value = '';
    let params = {};
    if (typedRange) {
      value = typedRange.join('to');
      params = { [`filter_${menu}_range`]: typedRange.join() };
    } else if (preset) {
      value = preset.value.replaceAll('-', '_') + (menu === 'budget' ? ';' : '');
      params = { [`filter_${menu}`]: preset.id };
    }
    this.tell(menu, value);
    this.confirm(menu, params, value !== '');
  }
}

export const toItem = (data: OptionData): DropDownItem<OptionData> => ({ text: data.value, data });

/** An option that stands for its id. */
export const byId = ({ id, value }: OptionData): DropDownItem<string> => ({ text: value, data: id });

/** 不限, which stands for the ids of all these. */
export const anyOf = (
  options: readonly OptionData[],
  standsAlone: 'group' | 'menu',
): DropDownItem<string> => ({
  text: '不限',
  data: options.map(({ id }) => id).join(),
  standsAlone,
});
