import { AdEvent, type AdUserAction } from '../../statistics/ad_event';

/** Tells the advertising what came of the visit. */
export const sendAdEvent = (action: AdUserAction): void =>
  AdEvent.logEvent('VIEW_COMPANY', { CONVERSION: action });
