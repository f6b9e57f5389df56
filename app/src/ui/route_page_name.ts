import type { PageName } from '@atrio/toolkit';

/**
 * Pages that stand inside another one: tabs of the tab frame and of the message centre, what the company page
 * shows for the platform's own accounts, and what a sheet holds.
 */
export type TabName =
  | 'HomePage'
  | 'CategoryListPage'
  | 'CompanyListPage'
  | 'InspirationSetPage'
  | 'UserPage'
  | 'DesignerPage'
  | 'MessageActionPage'
  | 'MessagePusherPage'
  | 'ChatListPage'
  | 'ConsultListPage'
  | 'NotificationListPage'
  | 'CompanyAtrioPage'
  | 'CompanyHomePage'
  | 'CompanyReviewsPage'
  | 'ConsultDialogPage';

/** Every place that has a name: statistics and popups tell them apart by it. */
export type RoutePageName = PageName | TabName;
