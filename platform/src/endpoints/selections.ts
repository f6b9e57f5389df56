// The decoration guide, works by subject, and works for one reader.

import { get } from '../core/endpoint';
import { find } from '../core/find';
import { pageOf } from '../core/paging';
import { guideNode } from '../replies/guide_node';
import { aggregationItem, recommendedWork } from '../replies/selected_work';
import type { User, Work, World } from '../world';

export const selectionEndpoints = [
  get('hyperf/decoration_guide/list', ({ world, origin }) => ({
    data: world.guides.map(guideNode),
    meta: { extra: { share_url: `${origin}/?page_type=410` } },
  })),

  get('v1/aggregations/:aggregation', (call) => {
    const { world } = call;
    const id = call.id('aggregation');
    const { title, workIds } = find(world.aggregations, id);
    // The works come in the order of workIds, not of the world; an id without a work becomes an
    // empty array, which flatMap drops.
    const works = workIds.flatMap((workId) => world.works.find((work) => work.id === workId) ?? []);
    return { title, ...pageOf(call, works, (work) => aggregationItem(world, work, `aggregation_${id}`)) };
  }),

  get('v1/aggregations_recommend', ({ world, user }) => {
    // A caller without an account and a user without visits both count as having no history.
    const strategy = user?.visits.length ? 'recommend_history' : 'recommend_popular';
    return {
      data: recommend(world, user).map((work) => recommendedWork(world, work, strategy, user)),
    };
  }),
];

/** Homes in the styles that the reader has looked at most, without those seen already; else the most popular. */
function recommend({ works }: World, reader?: User): Work[] {
  // Without a reader the set is empty: nothing is filtered out, and as no style gains interest,
  // the views alone decide.
  const seen = new Set(reader?.visits.flatMap(({ kind, id }) => (kind === 'work' ? [id] : [])));
  const interest: Record<number, number> = {};
  // Counts each seen home once, however often it was visited. With two seen homes of style 4 and
  // one of style 7, unseen homes of style 4 come first, then style 7, then the rest, each group by
  // views.
  for (const { id, styleId } of works) if (seen.has(id)) interest[styleId] = (interest[styleId] ?? 0) + 1;
  return works
    .filter(({ id }) => !seen.has(id))
    .toSorted(
      (one, other) =>
        (interest[other.styleId] ?? 0) - (interest[one.styleId] ?? 0) || other.viewCount - one.viewCount,
    )
    .slice(0, 15);
}
