/*
 * Builds the replies for a single video page, for recommended videos and for comments from the
 * outside video site. The page reply starts from the record of video(), replaces some of its
 * fields, and adds the linked work and article, the addresses to share and whatever depends on the
 * signed-in user. The comment reply nests itself, since replies to a comment have the same shape
 * as the comment.
 */
import type { Call } from '../core/call';
import type { Video, YoutubeComment } from '../world';
import { to } from '../world/links';
import { article } from './article';
import { isKept } from './board';
import { commentCount } from './comment';
import { events } from './events';
import { image } from './image';
import { jump } from './jump';
import { dayAndTime } from './taiwan_time';
import { video } from './video';
import { work } from './work';

/**
 * Goes into both the shared address and the events, and sharedPages in test_settings.ts lists the
 * same number under `video`.
 */
const videoPage = 204;

/** A video with all that belongs to it, as its viewer sees it. */
export function videoDetail({ world, user, origin }: Call, item: Video) {
  // A workId that matches no work gives undefined here, which the reply turns into an empty
  // object. The article below is treated the same way.
  const shown = world.works.find(({ id }) => id === item.workId);
  const written = world.articles.find(({ id }) => id === item.articleId);
  // Video 7 gives `/video/7?page_type=204&page_id=7` after the origin.
  const address = `${origin}/video/${item.id}?page_type=${videoPage}&page_id=${item.id}`;
  // The spread has to stay first: video() gives favor_count and collect_count as text, and the
  // lines below replace them with the bare values. The id and watch_count remain text. Without a
  // user isFavor is false; with one it looks for a key such as `video:7` among the likes.
  return {
    ...video(world, item),
    image_id: `${item.cover.id}`,
    video_id: item.youtubeId,
    intro: item.intro,
    link: item.youtubeId
      ? `https://www.youtube.com/embed/${item.youtubeId}`
      : `${origin}/_stand_in/video_site/embed/${item.id}?autoplay=1&controls=1`,
    label: item.labels.join(','),
    is_show: true,
    favor_count: item.favorCount,
    collect_count: item.collectCount,
    comment_count: commentCount(world, 'video', item.id),
    jump_app_url: address,
    share_app_url: address,
    isFavor: user?.likes.has(`video:${item.id}`) ?? false,
    is_collect: isKept(world, user, 'video', item.id),
    created_at: dayAndTime(item.publishedAt),
    work: shown ? work(world, shown) : {},
    article: written ? article(world, written) : {},
  };
}

/**
 * Unlike in video(), the id goes out unconverted here, and neither counts nor company are
 * included.
 */
export const recommendedVideo = (item: Video) => ({
  id: item.id,
  title: item.title,
  image: image(item.cover),
  open_app_params: jump(to.video(item)),
  event: events(videoPage, 'video', item.id, to.video(item)),
});

/** What somebody wrote under the video on the outside video site. */
export const youtubeComment = (item: YoutubeComment): object => ({
  content: item.content,
  created_at: dayAndTime(item.createdAt),
  favorite_count: `${item.favoriteCount}`,
  author: { name: item.author, avatar: item.avatar },
  replies: item.replies.map(youtubeComment),
});
