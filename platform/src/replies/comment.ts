import type { Call } from '../core/call';
import type { Comment, User, World } from '../world';
import { dayAndTime } from './taiwan_time';

/** A comment or a reply as the caller sees it, with the records that the call asks to include. */
export function comment(call: Call, item: Comment): object {
  const { world, user: reader, fields } = call;
  const included = fields.text('include').split(',');
  const answered = world.comments.find(({ id }) => id === item.answeredId);
  return {
    id: `${item.id}`,
    content: item.content,
    is_favor: reader?.likes.has(`comment:${item.id}`) ?? false,
    favorites_count: item.favoriteCount,
    is_deleted: reader !== undefined && reader.id === item.userId, // the reader may delete it
    replies_count: repliesTo(world, item).length,
    reply_content: answered?.topId ? answered.content : '',
    created_at: dayAndTime(item.createdAt),
    content_matches: contactsIn(item.content),
    ...(included.includes('user') && { user: authorOf(world, item) }),
    ...(included.includes('receiver') && answered && { receiver: authorOf(world, answered) }),
    ...(included.includes('latestReplies') && {
      latestReplies: {
        data: shownComments(call, ({ topId }) => topId === item.id)
          .slice(0, 3)
          .map((reply) => comment(call, reply)),
      },
    }),
  };
}

/** Under a comment all that followed; to a reply only what answers it. */
const repliesTo = ({ comments }: World, { id, topId }: Comment) =>
  comments.filter((other) => (topId ? other.answeredId : other.topId) === id);

/** What the caller reported is left out. */
export const shownComments = ({ world, user }: Call, isWanted: (item: Comment) => boolean): Comment[] =>
  world.comments.filter((item) => isWanted(item) && !user?.hidden.has(`comment:${item.id}`));

/** Comments and replies. */
export const commentCount = ({ comments }: World, kind: Comment['kind'], id: number): number =>
  comments.filter((item) => item.kind === kind && item.resourceId === id).length;

function authorOf(world: World, { userId }: Comment) {
  const author: User | undefined = world.users.find(({ id }) => id === userId);
  return (
    author && {
      id: author.id,
      nickname: author.nickname,
      avatar: author.avatar,
      created_at: dayAndTime(author.createdAt),
    }
  );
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
