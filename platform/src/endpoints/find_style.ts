// The works of one decoration style, as the filters narrow them.

import type { Call } from '../core/call';
import { get } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { regionFirst } from '../core/region_first';
import { asksForFigure, readIds, workTest } from '../core/work_filter';
import { feedCompany, feedWork } from '../replies/feed_item';

export const findStyleEndpoints = [
  get('hyperf/works/find_style', (call) => {
    const { world, fields } = call;
    const works = worksOf(call);
    const isNarrowed =
      ['kind', 'space'].some((name) => fields.text(`filter_${name}`)) ||
      asksForFigure(fields, 'size') ||
      asksForFigure(fields, 'budget');
    // Companies that are at home in the style stand between the works of a plain list.
    const styleId = fields.int('filter_style');
    const companies = isNarrowed
      ? []
      : regionFirst(call, world.companies).filter(({ styleIds }) => styleIds[0] === styleId);
    const entries = works.flatMap((work, index) => {
      const company = index % 8 === 5 && companies.shift();
      return company ? [work, feedCompany(world, company)] : [work];
    });
    return pageOf(call, entries, (entry) => entry, 20);
  }),
];

function worksOf(call: Call) {
  const { world, fields } = call;
  const spaceIds = readIds(fields.text('filter_space'));
  return regionFirst(call, world.works.filter(workTest(world, fields))).flatMap((work) => {
    if (!spaceIds.length) return [feedWork(world, work)];
    // Each work shows itself with its picture of the room that is asked for.
    const picture = work.pictures.find(({ spaceId }) => spaceIds.includes(spaceId));
    return picture ? [feedWork(world, work, picture)] : [];
  });
}
