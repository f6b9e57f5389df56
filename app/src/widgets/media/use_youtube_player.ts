import { useLayer, watchPresence } from '@atrio/toolkit';
import { pauseOther, type VideoPlayer, YoutubeController } from '@atrio/widgets';
import { reaction } from 'mobx';
import { useEffect, useState } from 'react';

/**
 * Plays a video of the video platform for one component. At its end it goes back to its beginning; out of sight it
 * rests, and what played then goes on when one is back.
 */
export function useYoutubePlayer(videoId: string, { isAutoplaying = false } = {}): YoutubeController {
  const layer = useLayer();
  const [player] = useState(() => {
    const made = new YoutubeController(videoId, { hasControls: false, isAutoplaying });
    made.element.loading = 'lazy';
    return made;
  });
  useEffect(() => {
    const stopFollowing = reaction(
      () => player.state,
      (state) => {
        if (state === 'ended') rewind(player);
        if (state === 'playing' && layer) pauseOther(layer, player);
      },
    );
    return () => {
      stopFollowing();
      player.dispose();
    };
  }, [player, layer]);
  useEffect(() => {
    let wasPlaying = false;
    return watchPresence(layer, (isThere) => {
      if (!isThere) {
        wasPlaying = player.isPlaying;
        player.pause();
      } else if (wasPlaying) player.play();
    });
  }, [player, layer]);
  return player;
}

function rewind(player: VideoPlayer): void {
  player.seekTo(0);
  player.pause();
}
