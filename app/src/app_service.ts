import { DBManager, SpManager } from '@atrio/cache';
import { logE, logStackE, logWrapper } from '@atrio/log_wrapper';
import { maskSecrets } from '@atrio/network';
import { analytics, appInfo, crashReports, screenOrientation } from '@atrio/plugins';
import { layers, routeManager } from '@atrio/toolkit';
import { autorun } from 'mobx';
import { holdErrorPicture, WaitingPage } from './app_view';
import { AppLinkManager } from './arrivals/app_link_manager';
import { listenToBackKey } from './arrivals/back_key';
import { upgradeDatabase } from './cache/database_steps';
import { LocalLogFilter, localLogOutput } from './cache/local_log';
import { layGround, startBackground } from './ground';
import { whenPlatformIsBack } from './network';
import { regionControl } from './platform_settings/region_control';
import { loadPage } from './routes/load_page';
import { routeOptions } from './routes/route_options';
import { EnvConfig } from './settings/env_config';
import { connectServices } from './settings/outside_services/connect_services';
import { FirebaseEvent } from './statistics/firebase_event';
import { firstContent } from './ui/first_content';
import { recordOf } from './ui/page_records';
import { onUserChange, userInfoManager, VersionCacheManager } from './user';
import { currentRegion } from './user/current_region';
import { initMedia } from './widgets/media/init_media';

/** What browsers, and the app's own loader, say of code that can't be fetched. The network is no fault of the app. */
const unfetchedCode = /dynamically imported module|importing a module script|preload css/i;

/** Brings the services up in order, then opens the first screen. */
export const AppService = {
  /** Errors that nobody caught are logged and reported; the app goes on. */
  catchErrors() {
    const report = (error: unknown) => {
      logStackE(String(error), error);
      if (!unfetchedCode.test(String(error))) crashReports.captureException(error);
    };
    addEventListener('error', ({ error, message }) => report(error ?? message));
    addEventListener('unhandledrejection', ({ reason }) => report(reason));
  },

  /** What the first screen needs; a service that fails to start is reported and must not keep it away. */
  async init() {
    connectServices();
    Object.assign(logWrapper, {
      filter: new LocalLogFilter(),
      output: localLogOutput,
      mask: maskSecrets,
    });
    await SpManager.init();
    DBManager.init({
      version: 3,
      changeCallback: upgradeDatabase,
      owner: () => SpManager.getInt('SignOuts'),
    });
    await appInfo.initInfo(build).catch(reportError);
    // Said here, and not by a function: a build without the tools then leaves their code out, too.
    if (import.meta.env.DEV || import.meta.env.VITE_TESTER_TOOLS) await openToolbox().catch(reportError);
    await this.openFirstScreen();
  },

  async openFirstScreen() {
    layGround();
    initMedia();
    routeManager.init({
      loadPage,
      waiting: WaitingPage,
      options: routeOptions,
      rootPageName: 'TabPage',
      nameOf: (name) => recordOf(name).countsAs ?? name,
    });
    void completeSignIn();
    onUserChange(completeSignIn);
    void listenToBackKey();
    currentRegion.restore();
    void routeManager.pushPage(firstScreen(), {}, { type: 'none' });
    screenOrientation.keepPortrait();
    if (firstScreen() !== 'TabPage') return;
    if (await AppLinkManager.openLaunchLink()) {
      // Who comes by a link waits for its page: it is there from the start, and home loads beneath it.
      for (const layer of layers.open) layers.didEnter(layer);
    } else await routeManager.preload('HomePage');
  },

  /** Nothing on the first screen waits for these. */
  initInBackground() {
    FirebaseEvent.add('APPQD');
    this.initCacheData();
    autorun(this.initFirebaseEvent);
    void firstContent.reached().then(() => {
      holdErrorPicture();
      void regionControl.init();
      void startServices();
    });
  },

  /** The category tab loads its menus and banners once a run. */
  initCacheData() {
    SpManager.setBool('CategoryBannerCache', false);
    SpManager.setBool('CategoryMenuCache', false);
    SpManager.remove('ArticleViews');
  },

  /** Follows each sign-in and sign-out. */
  initFirebaseEvent() {
    analytics.setUserId(userInfoManager.userId);
    analytics.setDefaultEventParameters({ imei: userInfoManager.imei });
  },
};

/**
 * There may be a token of which nobody knows whose it is: the app was closed during the sign-in, or a test user has left.
 * The sign-in goes on from there. Only a refusal ends the session; after all else it is tried again.
 */
async function completeSignIn() {
  if (!userInfoManager.isLogin || userInfoManager.userId) return;
  try {
    const { beginSession, loadUser } = await import('./account/begin_session');
    beginSession(await loadUser());
  } catch (failure) {
    logE(failure);
    whenPlatformIsBack(completeSignIn);
  }
}

/** Before the first request, so that testers see it, too. */
async function openToolbox() {
  if (EnvConfig.enableFloatBtn) (await import('./tester_tools')).startTesterTools();
}

/** Their code may not come when the network has just gone. */
async function startServices() {
  try {
    await startBackground();
  } catch (error) {
    logE(error);
    whenPlatformIsBack(startServices);
  }
}

const build = { appVersion: __APP_VERSION__, buildNumber: __BUILD_NUMBER__ };

/** Each of these leads to the next; the tab frame ends up at the root. */
function firstScreen() {
  if (VersionCacheManager.isShowGuide && VersionCacheManager.isNewUser) return 'GuidePage';
  if (VersionCacheManager.isShowLabel) return 'DecorationPage';
  return VersionCacheManager.getSplashImage() ? 'WelcomePage' : 'TabPage';
}
