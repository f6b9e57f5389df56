/*
 * Turns what is ticked in three menus and a row of tags into the query parameters of the company
 * list. fill() loads the choices; after that each confirmation or tag tap is logged and ends in
 * answer(), which replaces params and calls onChange. The owner of the filters reads params in
 * that callback to load the list again.
 */
import { showToast } from '@atrio/toolkit';
import { chosenStatus, DropDownChoices, DropDownController, type DropDownItem } from '@atrio/widgets';
import { observableRef } from 'mobx';
import { AdEvent } from '../../statistics/ad_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import type { MenuData, MenuItem } from './company_menus';

const questions = {
  region: 'filter_address_region_id',
  budget: 'filter_budget',
  style: 'filter_style',
  tags: 'filter_tags',
};

/** What the advertising is told before anything has been chosen. */
const anything = { region: '全臺灣', budget: '不限', style: '不限' };

type MenuName = keyof typeof anything;

/** The menus and tags over the companies; an item's data is its id. */
export class CompanyListFilters {
  /**
   * These titles are in the same order as the panels that the page gives to DropDownView: address,
   * budget, style.
   */
  readonly dropDownController = new DropDownController(['公司地址', '預算', '風格']);
  readonly addresses = new DropDownChoices<string>();
  readonly budgets = new DropDownChoices<string>();
  readonly styles = new DropDownChoices<string>({
    max: 2,
    onLimitExceeded: () => showToast('最多選擇兩項'),
  });
  @observableRef accessor tags: readonly MenuItem[] = [];
  /** In the order in which they were chosen. */
  @observableRef accessor selectedTagIds: readonly string[] = [];
  /** What the companies are asked for with. */
  params: Readonly<Record<string, string>> = {};

  /**
   * A copy, so that choices don't overwrite the defaults in anything. It remembers all three
   * menus, because every advertising event names them together.
   */
  private readonly names = { ...anything };

  constructor(private readonly onChange: () => void) {}

  /**
   * The upper level of the addresses gives only group headings; their children are what can be
   * chosen. Params and the selected tags are left as they are.
   */
  fill({ address, budget, style, filterTags }: MenuData): void {
    this.addresses.setGroups(
      address.map(({ name, children }) => ({ text: name, items: children.map(toItem) })),
    );
    this.budgets.setItems(budget.map(toItem));
    this.styles.setItems(style.map(toItem));
    this.tags = filterTags;
  }

  onAddressDropDownsConfirm = (items: DropDownItem<string>[]): void => {
    // Nothing ticked and no region in the query means the list would stay the same, so the menu
    // just closes. If a region is set, the empty choice goes on to choose() and removes it.
    const changesNothing = !items.length && !this.params[questions.region];
    if (changesNothing) this.dropDownController.hide(chosenStatus(items));
    else this.choose('region', items, anything.region);
  };

  onBudgetDropDownItemChanged = (items: DropDownItem<string>[]): void => this.choose('budget', items);
  onStyleDropDownsConfirm = (items: DropDownItem<string>[]): void => this.choose('style', items);

  onTagSelected({ id }: MenuItem): void {
    // Taking the id out tells whether it was selected: with 3 selected, tapping 5 removes nothing
    // and gives 3,5; tapping 3 after that leaves 5.
    const others = this.selectedTagIds.filter((selected) => selected !== id);
    const isNew = others.length === this.selectedTagIds.length;
    this.selectedTagIds = isNew ? [...others, id] : others;
    // Goes through tags, not selectedTagIds, so the logged names keep the order of the page
    // whatever the order of the taps.
    const names = this.tags.filter((tag) => this.selectedTagIds.includes(tag.id)).map(({ name }) => name);
    FirebaseEventV2.companyListFilter('dv_element', `標籤篩選_${names.join('_')}`);
    this.answer('tags', this.selectedTagIds);
  }

  private choose(menu: MenuName, items: DropDownItem<string>[], nothing = ''): void {
    this.dropDownController.hide(chosenStatus(items));
    this.names[menu] = items.map(({ text }) => text).join('_') || nothing;
    // Read after the line above has stored the new name, so the event carries this choice along
    // with the latest ones of the other two menus.
    const { region, budget, style } = this.names;
    AdEvent.logEvent('VIEW_COMPANY', { REGION: region, BUDGET_INTERVAL: budget, STYLE: style });
    FirebaseEventV2.companyListFilter(`dv_${menu}`, this.names[menu]);
    this.answer(
      menu,
      items.map(({ data }) => data ?? ''),
    );
  }

  private answer(menu: keyof typeof questions, ids: readonly string[]): void {
    // Only this menu's parameter is dropped; the others carry over into the new object.
    const { [questions[menu]]: _, ...others } = this.params;
    // Ids 1 and 2 become 1,2. No ids, or a single empty one, give an empty string, and the
    // parameter is then left out.
    const answer = ids.join();
    this.params = answer ? { ...others, [questions[menu]]: answer } : others;
    // Has to come after params is set, since the callback reads it to ask for the list.
    this.onChange();
  }
}

/** 不限 takes the place of all others. */
const toItem = ({ id, name }: MenuItem): DropDownItem<string> => ({
  text: name,
  data: id,
  standsAlone: name.includes('不限') ? 'menu' : undefined,
});
