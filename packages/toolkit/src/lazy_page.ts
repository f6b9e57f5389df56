import { type ComponentType, createElement, use } from 'react';
import type { PageLoader } from './route_manager';

type LazyPage = ComponentType & {
  /** Fetches the code; after a failure it tries again. */
  load(): Promise<ComponentType>;
};

const known = new Map<string, LazyPage>();

/** A page whose code is fetched when it is first opened; once there, it shows in the same frame. */
export function lazyPage(name: string, loadPage: PageLoader): LazyPage {
  const found = known.get(name);
  if (found) return found;

  let page: ComponentType | undefined;
  let loading: Promise<ComponentType> | undefined;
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
  const lazy = Object.assign(() => createElement(page ?? use(loading ?? load())), { load });
  known.set(name, lazy);
  return lazy;
}
