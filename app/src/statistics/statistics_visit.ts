import { clock } from '@atrio/basics';
import type { Route } from '@atrio/toolkit';
import { type ResourceKind, type RoutePageName, recordOf, resourceOf } from '../ui/page_records';
import { FirebaseEvent } from './firebase_event';
import { openPages, placeOf } from './open_pages';
import { report } from './report';

type Options = { source?: string };

/** A page comes first, then the news that it was opened. */
const openingTime = 300;

/** Tells the platform which resource was looked at, and where the visitor came from. */
class StatisticsVisit {
  /** A link, or a push message, is what opens the next page; its first visit uses this up. */
  fromLink = false;
  fromPush = false;

  /**
   * Counts the visit of a page that has just been opened, when it shows a resource. Pictures of a work that has been
   * loaded already were opened from its own page, which was counted. Who goes on from work to work there is counted
   * by the page itself.
   */
  visit(page: Route): void {
    const { kind, id } = resourceOf(page);
    if (kind && !page.arguments.worksData && page.name !== 'WorksBrowserMultiPage') this.report(kind, id);
  }

  companyVisit = (id: string, options?: Options) => this.report('company', id, options);
  imageVisit = (id: string, options?: Options) => this.report('img', id, options);
  workVisit = (id: string, options?: Options) => this.report('work', id, options);

  private report(type: ResourceKind, source_id: string, { source }: Options = {}): void {
    if (!source_id) return;
    const source_from = source || this.findSource(type);
    if (source_from === 'ranking_company') return; // it counts the visits of its companies itself
    clock.after(openingTime, () => void report('api/visits', { type, source_id, source_from }));
  }

  private findSource(type: ResourceKind): string {
    const { fromLink, fromPush } = this;
    this.fromLink = this.fromPush = false;
    const [current, previous] = openPages().map(placeOf);
    const parameters = type === 'company' && companyVisitLabel({ fromLink, fromPush, previous });
    if (parameters) FirebaseEvent.add('SXFWCS', { parameters });

    if (fromLink && type === 'company') return 'other';
    if (fromPush && type !== 'img') return 'push';
    if (type === 'img' && current === 'WorksDetailPage') return 'work_detail';
    if (type === 'img' && current === 'WorksBrowserMultiPage') return 'work_switch';
    if (type === 'work' && current === 'WorksBrowserMultiPage' && previous === 'WorksDetailPage')
      return 'detail';
    return recordOf(previous).sources?.[type] ?? (type === 'topic' ? '' : 'other');
  }
}

type Origin = { fromLink: boolean; fromPush: boolean; previous?: RoutePageName };

function companyVisitLabel({ fromLink, fromPush, previous }: Origin) {
  if (fromLink) return { prev_page_detail: '外站跳转' };
  if (fromPush) return { prev_page_list: '推送' };
  const { visitLabel = { prev_page_list: '其他' } } = recordOf(previous);
  return visitLabel;
}

export const statisticsVisit = new StatisticsVisit();
