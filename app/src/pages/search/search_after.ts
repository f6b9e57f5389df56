/*
 * Holds the state of a search that has been started: the open tab, the sort and type filter, the
 * keyword with its source, and the lists that the results go into. Handlers change this state
 * first and then call load(), which empties both lists and asks the one for the open tab with a
 * question built from the state. The first two tabs share the works list. Taps on a proposed
 * keyword don't load anything directly but go through startSearch, which comes back to search().
 */
import type { JsonMap } from '@atrio/network';
import { showToast } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { observable } from 'mobx';
import { answerSurvey } from '../../actions/answer_survey';
import { appJump } from '../../actions/app_jump_manager';
import { ItemCompanyModel } from '../../models/item_company_model';
import { ItemWorkModel } from '../../models/item_work_model';
import { MetaBean } from '../../models/meta_model';
import type { SearchKeywordItem } from '../../models/search_keyword_item';
import { tellFailure } from '../../network';
import { FirebaseEventV3 } from '../../statistics/firebase_event_v3';
import { showImageBrowser } from '../../widgets/media';
import { GuessKeywords } from './guess_keywords';
import type { KeywordSource, Search } from './search_controller';

const path = 'hyperf/search/result';

export const resultTabs = ['綜合', '作品', '公司'];
const companyTab = 2;

export const resultSorts = ['推薦', '最新'];

/** What the first tab can be narrowed to. */
export type ResultType = 'article' | 'image' | 'video';

export const typeNames: Record<string, string> = {
  article: '文章',
  image: '圖片',
  video: '影音',
  work: '作品',
};

/** What a search has found, in three tabs. */
export class SearchAfter {
  readonly guesses = new GuessKeywords();
  readonly works = new RefreshNotifier({ path, item: ItemWorkModel, didFail: tellFailure });
  readonly companies = new RefreshNotifier({ path, item: ItemCompanyModel, didFail: tellFailure });

  @observable accessor classIndex: number;
  @observable accessor sortIndex = 0;
  /** Narrows the first tab. */
  @observable accessor type: ResultType | undefined = undefined;
  /** What the results were found for; the box may have gone on. */
  @observable accessor keyword = '';
  /**
   * Goes along with the requests of a search as it was started. Changing the tab, sort or type
   * empties it, while a plain retry keeps it.
   */
  private source: KeywordSource = {};
  private seenKeywordCards = 0;
  /** The view fills it in. */
  scrollToTop = (): void => {};

  constructor(
    private readonly startSearch: Search,
    classIndex = 0,
  ) {
    // An index without a tab falls back to the first one: 3 finds no title and gives 0.
    this.classIndex = resultTabs[classIndex] ? classIndex : 0;
  }

  get isCompanies(): boolean {
    return this.classIndex === companyTab;
  }

  /**
   * Keyword and source must be set before load(), which reads them through the question. Tab, sort
   * and type are left alone, so a new search stays on the open tab.
   */
  async search(keyword: string, source: KeywordSource): Promise<void> {
    this.keyword = keyword;
    this.source = source;
    this.guesses.begin(keyword);
    await this.load();
  }

  /** Loads the open tab from its first page; whatever is still on its way for another one is dropped. */
  load = async ({ isShowToast = true } = {}): Promise<void> => {
    // Both lists are emptied, not just the one to be loaded, or the other would keep results for a
    // former keyword or filter.
    this.works.reset();
    this.companies.reset();
    this.seenKeywordCards = 0;
    this.scrollToTop();
    const list = this.isCompanies ? this.companies : this.works;
    const outcome = await list.ask(this.question);
    // Only a load that was neither overtaken nor failed has an answer whose total can be told.
    if (outcome === 'superseded' || 'error' in outcome) return;
    const { total } = new MetaBean(outcome.answer.meta).pagination;
    if (isShowToast && total > 0 && list.items.length) showToast(`為您搜尋到${total}個內容`);
  };

  /**
   * The first tab sends the chosen type or none, the second 'work', the third 'company'. Spreading
   * a falsy value adds no key, so with the first sort, no type and no source the question is just
   * the keyword.
   */
  private get question(): JsonMap {
    const { sourceType, sourceId } = this.source;
    const type = [this.type, 'work', 'company'][this.classIndex];
    return {
      keyword: this.keyword,
      ...(this.sortIndex && { sort: 'new' }),
      ...(type && { type }),
      ...(sourceType && { source_type: sourceType }),
      ...(sourceId && { source_id: sourceId }),
    };
  }

  onClassTabBarTap = (index: number): void => {
    if (index === this.classIndex) return;
    if (index) FirebaseEventV3.send(`搜索_結果頁${resultTabs[index]}Tab點擊`);
    this.classIndex = index;
    // The sort buttons are shown on the first tab only. A sort left over from there would go on
    // shaping the other tabs with no button to undo it.
    this.sortIndex = 0;
    this.type = undefined;
    this.source = {};
    void this.load();
  };

  onSortSelectTap = (index: number): void => {
    if (index === this.sortIndex) return;
    if (index) FirebaseEventV3.send('搜索_結果頁最新Tab點擊');
    this.sortIndex = index;
    this.source = {};
    void this.load({ isShowToast: false });
  };

  /** A second tap takes the filter away. */
  onTypeSelectTap = (type: ResultType): void => {
    FirebaseEventV3.send(`搜索_結果頁${typeNames[type]}Tab點擊`);
    this.type = type === this.type ? undefined : type;
    this.source = {};
    void this.load();
  };

  onItemTap = (item: ItemWorkModel): void => {
    FirebaseEventV3.send(`搜索_${typeNames[item.type]}物件點擊`, { remark: `${item.id}` });
    if (item.type !== 'image') return appJump(item.appJumpModel);
    // The browser gets the images loaded so far, and the index is the place among these, not in
    // the list: with an article, image A and image B, a tap on B gives 1. If two items share a
    // URL, the first one is opened.
    const images = this.works.items.flatMap(({ type, url }) => (type === 'image' ? url : []));
    void showImageBrowser({ images, index: images.indexOf(item.url) });
  };

  onCompanyItemTap = ({ id, appJumpModel }: ItemCompanyModel): void => {
    FirebaseEventV3.send('搜索_公司物件點擊', { remark: `${id}` });
    appJump(appJumpModel);
  };

  onKeywordItemTap = ({ word, type, id }: SearchKeywordItem): void => {
    FirebaseEventV3.send('搜索_結果頁你可能在找點擊', { remark: word });
    this.startSearch(word, { sourceType: type, sourceId: id });
  };

  onItemAppear = ({ type }: ItemWorkModel): void => {
    if (type === 'survey') FirebaseEventV3.send('搜索_結果頁用戶調研卡片曝光');
    if (type !== 'recommend_keyword') return;
    // Counted since the last load(), which sets it back to 0, so the second appearance after a
    // load is sent as "2".
    this.seenKeywordCards += 1;
    FirebaseEventV3.send('搜索_結果頁你可能在找卡片曝光', { remark: `${this.seenKeywordCards}` });
  };

  onSurveyItemTap = async (survey: ItemWorkModel, score: number): Promise<void> => {
    FirebaseEventV3.send('搜索_結果頁用戶調研卡片點擊');
    // The card goes only if the answer was taken. The list is read after the wait, so items that
    // arrived meanwhile are kept.
    if (await answerSurvey(survey, score)) {
      this.works.items = this.works.items.filter((item) => item !== survey);
    }
  };

  onChangeSearchKeysTap = (): void => {
    FirebaseEventV3.send('搜索_結果頁猜你想搜-換一批按鈕點擊');
    void this.guesses.change();
  };

  onGuessSearchKeysTap = ({ word, type, id }: SearchKeywordItem): void => {
    FirebaseEventV3.send('搜索_結果頁猜你想搜點擊', { remark: word });
    this.startSearch(word, { sourceType: type, sourceId: id });
  };
}
