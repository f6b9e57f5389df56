import { PageScope } from './page_scope';
import {
  type PageArguments,
  type PageName,
  type PushOptions,
  type RouteParams,
  routeManager,
} from './route_manager';

/** What stands in the place of a page's body. */
export type PageStatus = 'loading' | 'content' | 'empty' | 'error';

type Loading = { readonly status: PageStatus; readonly failure?: unknown; begin(): void; retry(): unknown };

/** What a page does: its state, and what follows from taps. It knows neither how it looks nor the browser. */
export class BaseController {
  /** The page this controller belongs to: its arguments, timers and requests. */
  readonly scope = PageScope.current;

  /**
   * The `RecordLoader` or list that a page can't show its body without; the page asks for it. Where there is none
   * the body comes at once, and what loads in it tells so in its own place.
   */
  readonly waitsFor?: Loading;

  get status(): PageStatus {
    return this.waitsFor?.status ?? 'content';
  }

  /** Before the page is first drawn. */
  onInit(): void {}

  /** After the first frame. */
  onReady(): void {}

  onClose(): void {}

  /** The app came back to the front. */
  onResume(): void {}

  /** The app went to the background. */
  onPause(): void {}

  /** A tap on the empty or error view. */
  onRetry(): void {
    this.waitsFor?.retry();
  }

  /** Where a controller has it, the back key asks it first; false keeps the page open. */
  onBackPress?(): boolean | Promise<boolean>;

  /** For the page's own back button: the same as the back key. */
  onNavigationBackClick = (): void => void this.scope.back();

  getArgument<Key extends keyof RouteParams>(key: Key): RouteParams[Key] | undefined {
    return this.scope.getArgument(key);
  }

  /** Opens a page; the promise settles when it closes, with what it was closed with. */
  push<Name extends PageName>(
    name: Name,
    args?: PageArguments[Name],
    options?: PushOptions,
  ): Promise<unknown> {
    return routeManager.pushPage(name, args, options, this.scope.layer);
  }

  /** Closes this page, with a result for whoever opened it. */
  pop(result?: unknown): void {
    this.scope.close(result);
  }
}
