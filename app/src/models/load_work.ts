import { ToastManager } from '@atrio/toolkit';
import { jsonClient } from '../network';
import { WorksDetailItem } from './works_detail_item';

type Outcomes = { onWork: (work: WorksDetailItem) => void; onFailed: () => void };

/** Loads a work with all its pictures. One that the platform doesn't have any more is told here. */
export const loadWork = (workID: string, bind: AbortSignal, { onWork, onFailed }: Outcomes) =>
  jsonClient.get('hyperf/works/:workID', {
    params: { workID },
    bind,
    onSuccess: ({ data }) => onWork(new WorksDetailItem(data)),
    onFailed(status) {
      if (status) ToastManager.show('當前作品不存在或者已經下架');
      onFailed();
    },
  });
