import { from, type JsonMap, Model, one, text, toList, toMap } from '@atrio/network';
import { BaseStatusController } from '@atrio/toolkit';
import { observableRef } from 'mobx';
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
export class UserInfoController extends BaseStatusController {
  @observableRef accessor profile = new UserProfiles();
  @observableRef accessor works: readonly CollectedWork[] = [];

  override onInit(): void {
    void this.loadData();
  }

  override onBackPress(): boolean {
    FirebaseEvent.add('YX_FH');
    return true;
  }

  private async loadData(): Promise<void> {
    const user_id = this.getArgument('userId') ?? '';
    const company_id = this.getArgument('companyID') ?? '';
    const role = this.getArgument('userRole') ?? '';
    const ask = (path: string, params: JsonMap, callBack: (reply: JsonMap) => void) =>
      formClient.get(path, { bind: this.scope.signal, options: optionV2, params, callBack });
    await Promise.all([
      ask('api/profileMessage', { user_id }, ({ content }) => {
        this.profile = new UserProfiles(toMap(content));
      }),
      ask('api/im/collectWorks', { company_id, role, ...(user_id && { user_id }) }, ({ data }) => {
        this.works = toList(data).map((json) => new CollectedWork(json));
      }),
    ]);
    this.toContent();
  }

  readonly onPhoneCall = (): void => {
    void PhoneCallManager.nowCall(this.profile.tel);
    FirebaseEvent.add('YX_ZDDJ');
  };

  readonly onItemClick = ({ appJumpModel }: CollectedWork): void => {
    appJump(appJumpModel);
    FirebaseEvent.add('YX_YZSCDJ');
  };
}
