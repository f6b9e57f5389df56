import { clock } from '@atrio/basics';
import { createContext, useContext } from 'react';
import type { BackGuard, Layer } from './layer';
import { layers } from './route_manager';

/**
 * What belongs to one open page and ends with it: its arguments, timers, requests, registrations.
 * Two copies of one page have a scope each.
 */
export class PageScope {
  private readonly abort = new AbortController();
  private readonly disposers = new Set<() => void>();

  constructor(
    readonly args: Record<string, unknown> = {},
    /** What the page is drawn on; a tab shares it with the page around it. */
    readonly layer?: Layer,
    readonly isTab = false,
  ) {}

  /** The scope of the page whose controller is being made, if any is. */
  static making?: PageScope;

  /** Runs `make` so that what it creates belongs to this page. */
  make<T>(make: () => T): T {
    const outer = PageScope.making;
    PageScope.making = this;
    try {
      return make();
    } finally {
      PageScope.making = outer;
    }
  }

  /** For controllers: the page they are being made for. */
  static get current(): PageScope {
    if (!PageScope.making) throw new Error('A controller is made by its page, or inside PageScope.make');
    return PageScope.making;
  }

  /** Aborts when the page goes. */
  get signal(): AbortSignal {
    return this.abort.signal;
  }

  /** Runs `dispose` when the page goes, or when the returned function is called. */
  own(dispose: () => void): () => void {
    const end = () => {
      if (this.disposers.delete(end)) dispose();
    };
    this.disposers.add(end);
    return end;
  }

  after(milliseconds: number, run: () => void): () => void {
    const end = this.own(
      clock.after(milliseconds, () => {
        end();
        run();
      }),
    );
    return end;
  }

  every(milliseconds: number, run: () => void): () => void {
    return this.own(clock.every(milliseconds, run));
  }

  /** Asks `guard` before the back key closes the page. */
  guardBack(guard: BackGuard): () => void {
    const guards = this.isTab ? undefined : this.layer?.guards;
    guards?.push(guard);
    return this.own(() => guards?.splice(guards.indexOf(guard), 1));
  }

  /** Closes this page, whatever lies over it, with a result for whoever opened it. The first page stays. */
  close(result?: unknown) {
    if (this.layer !== layers.open[0]) this.layer?.close(result);
  }

  /** What a back button does: the same as the back key. */
  async back() {
    if (this.layer) await layers.back(this.layer);
  }

  dispose() {
    this.abort.abort();
    for (const end of [...this.disposers]) end();
  }
}

/** The layer on which a component is drawn. */
export const LayerContext = createContext<Layer | undefined>(undefined);
export const useLayer = () => useContext(LayerContext);

/** The page in which a component is drawn. */
export const PageScopeContext = createContext<PageScope | undefined>(undefined);
export const usePageScope = () => useContext(PageScopeContext);
