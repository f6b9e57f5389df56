import { type ComponentProps, createElement, useLayoutEffect, useState } from 'react';
import type { PageComponent, PageLoader } from './route_manager';

type LazyPage = PageComponent & {
  /** Fetches the code; after a failure it tries again. */
  load(): Promise<PageComponent>;
};

const known = new Map<string, LazyPage>();

/**
 * A page whose code is fetched when it is first opened; once there, it shows in the same frame.
 *
 * It doesn't suspend: React draws what has waited in slices, and begins anew when an answer comes in between.
 * The page's controller would then be made, and ask the platform, twice.
 */
export function lazyPage(name: string, loadPage: PageLoader, waiting: PageComponent): LazyPage {
  const found = known.get(name);
  if (found) return found;

  let loading: Promise<PageComponent> | undefined;
  let loaded: PageComponent | undefined;

  const load = () => {
    loading ??= loadPage(name).then(
      (page) => (loaded = page),
      (error) => {
        loading = undefined;
        throw error;
      },
    );
    return loading;
  };

  function Page(props: ComponentProps<PageComponent>) {
    const [state, setState] = useState<{ page?: PageComponent; error?: unknown }>({ page: loaded });
    useLayoutEffect(() => {
      if (state.page) return;
      load().then(
        (page) => setState({ page }),
        (error) => setState({ error }),
      );
    }, []);
    if ('error' in state) throw state.error;
    return createElement(state.page ?? waiting, props);
  }

  const lazy = Object.assign(Page, { load });
  known.set(name, lazy);
  return lazy;
}
