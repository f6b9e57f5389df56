/*
 * Loads a video when it is mounted, starts it if the connection allows, and pauses it when it
 * goes. The player reports through its observables: an error becomes a toast, and loading or
 * buffering shows the spinner unless there is an error.
 */
import { ToastManager } from '@atrio/toolkit';
import { IconMaximize } from '@tabler/icons-react';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { isOnWifi } from './is_on_wifi';
import type { VideoController } from './video_controller';
import css from './video_play_widget_simple.module.css';
import { VideoSpinner, VideoView } from './video_view';

/** A video in the middle of a page. It starts by itself and mute, but not at the cost of the user's data. */
export const VideoPlayWidgetSimple = observer(({ controller }: { controller: VideoController }) => {
  const { isInitialized, isBuffering, errorDescription } = controller;

  useEffect(() => {
    let isShown = true;
    // Listens before `initialize` is called, so that an error in loading isn't missed.
    const stop = reaction(
      () => controller.errorDescription,
      (description) => ToastManager.show(description),
    );
    void controller.initialize().then(() => {
      // Loading may settle after the widget has gone; without `isShown` the video would then start
      // unseen.
      if (!isShown || !isOnWifi()) return;
      controller.setVolume(0);
      controller.play();
    });
    return () => {
      isShown = false;
      stop();
      // Paused but not disposed of, as the controller was made by the caller, who may show it
      // again.
      controller.pause();
    };
  }, [controller]);

  return (
    <div className={css.player}>
      <VideoView player={controller} />
      <button
        type="button"
        className={css.fullScreen}
        aria-label="全螢幕"
        onClick={() => isInitialized && controller.element.requestFullscreen()}
      >
        <IconMaximize size={23} />
      </button>
      {!errorDescription && (!isInitialized || isBuffering) && <VideoSpinner />}
    </div>
  );
});
