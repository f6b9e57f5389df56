import { systemSettings } from '@atrio/plugins';
import { BaseController, LatestRequest, ToastManager } from '@atrio/toolkit';
import { PushSwitch } from '../../account/push_switch';
import { formClient, tellFailure } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';

/** Of several changes the newest counts, also of those made before the page was opened anew. */
const change = new LatestRequest();

export class PushController extends BaseController {
  private readonly pushes = new PushSwitch();

  get isOn(): boolean {
    return this.pushes.isOn;
  }

  override onReady(): void {
    this.pushes.load();
  }

  onNotificationTap = async (isOpen: boolean): Promise<void> => {
    FirebaseEvent.add(isOpen ? 'SZ_TBKQ' : 'SZ_TBGB');
    if (!(await this.pushes.allow())) return;
    this.show(isOpen);
    const params = { is_close: isOpen ? '0' : '1' };
    // Not called off with the page: it has been said. An older one that is still being tried would come later.
    const outcome = await change.run((bind) => formClient.patch('/v1/devices/switch_push', { params, bind }));
    if (outcome === 'superseded') return;
    const isRefused = 'error' in outcome;
    this.show(isRefused ? !isOpen : isOpen);
    if (isRefused) {
      // An older change, called off, may have arrived or not.
      if (!this.scope.signal.aborted) void this.pushes.isWanted.refresh();
      tellFailure(outcome.error);
    } else if (!isOpen) ToastManager.show('不再接收推播訊息');
  };

  /** An answer on its way may be older than the change. */
  private show(isOpen: boolean): void {
    const { isWanted } = this.pushes;
    isWanted.cancel();
    isWanted.record = isOpen;
  }

  onSilenceTap = (): void => {
    FirebaseEvent.add('SZ_JYDJ');
    if (!systemSettings.open()) ToastManager.show('請到瀏覽器的設置中調整通知');
  };
}
