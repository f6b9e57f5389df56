// What people do with works, pictures, articles, topics, videos and companies alike.

import { refuse } from '../core/api_error';
import { post } from '../core/endpoint';
import { newId } from '../core/new_id';
import { findResource, readKind } from '../core/resources';
import { comment } from '../replies/comment';
import { addNote } from '../stand_in/recorder';
import type { Comment } from '../world';

export const reactionEndpoints = [
  post('api/favors', ({ world, member, fields }) => {
    const kind = readKind(fields.text('source_type'));
    const resource = findResource(world, kind, fields.int('source_id'));
    const key = `${kind}:${resource.id}` as const;
    const isLiked = fields.flag('action_type');
    // A repeated call changes nothing.
    if (isLiked !== member.likes.has(key)) {
      if (isLiked) member.likes.add(key);
      else member.likes.delete(key);
      resource.favorCount += isLiked ? 1 : -1;
    }
    return { message: isLiked ? '已按讚' : '已取消按讚' };
  }),

  post('api/comments', ({ run, world, member, fields }) => {
    const kind = readKind(fields.text('comment_type'));
    const resource = findResource(world, kind, fields.int('id_value'));
    const content = fields.text('content').trim();
    if (!content) refuse('請輸入留言內容');
    if (content.length > 1000) refuse('留言內容太長了');
    const item: Comment = {
      id: newId(run),
      kind,
      resourceId: resource.id,
      userId: member.id,
      content,
      topId: 0,
      answeredId: 0,
      favoriteCount: 0,
      createdAt: run.now(),
    };
    world.comments.unshift(item);
    return comment(world, item, member);
  }),

  // Mostly names a comment: by its own id and the kind of what it stands under.
  post('api/shields', ({ world, member, fields }) => {
    const kind = readKind(fields.text('source_type'));
    const id = fields.int('source_id');
    const isComment = world.comments.some((item) => item.id === id);
    member.hidden.add(isComment ? `comment:${id}` : `${kind}:${findResource(world, kind, id).id}`);
    return { message: '舉報成功，將不再顯示此內容' };
  }),

  post('api/reports', ({ run, world, member, fields }) => {
    const kind = readKind(fields.text('source_type'));
    const { id } = findResource(world, kind, fields.int('source_id'));
    addNote(run, 'reports', kind, { id, userID: member.id, reason: fields.text('reason') });
    return { message: '舉報成功' };
  }),
];
