import { Suspense } from 'react';
import { routeManager } from './route_manager';

type EmbeddedPageProps = { name: string; arguments?: Record<string, unknown> };

/** A page that stands inside another one, such as a tab: with its own controller, by its name. */
export function EmbeddedPage({ name, arguments: args }: EmbeddedPageProps) {
  const Page = routeManager.pageNamed(name);
  return (
    <Suspense>
      <Page arguments={args ?? {}} />
    </Suspense>
  );
}
