import { action, observable, observableShallow } from 'mobx';

/** What a title of the filter bar shows: a text, or the title itself without one. */
export type HeaderStatus = { isHighlighted: boolean; text?: string };

/** The state of a filter bar: which of its menus is open, and what each title shows. */
export class DropDownController {
  /** Index of the open menu. */
  @observable accessor openMenu: number | undefined;
  @observableShallow accessor statuses: HeaderStatus[];

  constructor(readonly titles: readonly string[]) {
    this.statuses = titles.map(() => ({ isHighlighted: false }));
  }

  get isExpanded() {
    return this.openMenu !== undefined;
  }

  show(menu: number) {
    this.openMenu = menu;
  }

  /** Closes the open menu, whose title shows `status` from now on; without one it stays as it was. */
  @action hide(status?: HeaderStatus) {
    if (status && this.openMenu !== undefined) this.statuses[this.openMenu] = status;
    this.openMenu = undefined;
  }

  toggle(menu: number) {
    if (this.openMenu === menu) this.hide();
    else this.show(menu);
  }
}
