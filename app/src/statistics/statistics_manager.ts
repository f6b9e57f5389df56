import type { SharedResource, ShareType } from '../actions/shell_services';
import { fromType } from '../models/resource_type';
import { recordOf } from '../ui/page_records';
import { openPages, placeOf } from './open_pages';
import { report } from './report';

/** Tells the platform what is shared, and of which lists screenshots are taken. */
class StatisticsManager {
  /** The resource page in front was opened from a push message. */
  fromPush = false;

  leavePushedPage(): void {
    this.fromPush = false;
  }

  recordShare = ({ type, sourceId, strategyName }: SharedResource, share_type: ShareType): void => {
    if (type === 'other') return;
    const strategy_name = strategyName || this.sourceFromZhCN();
    void report('api/shares', { type: fromType(type), source_id: sourceId, share_type, strategy_name });
  };

  recordScreenshot = (): void => {
    const type = recordOf(placeOf(openPages()[0])).screenshot;
    if (type) {
      void report('api/shares', { type, source_id: 0, share_type: 'screenshot', strategy_name: '' });
    }
  };

  /** The page that a person was on before the one they share from, in words. */
  sourceFromZhCN = (): string => {
    if (this.fromPush) return '推送';
    const [current, previous] = openPages()
      .map(placeOf)
      // A comment is written on the list of comments, which belongs to the resource's own page.
      .filter((name) => name !== 'CommentListPage');
    if (previous === 'WorksDetailPage' && current === previous) return '案例详情推荐';
    return recordOf(previous).shareLabel ?? '其他';
  };
}

export const statisticsManager = new StatisticsManager();
