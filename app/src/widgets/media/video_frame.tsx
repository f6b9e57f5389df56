import { clock } from '@atrio/basics';
import { screenOrientation } from '@atrio/plugins';
import type { Layer } from '@atrio/toolkit';
import {
  showDialog,
  showPosition,
  type VideoPlayer,
  VideoSpinner,
  VideoView,
  WrapperImage,
} from '@atrio/widgets';
import { IconMaximize, IconMinimize, IconPlayerPlayFilled } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import css from './video_frame.module.css';

/** The controls of a playing video go after this time. */
const wakeTime = 3000;

type VideoFrameProps = {
  player: VideoPlayer;
  /** Set where the video fills the screen: leads back. */
  onBack?: () => void;
};

/** A video of the video platform with the app's own controls, which can fill the screen. */
export const VideoFrame = observer(({ player, onBack }: VideoFrameProps) => {
  const { isPlaying, isBuffering } = player;
  const [isAwake, setIsAwake] = useState(true);
  const stopWaiting = useRef(() => {});
  useEffect(() => () => stopWaiting.current(), []);

  const wake = () => {
    stopWaiting.current();
    setIsAwake(true);
    stopWaiting.current = clock.after(wakeTime, () => setIsAwake(false));
  };
  const tap = () => {
    if (!isPlaying) player.play();
    else if (isAwake) player.pause();
    wake();
  };

  return (
    <div className={css.frame} data-hidden={isPlaying && !isAwake}>
      <VideoView player={player} className={css.video} />
      <button type="button" className={css.tap} aria-label={isPlaying ? '暫停' : '播放'} onClick={tap}>
        {!isPlaying && <IconPlayerPlayFilled size={44} />}
      </button>
      {isBuffering && <VideoSpinner />}
      {onBack && (
        <button type="button" className={css.back} aria-label="返回" onClick={onBack}>
          <WrapperImage name="icon/icon_back_round" size={40} />
        </button>
      )}
      <Controls player={player} onWake={wake} onBack={onBack} />
    </div>
  );
});

const Controls = observer(({ player, onWake, onBack }: VideoFrameProps & { onWake: () => void }) => {
  const { position, duration } = player;
  return (
    <div className={css.controls}>
      <span>{showPosition(position, duration)}</span>
      <input
        type="range"
        aria-label="播放進度"
        max={duration}
        step="any"
        value={position}
        onInput={({ currentTarget }) => {
          onWake();
          player.seekTo(Number(currentTarget.value));
        }}
      />
      <span>-{showPosition(duration - position, duration)}</span>
      <button
        type="button"
        aria-label={onBack ? '退出全螢幕' : '全螢幕'}
        onClick={onBack ?? (() => showWholeScreen(player))}
      >
        {onBack ? <IconMinimize size={22} /> : <IconMaximize size={22} />}
      </button>
    </div>
  );
});

/** The same video plays on, lying on its side; the back key leads back to the page. */
async function showWholeScreen(player: VideoPlayer): Promise<void> {
  screenOrientation.allowAll();
  const layer: Layer = showDialog(
    <div className={css.screen}>
      <VideoFrame player={player} onBack={() => layer.close()} />
    </div>,
    { name: 'VideoWholeScreen', transition: 'none', isDismissible: false },
  );
  await layer.closed;
  screenOrientation.keepPortrait();
}
