/*
 * Loads the push messages and opens what a tapped one points to. Each load of the list reports the
 * pushes as read and then fetches the unread counts again, which is how the badge of the tab
 * learns of it.
 */
import { hexStr } from '@atrio/basics';
import { from, Model, one, text } from '@atrio/network';
import { RefreshNotifier } from '@atrio/widgets';
import { userUnreadManager } from '../../account/user_unread';
import { appJump } from '../../actions/app_jump_manager';
import { AppJumpModel } from '../../models/app_jump_model';
import { formClient, optionV2, quietly } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';

export class PushMessage extends Model({
  coverImg: from('cover_img', text),
  planTime: from('plan_time', text),
  title: text,
  /** Its kind, in words. */
  typeName: from('type_cn', text),
  iconColor: from('icon_color', text),
  openAppParams: from('open_app_params', one(AppJumpModel)),
}) {
  /** The platform gives it none. */
  get id(): string {
    // Time and title are joined with a comma, so "09:00" and "Sale" give "09:00,Sale". Two
    // messages that agree in both share one id.
    return [this.planTime, this.title].join();
  }

  /** White words stand on it, so a colour that can't be read gives way to the app's own. */
  get tagColor(): string {
    const color = hexStr(this.iconColor);
    return color === 'transparent' ? 'var(--brand)' : color;
  }
}

export class PushMessages {
  readonly list = new RefreshNotifier<PushMessage>({
    path: 'api/user/pushes',
    item: PushMessage,
    growsAtTop: true,
    // Runs for further pages as well as for the first, as it doesn't look at what kind of load it
    // was.
    didLoad: () => void this.markRead(),
  });

  /**
   * Both events are logged before the jump leaves the page.
   */
  readonly onListItemClick = ({ openAppParams }: PushMessage): void => {
    FirebaseEvent.add('XX_TBTAB_TBQPDJ');
    FirebaseEvent.add('XY_TB_TAB_TBKP_DJ');
    appJump(openAppParams);
  };

  private async markRead(): Promise<void> {
    // Awaited so that the counts are asked for after this request is over; side by side, they
    // could still include the pushes just read.
    await quietly(formClient.patch('api/user/read/pushes', { options: optionV2 }));
    await userUnreadManager.load();
  }
}
