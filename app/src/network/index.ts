export { formClient, jsonClient, optionV2 } from './api';
export {
  failureText,
  getResponseMsg,
  goneReason,
  isGone,
  tellAndThrow,
  tellFailure,
  untilGone,
} from './failure_toasts';
export { fetchCode } from './fetch_code';
export { httpInspector } from './log_layer';
export { silentClient, whenPlatformIsBack } from './platform_outage';
export { quietly } from './quietly';
export { send } from './send';
export { isRecent, sendOnce } from './send_once';
