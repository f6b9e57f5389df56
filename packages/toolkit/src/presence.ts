import { observable, reaction, runInAction } from 'mobx';
import { watchLifecycle } from './app_lifecycle';
import type { Layer } from './layer';
import { layers } from './route_manager';

/**
 * Tells when a layer goes out of sight, since a page covers it or the app is in the background, and when it is
 * back. Dialogs and sheets cover nothing.
 */
export function watchPresence(layer: Layer | undefined, didChange: (isThere: boolean) => void): () => void {
  const isInFront = observable.box(!document.hidden);
  const follow = () => runInAction(() => isInFront.set(!document.hidden));
  const stopWatching = watchLifecycle({ pause: follow, resume: follow });
  const stopFollowing = reaction(() => isInFront.get() && !(layer && layers.isCovered(layer)), didChange);
  return () => {
    stopWatching();
    stopFollowing();
  };
}
