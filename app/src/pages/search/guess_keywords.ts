import { toList } from '@atrio/network';
import { LatestRequest, PageScope } from '@atrio/toolkit';
import { observable, observableRef } from 'mobx';
import { SearchKeywordItem } from '../../models/search_keyword_item';
import { jsonClient, tellFailure } from '../../network';

/** Keywords that go with the search, a few at a time. */
export class GuessKeywords {
  @observableRef accessor keywords: readonly SearchKeywordItem[] = [];
  /** Others are on their way. */
  @observable accessor isChanging = false;
  private keyword = '';
  private page = 1;
  private readonly latest = new LatestRequest();
  private readonly scope = PageScope.current;

  /** The first ones for a new search; the old ones stay until they are there. */
  async begin(keyword: string): Promise<void> {
    this.keyword = keyword;
    this.page = 1;
    this.isChanging = false;
    await this.load();
  }

  async change(): Promise<void> {
    this.isChanging = true;
    const outcome = await this.load();
    if (outcome !== 'superseded' && 'error' in outcome) tellFailure(outcome.error);
  }

  private async load(): ReturnType<LatestRequest['run']> {
    const { keyword, page } = this;
    const outcome = await this.latest.run((signal) =>
      jsonClient.request('GET', 'hyperf/search/guess', {
        params: { keyword, per_page: 6, page },
        bind: AbortSignal.any([signal, this.scope.signal]),
      }),
    );
    if (outcome === 'superseded') return outcome;
    if ('answer' in outcome) {
      const keywords = toList(outcome.answer.data).map((item) => new SearchKeywordItem(item));
      if (!keywords.length && page > 1) {
        this.page = 1; // after the last ones the first come again
        return this.load();
      }
      this.keywords = keywords;
      this.page = page + 1;
    }
    this.isChanging = false;
    return outcome;
  }
}
