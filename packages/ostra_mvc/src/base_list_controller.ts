import type { HttpRequest, JsonMap, ModelClass, RequestFailure, RequestOptions } from '@atrio/network';
import { type Outcome, PagedLoader } from '@atrio/toolkit';
import { computed } from 'mobx';
import { BaseController } from './base_controller';

/** One page of a list as the server sends it. */
type ListBean<Item> = { readonly data: readonly Item[] };

/** An observable page that shows a server list, loaded page by page from the moment it is open. */
export abstract class BaseListController<
  Item,
  Bean extends ListBean<Item> = ListBean<Item>,
> extends BaseController {
  /** Whom all lists ask; the app sets it at start. */
  static client: Pick<HttpRequest, 'request'>;

  abstract readonly loadApi: string;
  /** Reads a reply. */
  abstract readonly data: ModelClass<Bean>;
  readonly requestOptions?: RequestOptions;
  /** Sent with every page, together with its number. */
  params: JsonMap = {};

  /** Holds the items and knows how far the list has been loaded. */
  readonly refreshController = new PagedLoader<Item, Bean>(
    async (page, signal) => new this.data(await this.request(page, signal)),
    (bean) => bean.data,
  );

  get items(): Item[] {
    return this.refreshController.items;
  }
  set items(items: Item[]) {
    this.refreshController.items = items;
  }

  @computed override get content(): boolean {
    return this.items.length > 0;
  }

  override get firstLoad(): boolean {
    return this.refreshController.status === 'loading';
  }

  override get error(): boolean {
    return this.refreshController.status === 'error';
  }

  /** Before every request; the place to choose its parameters. */
  loadBegin(): void {}

  /** After every request, before the next two. */
  loadCommon(): void {}

  /** The items of the page are in the list already. */
  loadSuccess(_data: Bean, _isRefresh: boolean): void {}

  loadError(_error: RequestFailure, _isRefresh: boolean): void {}

  override widgetDidLoad(): void {
    void this.loadListData();
  }

  /** Loads the first page, also to refresh the list. */
  async loadListData(): Promise<void> {
    this.report(await this.refreshController.refresh(), true);
  }

  async loadListDataMore(): Promise<void> {
    this.report(await this.refreshController.loadMore(), false);
  }

  /** Loads the list for other parameters, such as a filter; nothing of the old one stays. */
  ask(params: JsonMap): Promise<void> {
    this.addParams(params);
    this.refreshController.reset();
    return this.loadListData();
  }

  override loadRetry(): void {
    void this.loadListData();
  }

  /** Puts these in place of all parameters. */
  addParams(params: JsonMap): void {
    this.params = { ...params };
  }

  private request(page: number, signal: AbortSignal): Promise<JsonMap> {
    this.loadBegin();
    return BaseListController.client.request('GET', this.loadApi, {
      params: { ...this.params, page: String(page) },
      options: this.requestOptions,
      bind: AbortSignal.any([signal, this.scope.signal]),
    });
  }

  private report(outcome: Outcome<Bean>, isRefresh: boolean): void {
    if (outcome === 'superseded' || this.scope.signal.aborted) return;
    this.loadCommon();
    if ('error' in outcome) this.loadError(outcome.error as RequestFailure, isRefresh);
    else this.loadSuccess(outcome.answer, isRefresh);
  }
}
