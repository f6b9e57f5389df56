import { action, observable, observableRef } from 'mobx';
import type { HeaderStatus } from './drop_down_controller';

export type DropDownItem<Data = unknown> = {
  text: string;
  data?: Data;
  /** For items such as 不限: it can't be ticked together with others of its group or of the whole menu. */
  standsAlone?: 'group' | 'menu';
  /** Shown in place of the text, where the item is a colour: any CSS colour. */
  color?: string;
};

/** A first-level row of a menu with two levels, and the items behind it. */
type DropDownGroup<Data = unknown> = { text: string; items: readonly DropDownItem<Data>[] };

type ChoicesOptions = {
  /** How many items may be ticked; with one, a tap replaces the choice. */
  max?: number;
  onLimitExceeded?: () => void;
};

/** What is ticked in a menu. Ticks that were not confirmed are dropped when the menu closes. */
export class DropDownChoices<Data = unknown> {
  @observableRef accessor groups: readonly DropDownGroup<Data>[] = [];
  @observableRef private accessor ticked: readonly DropDownItem<Data>[] = [];
  /** The group whose items are shown. */
  @observable accessor openGroup = 0;

  readonly max: number;
  private readonly onLimitExceeded?: () => void;
  private confirmed = { ticked: this.ticked, openGroup: 0 };

  constructor({ max = 1, onLimitExceeded }: ChoicesOptions = {}) {
    this.max = max;
    this.onLimitExceeded = onLimitExceeded;
  }

  /** Starts afresh with a list of items. */
  setItems(items: readonly DropDownItem<Data>[]) {
    this.setGroups([{ text: '', items }]);
  }

  @action setGroups(groups: readonly DropDownGroup<Data>[]) {
    this.groups = groups;
    this.openGroup = 0;
    this.reset();
    this.confirm();
  }

  get items(): DropDownItem<Data>[] {
    return this.groups.flatMap(({ items }) => items);
  }

  isTicked(item: DropDownItem<Data>) {
    return this.ticked.includes(item);
  }

  tap(item: DropDownItem<Data>) {
    const others = this.ticked.filter((one) => one !== item && !this.areRivals(one, item));
    const isDropped = this.max > 1 && !item.standsAlone && this.isTicked(item);
    if (isDropped) this.ticked = others;
    else if (others.length < this.max) this.ticked = [...others, item];
    else this.onLimitExceeded?.();
  }

  reset() {
    this.ticked = [];
  }

  /** Keeps the ticks and returns their items in the menu's order. */
  confirm(): DropDownItem<Data>[] {
    this.confirmed = { ticked: this.ticked, openGroup: this.openGroup };
    return this.items.filter((item) => this.isTicked(item));
  }

  @action restore() {
    Object.assign(this, this.confirmed);
  }

  private areRivals(one: DropDownItem<Data>, other: DropDownItem<Data>) {
    if (this.max === 1 || one.standsAlone === 'menu' || other.standsAlone === 'menu') return true;
    const isGroupsOwn = one.standsAlone === 'group' || other.standsAlone === 'group';
    return isGroupsOwn && this.groups.some(({ items }) => items.includes(one) && items.includes(other));
  }
}

/** The status of a title that names what was chosen. */
export const chosenStatus = (items: readonly DropDownItem[]): HeaderStatus => ({
  isHighlighted: items.length > 0,
  text: items.map(({ text }) => text).join('/'),
});
