// News from building sites.

import { get } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { progressPost } from '../replies/progress_post';
import type { ProgressPost } from '../world';

export const constructionEndpoints = [
  // Of one company or of all; newest first unless it is asked otherwise.
  get('v1/construction_progresses_list_paginate', (call) => {
    const { world, fields } = call;
    // A company id of 0 lets the published posts of every company through the filter below.
    const companyId = fields.int('company_id');
    const posts = world.posts.filter(
      (post) => isPublished(post) && (!companyId || post.companyId === companyId),
    );
    // The filter has made a new array, so reversing it in place leaves the order of world.posts
    // alone.
    if (fields.text('sort') === 'asc') posts.reverse();
    return pageOf(call, posts, (post) => progressPost(world, post));
  }),

  get('v1/construction_progresses_list', ({ world, fields }) => {
    // Both ids have to match exactly: here a 0 does not stand for all companies.
    const [companyId, caseId] = [fields.int('company_id'), fields.int('construction_case_id')];
    const posts = world.posts.filter(
      (post) => isPublished(post) && post.companyId === companyId && post.caseId === caseId,
    );
    return { data: posts.map((post) => progressPost(world, post)) };
  }),
];

/**
 * Declared below the handlers that use it, which works because they run only after the module has
 * loaded.
 */
export const isPublished = ({ status }: ProgressPost) => status === 'published';
