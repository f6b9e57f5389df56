import { action, computed, observable, observableRef, observableShallow, runInAction } from 'mobx';
import { occasions } from './occasions';
import { PageScope } from './page_scope';
import { rested } from './rest';

/** What became of a request; the answer of one that is `superseded` must not be shown. */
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

type FooterState = 'idle' | 'loading' | 'failed' | 'ended';

/** What stands in the place of a list. */
export type ListStatus = 'loading' | 'content' | 'empty' | 'error';

/** A further page waits so many milliseconds for the end of a scroll: to add it makes a frame late. */
const patience = 1000;

/**
 * A server list, loaded page by page. A refresh, another filter or another keyword makes the answers
 * still on their way worthless; only an empty page ends the list. A page's list asks again by itself for what failed,
 * once the platform is back.
 */
export class PagedLoader<Item, Reply = readonly Item[], Question = void> {
  @observableShallow accessor items: Item[] = [];
  @observable accessor isRefreshing = false;
  /** Why the first page could not be loaded the last time. */
  @observableRef accessor failure: unknown;
  /** The first page has been loaded at least once. */
  @observable accessor hasLoaded = false;
  @observable accessor footer: FooterState = 'idle';
  /** The page that `loadMore` asks for. */
  @observable accessor page = 1;
  /** What the list is asked for: a filter, a tab, a keyword. */
  question?: Question;

  /** No two entries have the same id, and new ones come in at the top: they push others over to the next page. */
  protected growsAtTop = false;
  /** Of the page that made it. */
  protected readonly scope = PageScope.making;

  private readonly latest = new LatestRequest();
  /** Ids that `remove` has taken out since the last refresh. */
  private readonly removed = new Set<unknown>();
  /** Entries were added or removed by hand: a further page may bring some that are here already. */
  private hasMoved = false;
  /** By so many entries the server's list has moved up since the last answer. */
  private movedUp = 0;
  private pageLength = 1;
  private stopWatching = () => {};

  constructor(
    private readonly loadPage: (page: number, signal: AbortSignal) => Promise<Reply>,
    /** Finds the items in a reply; asked only about replies that count. */
    private readonly readItems = (reply: Reply) => reply as readonly Item[],
  ) {
    this.scope?.own(() => this.cancel());
  }

  @computed get status(): ListStatus {
    if (this.items.length) return 'content';
    if (this.isRefreshing) return 'loading';
    if (this.failure !== undefined) return 'error';
    return this.hasLoaded ? 'empty' : 'loading';
  }

  /** Loads the answer to another question; nothing of the last one's stays. */
  ask(question: Question): Promise<Outcome<Reply>> {
    this.reset();
    this.question = question;
    return this.refresh();
  }

  /** Loads the first page, unless somebody has asked for it already. */
  begin(): void {
    const isNew = this.status === 'loading' && !this.isRefreshing;
    if (isNew) void this.refresh();
  }

  /** For a tap on what stands in the place of the items. */
  retry(): void {
    if (!this.isRefreshing) void this.refresh();
  }

  /** Loads the first page anew; the old items stay until it is there. */
  async refresh(): Promise<Outcome<Reply>> {
    this.beginRefresh();
    const outcome = await this.load(1, (items) => {
      this.hasLoaded = true;
      this.items = [...items];
    });
    if (outcome === 'superseded') return outcome;
    runInAction(() => {
      this.isRefreshing = false;
      this.failure = 'error' in outcome ? outcome.error : undefined;
    });
    if (this.status === 'error') this.watchPlatform();
    return outcome;
  }

  /** Loads all pages anew that are here, and shows them together: whoever reads the list keeps the place. */
  async renew(): Promise<void> {
    if (!this.hasLoaded) return void (await this.refresh());
    this.cancel();
    const last = this.page - 1 + this.pagesBehind;
    const pages = Array.from({ length: last }, (_, index) => index + 1);
    const outcome = await this.latest.run((signal) =>
      Promise.all(pages.map((page) => this.loadPage(page, signal))),
    );
    if (outcome === 'superseded' || 'error' in outcome) return;
    this.items = outcome.answer.flatMap((reply) => [...this.readItems(reply)]);
    this.page = last + 1;
    this.movedUp = 0;
  }

  /** Loads the next page, unless a request is on its way or the list has ended. */
  async loadMore(): Promise<Outcome<Reply>> {
    if (this.isRefreshing || this.footer === 'loading' || this.footer === 'ended') return 'superseded';
    this.footer = 'loading';
    const outcome = await this.load(this.page, (items) => this.items.push(...this.withoutKnown(items)));
    if (outcome !== 'superseded' && 'error' in outcome) {
      this.footer = 'failed';
      this.watchPlatform();
    }
    return outcome;
  }

  /** Entries that could not be renewed stay as they are: nobody wants to lose the place they read at. */
  private watchPlatform(): void {
    if (!this.scope) return;
    this.stopWatching();
    this.stopWatching = occasions.platformIsBack(() => {
      if (this.status === 'error') void this.refresh();
      else if (this.footer === 'failed') void this.loadMore();
    });
  }

  /** Puts a new entry first, where the server now lists it, too. */
  @action addFirst(item: Item) {
    this.hasMoved = true;
    this.items = [item, ...this.items];
  }

  /**
   * Takes out entries that the server no longer lists. What followed them has moved up there, over the border
   * of a page: the pages concerned are asked for again, and what is new in them is added.
   */
  @action remove(ids: readonly unknown[]) {
    this.hasMoved = true;
    for (const id of ids) this.removed.add(id);
    const left = this.items.filter((item) => !ids.includes(idOf(item)));
    const before = this.pagesBehind;
    this.movedUp += this.items.length - left.length;
    this.items = left;
    this.page = Math.max(1, this.page + before - this.pagesBehind);

    // Nobody knows whether an answer on its way was made before the change or after.
    const { isRefreshing, footer } = this;
    this.cancel();
    if (isRefreshing || (!left.length && footer !== 'ended')) void this.refresh();
    else if (footer === 'loading') void this.loadMore();
  }

  /** Drops the request on its way; the list stays as it is. */
  @action cancel() {
    this.stopWatching();
    this.latest.cancel();
    this.isRefreshing = false;
    if (this.footer === 'loading') this.footer = 'idle';
  }

  /** Empties the list for a wholly different question, so that old items aren't taken for its answer. */
  @action reset() {
    this.cancel();
    this.items = [];
    this.page = 1;
    this.footer = 'idle';
    this.hasLoaded = false;
    this.failure = undefined;
  }

  @action private beginRefresh() {
    this.cancel();
    this.removed.clear();
    this.hasMoved = false;
    this.isRefreshing = true;
  }

  /** So many pages that are here `remove` wants to be asked for again. */
  private get pagesBehind(): number {
    return Math.ceil(this.movedUp / this.pageLength);
  }

  /** Ids count only once something has moved: some lists mix kinds that number their entries apart. */
  private withoutKnown(items: readonly Item[]): readonly Item[] {
    if (!this.hasMoved && !this.growsAtTop) return items;
    const known = new Set([...this.removed, ...this.items.map(idOf)]);
    return items.filter((item) => !known.has(idOf(item)));
  }

  private async load(page: number, store: (items: readonly Item[]) => void): Promise<Outcome<Reply>> {
    const outcome = await this.latest.run(async (signal) => {
      const reply = await this.loadPage(page, signal);
      if (page > 1) await rested(patience);
      return reply;
    });
    if (outcome === 'superseded' || 'error' in outcome) return outcome;
    try {
      const items = this.readItems(outcome.answer);
      runInAction(() => {
        store(items);
        this.page = page + 1;
        this.movedUp = 0;
        this.pageLength = Math.max(this.pageLength, items.length);
        this.footer = items.length ? 'idle' : 'ended';
      });
      return outcome;
    } catch (error) {
      return { error };
    }
  }
}

const idOf = (item: unknown) => (item as { id?: unknown }).id ?? item;
