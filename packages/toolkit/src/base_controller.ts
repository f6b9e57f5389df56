import { PageScope } from './page_scope';
import { type ArgumentsOf, type Opening, type PageName, routeManager, type TabName } from './route_manager';

/** What stands in the place of a page's body. */
export type PageStatus = 'loading' | 'content' | 'empty' | 'error';

type Loading = { readonly status: PageStatus; readonly failure?: unknown; begin(): void; retry(): unknown };

/**
 * What a page does: its state, and what follows from taps. It knows neither how it looks nor the browser.
 * To read its arguments it says whose it is: `extends BaseController<'ArticleDetailPage'>`.
 */
export class BaseController<Name extends PageName | TabName = PageName | TabName> {
  /** The page this controller belongs to: its arguments, timers and requests. */
  readonly scope = PageScope.current;
  readonly args = this.scope.args as ArgumentsOf<Name>;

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

  /** Opens a page; the promise settles when it closes, with what it was closed with. */
  push<Next extends PageName>(name: Next, ...opening: Opening<Next>): Promise<unknown> {
    const [args, options] = opening;
    const fromHere = [args, { opener: this.scope.layer, ...options }] as Opening<Next>;
    return routeManager.pushPage(name, ...fromHere);
  }

  /** Closes this page, with a result for whoever opened it. */
  pop(result?: unknown): void {
    this.scope.close(result);
  }
}
