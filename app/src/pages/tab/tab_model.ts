import type { TabSubPageType, tabPages } from '../../ui/current_tab';

type TabPage = (typeof tabPages)[number] | 'DesignerPage';

export type TabItem = {
  type: TabSubPageType;
  page: TabPage;
  label: string;
  /** Names of its pictures. */
  icon: string;
  selectedIcon: string;
  /** What the statistics call a tap on it. */
  element: string;
};

const tab = (type: TabSubPageType, page: TabPage, label: string): TabItem => ({
  type,
  page,
  label,
  icon: `tabbar_${type.toLowerCase()}_default`,
  selectedIcon: `tabbar_${type.toLowerCase()}_selected`,
  element: `底部導航_${label}`,
});

const home = tab('Home', 'HomePage', '首頁');
const category = tab('Category', 'CategoryListPage', '學裝修');
const designer = tab('Designer', 'CompanyListPage', '找設計師');
const collection = tab('Collection', 'InspirationSetPage', '靈感集');
const mine = tab('Mine', 'UserPage', '我的');

export const userTabs = [home, category, designer, collection, mine];

/** Designers have no boards, and a centre of their own. */
export const designerTabs: TabItem[] = [home, category, designer, { ...mine, page: 'DesignerPage' }];

/** What the home tab turns into while its feed is scrolled far down. */
export const backToTop: TabItem = {
  ...home,
  label: '回頂部',
  icon: 'tabbar_home_top',
  selectedIcon: 'tabbar_home_top',
};

/** The name the boards' tab has on the coach mark, and after a designer has signed out. */
export const collectionNickname = '收藏夾';
