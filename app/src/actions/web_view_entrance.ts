import { logD } from '@atrio/log_wrapper';
import { routeManager, ToastManager } from '@atrio/toolkit';
import { appJump } from './app_jump_manager';
import { openLink } from './open_link';
import { readOwnLink } from './read_link';
import { WorksBrowserManager } from './works_browser_manager';

/** Opens links inside the app: those that stand for a page of the app there, all others on the web page. */
export const WebViewEntrance = {
  jump(url?: string): void {
    logD(`WebViewEntrance url: ${url}`);
    if (!url) return ToastManager.show('鏈接錯誤');
    if (WebViewEntrance.openNatively(url)) return;
    // Calls and letters are for other apps; what is no link at all is refused there.
    if (!/^https?:/i.test(url) || !URL.canParse(url)) return void openLink(url);
    void routeManager.pushPage('WebViewPage', {
      webViewUrl: WebViewEntrance.isQuotationUrl(url) ? bare(url) : url,
    });
  },

  /** Opens an article, a work or what our own web site shares; false for any other address. */
  openNatively(url: string): boolean {
    const jump = readOwnLink(url);
    if (WebViewEntrance.isArticleUrl(url)) {
      const articleID = WebViewEntrance.parseArticleId(url);
      void routeManager.pushPage('ArticleDetailPage', { articleID, articleDetailURL: url });
    } else if (WebViewEntrance.isWorksUrl(url)) {
      void WorksBrowserManager.redirect(WebViewEntrance.parseWorksId(url));
    } else if (jump) appJump(jump);
    else return false;
    return true;
  },

  isArticleUrl: (url: string): boolean => url.includes('article/'),
  parseArticleId: (url: string): string => /article\/(\d*)/.exec(url)?.[1] ?? '',
  isWorksUrl: (url: string): boolean => url.includes('works/'),
  parseWorksId: (url: string): string => /works\/(\d*)/.exec(url)?.[1] ?? '',
  isQuotationUrl: (url: string): boolean => URL.canParse(url) && new URL(url).pathname === '/decorationfrom',
};

/** The quotation form brings a header picture of its own: it wants a clear app bar, and isn't for sharing. */
const bare = (url: string) => (url.includes('nav_alpha=1') ? url : addQuery(url, 'nav_share=1&nav_alpha=1'));

/** Adds to an address's query, which ends at a "#". */
export function addQuery(url: string, query: string): string {
  const [address, ...anchor] = url.split(/(?=#)/);
  return `${address}${address.includes('?') ? '&' : '?'}${query}${anchor.join('')}`;
}
