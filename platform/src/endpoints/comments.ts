/*
 * Lists, writes, likes and deletes comments on articles and other kinds of things. All comments
 * lie in one shared list, newest first, and replies are comments in it that point to the one they
 * hang under. Both reply addresses go through answer to say, which also takes new comments, checks
 * the text and stores it. Likes are kept with the member, while each comment carries only their
 * number.
 */
import { ApiError, notFound, refuse } from '../core/api_error';
import type { Call } from '../core/call';
import { get, post, remove } from '../core/endpoint';
import { find } from '../core/find';
import { newId } from '../core/new_id';
import { pageOf } from '../core/paging';
import { findResource, readKind } from '../core/resources';
import { comment, shownComments } from '../replies/comment';
import type { Comment } from '../world';
import { dropComments } from '../world/drop_comments';

export const commentEndpoints = [
  // The comments on something, or, with an ancestor, all replies under one comment.
  get('api/comments', (call) => {
    const { fields } = call;
    const ancestorId = fields.int('ancestorId');
    const kind = readKind(fields.text('comment_type'));
    const resourceId = fields.int('idValue');
    // With an ancestor its id alone selects the replies, and kind and resource play no part.
    // Without one, only comments directly on the resource pass, as replies have a topId other than
    // 0.
    const isWanted = ancestorId
      ? (item: Comment) => item.topId === ancestorId
      : (item: Comment) => !item.topId && item.kind === kind && item.resourceId === resourceId;
    return pageOf(call, shownComments(call, isWanted), (item) => comment(call, item));
  }),

  post('api/comments', (call) => {
    const { world, fields } = call;
    const kind = readKind(fields.text('comment_type'));
    const resource = findResource(world, kind, fields.int('id_value'));
    // The zeros mark a comment that hangs under no other and answers none.
    return say(call, { kind, resourceId: resource.id, topId: 0, answeredId: 0 });
  }),
  post('api/comments/:commentId/replies', (call) => answer(call, commentOf(call))),
  post('api/comments/:parentId/replies/:commentId/replies', (call) => {
    const answered = commentOf(call);
    // Both ids in the path have to fit together. A reply from another thread is answered as not
    // found.
    return answered.topId === call.id('parentId') ? answer(call, answered) : notFound();
  }),

  post('api/comments/:commentId/favorite', (call) => like(call, true)),
  remove('api/comments/:commentId/favorite', (call) => like(call, false)),

  remove('api/comments/:commentId', (call) => {
    const { world, member } = call;
    const { id, userId } = commentOf(call);
    if (userId !== member.id) throw new ApiError(403, '只能刪除自己的留言');
    // The replies have to go with their comment, so the list is rebuilt by dropComments instead of
    // losing a single item.
    world.comments = dropComments(world.comments, (item) => item.id === id);
  }),
];

function commentOf(call: Call): Comment {
  const id = call.id('commentId');
  return find(call.world.comments, id, '這則留言已經不在了');
}

function answer(call: Call, { id, kind, resourceId, topId }: Comment) {
  // Threads stay two levels deep. If reply 11 hangs under comment 10, an answer to 11 gets topId
  // 10 and answeredId 11, so all replies are found under 10.
  return say(call, { kind, resourceId, topId: topId || id, answeredId: id });
}

function say(call: Call, about: Pick<Comment, 'kind' | 'resourceId' | 'topId' | 'answeredId'>) {
  const { run, world, member, fields } = call;
  const content = fields.text('content').trim();
  if (!content) refuse('請輸入留言內容');
  // Measured after trimming: 1000 characters pass, 1001 are refused.
  if (content.length > 1000) refuse('留言內容太長了');
  const item = {
    ...about,
    id: newId(run),
    userId: member.id,
    content,
    favoriteCount: 0,
    createdAt: run.now(),
  };
  world.comments.unshift(item);
  return comment(call, item);
}

/** A repeated call changes nothing. */
function like(call: Call, isLiked: boolean): void {
  const { likes } = call.member;
  const item = commentOf(call);
  const key = `comment:${item.id}` as const;
  // Nothing happens when the like is already in the wanted state. This keeps the count in step
  // with the members' likes, so a repeated removal can't push it down again.
  if (isLiked === likes.has(key)) return;
  if (isLiked) likes.add(key);
  else likes.delete(key);
  item.favoriteCount += isLiked ? 1 : -1;
}
