import { BaseController } from '@atrio/toolkit';
import { computed, observable } from 'mobx';
import { shellServices } from '../../actions/shell_services';
import type { EventType } from '../../statistics/event_type';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { VersionCacheManager } from '../../user';

/** With what is written on them. */
export const images = [
  { name: 'guide_1', text: '看見想住的家：上千件實景作品，找到你的風格' },
  { name: 'guide_2', text: '裝修，從不懂到懂：預算、工序、選材，一步一步說清楚' },
  { name: 'guide_3', text: '遇見對的設計師：看評價、比作品，聊過再決定' },
  { name: 'guide_4', text: '喜歡的，都收好：存進靈感集，隨時和設計師聊聊。開啟美好家居' },
];

/** By page: its event for a swipe back, for a swipe on, and for leaving the guide there. */
const pageEvents: { back?: EventType; on?: EventType; leave: EventType }[] = [
  { on: 'JS_DYY_YH', leave: 'JS_DYY_TGDJ' },
  { back: 'JS_DEY_ZH', on: 'JS_DEY_YH', leave: 'JS_DEY_TGDJ' },
  { back: 'JS_DSY_ZH', on: 'JS_DSY_YH', leave: 'JS_DSY_TGDJ' },
  { back: 'JS_DSIY_ZH', leave: 'JS_DSIY_KQANDJ' },
];

export class GuideController extends BaseController {
  @observable accessor pageIndex = 0;

  @computed get isLastPage() {
    return this.pageIndex === images.length - 1;
  }

  override onReady() {
    shellServices.submitPushToken();
  }

  onPageChange = (index: number) => {
    const { back, on } = pageEvents[this.pageIndex];
    const event = index < this.pageIndex ? back : on;
    if (event) FirebaseEvent.add(event);
    this.pageIndex = index;
  };

  /** A tap on a picture: only the last one leads on. */
  onStartClick = () => {
    if (this.isLastPage) this.onJumpClick();
  };

  onJumpClick = () => {
    FirebaseEvent.add(pageEvents[this.pageIndex].leave);
    VersionCacheManager.setNewUser();
    void this.push('DecorationPage', {}, { isReplace: true });
  };
}
