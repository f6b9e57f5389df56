/*
 * Holds the stored splash banner for a few seconds and then opens the tab frame, or opens it at
 * once when none is stored. `onInit` reads the banner, so `onReady` can decide between the two.
 * The countdown, the skip button and a tap on the banner all leave through `jumpPage()`.
 */
import { BaseController, routeManager } from '@atrio/toolkit';
import { observable } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { shellServices } from '../../actions/shell_services';
import { ItemBannerModel } from '../../models/item_banner_model';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { VersionCacheManager } from '../../user';

export class WelcomeController extends BaseController {
  splashBanner?: ItemBannerModel;
  /** Seconds until the tab frame opens by itself. */
  @observable accessor countdown = 3;
  private stopCountdown?: () => void;

  override onInit() {
    shellServices.submitPushToken();
    const stored = VersionCacheManager.getSplashImage();
    this.splashBanner = stored && new ItemBannerModel(stored);
  }

  override onReady() {
    if (!this.splashBanner) return this.jumpPage();
    shellServices.saveBehavior(this.splashBanner.appJumpModel.exposure);
    this.startCountdown();
    // Home's first list may come meanwhile.
    routeManager.preload('HomePage').catch(() => undefined);
  }

  private startCountdown() {
    FirebaseEvent.add('QDYFWCS');
    this.stopCountdown = this.scope.every(1000, () => {
      // The first two ticks take 3 down to 2 and 1, and the third leaves, so 0 is never shown.
      if (this.countdown > 1) this.countdown -= 1;
      else this.jumpPage();
    });
  }

  onStartJumpClick = () => {
    FirebaseEvent.add('QD_TGDJ');
    this.jumpPage();
  };

  /** The banner's target opens on top of the tab frame. */
  onStartDetailClick = () => {
    FirebaseEvent.add('QD_CKXQDJ');
    // The order matters: the tab frame must replace this page before the target opens, else it
    // would replace the target.
    this.jumpPage();
    appJump(this.splashBanner?.appJumpModel);
  };

  private jumpPage() {
    // Without a banner no countdown was started, hence the `?.`. After a tap, a timer left running
    // could open the tab frame a second time.
    this.stopCountdown?.();
    void this.push('TabPage', {}, { isReplace: true });
  }
}
