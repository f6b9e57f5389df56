import { strict } from '@atrio/network';
import { permissions, systemSettings } from '@atrio/plugins';
import { RecordLoader, routeManager, ToastManager } from '@atrio/toolkit';
import { observable } from 'mobx';
import { formClient } from '../../network';

/** Answers only find a phone that takes notifications: whoever has none is told how to get them. */
export class PushTip {
  /** This phone shows them. */
  @observable private accessor isAllowed = true;
  /** The account wants them. */
  private readonly isWanted = new RecordLoader(async (bind) => {
    const { is_open_push } = await formClient.request('GET', 'api/pushStatus', { bind });
    return strict.flag(is_open_push);
  });

  get isNeeded(): boolean {
    return !this.isAllowed || this.isWanted.record === false;
  }

  load(): void {
    this.isAllowed = permissions.check();
    void this.isWanted.refresh();
  }

  readonly openPushSwitch = async (): Promise<void> => {
    if (this.isAllowed) await routeManager.pushPage('PushPage');
    else if (!(await permissions.request('notification'))) {
      // A phone that was never asked can still be; else only its settings help.
      ToastManager.show('請到 設置-通知-Atrio室內設計中開啟推播權限');
      systemSettings.open();
    }
    this.load();
  };
}
