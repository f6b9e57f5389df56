/*
 * Feeds `appJump` with what the platform may send and looks at the real `routeManager` for the
 * outcome: the names of the routes and the arguments of the top one. Tab changes are caught by a
 * listener for 'TabIndexSwitch', and toasts by a spy. The route stack, the tab list and the toast
 * calls are shared, so they are reset before each test.
 */
import { SpManager } from '@atrio/cache';
import { type PageName, routeManager, ToastManager } from '@atrio/toolkit';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { AppJumpModel } from '../models/app_jump_model';
import { notificationManager } from '../ui/notification';
import { appJump } from './app_jump_manager';
import { shellServices } from './shell_services';

const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
const selectedTabs: number[] = [];

beforeAll(async () => {
  await SpManager.init();
  routeManager.init({ loadPage: async () => () => null, options: [], rootPageName: 'TabPage' });
  void routeManager.pushPage('TabPage');
  notificationManager.add('TabIndexSwitch', 'test', (index) => selectedTabs.push(index));
});
beforeEach(() => {
  // Goes back to the root page, so that a test starts with a single route.
  routeManager.pop('TabPage');
  toast.mockClear();
  selectedTabs.length = 0;
});

/**
 * Fills the fields of many codes at once, so a row also proves that its code passes on only what
 * its own page takes.
 */
const target = {
  page_id: '7',
  type: 'work',
  jump_url: 'https://home.tw/7',
  video_id: 'yt',
  img_url: 'a.svg',
  keyword: '%E5%8C%97%E6%AD%90',
  searchTabIndex: '2',
  sourceId: '9',
  strategy_name: 's',
  is_open_message: 1,
};

// Some arguments are converted on the way: 'work' becomes 'works' for comments, the keyword is
// decoded, and '2' becomes the number 2. Code 401 has no case of its own, so its link opens as a
// web page.
it.each<[number, PageName, object]>([
  [200, 'WorksListPage', {}],
  [203, 'VideoListPage', {}],
  [204, 'VideoDetailPage', { videoId: '7', youtubeVideoId: 'yt', strategyName: 's' }],
  [205, 'PanoramicListPage', {}],
  [206, 'ImageBrowserWithDefaultBar', { imageUrls: ['a.svg'], imagePageViewIndex: 0 }],
  [301, 'CompanyDetailsPage', { companyID: '7' }],
  [302, 'ConsultPage', { designId: '7', fromType: 'work', subType: '', worksId: '9' }],
  [403, 'ThemeDetailPage', { themeId: '7' }],
  [404, 'ThemeListPage', {}],
  [405, 'ArticleDetailPage', { articleID: '7', articleDetailURL: 'https://home.tw/7', strategyName: 's' }],
  [410, 'StrategyPage', {}],
  [500, 'MessageMainPage', { messageIndex: 0 }],
  [501, 'CommentListPage', { comment_resources_id: '7', comment_resources_type: 'works' }],
  [503, 'MessageMainPage', { messageIndex: 2 }],
  [600, 'MessageMainPage', { messageIndex: 4 }],
  [700, 'AggregationPage', { aggregationId: '7' }],
  [701, 'GuessPage', {}],
  [800, 'WebViewPage', { webViewUrl: 'https://home.tw/7' }],
  [1000, 'SearchPage', { searchKeyword: '北歐', searchIndex: 2 }],
  [1101, 'MessageMainPage', { messageIndex: 3 }],
  [401, 'WebViewPage', { webViewUrl: 'https://home.tw/7' }],
])('%i opens %s', (page_type, name, args) => {
  appJump(new AppJumpModel({ ...target, page_type }));
  expect(routeManager.routes.map((route) => route.name)).toEqual(['TabPage', name]);
  expect(routeManager.currentRoute?.arguments).toEqual(args);
});

it.each([
  [100, 0],
  [300, 2],
  [900, 3],
])('%i goes back to tab %i', (page_type, index) => {
  // A page on top of the root makes the way back visible: two routes must become one.
  void routeManager.pushPage('SearchPage');
  appJump(new AppJumpModel({ page_type }));
  expect(routeManager.routes).toHaveLength(1);
  expect(selectedTabs).toEqual([index]);
});

// The first four end silently: no picture, two codes that do nothing, no company id. The others
// say why in a toast. The last one does have a link, but not one to a web page, and is turned
// down.
it.each([
  [{ page_type: 206 }, []],
  [{ page_type: 400 }, []],
  [{ page_type: 1001 }, []],
  [{ page_type: 301 }, []],
  [{ page_type: 302 }, ['暫不支援諮詢服務']],
  [{ page_type: 800 }, ['鏈接錯誤']],
  [{ page_type: 401 }, ['抱歉，當前版本不支援該功能，請升級至最新版本嘗試']],
  [{ page_type: 401, jump_url: 'javascript:alert(1)' }, ['鏈接跳轉失敗']],
])('%j opens nothing', (json, toasts) => {
  appJump(new AppJumpModel(json));
  expect(routeManager.routes).toHaveLength(1);
  expect(toast.mock.calls.flat()).toEqual(toasts);
});

it('leads from company to company without piling them up', () => {
  for (const page_id of ['7', '8']) appJump(AppJumpModel.to(301, { page_id }));
  // Company 8 takes the place of company 7, which leaves the root and one company page.
  expect(routeManager.routes).toHaveLength(2);
  expect(routeManager.currentRoute?.arguments).toEqual({ companyID: '8' });
});

it('records the click once, whatever opens', () => {
  const record = vi.spyOn(shellServices, 'saveBehavior').mockReturnValue();
  appJump(new AppJumpModel({ event: { click: { event_action: 'click' } } }));
  // Without a jump nothing is recorded, so the one call comes from the jump before, although that
  // has no page to open.
  appJump();
  expect(record.mock.calls).toEqual([[expect.objectContaining({ event_action: 'click' })]]);
  record.mockRestore();
});

// The decoded '50%25 off' still looks encoded: decoding it once more on the way back from `toJson`
// would make it '50% off'.
it.each(['北歐', '50%25 off', '100%', 'a+b'])('is the same after it was stored: keyword %j', (keyword) => {
  const jump = new AppJumpModel({ ...target, keyword: encodeURIComponent(keyword) });
  expect(jump.keyword).toBe(keyword);
  expect(new AppJumpModel(jump.toJson())).toEqual(jump);
  // A bare '100%' isn't valid percent-encoding, on which `decodeURIComponent` throws. Such a
  // keyword stays as it came.
  expect(new AppJumpModel({ keyword: '100%' }).keyword).toBe('100%');
});
