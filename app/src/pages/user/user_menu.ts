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
  { title: '我看過的', icon: 'menu_history', page: 'HistoryPage', isForMembers: true },
  { title: '我的評價', icon: 'menu_comment', page: 'MyCompanyCommentPage', isForMembers: true },
  { title: '意見反饋', icon: 'menu_feedback', page: 'FeedbackPage' },
  { title: '客戶服務', icon: 'menu_customer_service', element: '客服服務' },
  { title: '設置', icon: 'menu_settings', page: 'SettingPage' },
];
