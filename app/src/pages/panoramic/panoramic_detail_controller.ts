import { clock } from '@atrio/basics';
import { BaseController, loadManager, watchLifecycle } from '@atrio/toolkit';
import { WebFrame } from '@atrio/widgets';
import { ESEventModel } from '../../models/es_event_model';
import { optionV2 } from '../../network';
import { report } from '../../statistics/report';

/** A viewer that hasn't loaded by then must not keep the back button covered. */
const longestWait = 15_000;

/** Shows a panorama and tells the platform how long it is looked at. */
export class PanoramicDetailController extends BaseController<'PanoramicDetailPage'> {
  readonly frame = new WebFrame({
    onProgress: (percent) => (percent < 100 ? this.webLoadStarted() : this.webLoadFinished()),
  });
  private event!: ESEventModel;
  private endLoading = () => {};

  override onInit(): void {
    const workId = this.args.panoramic_work_id;
    this.event = new ESEventModel({
      page_type: '206',
      page_id: workId,
      source_type: 'work',
      source_id: workId,
      event_category: 'work',
      event_action: 'view',
      event_name: '720',
    });
    this.frame.load(this.args.panoramic_url);
  }

  override onReady(): void {
    this.scope.own(watchLifecycle({ resume: this.onAppResumed, pause: this.sendEvent }));
  }

  override onClose(): void {
    this.sendEvent();
  }

  webLoadStarted(): void {
    this.endLoading();
    loadManager.show();
    this.endLoading = this.scope.own(loadManager.hide);
    this.scope.after(longestWait, this.endLoading);
  }

  /** One looks from now on. */
  webLoadFinished(): void {
    this.endLoading();
    this.event.timestamps = clock.now();
  }

  readonly onAppResumed = (): void => {
    this.event.timestamps = clock.now();
  };

  /** Sends the seconds since the last report, and begins anew. */
  private readonly sendEvent = (): void => {
    const now = clock.now();
    const event_value = Math.floor((now - this.event.timestamps) / 1000);
    void report('api/user_behaviors', { data: [{ ...this.event, event_value }] }, optionV2);
    this.event.timestamps = now;
  };
}
