import { routeManager, watchLifecycle } from '@atrio/toolkit';
import { when } from 'mobx';
import { serviceTimeManager } from '../platform_settings/service_time';
import { esEvent } from '../statistics/es_event';
import { FirebaseEvent } from '../statistics/firebase_event';
import { statisticsDuration } from '../statistics/statistics_duration';
import { currentTab } from '../ui/current_tab';
import { notificationManager } from '../ui/notification';

/** Follows the app to the background and back. */
class ApplicationManager {
  /** Until the tab frame is open, links and messages have no page to open on. */
  isLaunching = true;

  start(): void {
    watchLifecycle({ pause: this.onAppEnterBackground, resume: this.onAppBecomeActive });
  }

  /** Settles when the tab frame is open. */
  async launched(): Promise<void> {
    await when(() => routeManager.routes.some(({ name }) => name === 'TabPage'));
    this.isLaunching = false;
  }

  /** Sends what the statistics have gathered. */
  readonly onAppEnterBackground = (): void => {
    FirebaseEvent.add('APPQHHT');
    void esEvent.sendBehaviors();
    void esEvent.sendEventsV1();
    if (this.isHomeInFront()) notificationManager.send('HomeBannerCarouselSwitch', false);
    statisticsDuration.stop();
    void statisticsDuration.send();
  };

  readonly onAppBecomeActive = (): void => {
    void serviceTimeManager.get();
    FirebaseEvent.add('APPKQ');
    const name = routeManager.currentRoute?.name;
    if (name === 'TabPage') notificationManager.send('HomeBannerCarouselSwitch', this.isHomeInFront());
    statisticsDuration.follow();
  };

  private isHomeInFront = () => routeManager.currentRoute?.name === 'TabPage' && currentTab.index === 0;
}

export const applicationManager = new ApplicationManager();
