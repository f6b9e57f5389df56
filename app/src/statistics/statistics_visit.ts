import { clock } from '@atrio/basics';
import type { Route } from '@atrio/toolkit';
import type { RoutePageName } from '../ui/route_page_name';
import { FirebaseEvent } from './firebase_event';
import { openPages, placeOf } from './open_pages';
import { report } from './report';
import { companyVisitLabels, sourceNames, type VisitKind } from './visit_sources';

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
   * loaded already were opened from its own page, which was counted.
   */
  visit({ name, arguments: args }: Route): void {
    if (args.worksData) return;
    const [kind, key] = visitedPages[name as RoutePageName] ?? [];
    if (kind) this.report(kind, String(args[key!] ?? ''));
  }

  companyVisit = (id: string, options?: Options) => this.report('company', id, options);
  imageVisit = (id: string, options?: Options) => this.report('img', id, options);
  workVisit = (id: string, options?: Options) => this.report('work', id, options);

  private report(type: VisitKind, source_id: string, { source }: Options = {}): void {
    if (!source_id) return;
    const source_from = source || this.findSource(type);
    if (source_from === 'ranking_company') return; // it counts the visits of its companies itself
    clock.after(openingTime, () => void report('api/visits', { type, source_id, source_from }));
  }

  private findSource(type: VisitKind): string {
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
    return sourceNames[previous!]?.[type] ?? (type === 'topic' ? '' : 'other');
  }
}

const visitedPages: Partial<Record<RoutePageName, [VisitKind, string]>> = {
  WorksDetailPage: ['work', 'worksId'],
  WorksBrowserSinglePage: ['work', 'worksId'],
  CompanyDetailsPage: ['company', 'companyID'],
  ArticleDetailPage: ['article', 'articleID'],
  ThemeDetailPage: ['topic', 'themeId'],
  VideoDetailPage: ['video', 'videoId'],
};

type Origin = { fromLink: boolean; fromPush: boolean; previous?: RoutePageName };

function companyVisitLabel({ fromLink, fromPush, previous }: Origin) {
  if (fromLink) return { prev_page_detail: '外站跳转' };
  if (fromPush) return { prev_page_list: '推送' };
  const known = previous && companyVisitLabels[previous];
  return known === undefined ? { prev_page_list: '其他' } : known;
}

export const statisticsVisit = new StatisticsVisit();
