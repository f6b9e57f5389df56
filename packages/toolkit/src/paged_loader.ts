import { action, observable, observableShallow } from 'mobx';

/** What became of the newest request: `superseded` answers must not be shown. */
export type Outcome<Answer> = { answer: Answer } | { error: unknown } | 'superseded';

/** Numbers requests of one kind and lets only the newest one's answer through. */
export class LatestRequest {
  private current?: AbortController;

  async run<Answer>(ask: (signal: AbortSignal) => Promise<Answer>): Promise<Outcome<Answer>> {
    this.cancel();
    const mine = (this.current = new AbortController());
    const outcome = await ask(mine.signal).then(
      (answer) => ({ answer }),
      (error: unknown) => ({ error }),
    );
    return mine === this.current ? outcome : 'superseded';
  }

  cancel() {
    this.current?.abort();
    this.current = undefined;
  }
}

export type FooterState = 'idle' | 'loading' | 'failed' | 'ended';

/**
 * A server list, loaded page by page. A refresh, another filter or another keyword makes the answers
 * still on their way worthless; only an empty page ends the list.
 */
export class PagedLoader<Item> {
  @observableShallow accessor items: Item[] = [];
  @observable accessor isRefreshing = false;
  /** The first page could not be loaded. */
  @observable accessor hasFailed = false;
  /** The first page has been loaded at least once. */
  @observable accessor hasLoaded = false;
  @observable accessor footer: FooterState = 'idle';

  private page = 0;
  private readonly latest = new LatestRequest();

  constructor(private readonly loadPage: (page: number, signal: AbortSignal) => Promise<readonly Item[]>) {}

  /** Loads the first page anew; the old items stay until it is there. */
  async refresh(): Promise<void> {
    this.isRefreshing = true;
    const outcome = await this.latest.run((signal) => this.loadPage(1, signal));
    if (outcome !== 'superseded') this.didRefresh(outcome);
  }

  /** Loads the next page, unless one is on its way or the list has ended. */
  async loadMore(): Promise<void> {
    if (this.isRefreshing || this.footer === 'loading' || this.footer === 'ended' || !this.page) return;
    this.footer = 'loading';
    const outcome = await this.latest.run((signal) => this.loadPage(this.page + 1, signal));
    if (outcome !== 'superseded') this.didLoadMore(outcome);
  }

  /** Empties the list for a wholly different question, so that old items aren't taken for its answer. */
  @action reset() {
    this.latest.cancel();
    this.items = [];
    this.page = 0;
    this.footer = 'idle';
    this.isRefreshing = this.hasFailed = this.hasLoaded = false;
  }

  @action private didRefresh(outcome: Exclude<Outcome<readonly Item[]>, 'superseded'>) {
    this.isRefreshing = false;
    this.hasFailed = 'error' in outcome;
    if ('error' in outcome) return;
    this.hasLoaded = true;
    this.page = 1;
    this.footer = 'idle';
    this.items = [...outcome.answer];
  }

  @action private didLoadMore(outcome: Exclude<Outcome<readonly Item[]>, 'superseded'>) {
    if ('error' in outcome) {
      this.footer = 'failed';
      return;
    }
    this.page += 1;
    this.footer = outcome.answer.length ? 'idle' : 'ended';
    this.items.push(...outcome.answer);
  }
}
