export { watchLifecycle } from './app_lifecycle';
export type { PageStatus } from './base_controller';
export { BaseController } from './base_controller';
export { BaseStatusController } from './base_status_controller';
export { BrowserHistory } from './browser_history';
export { CommonStatePage } from './common_state_page';
export { EmbeddedPage } from './embedded_page';
export { keyboard } from './keyboard';
export type { BackGuard, LayerOptions } from './layer';
export { Layer } from './layer';
export { LayerBoundary } from './layer_boundary';
export { LayerStack } from './layer_stack';
export { LayersView } from './layers_view';
export { LoadingDialog, LoadManager, loadManager } from './loading';
export { occasions, useRetry } from './occasions';
export { BaseBottomSheetDialog, BasePage } from './page';
export { PageScope, useLayer, usePageScope } from './page_scope';
export { errorPicture, PageStateEmpty, PageStateLoad, PageStateRequestError } from './page_states';
export type { FooterState, ListStatus, Outcome } from './paged_loader';
export { LatestRequest, PagedLoader } from './paged_loader';
export { watchPresence } from './presence';
export { RecordLoader } from './record_loader';
export { isAtRest, onRest, rested } from './rest';
export type {
  PageArguments,
  PageComponent,
  PageLoader,
  PageName,
  PushOptions,
  Route,
  RouteParams,
} from './route_manager';
export { BaseRouteOption, layers, RouteManager, routeManager } from './route_manager';
export { hideKeyboard, Scaffold } from './scaffold';
export { Spinner } from './spinner';
export { swallowTaps } from './tap_shield';
export { showToast, ToastView } from './toast';
export { ToastManager } from './toast_manager';
export type { PageTransitionType } from './transitions';
export { pageTransitionTypes } from './transitions';
export { r, screenHeight, screenWidth, toPixels, u } from './units';
