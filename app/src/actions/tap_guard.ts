import { clock } from '@atrio/basics';
import { ToastManager } from '@atrio/toolkit';

/** Keeps a nervous finger from sending the same thing twice. */
export class TapGuard {
  private last = 0;

  /** False, with a toast, within a second of the last accepted tap. */
  accepts(): boolean {
    const since = clock.now() - this.last;
    // A clock that was set back gives a negative time.
    if (since >= 0 && since <= 1000) {
      ToastManager.show('當前操作過於頻繁');
      return false;
    }
    this.last = clock.now();
    return true;
  }
}
