import { type JsonMap, strict, toList, toMap } from '@atrio/network';
import { BaseController } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { observable } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import type { CompanyTabsModel } from '../../models/company_details_model';
import { VideoModel } from '../../models/video_model';
import { WorkModel } from '../../models/work_model';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';

const { companyDetailWorkListElement } = FirebaseEventV2;

export class WorkListController extends BaseController {
  private readonly companyID = this.getArgument('companyID') ?? '';
  readonly workTabs = this.getArgument('company_work_tabs') ?? [];
  @observable accessor tabIndex = 0;
  readonly workList = new RefreshNotifier<WorkModel | VideoModel>();

  override onInit(): void {
    this.loadWorkList();
  }

  onWorkClassTabBarTap = (index: number): void => {
    this.tabIndex = index;
    companyDetailWorkListElement(`tab_作品_${this.workTabs[index].name}`);
    this.loadWorkList();
  };

  onListItemTap = (item: WorkModel | VideoModel): void => {
    const kind = item instanceof VideoModel ? '影音' : '作品';
    companyDetailWorkListElement(`內容卡片點擊_${kind}_${item.id}`);
    appJump(item.appJumpModel);
  };

  private loadWorkList(): void {
    const tab = this.workTabs.at(this.tabIndex);
    this.workList.setup({ path: `hyperf/companies/:companyId/${kindOf(tab)}`, jsonParse: readWorks });
    void this.workList.ask({
      companyId: this.companyID,
      ...(tab && { [tab.searchKey]: tab.searchVal }),
    });
  }
}

/** Which of the company's lists a tab shows; without tabs it is the one of everything. */
function kindOf(tab?: CompanyTabsModel): string {
  if (tab?.type === 'video') return 'videos';
  return !tab || tab.name === '全部' ? 'web_works' : 'works';
}

function readWorks({ code, data }: JsonMap) {
  if (strict.int(code) !== 200) throw new Error(`The works came with the code ${code}`);
  return toList(data).map((item) =>
    toMap(item).type === 'video' ? new VideoModel(item) : new WorkModel(item),
  );
}
