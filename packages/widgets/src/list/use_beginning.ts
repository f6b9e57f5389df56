import { type RefObject, useLayoutEffect, useRef } from 'react';
import { scrollerOf } from './follow_scroll';

/**
 * For a list under tabs that stay above it: when another one takes its place, that begins at its first row. What
 * has been scrolled away above the tabs stays away. The list's `scroll-margin-top` is the room of the tabs.
 */
export function useBeginning<E extends HTMLElement = HTMLDivElement>(shown: unknown): RefObject<E | null> {
  const root = useRef<E>(null);
  useLayoutEffect(() => {
    const list = root.current!;
    const scroller = scrollerOf(list);
    const edge =
      scroller.getBoundingClientRect().top + Number.parseFloat(getComputedStyle(list).scrollMarginTop);
    const hidden = edge - list.getBoundingClientRect().top;
    if (hidden > 0) scroller.scrollTop -= hidden;
  }, [shown]);
  return root;
}
