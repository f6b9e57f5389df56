// The home page of the platform's own editors.

import { get } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { holds } from '../replies/board';
import { editorContent } from '../replies/company_article';
import { companyRecord } from '../replies/company_record';
import { video } from '../replies/video';
import { companyOfCall } from './company_details';

export const editorEndpoints = [
  get('v1/companies/:companyID', (call) => {
    const { world, user, origin } = call;
    const company = companyOfCall(call, 'companyID');
    const isCollected = world.boards.some(
      (board) => board.ownerId === user?.id && holds(board, { kind: 'company', sourceId: company.id }),
    );
    return companyRecord(world, company, origin, isCollected);
  }),

  get('api/company/:companyID/articles', (call) => {
    const { id } = companyOfCall(call, 'companyID');
    const wantsActivities = call.fields.flag('filter_is_activity');
    const articles = call.world.articles.filter(
      ({ companyId, type }) => companyId === id && (type === '活動') === wantsActivities,
    );
    return pageOf(call, articles, editorContent);
  }),

  get('api/videos', (call) => pageOf(call, call.world.videos, (item) => video(call.world, item))),
];
