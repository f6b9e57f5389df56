import { ToastManager } from '@atrio/toolkit';
import { isGone, jsonClient, tellAndThrow } from '../network';
import { WorksDetailItem } from './works_detail_item';

/** Loads a work with all its pictures, or says why it can't be had. */
export async function loadWork(workID: string, bind: AbortSignal): Promise<WorksDetailItem> {
  try {
    const { data } = await jsonClient.get('hyperf/works/:workID', { params: { workID }, bind });
    return new WorksDetailItem(data);
  } catch (failure) {
    if (!isGone(failure)) tellAndThrow(failure);
    ToastManager.show('當前作品不存在或者已經下架');
    throw failure;
  }
}
