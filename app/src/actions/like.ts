import { ToastManager } from '@atrio/toolkit';
import { fromType, type ResourceType } from '../models/resource_type';
import { optionV2 } from '../network';
import { postAction } from './post_action';
import { shellServices } from './shell_services';
import { TapGuard } from './tap_guard';

/** What can be liked, as the platform describes it. */
type Likeable = { isFavor: boolean; favorCount: number };

const guard = new TapGuard();

/**
 * Likes something, or takes the like back, and keeps its record up to date. True when that has changed; a refusal,
 * and a tap that comes too soon, are told here.
 */
export async function toggleLike(
  record: Likeable,
  type: ResourceType,
  sourceId: string,
  strategyName = '',
): Promise<boolean> {
  if (!guard.accepts()) return false;
  const { isFavor } = record;
  const params = {
    action_type: isFavor ? '0' : '1',
    source_type: fromType(type),
    source_id: sourceId,
    strategy_name: strategyName || shellServices.sourceFromZhCN(),
  };
  const result = await postAction('api/favors', params, { ...optionV2, isRepeatable: true });
  if (!result) return false;
  if (!result.isSuccess) {
    ToastManager.show(result.message);
    return false;
  }
  if (record.isFavor !== isFavor) return false; // a slow platform has answered an earlier tap meanwhile
  record.isFavor = !isFavor;
  record.favorCount = Math.max(0, record.favorCount + (isFavor ? -1 : 1)); // the platform counts late
  return true;
}
