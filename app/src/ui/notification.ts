import { NotificationManager } from '@atrio/basics';
import type { TabSubPageType } from './current_tab';

/** The events that travel on the app's bus, each with its argument. */
export interface NotificationEvents {
  AppLifecycle_resumed: undefined;
  AppLifecycle_inactive: undefined;
  AppLifecycle_paused: undefined;
  AppLifecycle_detached: undefined;
  /** False while a page covers the company's details. */
  CompanyImTips: boolean;
  /** Whether the home tab is what one sees, so that its banners may run. */
  HomeBannerCarouselSwitch: boolean;
  /** The page that is now on top. */
  RoutePageChange: string | undefined;
  /** The tab to select; kept while the tab frame is on its way. */
  TabIndexSwitch: number;
  /** Whether a page lies over the tab frame. */
  TabPageCover: boolean;
  /** A tab has come to the front and may refresh what it shows. */
  TabSelected: TabSubPageType;
  /** The home feed is to scroll back to its top. */
  HomeBackTop: undefined;
  /** How far the home feed is scrolled, in pixels. */
  TabSubPageSlide: number;
  /** False while a page covers the theme list. */
  ThemeBannerSwitch: boolean;
  /** True after a sign-in, false after a sign-out; also sent when a profile of a home was saved. */
  UserLoginState: boolean;
}

export const notificationManager = new NotificationManager<NotificationEvents>(['TabIndexSwitch']);
