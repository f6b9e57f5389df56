export type UserMenuKey = 'history' | 'reviews' | 'feedback' | 'service' | 'settings';

type UserMenuItem = {
  title: string;
  icon: string;
  isForMembers?: boolean;
  /** Its name in the statistics, where that isn't the title. */
  element?: string;
};

/** Where the user centre leads. */
export const userMenu: Record<UserMenuKey, UserMenuItem> = {
  history: { title: '我看過的', icon: 'menu_history', isForMembers: true },
  reviews: { title: '我的評價', icon: 'menu_comment', isForMembers: true },
  feedback: { title: '意見反饋', icon: 'menu_feedback' },
  service: { title: '客戶服務', icon: 'menu_customer_service', element: '客服服務' },
  settings: { title: '設置', icon: 'menu_settings' },
};
