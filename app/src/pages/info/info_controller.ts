/*
 * Shows the user's data and sends changes to it. A `RecordLoader` holds the loaded record; edits
 * and new avatars both go through `updateUserInfo`, which posts and then loads the record again,
 * so the page shows what the platform has stored rather than what was typed. The edit page only
 * returns the change; saving it is done here.
 */
import type { JsonMap } from '@atrio/network';
import { BaseController, loadManager, RecordLoader, ToastManager } from '@atrio/toolkit';
import { choosePhotoSource, cropPicture } from '@atrio/widgets';
import { pickPhotos } from '../../actions/pick_photos';
import { UploadImgManager } from '../../actions/upload_img_manager';
import { PersonalData, type PersonalField } from '../../models/personal_data';
import { formClient, send, tellAndThrow } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';

/** Until it is known whose page this is. */
const nobody = new PersonalData();

export class InfoController extends BaseController {
  /**
   * `tellAndThrow` passes the error on, so a failed request never becomes an empty record.
   */
  private readonly profile = new RecordLoader(
    async (bind) => new PersonalData(await formClient.get('api/user', { bind }).catch(tellAndThrow)),
  );

  /** What was written and couldn't be saved: the next try begins with it, also after a new sign-in. */
  private readonly unsaved: Partial<Record<string, string>> = {};

  get user(): PersonalData {
    return this.profile.record ?? nobody;
  }

  override onReady(): void {
    void this.profile.refresh();
  }

  onBackTap = (): void => {
    FirebaseEvent.add('GZ_HTDJ');
    this.onNavigationBackClick();
  };

  onFieldTap = async (field: PersonalField): Promise<void> => {
    // Late, or it has failed before.
    if (!this.user.id) await send(() => this.profile.refresh(), { mayStop: true });
    // The second try brought no user either. Editing now would start from empty fields.
    if (!this.user.id) return;
    if (field === 'nickname') FirebaseEvent.add('GZ_XGNCDJ');
    const { nickname, signature, regionId, regions } = this.user;
    // An unsaved text goes before the stored one. `??` falls back only on undefined or null.
    const changed = (await this.push('InfoEditPage', {
      userEditType: field,
      userEditCurrentNickname: this.unsaved.nickname ?? nickname,
      userEditCurrentSignature: this.unsaved.signature ?? signature,
      userEditCurrentAddress: regionId,
      userEditAddress: regions,
    })) as Record<string, string> | undefined;
    // Each return sets the entry for this field anew: a refused `{ nickname: '小明' }` keeps 小明,
    // while a successful save or leaving without a change clears it. Other fields keep theirs. An
    // address comes back as `region_id`, so nothing is kept for it.
    this.unsaved[field] = changed && !(await this.updateUserInfo(changed)) ? changed[field] : undefined;
  };

  onAvatarTap = async (): Promise<void> => {
    FirebaseEvent.add('GZ_XGTXDJ');
    const choice = await choosePhotoSource();
    if (!choice) return;
    const [picture] = await pickPhotos({ camera: choice === 'camera' });
    if (picture) await this.changeAvatar(picture);
  };

  private async changeAvatar(picture: Blob): Promise<void> {
    // An unreadable picture gives its message here and no picture, so nothing is uploaded.
    const square = await cropPicture(picture).catch(() => ToastManager.show('圖片無法讀取'));
    if (!square) return;
    const { id, isSuccess, message } = await loadManager.cover(() => UploadImgManager.update(square));
    if (isSuccess) await this.updateUserInfo({ image_id: id });
    else ToastManager.show(message || '圖片上傳失敗');
  }

  private async updateUserInfo(params: JsonMap): Promise<boolean> {
    const reply = await send(() => formClient.post('api/user', { params, options: { isRepeatable: true } }));
    if (reply) await this.profile.refresh();
    // Tells whether the post got a reply; how the reload went doesn't count, since the change is
    // saved by then.
    return Boolean(reply);
  }
}
