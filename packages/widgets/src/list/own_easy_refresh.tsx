/*
 * Connects a page's controller to WrapperEasyRefresh: refreshController is handed over as the
 * notifier, while refreshing and loading more call the controller's two load methods.
 */
import type { ComponentProps } from 'react';
import type { PagedList } from './ball_pulse_footer';
import { WrapperEasyRefresh } from './wrapper_easy_refresh';

/**
 * Callers may still pass onRefresh or onLoad; spread last, theirs replace the controller's.
 */
type OwnEasyRefreshProps = Omit<ComponentProps<typeof WrapperEasyRefresh>, 'refreshNotifier'> & {
  /** The list controller of an observable page. */
  controller: {
    readonly refreshController: PagedList;
    loadListData(): Promise<unknown>;
    loadListDataMore(): Promise<unknown>;
  };
};

/** The list of an observable page. */
export const OwnEasyRefresh = ({ controller, ...props }: OwnEasyRefreshProps) => (
  <WrapperEasyRefresh
    refreshNotifier={controller.refreshController}
    onRefresh={() => controller.loadListData()}
    onLoad={() => controller.loadListDataMore()}
    {...props}
  />
);
