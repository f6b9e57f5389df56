import { strict } from '@atrio/network';
import { testShortLinkHost } from '@atrio/platform/test_settings';
import { appLinks } from '@atrio/plugins';
import { appJump } from '../actions/app_jump_manager';
import { isOnHost } from '../actions/open_link';
import { readLink, readOwnLink } from '../actions/read_link';
import { WebViewEntrance } from '../actions/web_view_entrance';
import { formClient, quietly } from '../network';
import { isOwnSite } from '../settings/own_sites';
import { statisticsVisit } from '../statistics/statistics_visit';

declare global {
  interface ImportMetaEnv {
    /** Links on this host are short ones, which the platform expands. */
    readonly VITE_SHORT_LINK_HOST?: string;
  }
}

const shortLinkHost = import.meta.env.VITE_SHORT_LINK_HOST || testShortLinkHost;

/**
 * Opens the page that a link describes in its query, on any host: nothing is fetched from there. What people share
 * are addresses of our own web site, which say it by their path.
 */
export const AppLinkManager = {
  /** For the links that come while the app runs and `mayOpen` them. */
  addHandler(mayOpen: () => boolean): void {
    void appLinks.addEventHandler((link) => {
      if (mayOpen() && !AppLinkManager.analysisUrl(link)) showBeside(link);
    });
  },

  /** Whether the link that started the app, if there was one, has opened its page. */
  async openLaunchLink(): Promise<boolean> {
    return AppLinkManager.analysisUrl(await appLinks.takeLaunchLink());
  },

  /** Whether it has opened a page. A short link does so once the platform has said where it leads. */
  analysisUrl(link: string): boolean {
    const address = decodeWhole(link);
    if (!isOnHost(address, shortLinkHost)) return AppLinkManager.analysisLongUrl(address);
    void openShortLink(address);
    return false;
  },

  analysisLongUrl(link: string): boolean {
    const jump = readLink(link) ?? readOwnLink(link);
    if (!jump) return false;
    statisticsVisit.fromLink = true;
    appJump(jump);
    return true;
  },
};

async function openShortLink(url: string): Promise<void> {
  const call = { params: { url }, options: { isRepeatable: true } };
  const reply = await quietly(formClient.post('v1/short_url_expand', call));
  AppLinkManager.analysisLongUrl(strict.text(reply?.long_url));
}

/** An installed app is also given the links to the web pages and photos of its own site: no browser opens them then. */
function showBeside(link: string): void {
  const { origin, pathname = '' } = URL.parse(link) ?? {};
  if (origin && isOwnSite(origin) && pathname !== location.pathname) WebViewEntrance.jump(link);
}

/** Some apps hand on a link with the whole of it encoded, "://" included. */
function decodeWhole(link: string): string {
  try {
    return /^[a-z]+%(25)*3a/i.test(link) ? decodeWhole(decodeURIComponent(link)) : link;
  } catch {
    return '';
  }
}
