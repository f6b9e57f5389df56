/*
 * Drives the page of one label: what carries it, kind by kind, and the labels and topics near to
 * it. Three loaders start together, but the list waits only for the label's own record, whose
 * totals decide the tabs and whose name becomes the keyword. After that, a change of tab loads the
 * list again through one of two notifiers, one for companies and one shared by the other three
 * kinds.
 */
import { type JsonMap, toList } from '@atrio/network';
import { BaseController, RecordLoader, routeManager } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { computed, observable } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import type { AppJumpModel } from '../../models/app_jump_model';
import { CompanyListItemModel } from '../../models/company_list_item_model';
import { jsonClient, optionV2 } from '../../network';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { renewLabel } from './category_cache';
import { CategoryDetail, CategoryItem } from './category_detail';
import { CategoryMenu } from './category_menu';

type SourceType = 'article' | 'work' | 'video' | 'company';

const pageSize = 10;

export class CategoryDetailController extends BaseController<'CategoryDetailPage'> {
  private readonly labelId = this.args.categoryId;
  /** The list goes by the label's name and totals. */
  override readonly waitsFor = new RecordLoader(
    async (bind) => new CategoryDetail(await this.request('api/labels/:id', bind)),
    (_detail, isFirst) => isFirst && this.loadListData(),
  );
  /**
   * Kept out of `waitsFor`, so that the list doesn't wait for the related labels; until they come,
   * `relatedLabels` is empty.
   */
  private readonly labelLoader = new RecordLoader(async (bind) => {
    const { data } = await this.request('api/related_labels/:id', bind);
    return toList(data).map((label) => new CategoryMenu(label));
  });
  private readonly topicLoader = new RecordLoader(async (bind) => {
    const { data } = await this.request('api/related_topics/:id', bind);
    return toList(data).map((topic) => new CategoryItem(topic));
  });
  /**
   * Counts within `tabs`, which leaves out empty kinds. With 0 articles and 3 works, index 0 means
   * works.
   */
  @observable accessor selectedTabIndex = 0;

  readonly itemNotifier = new RefreshNotifier({
    path: 'api/label_searches',
    options: optionV2,
    item: CategoryItem,
    pageSize,
  });
  readonly companyNotifier = new RefreshNotifier({
    path: 'v1/searches',
    item: CompanyListItemModel,
    pageSize,
  });

  get detail(): CategoryDetail | undefined {
    return this.waitsFor.record;
  }

  get relatedLabels(): readonly CategoryMenu[] {
    return this.labelLoader.record ?? [];
  }

  get topics(): readonly CategoryItem[] {
    return this.topicLoader.record ?? [];
  }

  /**
   * The name from the arguments fills in until the record comes, or where the record has none.
   */
  get labelName(): string {
    return this.detail?.name || this.args.categoryName || '';
  }

  /** The kinds of content that there are. */
  @computed get tabs(): { title: string; sourceType: SourceType }[] {
    // Without a record all totals are 0, so there are no tabs yet.
    const { articleTotal = 0, workTotal = 0, videoTotal = 0, companyTotal = 0 } = this.detail ?? {};
    const tabs = [
      { title: '文章', sourceType: 'article', total: articleTotal },
      { title: '圖片', sourceType: 'work', total: workTotal },
      { title: '影音', sourceType: 'video', total: videoTotal },
      { title: '公司', sourceType: 'company', total: companyTotal },
    ] as const;
    return tabs.filter(({ total }) => total > 0);
  }

  /**
   * Falls back to articles where there is no tab. A label whose totals are all 0 therefore still
   * sends one search, for articles.
   */
  get sourceType(): SourceType {
    return this.tabs[this.selectedTabIndex]?.sourceType ?? 'article';
  }

  get isCompanies(): boolean {
    return this.sourceType === 'company';
  }

  override onInit(): void {
    for (const loader of [this.waitsFor, this.labelLoader, this.topicLoader]) void loader.refresh();
  }

  /**
   * `id` fills the `:id` in the path: label 12 asks for 'api/labels/12'. The signal comes from the
   * loader that makes the call.
   */
  private request(path: string, bind: AbortSignal): Promise<JsonMap> {
    return jsonClient.get(path, { params: { id: this.labelId }, options: optionV2, bind });
  }

  private loadListData(): void {
    const { sourceType, labelName: keyword } = this;
    // Both are emptied, whichever is asked next: articles, works and videos share one notifier,
    // and the list of the tab that was left must not linger in the other.
    this.itemNotifier.reset();
    this.companyNotifier.reset();
    if (this.isCompanies) void this.companyNotifier.ask({ filter_source_type: 'company', keyword });
    else void this.itemNotifier.ask({ sourceType, keyword });
  }

  onTabItemTap = (index: number): void => {
    if (index === this.selectedTabIndex) return;
    // Set before loading, because `loadListData` reads the kind from this index.
    this.selectedTabIndex = index;
    this.loadListData();
    FirebaseEventV2.categoryListElement(`tab_${this.tabs[index].title}`);
  };

  /** A card, or the company of one. */
  onListItemTap = ({ appJumpModel }: { appJumpModel: AppJumpModel }): void => {
    // The title is empty where no tab exists, so a tap is still counted.
    const { title = '' } = this.tabs[this.selectedTabIndex] ?? {};
    FirebaseEventV2.categoryListElement(`推薦${title}_${appJumpModel.page_id}`);
    appJump(appJumpModel);
  };

  onThemeItemTap = ({ appJumpModel }: CategoryItem): void => {
    FirebaseEventV2.categoryListElement(`精選專題_${appJumpModel.page_id}`);
    appJump(appJumpModel);
  };

  /** Takes this page's place: the way back leads to where the first label was opened. */
  onSubjectItemTap = (label: CategoryMenu): void => {
    FirebaseEventV2.categoryListElement(`相關主題_${label.name}`);
    // Only updates a row that is there: a label reached from another one doesn't join the recent
    // ones or move up among them.
    renewLabel(label);
    const next = { categoryId: label.id, categoryName: label.name };
    void this.push('CategoryDetailPage', next, { isReplace: true });
  };

  onSearchIconTap = (): void => {
    FirebaseEventV2.categoryListElement('搜索');
    void this.push('SearchPage', { searchIndex: 1, searchFrom: '學裝修詳情' });
  };

  onTitleTap = (): void => routeManager.pop('TabPage');
}
