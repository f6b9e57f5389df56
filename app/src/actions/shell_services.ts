import type { Route } from '@atrio/toolkit';
import type { ESEventModel } from '../models/es_event_model';
import type { ResourceType } from '../models/resource_type';

/** Where a quotation is asked for, and which work, article or company it is about. */
export type QuotationSource = { type?: string; subType?: string; sourceType?: string; sourceId?: string };

export type ShareType = 'download' | 'facebook' | 'line' | 'save' | 'screenshot';

export interface SharedResource {
  type: ResourceType;
  sourceId: string;
  strategyName?: string;
}

/**
 * What pages, actions and navigation ask of the services around them, which they need not know nor wait for:
 * `ground.ts` puts the functions here. These do nothing.
 */
export const shellServices = {
  /** Shows the platform's popups of a location; `didPop` after coming back to it, `extra` for one with a quotation. */
  showPopups(
    _location: number,
    _options: { didPop?: boolean; isTab?: boolean; extra?: QuotationSource },
  ): void {},
  /** Counts the visit of a resource page. */
  visit(_route: Route): void {},
  /** Measures from now on how long the page in front is read. */
  followReading(): void {},
  /** Forgets that the page in front was opened from a push message. */
  leavePushedPage(): void {},
  /** Queues an event of the platform's own behaviour log: of jumps, popups and things done on detail pages. */
  saveBehavior(_event?: ESEventModel): void {},
  /** Queues one of its older kind: of the entries of lists. */
  saveEventV1(_event?: ESEventModel): void {},
  recordShare(_resource: SharedResource, _shareType: ShareType): void {},
  /** The page that the user came from, in words. */
  sourceFromZhCN: (): string => '',
  /** Tells the platform where push messages for this device go. */
  submitPushToken(): void {},
};
