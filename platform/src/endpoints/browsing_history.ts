// What a signed-in user has looked at. Visits come in with the statistics.

import type { Call } from '../core/call';
import { get, remove } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { readKind } from '../core/resources';
import { article } from '../replies/article';
import { companyListItem } from '../replies/company';
import { topic } from '../replies/topic';
import { video } from '../replies/video';
import { work } from '../replies/work';
import { pictureDetail } from '../replies/work_detail';
import type { Kind } from '../world';

/** Two kinds go by numbers here. */
const kindNames: Record<string, Kind> = { 2: 'article', 4: 'topic' };

export const browsingHistoryEndpoints = [
  get('api/user/browses', (call) => {
    const { world, fields } = call;
    const name = fields.text('sourceType');
    // The numbers are tried first, then the name. Both "2" and "article" lead to articles, "4" and
    // "topic" to topics.
    switch (kindNames[name] ?? readKind(name)) {
      case 'work':
        return visited(call, 'work', world.works, (item) => work(world, item));
      case 'img':
        return visited(call, 'img', world.pictures, (item) => pictureDetail(call, item));
      case 'article':
        return visited(call, 'article', world.articles, (item) => article(world, item));
      case 'topic':
        return visited(call, 'topic', world.themes, topic);
      case 'video':
        return visited(call, 'video', world.videos, (item) => video(world, item));
      case 'company':
        return visitedCompanies(call);
    }
  }),

  remove('api/user/browses', ({ member, fields }) => {
    const kind = readKind(fields.text('sourceType'));
    // Only visits of this kind go. The others stay in their order, which is also the order in
    // which they are listed.
    member.visits = member.visits.filter((visit) => visit.kind !== kind);
  }),

  get('v1/browse_companies', (call) => visitedCompanies(call)),
];

/**
 * Serves both the general history with companies as its kind and the separate address for
 * companies, so the two give the same list.
 */
const visitedCompanies = (call: Call) =>
  visited(call, 'company', call.world.companies, (item) => companyListItem(call.world, item));

/**
 * Joins the member's visits of one kind with the things themselves. The order is that of the
 * visits, not of the list passed in.
 */
function visited<T extends { id: number }>(call: Call, kind: Kind, list: T[], reply: (item: T) => unknown) {
  const visits = call.member.visits.filter((visit) => visit.kind === kind);
  // A visit to something no longer in the list yields an empty array, which flatMap drops. This
  // happens before paging, so such visits neither leave gaps in a page nor count as items.
  const items = visits.flatMap(({ id }) => list.find((item) => item.id === id) ?? []);
  return pageOf(call, items, (item) => ({ source: reply(item) }));
}
