import { systemSettings } from '@atrio/plugins';
import { routeManager } from '@atrio/toolkit';
import { PushSwitch } from '../../account/push_switch';

/** Answers only find a phone that takes notifications: whoever has none is told how to get them. */
export class PushTip {
  private readonly pushes = new PushSwitch();

  get isNeeded(): boolean {
    return !this.pushes.isOn;
  }

  load(): void {
    this.pushes.load();
  }

  readonly openPushSwitch = async (): Promise<void> => {
    if (this.pushes.isAllowed) await routeManager.pushPage('PushPage');
    else if (!(await this.pushes.allow())) systemSettings.open();
    this.load();
  };
}
