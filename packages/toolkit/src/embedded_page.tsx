import { Suspense } from 'react';
import { PageScopeContext, usePageScope } from './page_scope';
import { routeManager } from './route_manager';

type EmbeddedPageProps = {
  name: string;
  arguments?: Record<string, unknown>;
  /** It is all that the outer page shows: arguments and back key are meant for it. */
  isInPlace?: boolean;
};

/** A page that stands inside another one, such as a tab: with its own controller, by its name. */
export function EmbeddedPage({ name, arguments: args, isInPlace }: EmbeddedPageProps) {
  const outer = usePageScope();
  const Page = routeManager.pageNamed(name);
  const page = (
    <Suspense>
      <Page arguments={args ?? (isInPlace ? outer?.args : {})} />
    </Suspense>
  );
  // Without a page around it, it takes the layer for its own.
  return isInPlace && !outer?.isTab ? <PageScopeContext value={undefined}>{page}</PageScopeContext> : page;
}
