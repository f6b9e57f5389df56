import { observable } from 'mobx';

export type TabSubPageType = 'Home' | 'Category' | 'Designer' | 'Collection' | 'Mine';

/** The pages of the tab frame. Designers have a fourth of their own, and no fifth. */
export const tabPages = [
  'HomePage',
  'CategoryListPage',
  'CompanyListPage',
  'InspirationSetPage',
  'UserPage',
] as const;

class CurrentTab {
  /** Of the selected tab: its place among `tabPages`. */
  @observable accessor index = 0;
  /** Which coach mark lies over the tab frame. */
  @observable accessor coachMark: 1 | 2 | undefined;
}

export const currentTab = new CurrentTab();
