// The message centre: what others wrote to the user, and what the platform has to tell.

import { ApiError } from '../core/api_error';
import type { Call } from '../core/call';
import { get } from '../core/endpoint';
import { pageOf } from '../core/paging';
import { jump } from '../replies/jump';
import { dayAndTime } from '../replies/taiwan_time';
import type { Comment, Link, Notification, World } from '../world';
import { to } from '../world/make_discovery';
import { markSeen } from './unread';

export const messageEndpoints = [
  get('api/usercenter/messages', (call) => {
    const { world, user } = call;
    if (!user) throw new ApiError(403, '請先登入');
    if (call.fields.int('page') <= 1) markSeen(call, 'comments');
    const own = new Set(world.comments.filter(({ userId }) => userId === user.id).map(({ id }) => id));
    const isForUser = (item: Comment) =>
      item.userId !== user.id &&
      (own.has(item.answeredId) || (!item.answeredId && companyBehind(world, item) === user.companyId));
    return pageOf(call, world.comments.filter(isForUser), (item) => toldComment(world, item));
  }),

  get('api/notifications', (call) => {
    const { world, user } = call;
    if (call.fields.int('page') <= 1) markSeen(call, 'notifications');
    const own = world.notifications.filter(({ userId }) => userId === user?.id);
    return pageOf(call, own, (item) => notification(call, item));
  }),
];

function toldComment(world: World, item: Comment) {
  const author = world.users.find(({ id }) => id === item.userId);
  const answered = world.comments.find(({ id }) => id === item.answeredId);
  const about = contentOf(world, item);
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
  const work = item.kind === 'work' && find(world.works);
  if (work) return { cover: work.cover.url, link: to.work(work.id), companyId: work.companyId };
  const article = item.kind === 'article' && find(world.articles);
  if (article)
    return { cover: article.cover.url, link: to.article(article.id), companyId: article.companyId };
  const video = item.kind === 'video' && find(world.videos);
  if (video) return { cover: video.cover.url, link: to.video(video), companyId: video.companyId };
  const picture = item.kind === 'img' && find(world.pictures);
  if (picture) return { cover: picture.url, link: to.work(picture.workId), companyId: picture.companyId };
  return undefined;
}

/** -1: nobody's. */
const companyBehind = (world: World, item: Comment): number => contentOf(world, item)?.companyId ?? -1;

function notification({ world, origin }: Call, item: Notification) {
  const company = world.companies.find(({ id }) => id === item.companyId);
  return {
    message_id: `${item.id}`,
    logo: company?.logo ?? '',
    subject: item.subject,
    content: item.content,
    created_at: dayAndTime(item.createdAt),
    button: item.button,
    unix_time: Math.floor(item.createdAt / 1000),
    company_id: `${item.companyId}`,
    link: item.link.url ? new URL(item.link.url, origin).href : '',
    full_number: item.fullNumber,
    template: item.template,
  };
}
