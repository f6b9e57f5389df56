import type { FormCall, JsonMap } from '@atrio/network';
import { fromType, type ResourceType } from '../models/resource_type';
import { formClient } from '../network';
import { resourceStatistics } from './resource_statistics';

export interface NewComment {
  type: ResourceType;
  /** What is commented on, or the comment that is answered. */
  idValue: string;
  content: string;
  strategyName?: string;
}

export const CommentManager = {
  /** The reply is the new comment with its user. */
  comment({ type, idValue, content, strategyName }: NewComment, callBacks: FormCall): Promise<JsonMap> {
    const params = {
      comment_type: fromType(type),
      include: 'user',
      content,
      id_value: idValue,
      strategy_name: strategyName || resourceStatistics.sourceFromZhCN(),
    };
    return formClient.post('api/comments', { ...callBacks, params });
  },
};
