import { clock } from '@atrio/basics';
import { createAtom } from 'mobx';

/** Milliseconds. Nobody reads faster than that. */
const pause = 200;

/** Tells of changes a few times a second, however many there are, so that the app under the toolbox keeps its pace. */
export class CalmAtom {
  private readonly atom = createAtom('calm');
  private isWaiting = false;

  reportObserved(): void {
    this.atom.reportObserved();
  }

  reportChanged(): void {
    if (this.isWaiting) return;
    this.isWaiting = true;
    clock.after(pause, () => {
      this.isWaiting = false;
      this.atom.reportChanged();
    });
  }
}
