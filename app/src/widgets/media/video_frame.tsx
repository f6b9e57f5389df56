/*
 * Lays controls over a player's picture: a tap area, a progress bar and a button for the whole
 * screen. The player's state decides what is drawn, and taps and drags go back to the player as
 * calls. Starting, tapping and seeking all pass through `wake`, which shows the controls and
 * begins the wait for hiding them anew.
 */
import { clamp, clock } from '@atrio/basics';
import { useLayer } from '@atrio/toolkit';
import {
  pauseOther,
  showPosition,
  type VideoPlayer,
  VideoSpinner,
  VideoView,
  WrapperImage,
} from '@atrio/widgets';
import { IconMaximize, IconMinimize, IconPlayerPlayFilled } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { type PointerEvent, useEffect, useRef, useState } from 'react';
import { useWholeScreen } from './use_whole_screen';
import css from './video_frame.module.css';

/** The controls of a playing video go after this time. */
const wakeTime = 3000;

/** A video of the video platform with the app's own controls, which can fill the screen. */
export const VideoFrame = observer(({ player }: { player: VideoPlayer }) => {
  const { isPlaying, isBuffering } = player;
  const [isAwake, setIsAwake] = useState(true);
  // Calls off the waiting timer. It begins as an empty function, so it can be called before the
  // first `wake`.
  const stopWaiting = useRef(() => {});
  const frame = useRef<HTMLDivElement>(null);
  const screen = useWholeScreen(frame);
  const layer = useLayer();
  useEffect(() => {
    if (screen.isOpen && layer) pauseOther(layer, player); // it would talk on beneath
  }, [screen.isOpen, layer, player]);

  const wake = () => {
    // Without this an older timer would still fire: after wakes at 0 and 2 seconds the controls
    // would go at 3 instead of 5.
    stopWaiting.current();
    setIsAwake(true);
    stopWaiting.current = clock.after(wakeTime, () => setIsAwake(false));
  };
  // Also when it begins by itself, and on its way to the whole screen.
  useEffect(() => {
    if (isPlaying) wake();
    // Also runs when the frame is removed, so no timer is left to set its state.
    return () => stopWaiting.current();
  }, [isPlaying, screen.isOpen]);

  const tap = () => {
    // While the video plays with hidden controls, neither branch applies: the first tap only
    // brings them back, and the next one pauses.
    if (!isPlaying) player.play();
    else if (isAwake) player.pause();
    wake();
  };

  return (
    <div
      ref={frame}
      className={css.frame}
      data-hidden={isPlaying && !isAwake}
      {...(screen.isOpen && { role: 'dialog', 'aria-label': '影片', 'data-whole': true })}
    >
      <VideoView player={player} className={css.video} />
      <button type="button" className={css.tap} aria-label={isPlaying ? '暫停' : '播放'} onClick={tap}>
        {!isPlaying && <IconPlayerPlayFilled size={44} />}
      </button>
      {isBuffering && <VideoSpinner />}
      {screen.isOpen && (
        <button type="button" className={css.back} aria-label="返回" onClick={screen.toggle}>
          <WrapperImage name="icon/icon_back_round" size={40} />
        </button>
      )}
      <div className={css.controls}>
        <Progress player={player} onMoved={wake} />
        <button type="button" aria-label={screen.isOpen ? '退出全螢幕' : '全螢幕'} onClick={screen.toggle}>
          {screen.isOpen ? <IconMinimize size={22} /> : <IconMaximize size={22} />}
        </button>
      </div>
    </div>
  );
});

const Progress = observer(({ player, onMoved }: { player: VideoPlayer; onMoved: () => void }) => {
  const { position, duration } = player;
  const moveTo = (seconds: number) => {
    onMoved();
    player.seekTo(seconds);
  };
  // The browser's own slider follows no finger while it lies on its side.
  const follow = ({ buttons, currentTarget, nativeEvent }: PointerEvent) => {
    // Moves without a pressed button are ignored. The clamp keeps a drag past either end within
    // the video: in a bar 300 wide and a video of 60 seconds, 150 leads to 30, and -20 to 0.
    if (buttons) moveTo(clamp(nativeEvent.offsetX / currentTarget.clientWidth, 0, 1) * duration);
  };
  return (
    <>
      <span>{showPosition(position, duration)}</span>
      <div
        className={css.progress}
        onPointerDown={(event) => {
          // Keeps the moves coming to the bar after the finger has slid off it.
          event.currentTarget.setPointerCapture(event.pointerId);
          // A press alone already seeks, without waiting for a move.
          follow(event);
        }}
        onPointerMove={follow}
      >
        <input
          type="range"
          aria-label="播放進度"
          max={duration}
          step="any"
          value={position}
          onInput={({ currentTarget }) => moveTo(Number(currentTarget.value))}
        />
      </div>
      <span>-{showPosition(duration - position, duration)}</span>
    </>
  );
});
