/*
 * Plays a banner's film over its picture, creating the player only when the film is first seen. An
 * `IntersectionObserver` starts and pauses it, and the state holds the same player for drawing and
 * for the sound button. Both kinds of player start silent, and the one in use is disposed of with
 * the effect.
 */
import { u } from '@atrio/toolkit';
import {
  VideoController,
  type VideoPlayer,
  VideoView,
  WrapperImage,
  YoutubeController,
} from '@atrio/widgets';
import { useEffect, useRef, useState } from 'react';
import type { BannerVideoModel } from '../../models/item_banner_model';
import { youtubeId } from '../../widgets/media/youtube_id';
import css from './top_banner_video.module.css';

type TopBannerVideoProps = { video: BannerVideoModel; onTap: () => void };

/** Plays the banner's film again and again, without sound until asked, as long as most of it is in view. */
export function TopBannerVideo({ video, onTap }: TopBannerVideoProps) {
  const root = useRef<HTMLDivElement>(null);
  const [player, setPlayer] = useState<VideoPlayer>();
  const [isUnmuted, setIsUnmuted] = useState(false);

  useEffect(() => {
    // The observer's callback needs the player at once, and the state seen by this closure would
    // stay at its old value. Hence the local variable beside the state.
    let made: VideoPlayer | undefined;
    const sight = new IntersectionObserver(
      (entries) => {
        // Several crossings may arrive in one call; the last entry is the newest. A ratio of 0.85
        // plays, 0.5 pauses.
        const isInView = entries.at(-1)!.intersectionRatio >= 0.8;
        if (isInView && !made) setPlayer((made = createPlayer(video))); // a film is more than all else of the page
        if (isInView) made?.play();
        else made?.pause();
      },
      { threshold: 0.8 },
    );
    sight.observe(root.current!);
    // The observer stops first, so that it can't start a player that has been disposed of.
    return () => {
      sight.disconnect();
      made?.dispose();
    };
  }, [video]);

  const onVolumeTap = () => {
    setIsUnmuted(!isUnmuted);
    // `isUnmuted` is still the value from before the tap: true means that the sound was on and now
    // goes to 0.
    player?.setVolume(isUnmuted ? 0 : 0.4);
  };

  return (
    <div ref={root} className={css.video}>
      {player && <VideoView player={player} className={css.player} />}
      <button type="button" className={css.tap} aria-label="查看詳情" onClick={onTap} />
      {player && (
        <button
          type="button"
          className={css.sound}
          aria-label={isUnmuted ? '靜音' : '開啟聲音'}
          onClick={onVolumeTap}
        >
          <WrapperImage name={`home/home_icon_${isUnmuted ? 'un_mute' : 'mute'}`} size={u(36)} />
        </button>
      )}
    </div>
  );
}

function createPlayer({ from, url }: BannerVideoModel): VideoPlayer | undefined {
  if (from === 'link') {
    return new YoutubeController(youtubeId(url), {
      isMuted: true,
      hasControls: false,
      looping: true,
    });
  }
  // Any other source has no player, so the picture below stays visible and no sound button
  // appears.
  if (from !== 'local') return undefined;
  const player = new VideoController(url);
  player.setVolume(0);
  void player.initialize();
  return player;
}
