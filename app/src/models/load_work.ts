import { RequestFailure } from '@atrio/network';
import { ToastManager } from '@atrio/toolkit';
import { jsonClient } from '../network';
import { WorksDetailItem } from './works_detail_item';

/** Loads a work with all its pictures. One that the platform doesn't have any more is told here. */
export async function loadWork(workID: string, bind: AbortSignal): Promise<WorksDetailItem> {
  try {
    const { data } = await jsonClient.get('hyperf/works/:workID', { params: { workID }, bind });
    return new WorksDetailItem(data);
  } catch (failure) {
    if (failure instanceof RequestFailure && failure.status) ToastManager.show('當前作品不存在或者已經下架');
    throw failure;
  }
}
