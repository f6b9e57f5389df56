import type { WorksDetailItem } from '../models/works_detail_item';
import { AdEvent, type AdEventParams } from './ad_event';

/** Tells the advertising service of a look at a work, or of what a person did with it. */
export function logWorksAd(work: WorksDetailItem | undefined, event: AdEventParams): void {
  AdEvent.logEvent('VIEW_WORKS', {
    STYLE: work?.styleCn,
    REGION: work?.regionCn,
    PATTERN: work?.patternCn,
    ACREAGE: work?.sizeCn,
    KIND: work?.kindCn,
    BUDGET: work?.budgetCn,
    COMPANY: work?.company.name,
    ...event,
  });
}
