import { strict } from '@atrio/network';
import { testShortLinkHost } from '@atrio/platform/test_settings';
import { appLinks } from '@atrio/plugins';
import { appJump } from '../actions/app_jump_manager';
import { isOnHost } from '../actions/open_link';
import { readLink } from '../actions/read_link';
import { formClient } from '../network';
import { statisticsVisit } from '../statistics/statistics_visit';
import { applicationManager } from './application_manager';

declare global {
  interface ImportMetaEnv {
    /** Links on this host are short ones, which the platform expands. */
    readonly VITE_SHORT_LINK_HOST?: string;
  }
}

const shortLinkHost = import.meta.env.VITE_SHORT_LINK_HOST || testShortLinkHost;

/** Opens the page that a link describes in its query. Any host will do: nothing is fetched from there. */
export const AppLinkManager = {
  addHandler(): void {
    void appLinks.addEventHandler((link) => {
      if (!applicationManager.isLaunching) void AppLinkManager.analysisUrl(link);
    });
  },

  async openLaunchLink(): Promise<void> {
    await AppLinkManager.analysisUrl(await appLinks.takeLaunchLink());
  },

  async analysisUrl(link: string): Promise<void> {
    const address = decodeWhole(link);
    if (!isOnHost(address, shortLinkHost)) return AppLinkManager.analysisLongUrl(address);
    const { long_url } = await formClient.post('v1/short_url_expand', { params: { url: address } });
    AppLinkManager.analysisLongUrl(strict.text(long_url));
  },

  analysisLongUrl(link: string): void {
    const jump = readLink(link);
    if (!jump) return;
    statisticsVisit.fromLink = true;
    appJump(jump);
  },
};

/** Some apps hand on a link with the whole of it encoded, "://" included. */
function decodeWhole(link: string): string {
  try {
    return /^[a-z]+%(25)*3a/i.test(link) ? decodeWhole(decodeURIComponent(link)) : link;
  } catch {
    return '';
  }
}
