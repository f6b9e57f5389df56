/*
 * Holds the state for picking works of one company: the full list, a short list of hot ones and
 * the results of a search by name, all sharing one set of ticks. `onInit` starts the first two
 * together, and `status` joins them into one. The search is asked for only on submit, which also
 * raises `isSearching`. Sending closes the page with the ticked works as its result.
 */
import { toList } from '@atrio/network';
import { BaseController, hideKeyboard, type PageStatus, RecordLoader, ToastManager } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { observable } from 'mobx';
import { formClient, optionV2 } from '../../network';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { PickedWorks } from './picked_works';
import { WorksBean } from './works_bean';

export class SendWorksCompanyController extends BaseController<'SendWorksCompanyPage'> {
  readonly companyID = this.args.companyID;
  readonly picked = new PickedWorks<WorksBean>();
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
    // The first answer to a search isn't counted, only the pages loaded after it.
    didLoad: (_, isLoadMore) => isLoadMore && FirebaseEvent.add('ZP_XH'),
  });

  readonly hotWorks = new RecordLoader(async (bind) => {
    const params = { companyID: this.companyID, number: 4 };
    const { data } = await formClient.get('api/company/:companyID/hotWorks', { params, bind });
    return toList(data).map((json) => new WorksBean(json));
  });

  /** Both are shown at once: else one would push the other away. */
  override get status(): PageStatus {
    // Only `loading` holds the page back. Once neither loader is in that state the content is
    // shown, whatever each of them ended with.
    const isLoading = [this.hotWorks, this.works].some(({ status }) => status === 'loading');
    return isLoading ? 'loading' : 'content';
  }

  override onInit(): void {
    void this.hotWorks.refresh();
    void this.works.refresh();
  }

  override onBackPress(): boolean {
    FirebaseEvent.add('ZP_FH');
    return true;
  }

  readonly onItemClick = (work: WorksBean): void => {
    // `toggle` is true only for a work just added: neither taking a tick away nor a tenth tick,
    // which is turned down, counts as a choice.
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
    // A finger moving up scrolls on, and y grows downwards: down at 600 and up at 400 counts,
    // while a tap that ends at the height where it began doesn't.
    if (y < this.pointerDownY && !this.isSearching) FirebaseEvent.add('ZP_XH');
  };

  readonly onEditTextClick = (): void => FirebaseEvent.add('ZP_SS_SSDJ');

  readonly onEditTextChanged = (text: string): void => {
    this.searchText = text;
    // Other edits leave the old results in place until the next submit; only an empty field takes
    // them away.
    if (!text) this.isSearching = false;
  };

  readonly onEditingComplete = (): void => {
    if (!this.searchText) return ToastManager.show('搜索內容不能為空');
    hideKeyboard();
    this.isSearching = true;
    void this.found.ask({ company: this.companyID, name: this.searchText });
  };
}
