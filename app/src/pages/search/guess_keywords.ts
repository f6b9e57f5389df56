import { toList } from '@atrio/network';
import { RecordLoader } from '@atrio/toolkit';
import { observable } from 'mobx';
import { SearchKeywordItem } from '../../models/search_keyword_item';
import { jsonClient, tellFailure } from '../../network';

/** Keywords that go with the search, a few at a time. */
export class GuessKeywords {
  private keyword = '';
  @observable private accessor nextPage = 1;
  private readonly loader = new RecordLoader(
    async (bind) => {
      const page = this.nextPage;
      const keywords = await this.request(page, bind);
      // After the last ones the first come again.
      if (!keywords.length && page > 1) return { page: 1, keywords: await this.request(1, bind) };
      return { page, keywords };
    },
    ({ page }) => {
      this.nextPage = page + 1;
    },
  );

  get keywords(): readonly SearchKeywordItem[] {
    return this.loader.record?.keywords ?? [];
  }

  /** Others for the same search are on their way. */
  get isChanging(): boolean {
    return this.loader.isLoading && this.nextPage > 1;
  }

  /** The first ones for a new search; the old ones stay until they are there. */
  begin(keyword: string): void {
    this.keyword = keyword;
    this.nextPage = 1;
    void this.loader.refresh();
  }

  async change(): Promise<void> {
    const outcome = await this.loader.refresh();
    if (outcome !== 'superseded' && 'error' in outcome) tellFailure(outcome.error);
  }

  private async request(page: number, bind: AbortSignal): Promise<SearchKeywordItem[]> {
    const params = { keyword: this.keyword, per_page: 6, page };
    const { data } = await jsonClient.get('hyperf/search/guess', { params, bind });
    return toList(data).map((item) => new SearchKeywordItem(item));
  }
}
