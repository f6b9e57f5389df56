import { NotificationManager } from '@atrio/basics';
import type { TabSubPageType } from './current_tab';

/** The events that travel on the app's bus, each with its argument. */
export interface NotificationEvents {
  /** Whether the home tab is what one sees, so that its banners may run. */
  HomeBannerCarouselSwitch: boolean;
  /** The tab to select; kept while the tab frame is on its way. */
  TabIndexSwitch: number;
  /** A tab has come to the front and may refresh what it shows. */
  TabSelected: TabSubPageType;
  /** The home feed is to scroll back to its top. */
  HomeBackTop: undefined;
  /** How far the home feed is scrolled, in pixels. */
  TabSubPageSlide: number;
  /** The company has published, changed or deleted a post. */
  OwnPostsChanged: undefined;
  /** False while a page covers the theme list. */
  ThemeBannerSwitch: boolean;
}

export const notificationManager = new NotificationManager<NotificationEvents>(['TabIndexSwitch']);
