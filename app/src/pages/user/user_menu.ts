export type UserMenuItem = {
  title: string;
  icon: string;
  /** Customer service is a web page. */
  page?: 'HistoryPage' | 'MyCompanyCommentPage' | 'FeedbackPage' | 'SettingPage';
  isForMembers?: boolean;
  /** Its name in the statistics, where that isn't the title. */
  element?: string;
};

/** Where the user centre leads. */
export const userMenu: UserMenuItem[] = [
  { title: '我看過的', icon: 'user/menu_history', page: 'HistoryPage', isForMembers: true },
  { title: '我的評價', icon: 'icon/icon_star_outline', page: 'MyCompanyCommentPage', isForMembers: true },
  { title: '意見反饋', icon: 'user/menu_feedback', page: 'FeedbackPage' },
  { title: '客戶服務', icon: 'home/home_icon_service', element: '客服服務' },
  { title: '設置', icon: 'user/menu_settings', page: 'SettingPage' },
];
