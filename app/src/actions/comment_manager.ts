/*
 * Posts a comment on a resource through formClient, with the type turned into the platform's code
 * by fromType.
 */
import type { JsonMap } from '@atrio/network';
import { fromType, type ResourceType } from '../models/resource_type';
import { formClient } from '../network';
import { shellServices } from './shell_services';

interface NewComment {
  type: ResourceType;
  /** What is commented on. */
  id: string;
  content: string;
  strategyName?: string;
}

export const CommentManager = {
  /** The reply is the new comment with its user. */
  comment({ type, id, content, strategyName }: NewComment): Promise<JsonMap> {
    // An empty strategyName counts as missing because of `||`, so the page the user came from is
    // sent instead.
    const params = {
      comment_type: fromType(type),
      include: 'user',
      content,
      id_value: id,
      strategy_name: strategyName || shellServices.sourceFromZhCN(),
    };
    return formClient.post('api/comments', { params });
  },
};
