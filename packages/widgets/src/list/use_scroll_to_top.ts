import { type RefObject, useLayoutEffect, useRef } from 'react';

/** For what scrolls a list: lets the page's controller take it back to its top, without a glide. */
export function useScrollToTop(page: { scrollToTop: () => void }): RefObject<HTMLDivElement | null> {
  const scroller = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    page.scrollToTop = () => scroller.current?.scrollTo({ top: 0, behavior: 'instant' });
  }, [page]);
  return scroller;
}
