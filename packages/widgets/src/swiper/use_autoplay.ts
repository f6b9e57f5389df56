import { clock } from '@atrio/basics';
import { isAtRest, watchLifecycle } from '@atrio/toolkit';
import { type RefObject, useEffect, useEffectEvent } from 'react';

/**
 * Calls `step` every `interval` ms, but rests while the element is off the screen or covered by another
 * page, while a finger or the focus is on it, while the page scrolls and while the app is in the background. Without
 * an interval, or where less motion is wanted, it never does.
 */
export function useAutoplay(
  element: RefObject<HTMLElement | null>,
  interval: number | undefined,
  step: () => void,
) {
  const takeStep = useEffectEvent(step);

  useEffect(() => {
    if (!interval) return;
    let isSeen = false;
    let isTouched = false;
    const still = matchMedia('(prefers-reduced-motion: reduce)');
    const isRead = () =>
      element.current!.matches(':focus-within') && element.current!.querySelector(':focus-visible');
    let stop: (() => void) | undefined;

    const follow = () => {
      stop?.();
      stop =
        isSeen && !isTouched && !document.hidden
          ? clock.every(interval, () => isAtRest() && !still.matches && !isRead() && takeStep())
          : undefined;
    };
    const touch = (isDown: boolean) => () => {
      if (isTouched === isDown) return;
      isTouched = isDown;
      follow();
    };

    const sight = new IntersectionObserver((entries) => {
      isSeen = entries.at(-1)!.isIntersecting;
      follow();
    });
    sight.observe(element.current!);
    const unwatch = watchLifecycle({ resume: follow, pause: follow });
    const listening = new AbortController();
    const { signal } = listening;
    element.current!.addEventListener('pointerdown', touch(true), { signal });
    addEventListener('pointerup', touch(false), { signal });
    addEventListener('pointercancel', touch(false), { signal });

    return () => {
      stop?.();
      sight.disconnect();
      unwatch();
      listening.abort();
    };
  }, [element, interval]);
}
