/*
 * Backs the settings page: it supplies the picture cache size, the version and the sign-in state,
 * and answers the taps on the rows. Both ways out, unbinding and plain signing out, end in
 * `signOut()`, which closes the page only when `logOut()` gives true. The rows for them depend on
 * `isLogin` and `outsideName`, both read from `userInfoManager`.
 */
import { appInfo, type SignInProvider } from '@atrio/plugins';
import { BaseController, loadManager } from '@atrio/toolkit';
import { pictureMemory } from '@atrio/widgets';
import { observable } from 'mobx';
import { auth } from '../../account/auth';
import { logOut } from '../../account/log_out';
import { clearPictures } from '../../actions/clear_pictures';
import { openAbout } from '../../actions/store_page';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { userInfoManager } from '../../user';

const outsideNames: Partial<Record<string, string>> = { facebook: 'Facebook', google: 'Google' };

export class SettingController extends BaseController {
  /** How much the pictures take. */
  @observable accessor cacheSize = '';
  readonly version = `v${appInfo.appVersion}`;

  get isLogin(): boolean {
    return userInfoManager.isLogin;
  }

  /** The outside account that the user came with, by its name. */
  get outsideName(): string | undefined {
    // A `regType` of `google` gives `Google`. One that isn't in the table gives `undefined`, just
    // like being signed out, and the page then leaves out the row for unbinding.
    return this.isLogin ? outsideNames[userInfoManager.regType] : undefined;
  }

  override onReady(): void {
    this.cacheSize = pictureMemory.text;
  }

  onBackTap = (): void => {
    FirebaseEvent.add('SZ_HTDJ');
    this.onNavigationBackClick();
  };

  onCleanTap = async (): Promise<void> => {
    FirebaseEventV2.settingsElement('清理暫存');
    // The size is set outright, not measured again. When `clearPictures()` gives false, the old
    // figure stays.
    if (await clearPictures()) this.cacheSize = '0 M';
  };

  onPushTap = (): void => {
    FirebaseEventV2.settingsElement('推播通知');
    void this.push('PushPage');
  };

  onAboutTap = (): void => {
    FirebaseEventV2.settingsElement('關於我們');
    openAbout();
  };

  onSafeTap = (): void => {
    FirebaseEventV2.settingsElement('帳戶安全');
    void this.push('SafePage');
  };

  /** Takes back the right to use the outside account, and only then signs out: the token is needed for it. */
  onUnbindTap = async (): Promise<void> => {
    // The cast rests on the page: it offers this row only with an `outsideName`, so `regType` is
    // `facebook` or `google` here. It is read before signing out.
    await loadManager.cover(() => auth.unbind(userInfoManager.regType as SignInProvider));
    await this.signOut();
  };

  onLogOutTap = (): void => {
    if (this.outsideName) FirebaseEventV2.settingsElement('登出');
    void this.signOut();
  };

  private async signOut(): Promise<void> {
    FirebaseEvent.add('SZ_DCDJ');
    // On false the user stays on the settings page.
    if (await logOut()) this.pop();
  }
}
