/*
 * Serves the list of videos, single ones with their recommendations and comments, and takes notes
 * of reported times. Calls that name a video share videoOf, so an unknown id is answered alike in
 * all of them.
 */
import type { Call } from '../core/call';
import { get, post } from '../core/endpoint';
import { find } from '../core/find';
import { pageOf } from '../core/paging';
import { image } from '../replies/image';
import { jump } from '../replies/jump';
import { video } from '../replies/video';
import { recommendedVideo, videoDetail, youtubeComment } from '../replies/video_detail';
import { addNote } from '../stand_in/recorder';
import type { Video } from '../world';
import { to } from '../world/links';

export const videoEndpoints = [
  get('api/videos', (call) => {
    const { world } = call;
    const { data, meta } = pageOf(call, world.videos, (item) => video(world, item));
    // Ranks a copy of all videos, so the banners are the same on each page and the list itself
    // keeps the world's order.
    const mostWatched = world.videos.toSorted((one, other) => other.watchCount - one.watchCount);
    const banners = mostWatched.slice(0, 3).map((item) => ({
      content: video(world, item),
      image: image(item.cover),
      open_app_params: jump(to.video(item)),
    }));
    return { data, meta: { ...meta, banners: { data: banners } } };
  }),

  get('api/videos/:videoId', (call) => videoDetail(call, videoOf(call))),

  get('api/videos/:videoId/recommends', (call) => {
    const { id, labels } = videoOf(call);
    const others = call.world.videos.filter((item) => item.id !== id);
    const similar = others.filter((item) => item.labels.some((label) => labels.includes(label)));
    // The set keeps the first of equal entries, so similar videos lead and the others fill up to
    // eight: with 3 similar among 20, those 3 are followed by the first 5 of the rest.
    return { data: [...new Set([...similar, ...others])].slice(0, 8).map(recommendedVideo) };
  }),

  get('api/videos/:videoId/youtube_comments', (call) => ({
    data: videoOf(call).youtubeComments.map(youtubeComment),
  })),

  post('api/videos/:videoId/time', (call) => {
    // Looking the video up first keeps unknown ids out of the notes.
    const data = { id: videoOf(call).id, time_count: call.fields.int('time_count') };
    addNote(call.run, 'statistics', 'api/videos/time', data);
  }),
];

function videoOf(call: Call): Video {
  const id = call.id('videoId');
  return find(call.world.videos, id, '找不到這部影片');
}
