/*
 * Holds the platform's notifications and carries out what a tap on one means. The list turns the
 * answer into NotificationItem objects, from which the day headings and the tappable number are
 * derived. A tap passes through onAction, which first turns away unknown templates, then parts
 * designers from everybody else, whose templates are handled in onOwnerAction. A fresh load of the
 * list also brings the unread counts up to date.
 */
import { DateManager } from '@atrio/basics';
import { from, int, Model, text } from '@atrio/network';
import { routeManager, ToastManager } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { computed } from 'mobx';
import { userUnreadManager } from '../../account/user_unread';
import { appJump } from '../../actions/app_jump_manager';
import { toConsultPage } from '../../actions/consult_manager';
import { PhoneCallManager } from '../../actions/phone_call_manager';
import { WebViewEntrance } from '../../actions/web_view_entrance';
import { AppJumpModel } from '../../models/app_jump_model';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { userInfoManager } from '../../user';
import { firstOfDays } from './first_of_days';

/** What the platform has to say about a consultation. */
export class NotificationItem extends Model({
  id: from('message_id', text),
  logo: text,
  subject: text,
  content: text,
  createdAt: from('created_at', text),
  /** Empty for one that asks for nothing. */
  button: text,
  /** In seconds. */
  unixTime: from('unix_time', int),
  companyId: from('company_id', text),
  link: text,
  /** To call back; "轉" stands before an extension. */
  fullNumber: from('full_number', text),
  template: text,
}) {
  get day(): string {
    // The platform counts in seconds and the formatter is given milliseconds: 1700000000 becomes
    // 1700000000000.
    return DateManager.timeTransform('yyyy年MM月dd日', { milliseconds: this.unixTime * 1000 });
  }

  /** The text around the number, when that can be tapped in it. */
  get aroundNumber(): [string, string] | undefined {
    // An empty number has to stop here, since splitting by an empty string would cut the content
    // into single characters.
    if (this.template !== 'owner_no_answer' || !this.fullNumber) return undefined;
    // The number must occur exactly once. "Call 0212 now" gives two parts; without the number
    // there is one part and after is undefined; with the number twice there is a third part in
    // others. A number at the very end still counts, because after is then an empty string and not
    // undefined.
    const [before, after, ...others] = this.content.split(this.fullNumber);
    return after === undefined || others.length ? undefined : [before, after];
  }
}

/** The list of companies, as a jump description names it. */
const companyTab = 300;

/**
 * Templates outside this list end in the request to upgrade, so a new case in onOwnerAction needs
 * its name here too.
 */
const known = ['owner_no_answer', 'noreply', 'sms_collect', 'emptynumber', 'notinterest'];

export class Notifications {
  readonly list = new RefreshNotifier<NotificationItem>({
    path: 'api/notifications',
    item: NotificationItem,
    growsAtTop: true,
    // Older items added by loading more leave the counts alone.
    didLoad: (_, isLoadMore) => {
      if (!isLoadMore) void userUnreadManager.load();
    },
  });

  /**
   * Kept until the items change, so rows can each ask for it without working out the days again.
   */
  @computed get firstOfDays(): ReadonlySet<NotificationItem> {
    return firstOfDays(this.list.items, ({ day }) => day);
  }

  readonly onAction = (item: NotificationItem): void => {
    // Comes before the question of role, so an unknown template gives designers and owners the
    // same message.
    if (!known.includes(item.template)) {
      ToastManager.show('抱歉，當前版本不支援該功能，請升級至最新版本嘗試');
    } else if (userInfoManager.role === 'Designer') {
      // For a designer the other known templates do nothing when tapped.
      if (item.template === 'sms_collect') WebViewEntrance.jump(item.link);
    } else this.onOwnerAction(item);
  };

  private onOwnerAction({ template, fullNumber, companyId }: NotificationItem): void {
    // There is no case for sms_collect: it passes the check in onAction, and for an owner the tap
    // then ends here without effect.
    switch (template) {
      case 'owner_no_answer':
        FirebaseEvent.add('XY_TZ_YZ_HB_DJ');
        return void PhoneCallManager.nowCall(fullNumber);
      case 'noreply':
        FirebaseEvent.add('YX_TZ_BHF_YZZX');
        return appJump(new AppJumpModel({ page_type: companyTab }));
      case 'emptynumber':
        FirebaseEvent.add('YX_TZ_KH_JC_DJ');
        return toConsultPage(companyId, 'notification');
      case 'notinterest':
        FirebaseEvent.add('YX_TZ_BGXQ_YZZX');
        return void routeManager.pushPage('CompanyListPage');
    }
  }
}
