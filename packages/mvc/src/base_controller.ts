import {
  type PageArguments,
  type PageName,
  PageScope,
  type PushOptions,
  type RouteParams,
  routeManager,
} from '@atrio/toolkit';
import { observable } from 'mobx';

/** What a reactive page does. Its model holds what the page shows, when that is more than a few fields. */
export class BaseController<Model = undefined> {
  /** The page this controller belongs to: its arguments, timers and requests. */
  readonly scope = PageScope.current;

  /** The name of this copy of the page, where its kind can be open more than once. */
  tag = '';

  constructor(readonly model: Model = undefined as Model) {}

  /** Before the page is first drawn. */
  onInit(): void {}

  /** After the first frame. */
  onReady(): void {}

  onClose(): void {}

  /** The app came back to the front. */
  onResume(): void {}

  /** The app went to the background. */
  onPause(): void {}

  /** Asked when the user goes back; false keeps the page open. */
  onWillPop(): boolean | Promise<boolean> {
    return true;
  }

  getArgument<Key extends keyof RouteParams>(key: Key): RouteParams[Key] | undefined {
    return this.scope.getArgument(key);
  }

  navigationPush<Name extends PageName>(name: Name, args?: PageArguments[Name], options?: PushOptions) {
    return routeManager.pushPage(name, args, options, this.scope.layer);
  }

  /** Closes this page, with a result for whoever opened it. */
  navigationPop(result?: unknown): void {
    this.scope.close(result);
  }

  /** For the page's own back button: asks `onWillPop`, like the back key. */
  onNavigationBackClick = (): void => void this.scope.back();
}

export type Status = 'loading' | 'content' | 'empty' | 'error';

/** A controller whose page shows a loading, empty or error view instead of its body. */
export class BaseStatusController<Model = undefined> extends BaseController<Model> {
  @observable accessor status: Status = 'loading';

  toLoading = () => this.changeStatus('loading');
  toContent = () => this.changeStatus('content');
  toEmpty = () => this.changeStatus('empty');
  toError = () => this.changeStatus('error');

  changeStatus(status: Status): void {
    this.status = status;
  }

  /** A tap on the empty or error view. */
  onRetry(): void {}
}
