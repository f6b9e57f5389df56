import { type ComponentType, createElement } from 'react';
import type { Layer } from './layer';
import { LayerStack } from './layer_stack';
import { lazyPage } from './lazy_page';
import type { PageTransitionType } from './transitions';

/** The app's pages with the arguments each one takes; filled in where the app describes its pages. */
// biome-ignore lint/suspicious/noEmptyInterface: the app adds its pages to it
export interface PageArguments {}

/** The same for pages that only stand inside another one. */
// biome-ignore lint/suspicious/noEmptyInterface: the app adds its tabs to it
export interface TabArguments {}

/** Every argument a page can be given, by key; filled in where the app declares its routes. */
// biome-ignore lint/suspicious/noEmptyInterface: the app adds its keys to it
export interface RouteParams {}

export type PageName = keyof PageArguments;
export type TabName = keyof TabArguments;
export type ArgumentsOf<Name extends PageName | TabName> = (PageArguments & TabArguments)[Name];

export type NoArguments = Record<string, never>;

/** Pages that can't do without some argument. */
type NeedyPage = { [Name in PageName]: NoArguments extends PageArguments[Name] ? never : Name }[PageName];

/**
 * What follows a page's name when it is opened. A name that no page has stands for all of them to the compiler, which
 * then complains of the name, and not of its arguments.
 */
export type Opening<Name extends PageName> = [Name & NeedyPage] extends [never]
  ? [args?: PageArguments[Name], options?: PushOptions]
  : [PageName] extends [Name]
    ? [args?: PageArguments[Name], options?: PushOptions]
    : [args: PageArguments[Name], options?: PushOptions];

/** Fetches a page's code, when it is first opened. */
export type PageLoader = (name: string) => Promise<PageComponent>;

export type PageComponent = ComponentType<{ arguments?: Record<string, unknown> }>;

/** An open page, dialog or sheet, as navigation sees it. */
export type Route = Pick<Layer, 'id' | 'name' | 'arguments' | 'isOpaque' | 'close' | 'closed'>;

/**
 * A side effect of navigation: statistics, popups, orientation. `previous` is the route that a push
 * covers or a pop uncovers.
 */
export abstract class BaseRouteOption {
  didPush(_route: Route, _previous?: Route): void {}
  didPop(_route: Route, _previous?: Route): void {}
  didReplace(_route: Route, _old?: Route): void {}
}

type PushOptions = {
  /** The page takes the place of the one that opens it, wherever that lies; from outside a page, of the top one. */
  isReplace?: boolean;
  type?: PageTransitionType;
  isOpaque?: boolean;
  /** The page that opens it, unless that is what lies on top. */
  opener?: Layer;
};

/** Opens and closes all pages, by name, and tells the route options. */
export class RouteManager {
  readonly layers = new LayerStack();
  private loadPage: PageLoader = (name) => Promise.reject(new Error(`No pages yet, asked for ${name}`));
  private waiting: PageComponent = () => null;
  private options: readonly BaseRouteOption[] = [];
  private rootPageName = '';
  private nameOf = (name: PageName): string => name;
  private defaultTransition: PageTransitionType = 'none';

  constructor() {
    this.layers.observer = {
      didPush: (route, previous) => this.tell((option) => option.didPush(route, previous)),
      didPop: (route, previous) => this.tell((option) => option.didPop(route, previous)),
      didReplace: (route, old) => this.tell((option) => option.didReplace(route, old)),
    };
  }

  init(settings: {
    loadPage: PageLoader;
    /** Stands in the place of a page whose code is on its way. */
    waiting?: PageComponent;
    options: readonly BaseRouteOption[];
    rootPageName: string;
    /** What a page is called once it is open, where that isn't always the name it is opened by. */
    nameOf?: (name: PageName) => string;
  }) {
    this.loadPage = settings.loadPage;
    this.waiting = settings.waiting ?? this.waiting;
    this.options = settings.options;
    this.rootPageName = settings.rootPageName;
    this.nameOf = settings.nameOf ?? this.nameOf;
    this.defaultTransition = 'sysDefault';
  }

  get routes(): readonly Route[] {
    return this.layers.open;
  }

  get currentRoute(): Route | undefined {
    return this.routes.at(-1);
  }

  get previousRoute(): Route | undefined {
    return this.routes.at(-2);
  }

  /** Opens a page; the promise settles when it closes, with what it was closed with. */
  pushPage<Name extends PageName>(name: Name, ...opening: Opening<Name>): Promise<unknown> {
    const [args, { isReplace = false, type, isOpaque, opener = this.layers.top } = {}] = opening;
    if (isReplace && opener && !opener.isOpen) return Promise.resolve(); // it has gone, and what follows it too
    const Page = this.pageNamed(name);
    Page.load().catch(() => undefined); // the page's own boundary tells of a failure
    const layer = {
      name: this.nameOf(name),
      arguments: { ...(args as Record<string, unknown>) },
      transition: type ?? this.defaultTransition,
      isOpaque,
    };
    const render = () => createElement(Page);
    const isReplacing = isReplace && opener;
    return (isReplacing ? this.layers.replace(opener, render, layer) : this.layers.show(render, layer))
      .closed;
  }

  /** Fetches a page's code ahead, so that it opens without a wait. */
  preload(name: string) {
    return this.pageNamed(name).load();
  }

  pageNamed(name: string) {
    return lazyPage(name, this.loadPage, this.waiting);
  }

  /**
   * Closes all above the named page. The root page is never closed, whatever the name says. To close one page is
   * up to itself: `PageScope.close`.
   */
  pop(untilPage: PageName) {
    const { layers } = this;
    const target = layers.open.findLast(({ name }) => name === untilPage || name === this.rootPageName);
    layers.closeAbove(target ?? layers.open[0]);
  }

  private tell(what: (option: BaseRouteOption) => void) {
    for (const option of this.options) what(option);
  }
}

export const routeManager = new RouteManager();

/** The one stack of pages, dialogs and sheets on the screen. */
export const { layers } = routeManager;
