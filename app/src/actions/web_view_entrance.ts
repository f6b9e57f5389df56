import { logD } from '@atrio/log_wrapper';
import { routeManager, ToastManager } from '@atrio/toolkit';
import { EnvConfig } from '../settings/env_config';
import { isOwnSite } from '../settings/own_sites';
import { appJump } from './app_jump_manager';
import { openLink } from './open_link';
import { readLink, readOwnLink } from './read_link';
import { WorksBrowserManager } from './works_browser_manager';

/** Opens links inside the app: those that stand for a page of the app there, all others on the web page. */
export const WebViewEntrance = {
  jump(url?: string, isInOwnText = false): void {
    logD(`WebViewEntrance url: ${url}`);
    if (!url) return ToastManager.show('鏈接錯誤');
    if (WebViewEntrance.openNatively(url, isInOwnText)) return;
    // Calls and letters are for other apps; what is no link at all is refused there.
    if (!/^https?:/i.test(url) || !URL.canParse(url)) return void openLink(url);
    void routeManager.pushPage('WebViewPage', {
      webViewUrl: WebViewEntrance.isQuotationUrl(url) ? bare(url) : url,
    });
  },

  /** Opens what an address of our own web site says in its query, or else by its path; false for any other address. */
  openNatively(address: string, isInOwnText = false): boolean {
    const url = URL.parse(address, EnvConfig.mHost); // those without a site are meant for ours
    if (!url || !isOwnSite(url.origin)) return false;
    const told = readLink(url.href, isInOwnText);
    const [, kind, id] = (!told && /\/(article|works)\/(\d+)/.exec(url.pathname)) || [];
    const jump = told ?? readOwnLink(url.href);
    if (kind === 'article') {
      // It is shared: as it stands, "http:other.site/article/1" would lead there.
      const articleDetailURL = URL.canParse(address) ? url.href : address;
      void routeManager.pushPage('ArticleDetailPage', { articleID: id, articleDetailURL });
    } else if (kind === 'works') void WorksBrowserManager.redirect(id);
    else if (jump) appJump(jump);
    else return false;
    return true;
  },

  isQuotationUrl: (url: string): boolean =>
    URL.canParse(url) && new URL(url).pathname.endsWith('/decorationfrom'),
};

/** The quotation form brings a header picture of its own: it wants a clear app bar, and isn't for sharing. */
const bare = (url: string) => (url.includes('nav_alpha=1') ? url : addQuery(url, 'nav_share=1&nav_alpha=1'));

/** Adds to an address's query, which ends at a "#". */
export function addQuery(url: string, query: string): string {
  const [address, ...anchor] = url.split(/(?=#)/);
  return `${address}${address.includes('?') ? '&' : '?'}${query}${anchor.join('')}`;
}
