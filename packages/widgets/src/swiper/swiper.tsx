import type { EmblaCarouselType } from 'embla-carousel';
import { observer } from 'mobx-react-lite';
import { type CSSProperties, type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import css from './swiper.module.css';
import type { SwiperController } from './swiper_controller';
import type { SwiperPaginationConfig } from './swiper_pagination';
import { useAutoplay } from './use_autoplay';
import { useCarousel } from './use_carousel';

type SwiperProps = {
  itemCount: number;
  itemBuilder: (index: number) => ReactNode;
  /** Vertical pages turn by themselves: a finger on them scrolls the page around them. */
  scrollDirection?: SwiperPaginationConfig['scrollDirection'];
  /** Moves on by itself and without an end; both only from two items on. */
  autoplay?: boolean;
  loop?: boolean;
  /** Milliseconds that a page stands. */
  autoplayDelay?: number;
  controller?: SwiperController;
  onIndexChanged?: (index: number) => void;
  /** Length of a page as a share of the carousel's; below 1 its neighbours look in from both sides. */
  viewportFraction?: number;
  /** Size of a neighbour next to the page in the middle. */
  scale?: number;
  pagination?: (config: SwiperPaginationConfig) => ReactNode;
  label?: string;
  className?: string;
};

/** The app's carousel: follows the finger sideways, and leaves up and down to the page around it. */
export const Swiper = observer(
  ({
    itemCount,
    itemBuilder,
    scrollDirection = 'horizontal',
    autoplay = true,
    loop = true,
    autoplayDelay = 3000,
    controller,
    onIndexChanged,
    viewportFraction = 1,
    scale = 1,
    pagination,
    label,
    className = '',
  }: SwiperProps) => {
    const root = useRef<HTMLElement>(null);
    const viewport = useRef<HTMLDivElement>(null);
    const carousel = useCarousel(viewport, {
      axis: scrollDirection === 'vertical' ? 'y' : 'x',
      loop: loop && itemCount > 1,
    });
    const isAutoplaying = autoplay && itemCount > 1 && (controller?.isAutoplaying ?? true);

    useAutoplay(root, isAutoplaying ? autoplayDelay : undefined, () =>
      carousel?.canScrollNext() ? carousel.scrollNext() : carousel?.scrollTo(0),
    );
    useShrinkingNeighbours(carousel, scale < 1);

    const look = {
      '--fraction': viewportFraction,
      '--shrink': 1 - scale,
    } as CSSProperties;
    return (
      <section
        ref={root}
        aria-label={label}
        aria-roledescription="輪播"
        className={`${css.swiper} ${className}`}
        data-direction={scrollDirection}
        style={look}
      >
        <div ref={viewport} className={css.viewport}>
          <div className={css.row}>
            {Array.from({ length: itemCount }, (_, index) => (
              <div key={index} className={css.page}>
                <div className={css.content}>{itemBuilder(index)}</div>
              </div>
            ))}
          </div>
        </div>
        <ActivePage carousel={carousel} onChanged={onIndexChanged}>
          {(activeIndex) => pagination?.({ activeIndex, itemCount, scrollDirection })}
        </ActivePage>
      </section>
    );
  },
);

type ActivePageProps = {
  carousel?: EmblaCarouselType;
  onChanged?: (index: number) => void;
  children: (index: number) => ReactNode;
};

/** Knows the page in the middle, so that a change of page redraws the indicator and nothing else. */
function ActivePage({ carousel, onChanged, children }: ActivePageProps) {
  const [index, setIndex] = useState(0);
  const didSelect = useEffectEvent(() => {
    const selected = carousel!.selectedScrollSnap();
    if (selected === index) return;
    setIndex(selected);
    onChanged?.(selected);
  });

  useEffect(() => {
    const select = () => didSelect();
    carousel?.on('select', select).on('reInit', select);
    return () => void carousel?.off('select', select).off('reInit', select);
  }, [carousel]);

  return children(index);
}

/** Tells each page how far it is from the middle, once a frame; the style sheet does the rest. */
function useShrinkingNeighbours(carousel: EmblaCarouselType | undefined, isOn: boolean) {
  useEffect(() => {
    if (!carousel || !isOn) return;
    const follow = () => {
      const pages = carousel.slideNodes();
      const places = carousel.scrollSnapList();
      const now = carousel.scrollProgress();
      const isRound = carousel.internalEngine().options.loop;
      pages.forEach((page, i) => {
        const distance = places[i]! - now;
        const shortest = isRound ? distance - Math.round(distance) : distance; // either way round
        const pace = isRound ? pages.length : pages.length - 1;
        page.style.setProperty('--away', String(Math.min(1, Math.abs(shortest) * pace)));
      });
    };
    follow();
    carousel.on('scroll', follow).on('reInit', follow);
    return () => void carousel.off('scroll', follow).off('reInit', follow);
  }, [carousel, isOn]);
}
