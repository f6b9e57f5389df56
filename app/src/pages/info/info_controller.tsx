/*
 * Shows the user's data and sends changes to it, with the record in an observable field. Loads go
 * through one `LatestRequest`, so an answer that a newer load has overtaken is dropped. Edits and
 * avatars are posted first and then loaded afresh. A change of user empties the record, and a
 * failed load is tried again when the platform is back.
 */
import type { JsonMap } from '@atrio/network';
import { media, permissions } from '@atrio/plugins';
import { BaseController, LatestRequest, loadManager, occasions, ToastManager } from '@atrio/toolkit';
import { cropPicture, PickerDialog, type PickerOptionType, showSheet } from '@atrio/widgets';
import { observableRef } from 'mobx';
import { UploadImgManager } from '../../actions/upload_img_manager';
import { PersonalData, type PersonalField } from '../../models/personal_data';
import { formClient, send, tellFailure } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { onUserChange, userInfoManager } from '../../user';

export class InfoController extends BaseController {
  /** Empty until it is loaded. */
  @observableRef accessor user = new PersonalData();
  private readonly loading = new LatestRequest();
  /**
   * Ends the wait for the platform that a failed load has begun; does nothing until there is one.
   */
  private stopWaiting = () => {};

  override onReady(): void {
    void this.loadUserInfo();
    // The page's scope owns the subscription, so it ends with the page.
    this.scope.own(onUserChange(this.startAnew));
  }

  override onClose(): void {
    this.loading.cancel();
  }

  /** The session may end while the page is open, and somebody else sign in above it. */
  private readonly startAnew = (): void => {
    // Emptied before the new load, so that the former user's data isn't shown or edited while that
    // runs. After a mere sign-out it stays empty.
    this.user = new PersonalData();
    if (userInfoManager.isLogin) void this.loadUserInfo();
  };

  onBackTap = (): void => {
    FirebaseEvent.add('GZ_HTDJ');
    this.onNavigationBackClick();
  };

  onFieldTap = async (field: PersonalField): Promise<void> => {
    // Late, or it has failed before.
    if (!this.user.id) await loadManager.cover(() => this.loadUserInfo());
    // An empty id means that this load failed too; the edit page would have nothing to start from.
    if (!this.user.id) return;
    if (field === 'nickname') FirebaseEvent.add('GZ_XGNCDJ');
    const { nickname, signature, regionId, regions } = this.user;
    const changed = await this.push('InfoEditPage', {
      userEditType: field,
      userEditCurrentNickname: nickname,
      userEditCurrentSignature: signature,
      userEditCurrentAddress: regionId,
      userEditAddress: regions,
    });
    // Leaving the edit page without a result posts nothing.
    if (changed) await this.updateUserInfo(changed as JsonMap);
  };

  onAvatarTap = async (): Promise<void> => {
    FirebaseEvent.add('GZ_XGTXDJ');
    // The handler names `sheet` inside its own initialiser. That works because it runs only on a
    // tap, when the constant has been set.
    const sheet = showSheet<PickerOptionType>(<PickerDialog onSelect={(option) => sheet.close(option)} />, {
      radius: 20,
    });
    const choice = await sheet.closed;
    // Closing the sheet without a choice ends here, before any permission is asked for.
    if (choice !== 'album' && choice !== 'camera') return;
    const isCamera = choice === 'camera';
    // Only the permission for the chosen source is requested: the camera or the photos.
    if (!(await permissions.request(isCamera ? 'camera' : 'photos'))) {
      return ToastManager.show('請檢查相關權限');
    }
    const [picture] = await media.pick({ camera: isCamera });
    if (picture) await this.changeAvatar(picture);
  };

  private async changeAvatar(picture: Blob): Promise<void> {
    const square = await cropPicture(picture).catch(() => ToastManager.show('圖片無法讀取'));
    if (!square) return;
    // The upload only yields an id. The avatar changes when `updateUserInfo` posts that id as
    // `image_id`.
    const { id, isSuccess, message } = await loadManager.cover(() => UploadImgManager.update(square));
    if (isSuccess) await this.updateUserInfo({ image_id: id });
    else ToastManager.show(message || '圖片上傳失敗');
  }

  private async updateUserInfo(params: JsonMap): Promise<void> {
    // The record is loaded again only after an accepted post; a failed one leaves the shown data
    // untouched.
    if (await send(() => formClient.request('POST', 'api/user', { params }))) await this.loadUserInfo();
  }

  private async loadUserInfo(): Promise<void> {
    // A load that starts by another way, such as a tap, replaces the pending wait. Otherwise the
    // platform's return would set off one more load.
    this.stopWaiting();
    const outcome = await this.loading.run((bind) => formClient.request('GET', 'api/user', { bind }));
    // The newer load will set the user or report its own failure, so this one touches neither.
    if (outcome === 'superseded') return;
    if ('answer' in outcome) {
      this.user = new PersonalData(outcome.answer);
    } else {
      tellFailure(outcome.error);
      // Owned by the scope as well, so that a closed page doesn't load again.
      this.stopWaiting = this.scope.own(occasions.platformIsBack(() => void this.loadUserInfo()));
    }
  }
}
