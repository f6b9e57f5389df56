// The page of one company, and the pages behind it.

import { notFound } from '../core/api_error';
import type { Call } from '../core/call';
import { get } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { companyOf } from '../replies/company';
import { companyArticle } from '../replies/company_article';
import { companyDetail, unboxingsOf } from '../replies/company_detail';
import { review, reviewsOf } from '../replies/review';
import { video } from '../replies/video';
import { workCard } from '../replies/work';
import { type Company, officialId, type Work } from '../world';

export const companyDetailEndpoints = [
  get('hyperf/companies/:companyId/show', (call) => {
    // The platform's own entry is answered before any company is looked up, with a short reply
    // that has no tabs.
    if (call.id('companyId') === officialId)
      return { code: 200, data: { id: officialId, name: 'Atrio環景', is_self: true } };
    const company = companyOfCall(call);
    return {
      code: 200,
      data: companyDetail(call.world, company, call.origin, nearestAddress(call, company)),
      meta: { extra: { tabs: worksTabs(call, company) } },
    };
  }),

  get('hyperf/companies/:companyId/works', (call) => {
    // Sorting comes before filtering, and the filter keeps the order, so works marked as
    // representative also lead within each tab.
    const works = worksOf(call, companyOfCall(call)).filter(tabFilter(call));
    return { code: 200, ...pageOf(call, works, (work) => workCard(call.world, work)) };
  }),

  // All there is, works and videos mixed.
  get('hyperf/companies/:companyId/web_works', (call) => {
    const { world } = call;
    const company = companyOfCall(call);
    // Each item is wrapped in a function, so its reply is built only when pageOf calls it for an
    // entry.
    const works = worksOf(call, company).map((work) => () => ({ ...workCard(world, work), type: 'work' }));
    const videos = videosOf(call, company).map((item) => () => ({ ...video(world, item), type: 'video' }));
    // One video follows the second work and then every fourth one, taken from the front of the
    // list. Six works and three videos give w0 w1 v0 w2 w3 w4 w5 v1, and the remaining v2 goes to
    // the end. The splicing has to be done before the leftovers are spread below. It empties only
    // this local list.
    const mixed = works.flatMap((work, index) => (index % 4 === 1 ? [work, ...videos.splice(0, 1)] : [work]));
    return { code: 200, ...pageOf(call, [...mixed, ...videos], (reply) => reply()) };
  }),

  get('hyperf/companies/:companyId/videos', (call) => ({
    code: 200,
    ...pageOf(call, videosOf(call, companyOfCall(call)), (item) => ({
      ...video(call.world, item),
      type: 'video',
    })),
  })),

  get('hyperf/companies/:companyId/articles', (call) =>
    pageOf(call, unboxingsOf(call.world, companyOfCall(call).id), (item) =>
      companyArticle(call.world, item, call.origin),
    ),
  ),

  get('hyperf/companies/:companyId/article_comments', (call) =>
    pageOf(call, reviewsOf(call.world, companyOfCall(call).id), review),
  ),
];

/**
 * Used by the company addresses here, and exported with a parameter name for paths that call the
 * id something else.
 */
export function companyOfCall(call: Call, parameter = 'companyId'): Company {
  const id = call.id(parameter);
  const company = companyOf(call.world, id);
  // The company that companyOf gives counts only if its id is the one asked for. Otherwise the
  // caller would get the page of another company.
  return company.id === id ? company : notFound('找不到這家公司');
}

/** The one nearest to the phone, when the call says where that is. */
function nearestAddress({ headers }: Call, { addresses }: Company) {
  // A header of "25.03,121.56" gives two numbers. Without the header the text is empty, lng is
  // undefined, and the first address is taken. The same goes for parts that aren't numbers.
  const [lat, lng] = `${headers['x-user-geoip'] ?? ''}`.split(',').map(Number);
  if (!lat || !lng) return addresses[0];
  // Degrees of longitude are a tenth shorter than those of latitude here.
  const way = (one: (typeof addresses)[number]) => Math.hypot(one.lat - lat, (one.lng - lng) * 0.9);
  // Sorts a copy, so the company's own order of addresses stays. A company without addresses gives
  // undefined.
  return addresses.toSorted((one, other) => way(one) - way(other))[0];
}

/** Those it is proudest of come first. */
const worksOf = ({ world }: Call, { id }: Company): Work[] =>
  world.works
    .filter(({ companyId }) => companyId === id)
    .sort((one, other) => Number(other.isRepresentative) - Number(one.isRepresentative));

/**
 * The filter makes a new array each time, so callers may change the result without touching the
 * world's videos.
 */
const videosOf = ({ world }: Call, { id }: Company) =>
  world.videos.filter(({ companyId }) => companyId === id);

/** All works, those of each kind of home, and the videos. A tab without content isn't there. */
function worksTabs(call: Call, company: Company) {
  // The amounts come from the same lists that the tabs' addresses serve, so a tab can't promise
  // more than it shows.
  const works = worksOf(call, company);
  const videos = videosOf(call, company);
  const tab = (name: string, search_key: string, search_val: string, amount: number, type = 'work') => ({
    name,
    type,
    search_key,
    search_val,
    amount,
  });
  return [
    tab('全部', 'filter_type', 'all', works.length + videos.length),
    ...call.world.options.kind.map(({ id, name }) => {
      // The search value of such a tab is the id of the kind, which tabFilter reads back from
      // filter_kind.
      const { length } = works.filter(({ kindId }) => kindId === id);
      return tab(name, 'filter_kind', `${id}`, length);
    }),
    tab('影音', 'filter_type', 'video', videos.length, 'video'),
  ].filter(({ amount }) => amount > 0);
}

/** What a tab asks for. */
function tabFilter({ fields }: Call): (work: Work) => boolean {
  // The tab for everything sends filter_type and no filter_kind, so the id is 0 and every work
  // passes.
  const kindId = fields.int('filter_kind');
  return (work) => !kindId || work.kindId === kindId;
}
