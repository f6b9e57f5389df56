import type { TabSubPageType } from '../../ui/current_tab';
import type { TabName } from '../../ui/route_page_name';

export type TabItem = {
  type: TabSubPageType;
  page: TabName;
  label: string;
  /** Names of its pictures. */
  icon: string;
  selectedIcon: string;
  /** Where the platform places its popups; none for the designer centre. */
  popupLocation?: number;
  /** What the statistics call a tap on it. */
  element: string;
};

const icons = (name: string) => ({
  icon: `tabbar_${name}_default`,
  selectedIcon: `tabbar_${name}_selected`,
});

const home: TabItem = {
  type: 'Home',
  page: 'HomePage',
  label: '首頁',
  ...icons('home'),
  popupLocation: 100,
  element: '底部導航_首頁',
};
const category: TabItem = {
  type: 'Category',
  page: 'CategoryListPage',
  label: '學裝修',
  ...icons('category'),
  popupLocation: 1102,
  element: '底部導航_學裝修',
};
const designer: TabItem = {
  type: 'Designer',
  page: 'CompanyListPage',
  label: '找設計師',
  ...icons('designer'),
  popupLocation: 1001,
  element: '底部導航_找設計師',
};
const collection: TabItem = {
  type: 'Collection',
  page: 'InspirationSetPage',
  label: '靈感集',
  ...icons('collection'),
  popupLocation: 1104,
  element: '底部導航_靈感集',
};
const mine: TabItem = {
  type: 'Mine',
  page: 'UserPage',
  label: '我的',
  ...icons('mine'),
  popupLocation: 502,
  element: '底部導航_我的',
};

export const userTabs = [home, category, designer, collection, mine];

/** Designers have no boards, and a centre of their own. */
export const designerTabs: TabItem[] = [
  home,
  category,
  designer,
  { ...mine, page: 'DesignerPage', popupLocation: undefined },
];

/** What the home tab turns into while its feed is scrolled far down. */
export const backToTop: TabItem = {
  ...home,
  label: '回頂部',
  icon: 'tabbar_home_top',
  selectedIcon: 'tabbar_home_top',
};

/** The name the boards' tab has on the coach mark, and after a designer has signed out. */
export const collectionNickname = '收藏夾';
