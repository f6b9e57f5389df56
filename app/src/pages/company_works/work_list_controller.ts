/*
 * Runs the page of a company's works: the tabs come with the page's arguments, and choosing one
 * makes the shared workList open it. Taps on tabs and items are logged before they take effect.
 */
import { BaseController } from '@atrio/toolkit';
import { observable } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { VideoModel } from '../../models/video_model';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { type CompanyWork, CompanyWorksList } from '../../widgets/company/company_works_list';

const { companyDetailWorkListElement } = FirebaseEventV2;

export class WorkListController extends BaseController<'WorkListPage'> {
  readonly workTabs = this.args.company_work_tabs ?? [];
  @observable accessor tabIndex = 0;
  readonly workList = new CompanyWorksList(this.args.companyID);

  override onInit(): void {
    // Without tabs this passes undefined, which the list takes as a request for all works.
    this.workList.open(this.workTabs.at(0));
  }

  onWorkClassTabBarTap = (index: number): void => {
    this.tabIndex = index;
    // The index must belong to workTabs; with no tabs there is nothing to tap.
    companyDetailWorkListElement(`tab_作品_${this.workTabs[index].name}`);
    this.workList.open(this.workTabs[index]);
  };

  onListItemTap = (item: CompanyWork): void => {
    const kind = item instanceof VideoModel ? '影音' : '作品';
    companyDetailWorkListElement(`內容卡片點擊_${kind}_${item.id}`);
    appJump(item.appJumpModel);
  };
}
