// Works: the list with its filters, one work with all its pictures, and others like it.

import type { Call } from '../core/call';
import { get } from '../core/endpoint';
import { find } from '../core/find';
import { pageOf } from '../core/paging';
import { regionFirst } from '../core/region_first';
import { perRun } from '../core/run';
import { workTest } from '../core/work_filter';
import { workCard } from '../replies/work';
import { similarWork, workDetail } from '../replies/work_detail';
import type { Work } from '../world';

export const workEndpoints = [
  get('hyperf/works', (call) => pageOf(call, worksOf(call), (work) => workCard(call.world, work))),

  // Works of companies that pay to come first; so few that the client goes on with the other list.
  get('v1/vip_index', (call) => {
    const { companies, works } = call.world;
    const paying = companies.filter(({ paidLevel }) => paidLevel === 'vip').slice(0, 4);
    const paid = paying.flatMap(({ id }) => works.find((work) => work.companyId === id) ?? []);
    return pageOf(call, paid, (work) => workCard(call.world, work));
  }),

  // The same list for those who look at one work after the other.
  get('hyperf/works/switch', (call) => pageOf(call, worksOf(call), (work) => workDetail(call, work))),

  get('hyperf/works/:workID', (call) => ({
    data: workDetail(call, find(call.world.works, call.id('workID'), '找不到這個作品')),
  })),

  // Asked again, it shows the next few.
  get('v1/works_recommend', ({ run, world, fields }) => {
    const shown = find(world.works, fields.int('workID'));
    const others = world.works
      .filter((work) => work !== shown)
      .toSorted((one, other) => likeness(shown, other) - likeness(shown, one))
      .slice(0, 4 * groupSize);
    const turns = recommendationTurns(run);
    const turn = turns.get(shown.id) ?? 0;
    turns.set(shown.id, (turn + 1) % 4);
    const group = others.slice(turn * groupSize, (turn + 1) * groupSize);
    return { data: group.map((work) => similarWork(world, work)) };
  }),
];

const groupSize = 6;
const recommendationTurns = perRun(() => new Map<number, number>());

const likeness = (one: Work, other: Work) =>
  Number(one.styleId === other.styleId) * 2 +
  Number(one.kindId === other.kindId) +
  Number(Math.abs(one.size - other.size) <= 8);

/** Those that a budget is kept private of come last, whichever way the others are sorted. */
const byBudget = (direction: 1 | -1) => (one: Work, other: Work) =>
  Number(!one.budget) - Number(!other.budget) || direction * (one.budget - other.budget);

const orders: Record<string, (one: Work, other: Work) => number> = {
  new: (one, other) => other.createdAt - one.createdAt,
  budget_desc: byBudget(-1),
  budget_asc: byBudget(1),
};

function worksOf(call: Call): Work[] {
  const { world, fields } = call;
  const works = world.works.filter(workTest(world, fields));
  const sort = fields.text('filter_sort');
  return Object.hasOwn(orders, sort) ? works.toSorted(orders[sort]) : regionFirst(call, works);
}
