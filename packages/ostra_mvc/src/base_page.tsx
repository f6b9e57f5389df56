/*
 * Builds pages whose body is chosen anew from the controller's `switchState`, and ties the life of
 * a toolkit page to the methods of `BaseController`. Bottom sheets use the same `family`, so a
 * change to it reaches them too.
 */
import { createPage, type PageFamily, type PageParts } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { BaseController } from './base_controller';
import { PageStateEmpty, PageStateLoad, PageStateRequestError } from './page_states';

export const family: PageFamily<BaseController> = {
  didCreate: (controller) => controller.initLoad(),
  didShow: (controller) => controller.widgetDidLoad(),
  willDispose: (controller) => controller.widgetDispose(),
  onTap: (controller) => controller.onScreenClick(),
  // Hands over the method without calling it, bound so that it keeps its `this`; undefined where a
  // controller has no guard.
  backGuard: (controller) => controller.onBackPress?.bind(controller),
};

type StateViews<Controller> = {
  load?: (controller: Controller) => ReactNode;
  empty?: (controller: Controller) => ReactNode;
  error?: (controller: Controller) => ReactNode;
};

/** A page of the observable family: its body gives way to a loading, error or empty view. */
export function BasePage<Controller extends BaseController>(
  parts: PageParts<Controller> & StateViews<Controller>,
) {
  // Made once per page definition: a component created while rendering would be a new type each
  // time and lose its state.
  const Body = observer(({ controller }: { controller: Controller }) => parts.body(controller));
  const views = {
    loading: parts.load ?? (() => <PageStateLoad />),
    empty: parts.empty ?? ((controller) => <PageStateEmpty retry={() => controller.loadRetry()} />),
    error: parts.error ?? ((controller) => <PageStateRequestError retry={() => controller.loadRetry()} />),
    content: (controller: Controller) => <Body controller={controller} />,
  };
  // `body` follows the spread so that it replaces the one in `parts`.
  return createPage(
    { ...parts, body: (controller: Controller) => views[controller.switchState](controller) },
    family as unknown as PageFamily<Controller>,
  );
}
