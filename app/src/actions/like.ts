import { ToastManager } from '@atrio/toolkit';
import type { ResourceType } from '../models/resource_type';
import { praiseManager } from './praise_manager';

/** What can be liked, as the platform describes it. */
type Likeable = { isFavor: boolean; favorCount: number };

/**
 * Likes something, or takes the like back, and keeps its record up to date. True when that has changed; a refusal
 * is told here.
 */
export async function toggleLike(
  record: Likeable,
  type: ResourceType,
  sourceId: string,
  strategyName?: string,
): Promise<boolean> {
  const { isFavor } = record;
  const result = await praiseManager.praise(type, sourceId, isFavor, strategyName);
  if (!result) return false;
  if (!result.isSuccess) {
    ToastManager.show(result.message);
    return false;
  }
  if (record.isFavor !== isFavor) return false; // a slow platform has answered an earlier tap meanwhile
  record.isFavor = !isFavor;
  record.favorCount += isFavor ? -1 : 1;
  return true;
}
