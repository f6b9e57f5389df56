import { screenOrientation } from '@atrio/plugins';
import { type Layer, layers, useCover } from '@atrio/toolkit';
import { when } from 'mobx';
import { type RefObject, useLayoutEffect, useState } from 'react';

/**
 * Lets an element lie over the whole screen without leaving its place in the page: some browsers load a frame anew
 * that is moved. The back key leads back, and so does whatever else opens.
 */
export function useWholeScreen(place: RefObject<HTMLElement | null>) {
  const [screen, setScreen] = useState<Layer>();
  useCover(place, { shows: screen, isWhole: true });
  useLayoutEffect(() => {
    const element = place.current;
    if (!screen || !element) return;
    // Above all pages, which older browsers can't; there it lies over its own one.
    element.popover = 'manual';
    element.showPopover?.();
    screenOrientation.allowAll();
    const stopWatching = when(() => layers.top !== screen, screen.close);
    return () => {
      stopWatching();
      screen.close();
      element.popover = null;
      screenOrientation.keepPortrait();
    };
  }, [screen, place]);

  const open = async () => {
    const opened = layers.show(() => null, { kind: 'dialog', name: 'VideoWholeScreen', isModal: false });
    setScreen(opened);
    await opened.closed;
    setScreen(undefined);
  };
  return { isOpen: screen !== undefined, toggle: () => (screen ? screen.close() : void open()) };
}
