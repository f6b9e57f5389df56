import { Suspense } from 'react';
import { PageScopeContext, usePageScope } from './page_scope';
import {
  type ArgumentsOf,
  type NoArguments,
  type PageName,
  routeManager,
  type TabName,
} from './route_manager';

type EmbeddedPageProps<Name extends PageName | TabName> = {
  name: Name;
  /** It is all that the outer page shows: the back key is meant for it. */
  isInPlace?: boolean;
} & (NoArguments extends ArgumentsOf<Name>
  ? { arguments?: ArgumentsOf<Name> }
  : { arguments: ArgumentsOf<Name> });

/** A page that stands inside another one, such as a tab: with its own controller, by its name. */
export function EmbeddedPage<Name extends PageName | TabName>({
  name,
  arguments: args = {} as ArgumentsOf<Name>,
  isInPlace,
}: EmbeddedPageProps<Name>) {
  const outer = usePageScope();
  const Page = routeManager.pageNamed(name);
  const page = (
    <Suspense>
      <Page arguments={args} />
    </Suspense>
  );
  // Without a page around it, it takes the layer for its own.
  return isInPlace && !outer?.isTab ? <PageScopeContext value={undefined}>{page}</PageScopeContext> : page;
}
