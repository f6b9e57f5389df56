import { ToastManager } from '@atrio/toolkit';
import { observable } from 'mobx';

const most = 9;

/** The ticked works, in the order in which they were ticked. A work stays ticked wherever it appears. */
export class PickedWorks<Work extends { id: string }> {
  private readonly works = observable.map<string, Work>([], { deep: false });

  get list(): Work[] {
    return [...this.works.values()];
  }

  has({ id }: Work): boolean {
    return this.works.has(id);
  }

  /** True when the work has been added. */
  toggle(work: Work): boolean {
    if (this.works.delete(work.id)) return false;
    if (this.works.size >= most) {
      ToastManager.show(`最多選擇${most}個作品`);
      return false;
    }
    this.works.set(work.id, work);
    return true;
  }

  clear(): void {
    this.works.clear();
  }
}
