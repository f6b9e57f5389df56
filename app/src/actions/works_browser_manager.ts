import { type RouteParams, routeManager } from '@atrio/toolkit';

type WorksOptions = Partial<Pick<RouteParams, 'imageId' | 'strategyName'>>;

/** Opens a work. */
export function openWorks(worksId: string, options: WorksOptions = {}): Promise<unknown> {
  return routeManager.pushPage('WorksDetailPage', { worksId, ...options });
}
