import type { EmblaCarouselType } from 'embla-carousel';
import { type RefObject, useEffect, useState } from 'react';

/** What moves the pages. It comes in a quiet moment; until then the first page stands. */
export function useCarousel(viewport: RefObject<HTMLElement | null>, loop: boolean) {
  const [carousel, setCarousel] = useState<EmblaCarouselType>();

  useEffect(() => {
    let made: EmblaCarouselType | undefined;
    let isOver = false;
    const start = async () => {
      const { default: EmblaCarousel } = await import('embla-carousel');
      if (isOver) return;
      made = EmblaCarousel(viewport.current!, { loop });
      setCarousel(made);
    };
    const quiet = requestIdleCallback(start, { timeout: 1000 });
    return () => {
      isOver = true;
      cancelIdleCallback(quiet);
      made?.destroy();
    };
  }, [viewport, loop]);

  return carousel;
}
