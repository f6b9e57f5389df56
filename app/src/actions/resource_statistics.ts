import type { ResourceType } from '../models/resource_type';

export type ShareType = 'download' | 'facebook' | 'line' | 'save' | 'screenshot';

export interface SharedResource {
  type: ResourceType;
  sourceId: string;
  strategyName?: string;
}

/** What the actions on a resource ask of the statistics, which put their own functions here when they start. */
export const resourceStatistics = {
  recordShare(_resource: SharedResource, _shareType: ShareType): void {},
  /** The page that the user came from, in words. */
  sourceFromZhCN: (): string => '',
};
