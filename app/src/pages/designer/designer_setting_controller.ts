/*
 * Holds the two values the settings page shows and carries out what its rows ask, from opening
 * pages to logging out.
 */
import { appInfo } from '@atrio/plugins';
import { BaseController } from '@atrio/toolkit';
import { pictureMemory } from '@atrio/widgets';
import { observable } from 'mobx';
import { logOut } from '../../account/log_out';
import { clearPictures } from '../../actions/clear_pictures';
import { openAbout } from '../../actions/store_page';
import { FirebaseEvent } from '../../statistics/firebase_event';

export class DesignerSettingController extends BaseController {
  readonly version = `v${appInfo.appVersion}`;
  /** How much the pictures take. */
  @observable accessor cacheSize = pictureMemory.text;

  readonly onAboutTap = openAbout;

  setupPush = (): void => void this.push('PushPage');

  /**
   * The size is read once, when the controller is created, so it has to be set by hand here. A
   * falsy answer from clearPictures leaves it as it was.
   */
  clearCache = async (): Promise<void> => {
    if (await clearPictures()) this.cacheSize = '0 M';
  };

  onPasswordTap = (): void => void this.push('ChangePwdPage');

  signOut = async (): Promise<void> => {
    FirebaseEvent.add('SZ_DCDJ');
    if (await logOut()) this.pop();
  };
}
