/*
 * Chooses the player for a video and reports its states to the `WatchTime` of the controller. A
 * YouTube id leads to the YouTube player, otherwise the link is opened in a web frame; until one
 * of them is known nothing is shown. Both players end the watch time when they go.
 */
import { useLayer, watchPresence } from '@atrio/toolkit';
import { type VideoState, WebFrame, WebView } from '@atrio/widgets';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { useYoutubePlayer, VideoFrame } from '../../widgets/media';
import type { VideoDetailController } from './video_detail_controller';
import type { WatchTime } from './watch_time';

/** Plays the video where it is: on the video platform, or on a page of its own. */
export const VideoPlayer = observer(({ video }: { video: VideoDetailController }) => {
  const { youtubeVideoId, videoBean, watchTime } = video;
  // The key mounts a new player for another id, while a record that confirms the known id lets the
  // video play on.
  if (youtubeVideoId) return <YoutubePlayer key={youtubeVideoId} id={youtubeVideoId} watchTime={watchTime} />;
  return videoBean?.link && <WebPlayer link={videoBean.link} watchTime={watchTime} />;
});

function YoutubePlayer({ id, watchTime }: { id: string; watchTime: WatchTime }) {
  const player = useYoutubePlayer(id, { isAutoplaying: true });
  useEffect(() => {
    const stopFollowing = reaction(() => player.state, watchTime.follow);
    return () => {
      // Following stops before the time ends, so that no late change of state reaches `follow`
      // after `end`.
      stopFollowing();
      watchTime.end();
    };
  }, [watchTime, player]);
  return <VideoFrame player={player} />;
}

/** What such a page says of its player. */
const states: Record<string, VideoState> = { PLAYING: 'playing', PAUSE: 'paused', END: 'ended' };

function WebPlayer({ link, watchTime }: { link: string; watchTime: WatchTime }) {
  const layer = useLayer();
  // Made in the initialiser of the state, so a redraw neither builds a second frame nor loads the
  // page again. A word that `states` doesn't know counts as 'idle'.
  const [frame] = useState(() => {
    const videoStateCallback = (word: string) => watchTime.follow(states[word] ?? 'idle');
    const made = new WebFrame({ channels: { videoStateCallback } });
    made.load(link);
    return made;
  });
  useEffect(() => {
    watchTime.startsByItself = false;
    // The frame is put to rest when another layer covers the page. Nothing is done on the way
    // back.
    const stopWatching = watchPresence(layer, (isThere) => isThere || frame.visit?.rest());
    return () => {
      stopWatching();
      watchTime.end();
    };
  }, [watchTime, frame, layer]);
  return <WebView frame={frame} title="影片" />;
}
