import { FunctionProxy } from '@atrio/basics';
import { toList } from '@atrio/network';
import { LatestRequest, PageScope } from '@atrio/toolkit';
import { observable, observableRef } from 'mobx';
import { appJump } from '../../actions/app_jump_manager';
import { toIMPage } from '../../actions/consult_manager';
import { SearchKeywordItem } from '../../models/search_keyword_item';
import { jsonClient, quietly } from '../../network';
import { FirebaseEventV3 } from '../../statistics/firebase_event_v3';
import { recentKeywords } from './recent_keywords';
import type { Search } from './search_controller';

/** The page code under which a chat with a company is opened. */
const companyChat = 301;

/** What the platform makes of the text in the box, half a second after the last key. */
export class SearchDuring {
  @observableRef accessor suggestions: readonly SearchKeywordItem[] = [];
  /** What they were found for. */
  @observable accessor keyword = '';
  private typed = '';
  private readonly latest = new LatestRequest();
  private readonly pause = new FunctionProxy(() => void this.load());
  private readonly scope = PageScope.current;

  constructor(private readonly search: Search) {
    this.scope.own(() => this.wait());
  }

  suggest(text: string): void {
    if (!text) return this.clear();
    this.typed = text;
    this.pause.debounce();
  }

  /** What is on its way doesn't come any more. */
  wait(): void {
    this.pause.cancel();
    this.latest.cancel();
  }

  clear(): void {
    this.wait();
    this.suggestions = [];
  }

  private async load(): Promise<void> {
    const keyword = this.typed;
    const history = recentKeywords.keywords.map((recent, index) => [`history[${index}]`, recent]);
    const outcome = await this.latest.run((signal) =>
      jsonClient.get('hyperf/search/associative/words', {
        params: { keyword, ...Object.fromEntries(history) },
        bind: signal,
      }),
    );
    // Nobody has asked for suggestions: without an answer there are just none.
    if (outcome === 'superseded' || 'error' in outcome) return;
    this.keyword = keyword;
    this.suggestions = toList(outcome.answer.data).map((item) => new SearchKeywordItem(item));
  }

  onKeywordItemTap = ({ word, type, id }: SearchKeywordItem): void => {
    this.search(word, { sourceType: type, sourceId: id });
  };

  /** A work or a company opens at once; the suggestions stay for when one comes back. */
  onWorksItemTap = ({ word, type, id, info }: SearchKeywordItem): void => {
    appJump(info.appJumpModel);
    const params = { keyword: word, source_type: type, source_id: id };
    void quietly(jsonClient.post('hyperf/search/click/count', { params }));
  };

  onCompanyIMTap = ({ info }: SearchKeywordItem): void => {
    const { page_id } = info.appJumpModel;
    FirebaseEventV3.send('搜索_輸入匹配公司IM按鈕點擊', { remark: page_id });
    void toIMPage(page_id, companyChat, `${info.userId}`);
  };
}
