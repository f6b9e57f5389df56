// What goes on around the pages: statistics, links, push messages, the way to the background and back.
// The first screen doesn't wait for it.
import { logE } from '@atrio/log_wrapper';
import { keepOwnFiles, screenshot } from '@atrio/plugins';
import { routeManager } from '@atrio/toolkit';
import { bringHomesAlong } from './account/begin_session';
import { AppLinkManager } from './arrivals/app_link_manager';
import { applicationManager } from './arrivals/application_manager';
import { FirebaseMessageService } from './arrivals/firebase_message_service';
import { imManager } from './im/im_manager';
import { outbox } from './im/outbox';
import { serverConfigManager } from './platform_settings/server_config';
import { popupManager } from './popup/popup_manager';
import { ProxyHttpOverrides } from './settings/proxy_http_overrides';
import { ChannelStatistics } from './statistics/channel_statistics';
import { statisticsManager } from './statistics/statistics_manager';
import { loginManager } from './user/login_manager';

export { FirebaseMessageService, popupManager, statisticsManager };

export async function startBackgroundServices(): Promise<void> {
  ProxyHttpOverrides.configProxy();
  screenshot.appScreenshotCallback = statisticsManager.recordScreenshot;
  applicationManager.start();
  void keepOwnFiles().catch(logE);
  AppLinkManager.addHandler(() => !applicationManager.isLaunching);
  void ChannelStatistics.send();
  imManager.onConnect(() => void bringHomesAlong());
  imManager.followNetwork();
  void imManager.start();
  void outbox.restore();
  // Most taps lead to one of these: the first would wait for its code.
  void serverConfigManager.loadData();
  for (const page of ['WorksDetailPage', 'CompanyDetailsPage', 'ArticleDetailPage'])
    routeManager.preload(page).catch(() => undefined);

  await applicationManager.launched();
  void loginManager.left().then(AppLinkManager.openLaunchLink);
  await FirebaseMessageService.init();
}
