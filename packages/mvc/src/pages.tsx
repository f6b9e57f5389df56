import { createPage, type PageFamily, type PageParts, watchLifecycle } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { BaseController, BaseStatusController } from './base_controller';
import { MvcSetting } from './mvc_setting';
import { PageStack } from './page_stack';

type ReactivePageParts<Controller> = PageParts<Controller> & {
  /** Gives each open copy of the page a name of its own, made from this. */
  tagSymbol?: string;
  /** The back key closes the page without asking its controller. */
  skipWillPop?: boolean;
};

/** A page of the reactive family. */
export function BasePage<Controller extends BaseController<unknown>>(parts: ReactivePageParts<Controller>) {
  const { tagSymbol, skipWillPop } = parts;
  const family: PageFamily<Controller> = {
    didCreate(controller) {
      if (tagSymbol) {
        const tag = PageStack.push(tagSymbol);
        controller.tag = tag;
        controller.scope.own(() => PageStack.pop(tagSymbol, tag));
      }
      controller.onInit();
    },
    didShow(controller) {
      controller.scope.own(
        watchLifecycle({ resume: () => controller.onResume(), pause: () => controller.onPause() }),
      );
      controller.onReady();
    },
    willDispose: (controller) => controller.onClose(),
    backGuard: skipWillPop ? undefined : (controller) => () => controller.onWillPop(),
  };
  const { backgroundColor, appBarHeight } = MvcSetting;
  return createPage({ backgroundColor, appBarHeight, ...parts }, family);
}

type StatusViews<Controller> = {
  loading?: (controller: Controller) => ReactNode;
  empty?: (controller: Controller) => ReactNode;
  error?: (controller: Controller) => ReactNode;
};

/** A page whose body gives way to a loading, empty or error view, by its controller's status. */
export function BaseStatusPage<Controller extends BaseStatusController<unknown>>(
  parts: ReactivePageParts<Controller> & StatusViews<Controller>,
) {
  const Body = observer(({ controller }: { controller: Controller }) => parts.body(controller));
  const views = {
    loading: parts.loading ?? (() => MvcSetting.loadingView()),
    empty: parts.empty ?? ((controller: Controller) => MvcSetting.statusEmpty(() => controller.onRetry())),
    error: parts.error ?? ((controller: Controller) => MvcSetting.statusError(() => controller.onRetry())),
    content: (controller: Controller) => <Body controller={controller} />,
  };
  return BasePage({ ...parts, body: (controller) => views[controller.status](controller) });
}
