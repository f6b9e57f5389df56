// The side effects of navigation. They are told in the order of `routeOptions`, after each change.

import { clock } from '@atrio/basics';
import { crashReports, screenOrientation } from '@atrio/plugins';
import { BaseRouteOption, type Route } from '@atrio/toolkit';
import { type QuotationSource, shellServices } from '../actions/shell_services';
import { eventSource } from '../statistics/event_source';
import { FirebaseEvent } from '../statistics/firebase_event';
import { currentTab } from '../ui/current_tab';
import { notificationManager } from '../ui/notification';
import { isOneOf, messagePages, type ResourceKind, recordOf, resourceOf } from '../ui/page_records';

/** Screen views, and the resource that later events are counted for. Dialogs and sheets are no screens. */
class FirebaseEventRouteOption extends BaseRouteOption {
  /** What was shown by what is covered now: some pages go on to another work while they are open. */
  private readonly covered = new WeakMap<Route, typeof eventSource>();

  override didPush(route: Route, previous?: Route) {
    if (previous) this.covered.set(previous, { ...eventSource });
    if (!route.name || route.name === 'LoadingDialog') return;
    this.setSource(route);
    FirebaseEvent.logScreenView(this.screenOf(route.name, route));
  }

  override didPop(_route: Route, previous?: Route) {
    if (previous) Object.assign(eventSource, this.covered.get(previous));
  }

  override didReplace(route: Route) {
    this.setSource(route);
    if (route.name) FirebaseEvent.logScreenView(route.name);
  }

  private setSource(route: Route) {
    // A page of pictures goes on with its opener's until it says which work it shows.
    if (!route.name || isOneOf(route, 'PictureDetailPage')) return;
    const { kind, id } = resourceOf(route);
    const type = kind && sourceTypes[kind];
    Object.assign(eventSource, type ? { type, id } : { type: '', id: '' });
  }

  /** The message centre counts as the tab it opens with. */
  private screenOf(name: string, { arguments: { messageIndex = 1 } }: Route): string {
    if (name !== 'MessageMainPage') return name;
    return messagePages[messageIndex as number] ?? name;
  }
}

const sourceTypes: Partial<Record<ResourceKind, string>> = {
  video: '影音',
  article: '文章',
  company: '公司',
  work: '作品',
};

/** The platform's popups of the page that comes to the front. */
class PopupBoxRouteOption extends BaseRouteOption {
  override didPush(route: Route) {
    this.showPopups(route, route, false);
  }

  /** Who looks at the pictures of a page hasn't left it. */
  override didPop(route: Route, previous?: Route) {
    const showedPictures = !route.isOpaque || isOneOf(route, 'PanoramicDetailPage');
    if (route.name && !showedPictures) this.showPopups(previous, route, true);
  }

  private showPopups(front: Route | undefined, subject: Route, didPop: boolean) {
    clock.after(300, () => {
      const { location } = recordOf(front?.name);
      if (location) shellServices.showPopups(location, { didPop, extra: extraOf(subject) });
    });
  }
}

/** For a popup in which one asks what a home like this may cost. */
function extraOf(route: Route): QuotationSource {
  if (!isOneOf(route, 'ArticleDetailPage', 'CompanyDetailsPage', 'WorksDetailPage')) return {};
  const { kind, id } = resourceOf(route);
  return { type: `before_quoted_price_${kind}_detail_popbox`, sourceType: kind, sourceId: id };
}

/** Only a panorama may be turned on its side. */
class OrientationRouteOption extends BaseRouteOption {
  override didPush(route: Route, previous?: Route) {
    if (isOneOf(route, 'PanoramicDetailPage')) screenOrientation.allowAll();
    if (isOneOf(previous, 'PanoramicDetailPage')) screenOrientation.keepPortrait();
  }

  override didPop(route: Route, previous?: Route) {
    if (isOneOf(route, 'PanoramicDetailPage')) screenOrientation.keepPortrait();
    if (isOneOf(previous, 'PanoramicDetailPage')) screenOrientation.allowAll();
  }
}

/** Runs the home banners only while one sees them, and counts visits of the main lists. */
class HomePageRouteOption extends BaseRouteOption {
  override didPop(route: Route, previous?: Route) {
    this.switchBanner(route, false);
    this.switchBanner(previous, true);
  }

  override didReplace(route: Route, old?: Route) {
    this.countVisit(route);
    this.switchBanner(route, true);
    this.switchBanner(old, false);
  }

  private switchBanner(route: Route | undefined, isOn: boolean) {
    if (isOneOf(route, 'TabPage') && currentTab.index === 0) {
      notificationManager.send('HomeBannerCarouselSwitch', isOn);
    }
  }

  private countVisit(route: Route) {
    if (isOneOf(route, 'TabPage')) {
      if (currentTab.index === 0) FirebaseEvent.add('SYFWCS');
      if (currentTab.index === 1) FirebaseEvent.add('TLFWCS');
    }
    if (isOneOf(route, 'VideoListPage')) FirebaseEvent.add('YLFWCS');
    if (isOneOf(route, 'CompanyListPage')) FirebaseEvent.add('SLFWCS');
    if (isOneOf(route, 'VideoDetailPage')) FirebaseEvent.add('YXFWCS');
  }
}

/** Visits and reading time of resource pages. */
class ResourceVisitOption extends BaseRouteOption {
  override didPush(route: Route) {
    shellServices.visit(route);
    shellServices.followReading();
  }

  override didPop(route: Route) {
    if (isOneOf(route, 'VideoDetailPage', 'ArticleDetailPage', 'CompanyDetailsPage')) {
      shellServices.leavePushedPage();
    }
    shellServices.followReading();
  }

  override didReplace(route: Route) {
    this.didPush(route);
  }
}

/** Runs the theme list's banner only while one sees it. */
class ThemeBannerOption extends BaseRouteOption {
  override didPush(_route: Route, previous?: Route) {
    if (isOneOf(previous, 'ThemeListPage')) notificationManager.send('ThemeBannerSwitch', false);
  }

  override didPop(_route: Route, previous?: Route) {
    if (isOneOf(previous, 'ThemeListPage')) notificationManager.send('ThemeBannerSwitch', true);
  }
}

/** The way that led to a crash, for whoever reads its report. */
class CrashReportOption extends BaseRouteOption {
  override didPush(route: Route) {
    crashReports.addBreadcrumb(`Opened ${route.name ?? 'a dialog'}`);
  }

  override didPop(route: Route) {
    crashReports.addBreadcrumb(`Closed ${route.name ?? 'a dialog'}`);
  }

  override didReplace(route: Route) {
    this.didPush(route);
  }
}

export const routeOptions: readonly BaseRouteOption[] = [
  new FirebaseEventRouteOption(),
  new PopupBoxRouteOption(),
  new OrientationRouteOption(),
  new HomePageRouteOption(),
  new ResourceVisitOption(),
  new ThemeBannerOption(),
  new CrashReportOption(),
];
