import { Spinner } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef } from 'react';
import type { VideoPlayer } from './video_player';
import css from './video_view.module.css';

/** Shows a player's frames in their own shape. Shown twice, they are where they were shown last. */
export const VideoView = observer(
  ({ player, className = '' }: { player: VideoPlayer; className?: string }) => {
    const place = useRef<HTMLDivElement>(null);
    useLayoutEffect(() => player.showIn(place.current!), [player]);
    return (
      <div
        ref={place}
        className={`${css.view} ${className}`}
        style={{ aspectRatio: player.aspectRatio || 16 / 9 }}
      />
    );
  },
);

/** Turns while a video loads. */
export const VideoSpinner = () => <Spinner color="#fff" width={3} size={25} className={css.spinner} />;
