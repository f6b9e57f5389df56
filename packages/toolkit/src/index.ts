export { afterFrame } from './after_frame';
export { watchLifecycle } from './app_lifecycle';
export type { PageStatus } from './base_controller';
export { BaseController } from './base_controller';
export { BrowserHistory } from './browser_history';
export { CommonStatePage } from './common_state_page';
export { EmbeddedPage } from './embedded_page';
export { useCover } from './focus';
export { keyboard } from './keyboard';
export { Layer } from './layer';
export { LayerBoundary } from './layer_boundary';
export { LayersView } from './layers_view';
export { lazyPage } from './lazy_page';
export { loadManager } from './loading';
export { occasions, useRetry } from './occasions';
export { BaseBottomSheetDialog, BasePage } from './page';
export { PageScope, useLayer, usePageScope } from './page_scope';
export { errorPicture, PageStateEmpty, PageStateLoad, PageStateRequestError, reasons } from './page_states';
export { PageTitle } from './page_title';
export type { ListStatus, Outcome } from './paged_loader';
export { LatestRequest, PagedLoader } from './paged_loader';
export { watchPresence } from './presence';
export { RecordLoader } from './record_loader';
export { isAtRest, onRest, rested } from './rest';
export type {
  ArgumentsOf,
  NoArguments,
  Opening,
  PageArguments,
  PageComponent,
  PageName,
  Route,
  RouteParams,
  TabArguments,
  TabName,
} from './route_manager';
export { BaseRouteOption, layers, routeManager } from './route_manager';
export { hideKeyboard } from './scaffold';
export { Spinner } from './spinner';
export { bringStandIns } from './stand_ins';
export { swallowTaps, TapShield } from './tap_shield';
export { showToast, ToastView } from './toast';
export { ToastManager } from './toast_manager';
export type { PageTransitionType } from './transitions';
export { r, screenHeight, screenWidth, sp, textScale, toPixels, u } from './units';
