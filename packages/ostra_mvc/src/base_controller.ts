import {
  hideKeyboard,
  loadManager,
  type PageArguments,
  type PageName,
  PageScope,
  type RouteParams,
  routeManager,
} from '@atrio/toolkit';
import { computed, observable } from 'mobx';

export type PageStateType = 'loading' | 'empty' | 'error' | 'content';

/** What an observable page does; a page without data of its own overrides none of the getters. */
export class BaseController {
  /** The page this controller belongs to: its arguments, timers and requests. */
  readonly scope = PageScope.current;

  /** True until the first answer has come in. */
  @observable accessor firstLoad = true;
  /** The first page of data could not be loaded. */
  @observable accessor error = false;

  /** There is something to show. */
  get content(): boolean {
    return true;
  }

  /** Loading has ended and there is nothing to show. */
  get empty(): boolean {
    return !this.content;
  }

  @computed get switchState(): PageStateType {
    if (this.content) return 'content';
    if (this.error) return 'error';
    if (this.firstLoad) return 'loading';
    return this.empty ? 'empty' : 'content';
  }

  /** Before the page is first drawn. */
  initLoad(): void {
    this.initRouteArguments();
  }

  initRouteArguments(): void {}

  /** After the first frame. */
  widgetDidLoad(): void {}

  widgetDispose(): void {}

  /** A tap on the empty or error view. */
  loadRetry(): void {}

  /** Where a controller has it, the back key asks it first; false keeps the page open. */
  onBackPress?(): boolean | Promise<boolean>;

  onScreenClick(): void {
    hideKeyboard();
  }

  /** For the page's own back button: asks `onBackPress`, like the back key. */
  onNavigationBackClick(): void {
    void this.scope.back();
  }

  getArgument<Key extends keyof RouteParams>(key: Key): RouteParams[Key] | undefined {
    return this.scope.getArgument(key);
  }

  push<Name extends PageName>(name: Name, args?: PageArguments[Name], isReplace = false): Promise<unknown> {
    return routeManager.pushPage(name, args, { isReplace, type: 'right' }, this.scope.layer);
  }

  /** Closes this page, with a result for whoever opened it, or all above the named one. */
  pop(untilPage?: PageName, result?: unknown): void {
    if (untilPage) routeManager.pop(untilPage);
    else this.scope.close(result);
  }

  showLoading(): void {
    loadManager.show();
  }

  hideLoading(): void {
    loadManager.hide();
  }
}
