import { type ComponentProps, createElement, use } from 'react';
import type { PageComponent, PageLoader } from './route_manager';

type LazyPage = PageComponent & {
  /** Fetches the code; after a failure it tries again. */
  load(): Promise<PageComponent>;
};

const known = new Map<string, LazyPage>();

/** A page whose code is fetched when it is first opened; once there, it shows in the same frame. */
export function lazyPage(name: string, loadPage: PageLoader): LazyPage {
  const found = known.get(name);
  if (found) return found;

  let loading: Promise<PageComponent> | undefined;
  let hasFailed = false;

  const load = () => {
    if (loading && !hasFailed) return loading;
    hasFailed = false;
    const mine = loadPage(name);
    loading = mine;
    mine.then(
      // React reads these two from a promise, and then need not wait for it.
      (page) => Object.assign(mine, { status: 'fulfilled', value: page }),
      () => (hasFailed = true),
    );
    return mine;
  };
  const draw = (props: ComponentProps<PageComponent>) => createElement(use(loading ?? load()), props);
  const lazy = Object.assign(draw, { load });
  known.set(name, lazy);
  return lazy;
}
