/*
 * Runs the real `routeOptions` through the toolkit's route manager and checks what they send out:
 * screen views, popups, banner switches and screen turns. Pages render nothing, time is faked and
 * the outgoing calls are spied on. The tests share one route stack with `TabPage` at its bottom,
 * and `beforeEach` takes it back there.
 */
import { analytics, screenOrientation } from '@atrio/plugins';
import { layers, loadManager, type Opening, type PageName, routeManager } from '@atrio/toolkit';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { shellServices } from '../actions/shell_services';
import { eventSource } from '../statistics/event_source';
import { type NotificationEvents, notificationManager } from '../ui/notification';
import { routeOptions } from './route_options';

/**
 * Emptied through `length`, never replaced, since the listeners below keep pushing to this same
 * array.
 */
const told: unknown[] = [];
const events: (keyof NotificationEvents)[] = ['HomeBannerCarouselSwitch', 'ThemeBannerSwitch'];
for (const name of events) notificationManager.add(name, 'test', (value) => told.push([name, value]));
const logEvent = vi.spyOn(analytics, 'logEvent').mockReturnValue();
const showPopups = vi.spyOn(shellServices, 'showPopups').mockReturnValue();

// Has to come before the first page is pushed, or the 300 ms wait for its popups would run on the
// real clock.
vi.useFakeTimers();
afterAll(() => vi.useRealTimers());
routeManager.init({ loadPage: async () => () => null, options: routeOptions, rootPageName: 'TabPage' });
void routeManager.pushPage('TabPage');

/**
 * The promise is dropped: the tests rely on the options being told during the call itself, not
 * once the page has loaded.
 */
function push<Name extends PageName>(name: Name, ...opening: Opening<Name>) {
  void routeManager.pushPage(name, ...opening);
}
const panorama = { panoramic_url: '', panoramic_work_id: '7' };
// The order matters. Popping sends banner switches and starts popup timers, so the timers run out
// next, and only then are the recorded calls and `told` emptied.
beforeEach(() => {
  routeManager.pop('TabPage');
  vi.runAllTimers();
  vi.clearAllMocks();
  told.length = 0;
});

// Index 3 gives `ConsultListPage` and no index falls back to 1, `MessagePusherPage`. The sheet and
// the loading dialog must add no fourth call.
it('names the screen and the resource that events are counted for', () => {
  push('ArticleDetailPage', { articleID: '7' });
  push('MessageMainPage', { messageIndex: 3 });
  push('MessageMainPage');
  layers.show(() => null, { kind: 'sheet' });
  loadManager.show();
  expect(logEvent.mock.calls).toEqual([
    [
      'screen_view',
      { screen_name: '文章詳情頁', screen_class: 'ArticleDetailPage', source_type: '文章', source_id: '7' },
    ],
    ['screen_view', { screen_name: '消息管理_私訊', screen_class: 'ConsultListPage' }],
    ['screen_view', { screen_name: '消息管理_推播', screen_class: 'MessagePusherPage' }],
  ]);
});

it('counts for the work that a page of pictures has gone on to, also after coming back to it', () => {
  push('PictureDetailPage', { imageListData: [], imagePageViewIndex: 0 });
  Object.assign(eventSource, { type: '作品', id: '8' });
  loadManager.show();
  expect(eventSource).toEqual({ type: '作品', id: '8' });
  push('CompanyDetailsPage', { companyID: '3' });
  expect(eventSource).toEqual({ type: '公司', id: '3' });
  routeManager.currentRoute?.close();
  expect(eventSource).toEqual({ type: '作品', id: '8' });
});

// The company's popups are due at 300 ms and the article's at 599, as it is pushed at 299. Closing
// the article asks for location 301 again, the company's, but with the article as subject.
it('asks for the popups of the page in front, about the page that came or went', () => {
  push('CompanyDetailsPage', { companyID: '3' });
  vi.advanceTimersByTime(299);
  expect(showPopups).not.toHaveBeenCalled();
  push('ArticleDetailPage', { articleID: '7' });
  vi.advanceTimersByTime(300);
  routeManager.currentRoute?.close();
  vi.advanceTimersByTime(300);
  const extra = (name: string, sourceId: string) => ({
    type: `before_quoted_price_${name}_detail_popbox`,
    sourceType: name,
    sourceId,
  });
  expect(showPopups.mock.calls).toEqual([
    [301, { didPop: false, extra: extra('company', '3') }],
    [405, { didPop: false, extra: extra('article', '7') }],
    [301, { didPop: true, extra: extra('article', '7') }],
  ]);
});

// The browser is passed over because it isn't opaque, the panorama because of its name.
// `mockClear` first drops the call that opening the work itself made.
it('asks for none when somebody has only looked at the pictures of a page', () => {
  push('WorksDetailPage', { worksId: '7' });
  vi.advanceTimersByTime(300);
  showPopups.mockClear();
  push('WorksBrowserSinglePage', { worksId: '7' }, { type: 'fade', isOpaque: false });
  routeManager.currentRoute?.close();
  push('PanoramicDetailPage', panorama);
  routeManager.currentRoute?.close();
  vi.advanceTimersByTime(300);
  expect(showPopups).not.toHaveBeenCalled();
});

it('rests what is covered, and wakes it when it is back', () => {
  push('ThemeListPage');
  push('CompanyDetailsPage', { companyID: '3' });
  push('SearchPage');
  vi.advanceTimersByTime(500);
  routeManager.pop('TabPage');
  expect(told).toEqual([
    ['ThemeBannerSwitch', false],
    ['ThemeBannerSwitch', true],
    ['HomeBannerCarouselSwitch', true],
  ]);
});

// Opening the sheet has already sent `false`, which is emptied from `told`. A `true` on closing it
// would start the banner beneath the article.
it('leaves a covered page covered when a sheet between it and the top one closes', () => {
  push('ThemeListPage');
  const sheet = layers.show(() => null, { kind: 'sheet' });
  push('ArticleDetailPage', { articleID: '7' });
  vi.advanceTimersByTime(500);
  told.length = 0;
  sheet.close();
  expect(told).toEqual([]);
});

// In turn: panorama opened, covered by the work, uncovered, closed.
it('lets only a panorama be turned on its side', () => {
  const turns: string[] = [];
  vi.spyOn(screenOrientation, 'allowAll').mockImplementation(() => void turns.push('all'));
  vi.spyOn(screenOrientation, 'keepPortrait').mockImplementation(() => void turns.push('portrait'));
  push('PanoramicDetailPage', panorama);
  push('WorksDetailPage', { worksId: '7' });
  routeManager.currentRoute?.close();
  routeManager.currentRoute?.close();
  expect(turns).toEqual(['all', 'portrait', 'all', 'portrait']);
});
