import { clock } from '@atrio/basics';
import { type RefObject, useLayoutEffect, useRef } from 'react';
import type { ArticleDetailController } from './article_detail_controller';

/** What comes after the text may take so long to reach the place where the article was left. */
const patience = 3000;

/**
 * For what scrolls an article: opens it where it was left, and tells the controller how it is scrolled. `end` is
 * what follows the text.
 */
export function useArticleScroll(article: ArticleDetailController) {
  const scroller = useRef<HTMLDivElement>(null);
  const end = useRef<HTMLDivElement>(null);

  useLayoutEffect(() => {
    const { scroll, reading } = article;
    const stopOpening = scrollOnceThere(scroller, scroll.start);
    const follow = () => {
      const { scrollTop, clientHeight } = scroller.current!;
      scroll.moveTo(scrollTop);
      if (!article.detail.isUnboxing) scroll.followWay();
      reading.isReadComplete ||= end.current!.offsetTop < scrollTop + clientHeight;
    };
    follow();
    const { current } = scroller;
    current!.addEventListener('scroll', follow, { passive: true });
    return () => {
      stopOpening();
      current!.removeEventListener('scroll', follow);
    };
  }, [article]);

  return { scroller, end };
}

/** Scrolls there at once, or as soon as there is enough to scroll, unless a finger comes first. */
function scrollOnceThere({ current }: RefObject<HTMLDivElement | null>, offset: number): () => void {
  const scroller = current!;
  const growth = new ResizeObserver(move);
  const stop = () => growth.disconnect();
  function move() {
    scroller.scrollTop = offset;
    if (scroller.scrollTop >= offset - 1) stop();
  }
  growth.observe(scroller.firstElementChild!);
  move();
  for (const touch of ['touchstart', 'wheel'])
    scroller.addEventListener(touch, stop, { once: true, passive: true });
  const stopWaiting = clock.after(patience, stop);
  return () => {
    stop();
    stopWaiting();
  };
}
