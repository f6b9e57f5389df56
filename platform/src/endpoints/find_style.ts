// The works of one decoration style, as the filters narrow them.

import type { Fields } from '../core/call_fields';
import { get } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { feedCompany, feedWork } from '../replies/feed_item';
import type { Work, World } from '../world';

export const findStyleEndpoints = [
  get('hyperf/works/find_style', (call) => {
    const { world, fields } = call;
    const styleId = fields.int('filter_style');
    const works = worksOf(world, styleId, fields);
    const isNarrowed = ['kind', 'space', 'size', 'budget'].some((name) => asks(fields, name));
    // Companies that are at home in the style stand between the works of a plain list.
    const companies = isNarrowed ? [] : world.companies.filter(({ styleIds }) => styleIds[0] === styleId);
    const entries = works.flatMap((work, index) => {
      const company = index % 8 === 5 && companies.shift();
      return company ? [work, feedCompany(world, company)] : [work];
    });
    return pageOf(call, entries, (entry) => entry, 20);
  }),
];

const asks = (fields: Fields, name: string) =>
  fields.text(`filter_${name}`) !== '' || fields.text(`filter_${name}_range`) !== '';

function worksOf(world: World, styleId: number, fields: Fields) {
  const kindIds = ids(fields.text('filter_kind'));
  const spaceIds = ids(fields.text('filter_space'));
  const fitsSize = figureTest(world, fields, 'size');
  const fitsBudget = figureTest(world, fields, 'budget');
  const isWanted = (work: Work) =>
    work.styleId === styleId &&
    (!kindIds.length || kindIds.includes(work.kindId)) &&
    fitsSize(work.size) &&
    fitsBudget(work.budget);

  return world.works.filter(isWanted).flatMap((work) => {
    if (!spaceIds.length) return [feedWork(world, work)];
    // Each work shows itself with its picture of the room that is asked for.
    const picture = work.pictures.find(({ spaceId }) => spaceIds.includes(spaceId));
    return picture ? [feedWork(world, work, picture)] : [];
  });
}

const ids = (text: string) => text.split(',').flatMap((id) => Number(id) || []);

/** Says whether a figure lies in the option or in the range that is asked for. One kept private lies in none. */
function figureTest({ options }: World, fields: Fields, name: 'size' | 'budget') {
  if (!asks(fields, name)) return () => true;
  const chosen = options[name].find(({ id }) => id === fields.int(`filter_${name}`));
  const [low, high] = chosen?.range ?? fields.text(`filter_${name}_range`).split(',').map(Number);
  return (figure: number) => figure > 0 && figure >= low && figure <= high;
}
