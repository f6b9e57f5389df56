import { layers, useLayer, watchLifecycle } from '@atrio/toolkit';
import { type VideoPlayer, YoutubeController } from '@atrio/widgets';
import { reaction } from 'mobx';
import { useEffect, useState } from 'react';
import { VideoFrame } from './video_frame';

/** A video of the video platform in the middle of a text. Its player comes when it is near the screen. */
export function EmbeddedVideo({ videoId }: { videoId: string }) {
  const [player] = useState(() => {
    const made = new YoutubeController([videoId], { hasControls: false });
    made.element.loading = 'lazy';
    return made;
  });
  useEffect(() => {
    const stopRewinding = reaction(
      () => player.state === 'ended',
      (hasEnded) => hasEnded && rewind(player),
    );
    return () => {
      stopRewinding();
      player.dispose();
    };
  }, [player]);
  usePauseWhenAway(player);
  return <VideoFrame player={player} />;
}

function rewind(player: VideoPlayer): void {
  player.seekTo(0);
  player.pause();
}

/** Nothing plays on a page that another one covers, nor while the app is in the background. */
function usePauseWhenAway(player: VideoPlayer): void {
  const layer = useLayer();
  useEffect(() => {
    let wasPlaying = false;
    const stopWatching = watchLifecycle({
      pause: () => {
        wasPlaying = player.isPlaying;
        player.pause();
      },
      resume: () => wasPlaying && player.play(),
    });
    const stopFollowing = reaction(
      () => layer !== undefined && layers.isCovered(layer),
      (isCovered) => isCovered && player.pause(),
    );
    return () => {
      stopWatching();
      stopFollowing();
    };
  }, [player, layer]);
}
