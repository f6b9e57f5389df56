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

  let page: PageComponent | undefined;
  let loading: Promise<PageComponent> | undefined;
  let hasFailed = false;

  const load = () => {
    if (loading && !hasFailed) return loading;
    hasFailed = false;
    loading = loadPage(name);
    loading.then(
      (loaded) => (page = loaded),
      () => (hasFailed = true),
    );
    return loading;
  };
  const lazy: LazyPage = Object.assign(
    (props: ComponentProps<PageComponent>) => createElement(page ?? use(loading ?? load()), props),
    { load },
  );
  known.set(name, lazy);
  return lazy;
}
