// The home page of the platform's own editors.

import { get } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { isKept } from '../replies/board';
import { editorContent } from '../replies/company_article';
import { companyRecord } from '../replies/company_record';
import { companyOfCall } from './company_details';

export const editorEndpoints = [
  get('v1/companies/:companyID', (call) => {
    const { world, user, origin } = call;
    const company = companyOfCall(call, 'companyID');
    // Whether the company is kept depends on the user who asks, so the record can differ between
    // callers.
    return companyRecord(world, company, origin, isKept(world, user, 'company', company.id));
  }),

  get('api/company/:companyID/articles', (call) => {
    const { id } = companyOfCall(call, 'companyID');
    // The flag switches between two separate lists: set, it gives only activities; not set, it
    // gives everything but activities. No single call returns both.
    const wantsActivities = call.fields.flag('filter_is_activity');
    const articles = call.world.articles.filter(
      ({ companyId, type }) => companyId === id && (type === '活動') === wantsActivities,
    );
    return pageOf(call, articles, editorContent);
  }),
];
