import type { EmblaCarouselType, EmblaOptionsType } from 'embla-carousel';
import { type RefObject, useLayoutEffect, useState } from 'react';
import { tryLater } from '../try_later';

type CarouselOptions = Required<Pick<EmblaOptionsType, 'axis' | 'loop'>>;

/** What moves the pages. It comes in a quiet moment; until then the first page stands. */
export function useCarousel(viewport: RefObject<HTMLElement | null>, { axis, loop }: CarouselOptions) {
  const [carousel, setCarousel] = useState<EmblaCarouselType>();

  // Its end must be known at once: other effects end only after the page has gone.
  useLayoutEffect(() => {
    let made: EmblaCarouselType | undefined;
    let isOver = false;
    let stopWaiting = () => {};
    const start = async (pause: number) => {
      try {
        const { default: EmblaCarousel } = await import('embla-carousel');
        if (isOver) return;
        // The first and the last page stand in the middle as well, also when there are too few to go round.
        made = EmblaCarousel(viewport.current!, {
          axis,
          loop,
          containScroll: false,
          watchDrag: axis === 'x',
        });
        setCarousel(made);
      } catch {
        if (!isOver) stopWaiting = tryLater(pause, () => start(2 * pause));
      }
    };
    const quiet = requestIdleCallback(() => start(2000), { timeout: 1000 });
    return () => {
      isOver = true;
      cancelIdleCallback(quiet);
      stopWaiting();
      made?.destroy();
    };
  }, [viewport, axis, loop]);

  return carousel;
}
