import { toList } from '@atrio/network';
import { BaseStatusController, ToastManager } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { observable, observableRef } from 'mobx';
import { formClient, optionV2 } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { PickedWorks } from './picked_works';
import { WorksBean } from './works_bean';

export class SendWorksCompanyController extends BaseStatusController {
  readonly companyID = this.getArgument('companyID') ?? '';
  readonly picked = new PickedWorks<WorksBean>();
  @observableRef accessor hotWorks: readonly WorksBean[] = [];
  @observable accessor searchText = '';
  /** The results lie over the works until the field is empty again. */
  @observable accessor isSearching = false;

  private pointerDownY = 0;

  readonly works = new RefreshNotifier<WorksBean>({
    path: 'api/company/:companyID/works',
    params: { companyID: this.companyID },
    item: WorksBean,
  });

  readonly found = new RefreshNotifier<WorksBean>({
    path: 'api/im/works',
    options: optionV2,
    item: WorksBean,
    onSuccess: (_, isLoadMore) => isLoadMore && FirebaseEvent.add('ZP_XH'),
  });

  override onInit(): void {
    void this.loadData();
  }

  override onBackPress(): boolean {
    FirebaseEvent.add('ZP_FH');
    return true;
  }

  /** Shows both at once: else one would push the other away. */
  private async loadData(): Promise<void> {
    await Promise.all([this.loadHotWorksList(), this.works.refresh()]);
    this.toContent();
  }

  private async loadHotWorksList(): Promise<void> {
    await formClient.get('api/company/:companyID/hotWorks', {
      bind: this.scope.signal,
      params: { companyID: this.companyID, number: 4 },
      callBack: ({ data }) => {
        this.hotWorks = toList(data).map((json) => new WorksBean(json));
      },
    });
  }

  readonly onItemClick = (work: WorksBean): void => {
    if (this.picked.toggle(work)) FirebaseEvent.add('ZP_XZ');
  };

  readonly onSendBtnClick = (): void => {
    this.pop(this.picked.list);
    FirebaseEvent.add('ZP_FS');
  };

  /** Counts swipes towards more works; what was found counts by its pages. */
  readonly onPointerDown = (y: number): void => {
    this.pointerDownY = y;
  };

  readonly onPointerUp = (y: number): void => {
    if (y < this.pointerDownY && !this.isSearching) FirebaseEvent.add('ZP_XH');
  };

  readonly onEditTextClick = (): void => FirebaseEvent.add('ZP_SS_SSDJ');

  readonly onEditTextChanged = (text: string): void => {
    this.searchText = text;
    if (!text) this.isSearching = false;
  };

  readonly onEditingComplete = (): void => {
    if (!this.searchText) return ToastManager.show('搜索內容不能為空');
    this.isSearching = true;
    void this.found.ask({ company: this.companyID, name: this.searchText });
  };
}
