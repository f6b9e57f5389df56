// The company tab with its filters, the featured companies and the rankings.

import type { Call } from '../core/call';
import { get } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { type Ranking, rankedCompanies } from '../core/rankings';
import { regionFirst } from '../core/region_first';
import { companyRow } from '../replies/company';
import { reviewsOf } from '../replies/review';
import { dayAndTime } from '../replies/taiwan_time';
import type { Company, Option, World } from '../world';
import { isPublished } from './construction';

/**
 * Thirty days in milliseconds, 2,592,000,000, to compare with times from run.now().
 */
const month = 30 * 86_400_000;

/**
 * The rankings are built while this list is being created, which works because ranking is a
 * function declaration and is already available. The constants further down are read only when a
 * call comes in.
 */
export const companyListEndpoints = [
  get('v1/companies/menu', ({ run, world }) => ({
    address: [
      { id: '', name: '全臺灣', children: [{ id: '', name: '全臺灣', children: [] }] },
      ...world.regions.map((group) => ({ ...menuItem(group), children: group.children.map(menuItem) })),
    ],
    budget: [anything, ...world.options.budget.map(menuItem)],
    style: [anything, ...world.options.style.map(menuItem)],
    filter_tags: tags.map(({ id, name }) => ({ id, name, children: [] })),
    new_construction_progress_count: world.posts.filter(
      (post) => isPublished(post) && post.publishedAt > run.now() - month,
    ).length,
  })),

  get('hyperf/companies', (call) => {
    const { world } = call;
    // Companies are filtered first, so regionFirst only orders what matches, and the total of the
    // page counts matches alone.
    const companies = regionFirst(call, world.companies.filter(filterOf(call)));
    return pageOf(call, companies, (company) => companyRow(world, company));
  }),

  get('hyperf/selected_company_list/configs', ({ world }) => ({ data: { labels: world.selectedLabels } })),

  get('hyperf/selected_company_list/list', (call) => {
    const { world, fields, origin } = call;
    // Selected companies of the asked region. Both the list and its labels start from here.
    const inRegion = world.companies.filter((company) => company.isSelected && worksIn(call)(company));
    const label = fields.text('filter_label');
    // Without a label every company in the region passes.
    const companies = inRegion.filter(({ selectedLabels }) => !label || selectedLabels.includes(label));
    const { data, meta } = pageOf(call, companies, (company) => companyRow(world, company));
    // With a label chosen the others stay as they are.
    const labels = label ? [] : [...new Set(inRegion.flatMap(({ selectedLabels }) => selectedLabels))];
    return { data, meta: { ...meta, extra: { share_url: `${origin}/companies/selected`, labels } } };
  }),

  get('hyperf/style_company_list/configs', ({ world }) => ({
    data: { styles: world.options.style.map(({ id, name }) => ({ id, name })) },
  })),

  ranking('hot'),
  ranking('service'),
  ranking('style'),
];

const anything = { id: '', name: '不限', children: [] };
/**
 * Ids become text, as the entry for "any" has an empty text as its id and both kinds stand in the
 * same lists.
 */
const menuItem = ({ id, name }: { id: number; name: string }) => ({ id: `${id}`, name, children: [] });

/**
 * One table serves both directions. The menu sends id and name to the client, and filterOf finds
 * the entry again by the id that comes back and applies its fits. A new tag therefore needs only a
 * new row.
 */
const tags: { id: string; name: string; fits: (company: Company, world: World) => boolean }[] = [
  { id: 'im', name: '線上諮詢', fits: ({ hasChat }) => hasChat },
  { id: 'registered', name: '裝修業登記', fits: ({ isRegistered }) => isRegistered },
  { id: 'award', name: '得獎團隊', fits: ({ honors }) => honors.length > 0 },
  { id: 'review', name: '業主評價', fits: ({ id }, world) => reviewsOf(world, id).length > 0 },
  {
    id: 'video',
    name: '有影音',
    fits: ({ id }, { videos }) => videos.some((video) => video.companyId === id),
  },
  {
    id: 'construction',
    name: '施工動態',
    // Posts that aren't published don't earn the company this tag.
    fits: ({ id }, { posts }) => posts.some((post) => post.companyId === id && isPublished(post)),
  },
  { id: 'free', name: '免費丈量', fits: ({ measureFee }) => measureFee.startsWith('免費') },
];

/**
 * Reads the fields once and returns a test that is then run on each company. A filter that isn't
 * set lets every company through.
 */
function filterOf({ world, fields }: Call): (company: Company) => boolean {
  const regionId = fields.int('filter_address_region_id');
  const budget = world.options.budget.find(({ id }) => id === fields.int('filter_budget'));
  // Splitting an empty text gives one empty part, which would become style 0 and match nothing.
  // Dropping empty parts leaves an empty list, which means any style.
  const styleIds = fields.text('filter_style').split(',').filter(Boolean).map(Number);
  const tagIds = fields.text('filter_tags').split(',');
  // Ids that stand for no tag are ignored here, so they don't narrow the list.
  const wanted = tags.filter(({ id }) => tagIds.includes(id));
  // All four conditions must hold. Among styles one match is enough, while of the tags every
  // chosen one has to fit.
  return (company) =>
    (!regionId || company.addresses.some((address) => address.regionId === regionId)) &&
    takes(company, budget) &&
    (!styleIds.length || styleIds.some((id) => company.styleIds.includes(id))) &&
    wanted.every(({ fits }) => fits(company, world));
}

/**
 * Compares the company's minimum with the upper end of the range. For a range from 100 to 200 a
 * minimum of 150 or 200 fits and 201 doesn't. A budget without a range fits everyone.
 */
const takes = ({ minBudget }: Company, budget?: Option) => !budget?.range || minBudget <= budget.range[1];

/**
 * Goes by the regions in which a company builds, whereas the filter of the company list goes by
 * where its addresses are.
 */
const worksIn =
  ({ fields }: Call) =>
  ({ constructionRegionIds }: Company) =>
    constructionRegionIds.includes(fields.int('filter_region_id'));

/** The twenty best of a region, on one page. */
function ranking(name: Ranking) {
  return get(`hyperf/${name}_company_list/list`, ({ run, world, fields, origin }) => {
    const inRegion = rankedCompanies(world, name, fields.int('filter_region_id'));
    const styleId = fields.int('filter_style');
    // The style is applied before the cut, so a chosen style gets up to twenty companies of its
    // own, not just those among the overall top twenty.
    const best = inRegion.filter(({ styleIds }) => !styleId || styleIds.includes(styleId)).slice(0, 20);
    return {
      data: fields.int('page') > 1 ? [] : best.map((company) => companyRow(world, company)),
      meta: {
        extra: {
          update_time: dayAndTime(run.now()).slice(0, 10),
          share_url: `${origin}/companies/${name}`,
          style: [...new Set(inRegion.flatMap(({ styleIds }) => styleIds))],
        },
      },
    };
  });
}
