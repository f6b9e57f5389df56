import { strict } from '@atrio/network';
import { permissions, systemSettings } from '@atrio/plugins';
import { BaseController, LatestRequest, ToastManager } from '@atrio/toolkit';
import { observable } from 'mobx';
import { formClient, tellFailure } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';

export class PushController extends BaseController {
  /** The phone lets the app show notifications. */
  @observable private accessor isAuthorized = permissions.check();
  /** The platform sends messages to this device. */
  @observable private accessor isOpen = true;
  /** Reads or changes that on the platform; the newest counts. */
  private readonly state = new LatestRequest();

  get isOn(): boolean {
    return this.isAuthorized && this.isOpen;
  }

  override onReady(): void {
    void this.loadPushState();
  }

  override onClose(): void {
    this.state.cancel();
  }

  private async loadPushState(): Promise<void> {
    const outcome = await this.state.run((bind) => formClient.request('GET', 'api/pushStatus', { bind }));
    if (outcome !== 'superseded' && 'answer' in outcome) {
      this.isOpen = strict.flag(outcome.answer.is_open_push);
    }
  }

  onNotificationTap = async (isOpen: boolean): Promise<void> => {
    FirebaseEvent.add(isOpen ? 'SZ_TBKQ' : 'SZ_TBGB');
    // A phone that was never asked can still be; else only its settings help.
    this.isAuthorized = await permissions.request('notification');
    if (!this.isAuthorized) return ToastManager.show('請到 設置-通知-Atrio室內設計中開啟推播權限');
    this.isOpen = isOpen;
    const params = { is_close: isOpen ? '0' : '1' };
    // Not called off with the page: it has been said.
    const outcome = await this.state.run(() =>
      formClient.request('PATCH', '/v1/devices/switch_push', { params }),
    );
    if (outcome === 'superseded') return;
    if ('error' in outcome) {
      this.isOpen = !isOpen;
      tellFailure(outcome.error);
    } else if (!isOpen) ToastManager.show('不再接收推播訊息');
  };

  onSilenceTap = (): void => {
    FirebaseEvent.add('SZ_JYDJ');
    if (!systemSettings.open()) ToastManager.show('請到瀏覽器的設置中調整通知');
  };
}
