import { logStackE } from '@atrio/log_wrapper';
import {
  type HttpRequest,
  type JsonMap,
  type ModelClass,
  RequestFailure,
  type RequestOptions,
  toList,
} from '@atrio/network';
import { layers, type Outcome, occasions, PagedLoader, ToastManager } from '@atrio/toolkit';
import { when } from 'mobx';

type Entries<Item> =
  /** What the records under "data" become. */
  | { item: ModelClass<Item> }
  /** Where they stand elsewhere. */
  | { jsonParse: (reply: JsonMap) => readonly Item[] };

type ListRequest<Item> = Entries<Item> & {
  /** May hold ":name" parts, which the parameters fill. */
  path: string;
  params?: JsonMap;
  options?: RequestOptions;
  /** The page that the first `loadMore` asks for, where the list continues one loaded elsewhere. */
  page?: number;
  /** Without it the server chooses. */
  pageSize?: number;
  /** New entries come in at the top while it is read; no two have the same id. */
  growsAtTop?: boolean;
  /** The server sends the whole list at once, whatever page it is asked for. */
  isWhole?: boolean;
  /** Picked for whoever has opened it. To another reader it would show others, also in place of what one signs in for. */
  isPicked?: boolean;
  /** Ends the requests; a list that a page's controller makes ends with the page anyway. */
  bind?: AbortSignal;
  /** Before `question`, the parameters of the next request, is read. */
  willLoad?: (isLoadMore: boolean) => void;
  /** After the items have been stored. */
  didLoad?: (reply: JsonMap, isLoadMore: boolean) => void;
  /**
   * Without it a message tells that entries on the screen could not be renewed or continued; a list without entries
   * shows by itself that it failed.
   */
  didFail?: (failure: unknown) => void;
};

/** The paged list of one endpoint. `ask(params)` loads it for other parameters. */
export class RefreshNotifier<Item> extends PagedLoader<Item, JsonMap, JsonMap> {
  /** Whom all lists ask; the app sets it at start. */
  static client: Pick<HttpRequest, 'get'>;

  private list?: ListRequest<Item>;

  constructor(list?: ListRequest<Item>) {
    super(
      (page, signal) => this.request(page, signal),
      (reply) => this.read(reply),
    );
    if (list) this.setup(list);
    // The rows may say "liked by you". A list that a page covers waits until somebody goes back to it.
    const { scope } = this;
    const isInFront = () => !scope?.layer || !layers.isCovered(scope.layer);
    let stopWaiting = () => {};
    scope?.own(
      occasions.signedIn(() => {
        stopWaiting();
        stopWaiting = scope.own(when(isInFront, () => void this.startAnew()));
      }),
    );
  }

  /** Whoever reads the list keeps the place. */
  private async startAnew(): Promise<void> {
    if (this.isRefreshing || this.status === 'error') await this.refresh();
    else if (this.hasLoaded && !this.list?.isPicked) await this.renew();
  }

  /** Says what to load, in place of all earlier settings, and loads nothing yet. */
  setup(list: ListRequest<Item>): void {
    this.cancel();
    this.list = list;
    this.question = list.params;
    this.page = list.page ?? 1;
    this.growsAtTop = list.growsAtTop ?? false;
    this.footer = 'idle';
    this.hasLoaded = false;
    this.failure = undefined;
  }

  override begin(): void {
    if (this.list) super.begin(); // else its page says later what it lists
  }

  override async refresh(): Promise<Outcome<JsonMap>> {
    return this.report(await super.refresh(), false);
  }

  override async loadMore(): Promise<Outcome<JsonMap>> {
    return this.report(await super.loadMore(), true);
  }

  private async request(page: number, signal: AbortSignal): Promise<JsonMap> {
    const { path, options, pageSize, isWhole, willLoad } = this.list!;
    if (isWhole && page > 1) return {};
    willLoad?.(!this.isRefreshing);
    return RefreshNotifier.client.get(path, {
      params: { ...(!isWhole && { page }), ...(pageSize && { per_page: pageSize }), ...this.question },
      options,
      bind: AbortSignal.any([signal, ...this.ends]),
    });
  }

  private read(reply: JsonMap): readonly Item[] {
    const list = this.list!;
    if ('jsonParse' in list) return list.jsonParse(reply);
    return toList(reply.data).map((entry) => new list.item(entry));
  }

  private get ends(): AbortSignal[] {
    return [this.scope?.signal, this.list?.bind].filter((signal) => signal !== undefined);
  }

  private report(outcome: Outcome<JsonMap>, isLoadMore: boolean) {
    const { didLoad, didFail = this.tellFailure } = this.list!;
    if (outcome === 'superseded' || this.ends.some(({ aborted }) => aborted)) return outcome;
    if ('answer' in outcome) {
      didLoad?.(outcome.answer, isLoadMore);
    } else {
      if (!(outcome.error instanceof RequestFailure)) logStackE(this.list!.path, outcome.error);
      didFail(outcome.error);
    }
    return outcome;
  }

  /** Of a lost connection the network layer tells already. */
  private readonly tellFailure = (failure: unknown): void => {
    const isOffline = failure instanceof RequestFailure && failure.kind === 'connection';
    if (this.items.length && !isOffline) ToastManager.show('數據載入失敗!');
  };
}
