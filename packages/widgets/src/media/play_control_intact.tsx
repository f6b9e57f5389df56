/*
 * Turns touches on one large button into playing, pausing and seeking. Press notes where the
 * finger and the video were, move becomes a drag once the finger has gone far enough, and lift
 * resumes what was playing. The click that follows counts as a tap only if there was no drag. What
 * must not redraw is kept in refs; `isDragging` is state, because the times and the play sign
 * depend on it.
 */
import { clock } from '@atrio/basics';
import { IconPlayerPlayFilled } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { type PointerEvent, useEffect, useRef, useState } from 'react';
import css from './play_control_intact.module.css';
import { seekPosition, showPosition } from './play_times';
import type { VideoPlayer } from './video_player';
import { WrapperImage } from './wrapper_image';

export type PlayControlIntactProps = {
  player: VideoPlayer;
  title: string;
  description: string;
  onBack: () => void;
  /** Opens what the video is about; without it there is no button. */
  onDetailTap?: () => void;
};

/** Pixels from which on a finger drags. */
const tremble = 8;

/** Lies over a full-screen video: a tap plays or pauses, a sideways drag seeks. */
export const PlayControlIntact = observer(
  ({ player, title, description, onBack, onDetailTap }: PlayControlIntactProps) => {
    const { isInitialized, isPlaying, position, duration } = player;
    const [isDragging, setIsDragging] = useState(false);
    // Set from press to lift; without it, moves of a mouse that merely hovers are ignored.
    const drag = useRef<{ x: number; position: number; wasPlaying: boolean }>(undefined);
    /** After a while of playing, the first tap only wakes the controls. */
    const controlsHidden = useRef(true);
    const stopHiding = useRef(() => {});
    // Reads the ref on unmounting, so the latest timer is the one stopped.
    useEffect(() => () => stopHiding.current(), []);

    const tap = () => {
      if (!isInitialized) return;
      if (isPlaying && controlsHidden.current) {
        controlsHidden.current = false;
        return;
      }
      // A timer left from an earlier play would strike too soon: play at 0 s, pause at 1 s and
      // play at 2 s would hide at 3 s instead of 5 s.
      stopHiding.current();
      if (isPlaying) {
        player.pause();
        controlsHidden.current = false;
      } else {
        player.play();
        // Once this has run, pausing takes two taps: the first clears the flag, the second pauses.
        stopHiding.current = clock.after(3000, () => {
          if (player.isPlaying) controlsHidden.current = true;
        });
      }
    };

    const press = ({ clientX }: PointerEvent) => {
      if (isInitialized) drag.current = { x: clientX, position, wasPlaying: isPlaying };
    };
    const move = ({ clientX, currentTarget, pointerId }: PointerEvent) => {
      if (!drag.current) return;
      const distance = clientX - drag.current.x;
      if (!isDragging) {
        if (Math.abs(distance) < tremble) return;
        // Moves keep coming to the button even when the finger leaves it.
        currentTarget.setPointerCapture(pointerId);
        setIsDragging(true);
        player.pause();
      }
      // Counted from the position at the press with the whole distance, so the steps of a drag
      // don't add up.
      player.seekTo(seekPosition(drag.current.position, distance));
    };
    const lift = () => {
      // The drag itself paused the video, hence the remembered `wasPlaying`. One dragged to its
      // end stays there.
      if (isDragging && drag.current?.wasPlaying && player.position < duration) player.play();
      drag.current = undefined;
      // The click that ends a drag comes right after, and is no tap.
      setTimeout(() => setIsDragging(false));
    };

    return (
      <>
        <button
          type="button"
          className={css.gestures}
          aria-label={isPlaying ? '暫停' : '播放'}
          onClick={() => isDragging || tap()}
          onPointerDown={press}
          onPointerMove={move}
          onPointerUp={lift}
          onPointerCancel={lift}
        >
          <span className={css.play} data-hidden={isPlaying || isDragging || undefined}>
            <IconPlayerPlayFilled size={30} />
          </span>
          {isDragging && (
            <span className={css.times} style={{ width: duration < 3600 ? 160 : 220 }}>
              {showPosition(position, duration)} / {showPosition(duration, duration)}
            </span>
          )}
        </button>
        <button type="button" className={css.back} aria-label="返回" onClick={onBack}>
          <WrapperImage name="icon/icon_arrow_left" size={18} color="#fff" />
        </button>
        <div className={css.about}>
          <div className={css.texts}>
            <p className={css.title}>{title}</p>
            <p className={css.description}>{description}</p>
          </div>
          {onDetailTap && (
            <button
              type="button"
              className={css.detail}
              onClick={() => {
                player.pause();
                onDetailTap();
              }}
            >
              詳情
            </button>
          )}
        </div>
      </>
    );
  },
);
