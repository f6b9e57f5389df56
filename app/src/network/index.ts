export { formClient, jsonClient, optionV2 } from './api';
export { getResponseMsg, showErrorToast, showFailedToast, showFailedToastNew } from './failure_toasts';
export { getRequestLog, getResponseLog, type HttpRecord, httpInspector } from './log_layer';
export { whenPlatformIsBack } from './platform_outage';
export { send, tellFailure } from './send';
