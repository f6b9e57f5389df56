import { systemSettings } from '@atrio/plugins';
import { BaseController, LatestRequest, ToastManager } from '@atrio/toolkit';
import { PushSwitch } from '../../account/push_switch';
import { formClient, tellFailure } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';

export class PushController extends BaseController {
  private readonly pushes = new PushSwitch();
  /** Of several changes the newest counts. */
  private readonly change = new LatestRequest();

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
    // Not called off with the page: it has been said.
    const outcome = await this.change.run(() => formClient.patch('/v1/devices/switch_push', { params }));
    if (outcome === 'superseded') return;
    const isRefused = 'error' in outcome;
    this.show(isRefused ? !isOpen : isOpen);
    if (isRefused) tellFailure(outcome.error);
    else if (!isOpen) ToastManager.show('不再接收推播訊息');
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
