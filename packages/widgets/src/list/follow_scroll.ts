import { clamp } from '@atrio/basics';
// Looks that follow a scroll: they change by CSS variables, so that nothing is drawn anew while a list moves.
import { autorun } from 'mobx';
import { type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react';

/** Keeps CSS variables of an element, to be given this ref, at values that follow from observable state. */
export function useCssVariables<E extends HTMLElement = HTMLDivElement>(
  values: () => Record<`--${string}`, number | string>,
): RefObject<E | null> {
  const element = useRef<E>(null);
  const read = useEffectEvent(values);
  useLayoutEffect(() => {
    const written = new Map<string, number | string>();
    return autorun(() => {
      for (const [name, value] of Object.entries(read())) {
        if (written.get(name) === value) continue;
        written.set(name, value);
        element.current!.style.setProperty(name, `${value}`);
      }
    });
  }, []);
  return element;
}

/**
 * Tells how much of an element, to be given this ref, has left at the upper edge of what scrolls it: from 0, when
 * its top comes there, to 1, when its bottom does.
 */
export function usePassing<E extends HTMLElement = HTMLDivElement>(
  onPass: (progress: number) => void,
): RefObject<E | null> {
  const element = useRef<E>(null);
  const tell = useEffectEvent(onPass);
  useLayoutEffect(() => {
    const passing = element.current!;
    const scroller = scrollerOf(passing);
    const follow = () => {
      const { top, height } = passing.getBoundingClientRect();
      const passed = scroller.getBoundingClientRect().top - top;
      tell(height ? clamp(passed / height, 0, 1) : Number(passed > 0));
    };
    follow();
    const options = { passive: true, capture: true }; // measures before others draw anew
    scroller.addEventListener('scroll', follow, options);
    return () => scroller.removeEventListener('scroll', follow, options);
  }, []);
  return element;
}

/** What scrolls an element up and down. */
export function scrollerOf(element: HTMLElement): HTMLElement {
  let around = element.parentElement;
  while (around && !/auto|scroll/.test(getComputedStyle(around).overflowY)) around = around.parentElement;
  return around ?? document.documentElement;
}
