import type { ReactNode } from 'react';

type StatusView = (retry: () => void) => ReactNode;

/** What all reactive pages look like where they don't say otherwise; the app sets its own views at start. */
export const MvcSetting = {
  backgroundColor: '#f6f6f6',
  appBarHeight: 50,
  loadingView: (): ReactNode => null,
  statusEmpty: (() => null) as StatusView,
  statusError: (() => null) as StatusView,

  init(views: { loading: () => ReactNode; statusEmpty: StatusView; statusError: StatusView }) {
    MvcSetting.loadingView = views.loading;
    MvcSetting.statusEmpty = views.statusEmpty;
    MvcSetting.statusError = views.statusError;
  },
};
