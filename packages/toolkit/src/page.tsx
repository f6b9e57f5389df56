import { observer } from 'mobx-react-lite';
import { type ComponentType, type ReactNode, Suspense, useEffect, useState } from 'react';
import type { BackGuard } from './layer';
import { PageScope, PageScopeContext, useLayer, usePageScope } from './page_scope';
import { Scaffold, type ScaffoldStyle } from './scaffold';

/** What a page consists of; each part is drawn anew when the state it reads changes. */
export type PageParts<Controller> = ScaffoldStyle & {
  name: string;
  /** Makes the controller; each opened page gets its own. */
  binding: () => Controller;
  appBar?: (controller: Controller) => ReactNode;
  body: (controller: Controller) => ReactNode;
  bottomBar?: (controller: Controller) => ReactNode;
};

/** What tells one page family from the other: when its controllers are called. */
export type PageFamily<Controller> = {
  didCreate?(controller: Controller): void;
  /** After the first frame. */
  didShow?(controller: Controller): void;
  willDispose?(controller: Controller): void;
  backGuard?(controller: Controller): BackGuard | undefined;
  onTap?(controller: Controller): void;
};

type PageProps = { arguments?: Record<string, unknown> };

/** Makes the component of a page. Both page families stand on it. */
export function createPage<Controller>(
  parts: PageParts<Controller>,
  family: PageFamily<Controller>,
): ComponentType<PageProps> {
  const part = (draw?: (controller: Controller) => ReactNode) =>
    draw && observer(({ controller }: { controller: Controller }) => draw(controller));
  const AppBar = part(parts.appBar);
  const Body = part(parts.body)!;
  const BottomBar = part(parts.bottomBar);

  function Page(props: PageProps) {
    const { scope, controller } = useController(parts, family, props.arguments);
    return (
      <PageScopeContext value={scope}>
        <Scaffold
          {...parts}
          onTap={family.onTap && (() => family.onTap?.(controller))}
          appBar={AppBar && <AppBar controller={controller} />}
          bottomBar={BottomBar && <BottomBar controller={controller} />}
        >
          {/* A part that waits for its code must not take the page's controller with it. */}
          <Suspense>
            <Body controller={controller} />
          </Suspense>
        </Scaffold>
      </PageScopeContext>
    );
  }
  Page.displayName = parts.name;
  return Page;
}

/** Makes a controller with a scope of its own that lives as long as the component that asks for it. */
export function useController<Controller>(
  { name, binding }: { name: string; binding: () => Controller },
  family: PageFamily<Controller>,
  ownArguments?: Record<string, unknown>,
) {
  const layer = useLayer();
  const isTab = usePageScope() !== undefined;
  const [made] = useState(() => {
    const scope = new PageScope(name, ownArguments ?? (isTab ? {} : layer?.arguments), layer, isTab);
    const controller = scope.make(binding);
    family.didCreate?.(controller);
    return { scope, controller };
  });

  useEffect(() => {
    const { scope, controller } = made;
    const guard = family.backGuard?.(controller);
    if (guard) scope.guardBack(guard);
    family.didShow?.(controller);
    return () => {
      family.willDispose?.(controller);
      scope.dispose();
    };
  }, [made, family]);

  return made;
}
