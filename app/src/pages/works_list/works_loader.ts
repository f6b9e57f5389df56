import { type JsonMap, RequestFailure, toList } from '@atrio/network';
import { type Outcome, PagedLoader, PageScope, ToastManager } from '@atrio/toolkit';
import { WorkModel } from '../../models/work_model';
import { jsonClient } from '../../network';

const pageSize = 10;

/** The works list. The first time, the works of companies that pay for it come first; each work comes once. */
export class WorksLoader extends PagedLoader<WorkModel, readonly WorkModel[], JsonMap> {
  private readonly bind = PageScope.current.signal;
  /** Whoever begins anew, after a failure or with a filter, gets the plain list. */
  private isFirstTime = true;
  private isPaidPart = false;
  private paidPages = 0;
  private readonly paidIds = new Set<string>();
  private readonly places = new WeakMap<WorkModel, number>();

  constructor() {
    super((page, signal) => this.loadWorks(page, AbortSignal.any([signal, this.bind])));
  }

  /** Where a work stands in the list that its neighbours are asked for from; a paid one stands before it. */
  placeOf(work: WorkModel): number {
    return this.places.get(work) ?? 0;
  }

  /** A list that just ended would look complete. Of a lost connection the network layer tells already. */
  override async loadMore(): Promise<Outcome<readonly WorkModel[]>> {
    const outcome = await super.loadMore();
    if (outcome === 'superseded' || !('error' in outcome) || this.bind.aborted) return outcome;
    const isOffline = outcome.error instanceof RequestFailure && outcome.error.kind === 'connection';
    if (!isOffline) ToastManager.show('數據載入失敗!');
    return outcome;
  }

  private async loadWorks(page: number, signal: AbortSignal): Promise<readonly WorkModel[]> {
    if (page === 1) this.beginAnew();
    if (this.isPaidPart) {
      const works = await this.request('v1/vip_index', page, signal);
      this.isPaidPart = works.length === pageSize;
      for (const { id } of works) this.paidIds.add(id);
      if (works.length) {
        this.paidPages = page;
        return works;
      }
    }
    for (let next = page - this.paidPages; ; next++, this.paidPages--) {
      const works = await this.request('hyperf/works', next, signal);
      for (const [index, work] of works.entries()) this.places.set(work, (next - 1) * pageSize + index);
      const others = works.filter(({ id }) => !this.paidIds.has(id));
      // Only an empty page ends the list.
      if (others.length || !works.length) return others;
    }
  }

  private beginAnew(): void {
    this.isPaidPart = this.isFirstTime;
    this.isFirstTime = false;
    this.paidPages = 0;
    this.paidIds.clear();
  }

  private async request(path: string, page: number, bind: AbortSignal): Promise<WorkModel[]> {
    const params = { page, per_page: pageSize, ...this.question };
    const { data } = await jsonClient.get(path, { params, bind });
    return toList(data).map((work) => new WorkModel(work));
  }
}
