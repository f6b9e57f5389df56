import { BaseController } from '@atrio/toolkit';
import { computed, observable } from 'mobx';
import { shellServices } from '../../actions/shell_services';
import type { EventType } from '../../statistics/event_type';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { VersionCacheManager } from '../../user';

export const images = ['guide_1', 'guide_2', 'guide_3', 'guide_4'];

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
