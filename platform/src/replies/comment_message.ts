/*
 * Collects the comments that concern a user and words each as a message. A comment concerns the
 * user when it answers one of theirs, or when it stands directly on content of their company; the
 * second case needs the content behind the comment, which contentOf finds by kind and id. The same
 * lookup supplies the cover and the link of the message.
 */
import type { Comment, Link, User, World } from '../world';
import { to } from '../world/links';
import { jump } from './jump';
import { dayAndTime } from './taiwan_time';

/** What others wrote to the user: answers, and comments on what the user's company has published. */
export function commentsFor(world: World, user: User, since = 0): Comment[] {
  const own = new Set(world.comments.filter(({ userId }) => userId === user.id).map(({ id }) => id));
  // The user's own comments are left out, and so is one made exactly at `since`. Say the user
  // wrote comment 10: a reply with answeredId 10 is included whatever it stands under. A reply
  // between two other people is not, even under the company's own work, since only comments with
  // no answeredId are tested against the company.
  return world.comments.filter(
    (item) =>
      item.createdAt > since &&
      item.userId !== user.id &&
      (own.has(item.answeredId) || (!item.answeredId && companyBehind(world, item) === user.companyId)),
  );
}

export function commentMessage(world: World, item: Comment) {
  const author = world.users.find(({ id }) => id === item.userId);
  const answered = world.comments.find(({ id }) => id === item.answeredId);
  const about = contentOf(world, item);
  // Whether the answered comment is still found decides the wording, and an author who is gone
  // leaves empty strings. Content that can't be found gives an empty cover and a link with
  // pageType 0.
  return {
    user: { nickname: author?.nickname ?? '', avatar: author?.avatar ?? '' },
    action: answered ? '回覆了你的評論' : '評論了你的內容',
    comment_content: answered?.content ?? '',
    content: item.content,
    created_at: dayAndTime(item.createdAt),
    parent_id: `${item.answeredId}`,
    id_value: `${item.resourceId}`,
    comment_type: item.kind,
    is_deleted: false,
    commentable: { cover_img: about?.cover ?? '', open_app_params: jump(about?.link ?? { pageType: 0 }) },
  };
}

function contentOf(
  world: World,
  item: Comment,
): { cover: string; link: Link; companyId?: number } | undefined {
  const find = <T extends { id: number }>(list: T[]) => list.find(({ id }) => id === item.resourceId);
  // A wrong kind gives false and a missing record undefined; both fall through to the next kind,
  // and in the end to undefined.
  const work = item.kind === 'work' && find(world.works);
  if (work) return { cover: work.cover.url, link: to.work(work.id), companyId: work.companyId };
  const article = item.kind === 'article' && find(world.articles);
  if (article)
    return { cover: article.cover.url, link: to.article(article.id), companyId: article.companyId };
  const video = item.kind === 'video' && find(world.videos);
  if (video) return { cover: video.cover.url, link: to.video(video), companyId: video.companyId };
  const picture = item.kind === 'img' && find(world.pictures);
  // A picture is opened through the work it belongs to, so the link carries workId and not the
  // picture's own id.
  if (picture) return { cover: picture.url, link: to.work(picture.workId), companyId: picture.companyId };
  return undefined;
}

/** -1: nobody's. */
const companyBehind = (world: World, item: Comment): number => contentOf(world, item)?.companyId ?? -1;
