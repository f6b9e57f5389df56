import { toList } from '@atrio/network';
import { RefreshNotifier } from '@atrio/widgets';
import { observable, observableRef } from 'mobx';
import type { CompanyTabsModel } from '../../models/company_details_model';
import { WorkModel } from '../../models/work_model';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';

/** A page with fewer works is a tab's last one. */
const pageLength = 10;

/** Pixels that the row is pulled beyond its end to come to the next tab. */
const enoughToTurn = 50;

/** The company's works, one selection at a time. */
export class CompanyWorks {
  @observableRef accessor tabs: readonly CompanyTabsModel[] = [];
  @observable accessor tabIndex = 0;
  readonly list: RefreshNotifier<WorkModel>;

  constructor(private readonly companyID: string) {
    this.list = new RefreshNotifier({
      path: 'hyperf/companies/:companyId/works',
      item: WorkModel,
      onSuccess: ({ data }) => {
        if (toList(data).length < pageLength) this.list.footer = 'ended';
      },
    });
  }

  open(tabs: readonly CompanyTabsModel[]): void {
    this.tabs = tabs;
    this.tabIndex = 0;
    if (tabs.length) this.load();
  }

  select = (index: number): void => {
    this.tabIndex = index;
    FirebaseEventV2.companyDetailElement(`作品tab_${this.tabs[index].name}`);
    this.load();
  };

  /** The row was pulled so many pixels beyond its end, or below 0 beyond its start, and let go. */
  onPulled(distance: number): void {
    if (distance > enoughToTurn && this.list.footer === 'failed') return void this.list.loadMore();
    const next = this.tabIndex + Math.sign(distance);
    if (Math.abs(distance) > enoughToTurn && next in this.tabs) this.select(next);
  }

  private load(): void {
    const { searchKey, searchVal } = this.tabs[this.tabIndex];
    void this.list.ask({ companyId: this.companyID, [searchKey]: searchVal });
  }
}
