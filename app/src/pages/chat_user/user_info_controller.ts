/*
 * Loads what a designer sees of the home owner he is writing with: the profile, and the works this
 * person has collected. The page waits for the profile, while the works have a loader of their own
 * that onInit starts, so a failure there leaves the profile readable. Taps on the phone number and
 * on a work are passed on from here, and an event is counted for them.
 */
import { from, Model, one, text, toList, toMap } from '@atrio/network';
import { BaseController, RecordLoader } from '@atrio/toolkit';
import { appJump } from '../../actions/app_jump_manager';
import { PhoneCallManager } from '../../actions/phone_call_manager';
import { AppJumpModel } from '../../models/app_jump_model';
import { ImageModel } from '../../models/image_model';
import { formClient, optionV2 } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';

/** What a home owner has told about the home. */
class UserProfiles extends Model({
  name: text,
  budget: text,
  city: text,
  size: text,
  pattern: text,
  remark: text,
  tel: text,
}) {}

class CollectedWork extends Model({
  id: text,
  title: text,
  label: text,
  image: one(ImageModel),
  appJumpModel: from('open_app_params', one(AppJumpModel)),
}) {}

/** Shows a designer whom he is writing with. */
export class UserInfoController extends BaseController<'UserInfoPage'> {
  private readonly userId = this.args.userId;

  override readonly waitsFor = new RecordLoader(async (bind) => {
    const params = { user_id: this.userId };
    const reply = await formClient.get('api/profileMessage', {
      options: optionV2,
      params,
      bind,
    });
    return new UserProfiles(toMap(reply.content));
  });

  readonly works = new RecordLoader(async (bind) => {
    // Spreading an empty userId adds nothing, so user_id is then left out of the query instead of
    // being sent empty.
    const params = {
      company_id: this.args.companyID,
      role: this.args.userRole,
      ...(this.userId && { user_id: this.userId }),
    };
    const { data } = await formClient.get('api/im/collectWorks', {
      options: optionV2,
      params,
      bind,
    });
    return toList(data).map((json) => new CollectedWork(json));
  });

  override onInit(): void {
    void this.works.refresh();
  }

  override onBackPress(): boolean {
    FirebaseEvent.add('YX_FH');
    return true;
  }

  /**
   * The record may be taken for granted: the button that calls this is drawn only when the loaded
   * profile has a tel.
   */
  readonly onPhoneCall = (): void => {
    void PhoneCallManager.nowCall(this.waitsFor.record!.tel);
    FirebaseEvent.add('YX_ZDDJ');
  };

  readonly onItemClick = ({ appJumpModel }: CollectedWork): void => {
    appJump(appJumpModel);
    FirebaseEvent.add('YX_YZSCDJ');
  };
}
