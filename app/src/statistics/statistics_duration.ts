import { clock } from '@atrio/basics';
import { logD } from '@atrio/log_wrapper';
import type { Route } from '@atrio/toolkit';
import { EnvConfig } from '../settings/env_config';
import { isOneOf, type ResourceKind, resourceOf } from '../ui/page_records';
import { openPages } from './open_pages';
import { report } from './report';
import { SendQueue } from './send_queue';

interface ResourceDuration {
  source_id: string;
  source_type: ResourceKind;
  /** In seconds. */
  visit_time: number;
}

/** How long resource pages are read: while they are in front, whatever dialogs lie over them. */
class StatisticsDuration {
  private readonly durations = new SendQueue<ResourceDuration>((items) =>
    report('v1/visit_time', { items: JSON.stringify(items) }),
  );
  private page?: Route;
  private startTime = 0;

  /** Times the page that is in front now. */
  follow(): void {
    const [page] = openPages();
    if (page?.id === this.page?.id) return;
    this.stop();
    this.page = page;
    this.startTime = clock.now();
  }

  /** Ends the time of the page in front until `follow` is called again. */
  stop(): void {
    const { page } = this;
    this.page = undefined;
    const { kind: source_type, id: source_id } = resourceOf(page);
    const visit_time = Math.floor((clock.now() - this.startTime) / 1000);
    if (!isRead(page) || !source_type || !source_id || visit_time <= 0) return;
    this.durations.add({ source_id, source_type, visit_time });
    if (EnvConfig.networkEvent) {
      logD(`@@@ 浏览时长统计 类型：${source_type} 资源id：${source_id} 时长：${visit_time}秒`);
    }
  }

  send = () => this.durations.flush();
}

const isRead = (page?: Route) => isOneOf(page, 'VideoDetailPage', 'ArticleDetailPage', 'WorksDetailPage');

export const statisticsDuration = new StatisticsDuration();
