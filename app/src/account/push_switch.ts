import { strict } from '@atrio/network';
import { permissions } from '@atrio/plugins';
import { RecordLoader, ToastManager } from '@atrio/toolkit';
import { observable } from 'mobx';
import { formClient } from '../network';

/** Push messages come to this device when the phone shows them and the platform sends them. */
export class PushSwitch {
  @observable accessor isAllowed = permissions.check();
  readonly isWanted = new RecordLoader(async (bind) => {
    const { is_open_push } = await formClient.get('api/pushStatus', { bind });
    return strict.flag(is_open_push);
  });

  /** So it is taken to be until the platform says otherwise. */
  get isOn(): boolean {
    return this.isAllowed && this.isWanted.record !== false;
  }

  load(): void {
    this.isAllowed = permissions.check();
    void this.isWanted.refresh();
  }

  /** A phone that was never asked can still be; else only its settings help, which is told. */
  async allow(): Promise<boolean> {
    this.isAllowed = await permissions.request('notification');
    if (!this.isAllowed) ToastManager.show('請到 設置-通知-Atrio室內設計中開啟推播權限');
    return this.isAllowed;
  }
}
