/*
 * Stacks the frames, the controls and a spinner for buffering. The player belongs to the caller:
 * it is neither started nor disposed of here, and its element goes back when `VideoView` unmounts.
 */
import { logE } from '@atrio/log_wrapper';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { PlayControlIntact, type PlayControlIntactProps } from './play_control_intact';
import css from './video_play_widget_intact.module.css';
import { VideoSpinner, VideoView } from './video_view';

/** Borrows a running player and shows it over the whole screen; closed, it goes back mute. */
export const VideoPlayWidgetIntact = observer((props: PlayControlIntactProps) => {
  const { player } = props;

  useEffect(() => {
    player.setVolume(0.3);
    // Runs on a change only, so an error from before the opening isn't logged.
    const stop = reaction(
      () => player.errorDescription,
      (description) => logE(`視頻播放出錯：${description}`),
    );
    return () => {
      stop();
      player.setVolume(0);
    };
  }, [player]);

  return (
    <div className={css.screen}>
      <VideoView player={player} />
      <PlayControlIntact {...props} />
      {player.isBuffering && <VideoSpinner />}
    </div>
  );
});
