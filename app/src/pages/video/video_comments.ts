import { type JsonMap, type ModelClass, toList, toMap } from '@atrio/network';
import { RefreshNotifier } from '@atrio/widgets';
import { CommentItemModel } from '../../models/comment_model';

const perPage = 10;

/** Comments or replies, page by page as the reader asks for them. A page that isn't full is the last one. */
export function loadComments<Item>(item: ModelClass<Item>, params: JsonMap): RefreshNotifier<Item> {
  const list = new RefreshNotifier<Item>({
    path: 'api/comments',
    item,
    growsAtTop: true,
    params: { actionType: 'comment', comment_type: 'video', perPage, ...params },
    didLoad: ({ data }) => {
      if (toList(data).length < perPage) list.footer = 'ended';
    },
  });
  return list;
}

/**
 * Reads what was written under the video on the video platform into the records of the app's own comments. It has
 * no id: one can read it and no more.
 */
export function fromYoutube(json: unknown): CommentItemModel {
  const replies = toList(toMap(json).replies);
  return new CommentItemModel({
    ...readSaid(json),
    replies_count: replies.length,
    latestReplies: { data: replies.map(readSaid) },
  });
}

function readSaid(json: unknown): JsonMap {
  const { content, created_at, author } = toMap(json);
  const { name: nickname, avatar } = toMap(author);
  return { content, created_at, user: { nickname, avatar } };
}
