import { observable } from 'mobx';

export type TabSubPageType = 'Home' | 'Category' | 'Designer' | 'Collection' | 'Mine';

class CurrentTab {
  /** The tab frame's selected tab: 0 home, 1 learn-decoration, 2 find-designer, 3 boards or designer centre, 4 mine. */
  @observable accessor index = 0;
  /** Which coach mark lies over the tab frame. */
  @observable accessor coachMark: 1 | 2 | undefined;
}

export const currentTab = new CurrentTab();
