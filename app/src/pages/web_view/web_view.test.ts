/*
 * Checks where WebViewEntrance.jump sends an address, and what parseUrlConfig of the controller
 * reads from one. Page changes, toasts and the launcher are replaced by spies, so the tests judge
 * a link by the calls it causes while nothing really opens. The app bar tests need no spies: they
 * compare the model after each address.
 */
import { SpManager } from '@atrio/cache';
import { launcher } from '@atrio/plugins';
import { PageScope, routeManager, ToastManager } from '@atrio/toolkit';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { WebViewEntrance } from '../../actions/web_view_entrance';
import { WorksBrowserManager } from '../../actions/works_browser_manager';
import { WebViewController } from './web_view_controller';

const pushPage = vi.spyOn(routeManager, 'pushPage').mockResolvedValue(undefined);
const toast = vi.spyOn(ToastManager, 'show').mockReturnValue();
/**
 * Watched so that a refused link can be shown not to have left the app either.
 */
const outside = vi.spyOn(launcher, 'open').mockReturnValue(true);
// Forgets the calls but keeps the replaced behaviour. Without it, "exactly once" would count the
// calls of earlier cases, too.
beforeEach(() => vi.clearAllMocks());

const site = 'https://m.example.com';
/**
 * The same path has different results on the two sites: /theme/2 opens ThemeDetailPage here, but
 * WebViewPage on the other one.
 */
const ownSite = 'http://localhost';

describe('a link', () => {
  // Each row holds an address, the expected page and, if the page takes any, its arguments.
  // "http:evil.test/article/12" has no slashes after a scheme that equals the base's, so it
  // resolves as a relative path below localhost. The two nav parameters are put in front of the
  // "#", and an address that has nav_alpha already stays as it is.
  it.each([
    [
      `${ownSite}/article/12?a=1`,
      'ArticleDetailPage',
      { articleID: '12', articleDetailURL: `${ownSite}/article/12?a=1` },
    ],
    // Ours here, but another site's where it is shared as it stands.
    [
      'http:evil.test/article/12',
      'ArticleDetailPage',
      { articleID: '12', articleDetailURL: `${ownSite}/evil.test/article/12` },
    ],
    ['/article/12', 'ArticleDetailPage', { articleID: '12', articleDetailURL: '/article/12' }],
    // A magazine numbers its articles and works, too.
    [`${site}/article/12`, 'WebViewPage', { webViewUrl: `${site}/article/12` }],
    [`${site}/works/7`, 'WebViewPage', { webViewUrl: `${site}/works/7` }],
    [`${site}/?from=${ownSite}/works/7`, 'WebViewPage', { webViewUrl: `${site}/?from=${ownSite}/works/7` }],
    [`${ownSite}/theme/2`, 'ThemeDetailPage', { themeId: '2' }],
    [`${ownSite}/theme`, 'ThemeListPage'],
    [`${ownSite}/?page_type=700&page_id=3`, 'AggregationPage', { aggregationId: '3' }],
    [`${site}/theme/2`, 'WebViewPage', { webViewUrl: `${site}/theme/2` }],
    [`${site}/notice/250`, 'WebViewPage', { webViewUrl: `${site}/notice/250` }],
    [
      `${site}/decorationfrom`,
      'WebViewPage',
      { webViewUrl: `${site}/decorationfrom?nav_share=1&nav_alpha=1` },
    ],
    [
      `${site}/decorationfrom?a=1#b`,
      'WebViewPage',
      { webViewUrl: `${site}/decorationfrom?a=1&nav_share=1&nav_alpha=1#b` },
    ],
    [
      `${site}/decorationfrom?nav_alpha=1`,
      'WebViewPage',
      { webViewUrl: `${site}/decorationfrom?nav_alpha=1` },
    ],
  ] as const)('%s opens inside the app', (url, page, ...args) => {
    WebViewEntrance.jump(url);
    // The row for ThemeListPage has no third item, so there the call must have the page's name as
    // its single argument.
    expect(pushPage).toHaveBeenCalledExactlyOnceWith(page, ...args);
  });

  it('to a platform for testers is read below its own path', async () => {
    await SpManager.init();
    SpManager.setInt('Env', 2);
    WebViewEntrance.jump(`${ownSite}/debug/theme/2`);
    expect(pushPage).toHaveBeenCalledExactlyOnceWith('ThemeDetailPage', { themeId: '2' });
    // Clearing the spies does not touch stored values, so a setting left here would reach the
    // cases that follow.
    SpManager.remove('Env');
  });

  // Works take another way than the other pages: the id goes to WorksBrowserManager as a string,
  // not to pushPage.
  it('to a work opens it like all works', () => {
    const open = vi.spyOn(WorksBrowserManager, 'redirect').mockResolvedValue();
    WebViewEntrance.jump(`${ownSite}/works/7`);
    expect(open).toHaveBeenCalledExactlyOnceWith('7');
  });

  // An empty address has a message of its own. The others fail for different reasons: a scheme
  // that is not for pages, a missing host, and a host without a scheme.
  it.each([
    ['', '鏈接錯誤'],
    ['javascript:alert(1)', '鏈接跳轉失敗'],
    ['https://', '鏈接跳轉失敗'],
    ['m.example.com', '鏈接跳轉失敗'],
  ])('"%s" is refused', (url, text) => {
    WebViewEntrance.jump(url);
    expect(toast).toHaveBeenCalledExactlyOnceWith(text);
    expect([pushPage.mock.calls, outside.mock.calls]).toEqual([[], []]);
  });
});

describe('the app bar follows the address', () => {
  // One controller serves all rows. That works because parseUrlConfig sets each of the compared
  // fields anew for an address that is not empty.
  const page = new PageScope().make(() => new WebViewController());

  it.each([
    [`${site}/a`, `${site}/a?utm_source=android`, true, false],
    [`${site}/a?b=1#c`, `${site}/a?b=1&utm_source=android#c`, true, false],
    [`${site}/a?utm_source=line`, `${site}/a?utm_source=line`, true, false],
    [`${site}/ai-service.html?`, `${site}/ai-service.html?&utm_source=android`, false, false],
    [
      `${site}/a?nav_share=1&nav_alpha=1`,
      `${site}/a?nav_share=1&nav_alpha=1&utm_source=android`,
      false,
      true,
    ],
    ['about:blank', 'about:blank', true, false],
  ])('%s', (url, pageUrl, showShare, isTransparentBar) => {
    page.parseUrlConfig(url);
    const appBarOpacity = isTransparentBar ? 0 : 1;
    expect(page.model).toMatchObject({ pageUrl, showShare, isTransparentBar, appBarOpacity });
  });
});
