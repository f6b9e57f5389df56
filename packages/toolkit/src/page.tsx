import { autorun } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ComponentType, type ReactNode, Suspense, useEffect, useLayoutEffect, useState } from 'react';
import { watchLifecycle } from './app_lifecycle';
import type { BaseController } from './base_controller';
import css from './page.module.css';
import { PageScope, PageScopeContext, useLayer, usePageScope } from './page_scope';
import { PageStateEmpty, PageStateLoad, PageStateRequestError } from './page_states';
import { hideKeyboard, Scaffold, type ScaffoldStyle } from './scaffold';

type Part<Controller> = (controller: Controller) => ReactNode;

/** What a page consists of; each part is drawn anew when the state it reads changes. */
type PageParts<Controller> = ScaffoldStyle & {
  name: string;
  /** What the page is called; for one without a `PageTitle`. */
  title?: (controller: Controller) => string;
  /** Makes the controller; each opened page gets its own. */
  binding: () => Controller;
  appBar?: Part<Controller>;
  body: Part<Controller>;
  bottomBar?: Part<Controller>;
  /** These take the body's place, by the controller's status. */
  loading?: Part<Controller>;
  empty?: Part<Controller>;
  error?: Part<Controller>;
};

/** Makes the component of a page. */
export function BasePage<Controller extends BaseController>({
  name,
  title,
  binding,
  appBar,
  body,
  bottomBar,
  loading = () => <PageStateLoad />,
  empty = (controller) => <PageStateEmpty retry={() => controller.onRetry()} />,
  error = (controller) => (
    <PageStateRequestError retry={() => controller.onRetry()} failure={controller.waitsFor?.failure} />
  ),
  ...style
}: PageParts<Controller>): ComponentType<{ arguments?: Record<string, unknown> }> {
  const part = (draw?: Part<Controller>) =>
    draw && observer(({ controller }: { controller: Controller }) => draw(controller));
  const AppBar = part(appBar);
  const Content = part(body)!;
  const BottomBar = part(bottomBar);
  const views = { loading, empty, error, content: (one: Controller) => <Content controller={one} /> };
  const Body = part((controller) => views[controller.status](controller))!;

  function Page(props: { arguments?: Record<string, unknown> }) {
    const controller = useController(binding, props.arguments);
    useLayoutEffect(() => {
      const { layer, isTab } = controller.scope;
      if (title && layer && !isTab) return autorun(() => (layer.title = title(controller)));
    }, [controller]);
    return (
      <PageScopeContext value={controller.scope}>
        <Scaffold
          {...style}
          onTap={hideKeyboard}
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
  Page.displayName = name;
  return Page;
}

type SheetParts<Controller> = {
  binding: () => Controller;
  content: Part<Controller>;
  backgroundColor?: string;
};

/** The content of a bottom sheet that has a controller of its own, with the same life as a page's. */
export function BaseBottomSheetDialog<Controller extends BaseController>({
  binding,
  content,
  backgroundColor = '#616161',
}: SheetParts<Controller>) {
  const Content = observer(({ controller }: { controller: Controller }) => content(controller));
  return function Sheet() {
    const controller = useController(binding);
    return (
      <div className={css.sheet} style={{ backgroundColor }}>
        <Content controller={controller} />
      </div>
    );
  };
}

/** Makes a controller with a scope of its own that lives as long as the component that asks for it. */
function useController<Controller extends BaseController>(
  binding: () => Controller,
  ownArguments?: Record<string, unknown>,
): Controller {
  const layer = useLayer();
  const isTab = usePageScope() !== undefined;
  const [controller] = useState(() => {
    const scope = new PageScope(ownArguments ?? layer?.arguments, layer, isTab);
    const made = scope.make(binding);
    made.onInit();
    made.waitsFor?.begin();
    return made;
  });

  useEffect(() => {
    const { scope } = controller;
    if (controller.onBackPress) scope.guardBack(() => controller.onBackPress!());
    scope.own(watchLifecycle({ resume: () => controller.onResume(), pause: () => controller.onPause() }));
    controller.onReady();
    return () => {
      controller.onClose();
      scope.dispose();
    };
  }, [controller]);

  return controller;
}
