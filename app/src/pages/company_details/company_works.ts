import { observable, observableRef } from 'mobx';
import type { CompanyTabsModel } from '../../models/company_details_model';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { CompanyWorksList } from '../../widgets/company/company_works_list';

/** Pixels that the row is pulled beyond its end to come to the next tab. */
const enoughToTurn = 50;

/** The company's works, one selection at a time. */
export class CompanyWorks {
  @observableRef accessor tabs: readonly CompanyTabsModel[] = [];
  @observable accessor tabIndex = 0;
  readonly list: CompanyWorksList;

  constructor(companyID: string) {
    this.list = new CompanyWorksList(companyID, 10);
  }

  open(tabs: readonly CompanyTabsModel[]): void {
    this.tabs = tabs;
    this.tabIndex = 0;
    if (tabs.length) this.list.open(tabs[0]);
  }

  select = (index: number): void => {
    this.tabIndex = index;
    FirebaseEventV2.companyDetailElement(`作品tab_${this.tabs[index].name}`);
    this.list.open(this.tabs[index]);
  };

  /** The row was pulled so many pixels beyond its end, or below 0 beyond its start, and let go. */
  onPulled(distance: number): void {
    if (Math.abs(distance) <= enoughToTurn) return;
    if (distance > 0 && this.list.footer !== 'ended') return void this.list.loadMore();
    const next = this.tabIndex + Math.sign(distance);
    if (next in this.tabs) this.select(next);
  }
}
