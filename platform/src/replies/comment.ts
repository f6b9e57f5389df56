import type { Comment, User, World } from '../world';
import { dayAndTime } from './taiwan_time';

/** A comment as the user who asks sees it. */
export function comment(world: World, item: Comment, reader?: User) {
  const author = world.users.find((user) => user.id === item.userId);
  return {
    id: `${item.id}`,
    content: item.content,
    is_favor: reader?.likes.has(`comment:${item.id}`) ?? false,
    favorites_count: item.favoriteCount,
    is_deleted: reader !== undefined && reader.id === item.userId, // the reader may delete it
    replies_count: world.comments.filter(({ answeredId }) => answeredId === item.id).length,
    created_at: dayAndTime(item.createdAt),
    content_matches: contactsIn(item.content),
    user: author && {
      id: author.id,
      nickname: author.nickname,
      avatar: author.avatar,
      created_at: dayAndTime(author.createdAt),
    },
  };
}

/** The parts of a text that the client makes tappable. */
function contactsIn(text: string) {
  const find = (pattern: RegExp) => [...new Set(text.match(pattern))];
  return {
    urls: find(/https?:\/\/[\w\-.~:/?#@!$&'*+,;=%]+/g),
    mobiles: find(/(?<!\d)09\d{2}-?\d{3}-?\d{3}(?!\d)/g),
    tels: find(/(?<!\d)0[2-8]\d?-?\d{3,4}-?\d{4}(?!\d)/g),
  };
}
