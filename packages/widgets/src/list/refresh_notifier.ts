import { logStackE } from '@atrio/log_wrapper';
import { type HttpRequest, type JsonMap, RequestFailure, type RequestOptions } from '@atrio/network';
import { type Outcome, PagedLoader } from '@atrio/toolkit';

type ListRequest<Item> = {
  /** May hold ":name" parts, which the parameters fill. */
  requestUrl: string;
  jsonParse: (reply: JsonMap) => readonly Item[];
  requestParams?: JsonMap;
  requestOptions?: RequestOptions;
  /** The page that the first `loadMore` asks for, where the list continues one loaded elsewhere. */
  page?: number;
  /** Without it the server chooses. */
  pageSize?: number;
  /** Ends the requests; normally the page's `scope.signal`. */
  bind?: AbortSignal;
  /** Before the parameters of a request are read. */
  onBegin?: (isLoadMore: boolean) => void;
  /** After the items have been stored. */
  onSuccess?: (reply: JsonMap, isLoadMore: boolean) => void;
  /** The status is absent without an answer. */
  onFailed?: (status: number | undefined, error: RequestFailure, isLoadMore: boolean) => void;
};

/** The paged list of one endpoint. */
export class RefreshNotifier<Item> extends PagedLoader<Item, JsonMap> {
  /** Whom all lists ask; the app sets it at start. */
  static client: Pick<HttpRequest, 'request'>;

  /** Sent with every page; may be replaced at any time, also in `onBegin`. */
  requestParams?: JsonMap;
  private list?: ListRequest<Item>;

  constructor() {
    super(
      (page, signal) => this.request(page, signal),
      (reply) => this.list!.jsonParse(reply),
    );
  }

  get listData(): Item[] {
    return this.items;
  }
  set listData(items: Item[]) {
    this.items = items;
  }

  /** Says what to load, in place of all earlier settings, and loads nothing yet. */
  setup(list: ListRequest<Item>): void {
    this.cancel();
    this.list = list;
    this.requestParams = list.requestParams;
    this.page = list.page ?? 1;
    this.footer = 'idle';
  }

  override async refresh(): Promise<Outcome<JsonMap>> {
    return this.report(await super.refresh(), false);
  }

  override async loadMore(): Promise<Outcome<JsonMap>> {
    return this.report(await super.loadMore(), true);
  }

  private async request(page: number, signal: AbortSignal): Promise<JsonMap> {
    const { requestUrl, requestOptions, pageSize, bind, onBegin } = this.list!;
    onBegin?.(!this.isRefreshing);
    return RefreshNotifier.client.request('GET', requestUrl, {
      params: { page, ...(pageSize && { per_page: pageSize }), ...this.requestParams },
      options: requestOptions,
      bind: bind ? AbortSignal.any([signal, bind]) : signal,
    });
  }

  private report(outcome: Outcome<JsonMap>, isLoadMore: boolean) {
    const { bind, onSuccess, onFailed } = this.list!;
    if (outcome === 'superseded' || bind?.aborted) return outcome;
    if ('answer' in outcome) {
      onSuccess?.(outcome.answer, isLoadMore);
    } else {
      const failure = outcome.error as RequestFailure;
      if (!(failure instanceof RequestFailure)) logStackE(this.list!.requestUrl, failure);
      onFailed?.(failure.status || undefined, failure, isLoadMore);
    }
    return outcome;
  }
}
