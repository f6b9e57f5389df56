// What people do with works, pictures, articles, topics, videos and companies alike.

import { post } from '../core/endpoint';
import { findResource, readKind } from '../core/resources';
import { addNote } from '../stand_in/recorder';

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
