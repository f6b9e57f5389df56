/*
 * Tests how watching time is counted and how the video pages load and report. The clock belongs to
 * `ground` and is moved by hand, so minutes of watching pass without waiting. Requests are read
 * from `ground.sent` and statistics from the calls of the mocked `FirebaseEvent.add`, both emptied
 * before each test.
 */
import { ToastManager } from '@atrio/toolkit';
import type { VideoState } from '@atrio/widgets';
import { beforeEach, expect, it, vi } from 'vitest';
import { startGround } from '../../../test/start_ground';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { VideoDetailController } from './video_detail_controller';
import { VideoListController } from './video_list_controller';
import { WatchTime } from './watch_time';

const ground = await startGround({ startTime: new Date(2026, 4, 20, 9) });
const addEvent = vi.spyOn(FirebaseEvent, 'add').mockReturnValue();
vi.spyOn(ToastManager, 'show').mockReturnValue();
const events = (name: string) => addEvent.mock.calls.filter(([event]) => event === name);

beforeEach(() => {
  ground.sent = [];
  addEvent.mockClear();
});

it('counts each second watched once, with the waiting in between', async () => {
  const watchTime = new WatchTime('1');
  // Enters each state first and then lets its seconds pass, so a number belongs to the state
  // beside it.
  const pass = async (...states: [VideoState, seconds: number][]) => {
    for (const [state, seconds] of states) {
      watchTime.follow(state);
      await ground.time.advance(seconds * 1000);
    }
  };
  // `splice(0)` takes the requests out, so each call tells only what was sent since the last one.
  const told = () => ground.sent.splice(0).map(({ path, body }) => [path, body]);
  const time = (time_count: number) => ['api/videos/1/time', { time_count }];

  // Only 30 + 5.9 + 30 = 65.9 seconds count, reported as 65. The 2 seconds of buffering before the
  // first playing don't, or it would be 67.
  await pass(['paused', 5], ['buffering', 2], ['playing', 30], ['buffering', 5.9], ['playing', 30]);
  await pass(['paused', 60], ['buffering', 1], ['paused', 1]);
  expect(told()).toEqual([time(65)]);
  expect(events('YX_BFDJ')).toEqual([]);

  // The 600 seconds after the end add nothing to the 9.
  await pass(['playing', 9], ['ended', 600]);
  expect(told()).toEqual([time(9)]);
  await pass(['playing', 3]);
  watchTime.end();
  // The second call has nothing left to report, so there is still one request of 3 seconds.
  watchTime.end();
  expect(told()).toEqual([time(3)]);
  expect(events('YX_BFDJ')).toHaveLength(2);
});

it('shows what is said page by page, and the video again after a failure', async () => {
  // Fails a single time, so that the retry below gets the video.
  await ground.order({ path: 'api/videos/1', status: 500, body: {}, times: 1 });
  const video = ground.open('VideoDetailPage', { videoId: '1' }, () => new VideoDetailController());
  const { commentList } = video.comments;
  await vi.waitFor(() => expect(video.detail.hasFailed).toBe(true));
  void video.detail.retry();
  await vi.waitFor(() => expect(video.videoBean?.id).toBe('1'));

  await vi.waitFor(() => expect(commentList.items).toHaveLength(10));
  expect(commentList.footer).toBe('idle');
  video.comments.onCommentLoadMore();
  await vi.waitFor(() => expect(commentList.footer).toBe('ended'));
  // Ten from the first page and four from the second, which is the last.
  expect(commentList.items).toHaveLength(14);
  expect(video.comments.youtubeList.map(({ replyCount }) => replyCount)).toEqual([3, 1, 0]);
});

it('counts the banners of the first page as its first row', async () => {
  const page = ground.open('VideoListPage', {}, () => new VideoListController());
  void page.list.refresh();
  await vi.waitFor(() => expect(page.bannerList).toHaveLength(3));
  const [first] = page.list.items;
  // The banners are row 1, so the item at index 0 is in row 2, and '2' is what gets reported.
  page.onVideoItemTap(first, 0);
  // The same item at index 9 adds no event with a row, only the general one that both taps share.
  page.onVideoItemTap(first, 9);
  expect(events('YL_QP_N_DJ')).toEqual([['YL_QP_N_DJ', { parameter: '2' }]]);
  expect(events('YL_QPDJ')).toHaveLength(2);
});
