import css from './swiper_pagination.module.css';

/** What a carousel tells its page indicator. */
export type SwiperPaginationConfig = {
  activeIndex: number;
  itemCount: number;
  scrollDirection: 'horizontal' | 'vertical';
};

/** The indicator stands in the carousel's bottom right corner unless this class says otherwise. */
type Placed = SwiperPaginationConfig & { className?: string };

/** "2 / 5" on a dark label. */
export function FractionRectPaginationBuilder({
  activeIndex,
  itemCount,
  scrollDirection,
  className = '',
}: Placed) {
  return (
    <div className={`${css.place} ${css.fraction} ${className}`} data-direction={scrollDirection}>
      <span>{activeIndex + 1}</span>
      <span>/</span>
      <span>{itemCount}</span>
    </div>
  );
}

type Size = readonly [width: string, height: string];

type RRectSwiperPaginationProps = Placed & {
  activeSize: Size;
  size: Size;
  /** Left free on every side of each dot. */
  space: string;
  activeColor?: string;
  color?: string;
};

/** A row of dots with round ends; the one of the page shown is longer. */
export function RRectSwiperPaginationBuilder({
  activeIndex,
  itemCount,
  scrollDirection,
  activeSize,
  size,
  space,
  activeColor = '#fff',
  color = '#ccc',
  className = '',
}: RRectSwiperPaginationProps) {
  return (
    <div className={`${css.place} ${className}`} data-direction={scrollDirection} aria-hidden>
      {Array.from({ length: itemCount }, (_, index) => {
        const isActive = index === activeIndex;
        const [width, height] = isActive ? activeSize : size;
        const backgroundColor = isActive ? activeColor : color;
        return (
          <i key={index} className={css.dot} style={{ width, height, margin: space, backgroundColor }} />
        );
      })}
    </div>
  );
}

type RectSwiperPaginationProps = Placed & { activeColor?: string; color?: string };

/** A thin track with a bar that moves along it; nothing for a single page. */
export function WrapperRectSwiperPaginationBuilder({
  activeIndex,
  itemCount,
  scrollDirection,
  activeColor = '#333',
  color = '#ccc',
  className = '',
}: RectSwiperPaginationProps) {
  if (itemCount < 2 || scrollDirection === 'vertical') return null;
  return (
    <div className={`${css.track} ${className}`} style={{ backgroundColor: color }} aria-hidden>
      <i
        className={css.bar}
        style={{
          width: `${100 / itemCount}%`,
          translate: `${100 * activeIndex}%`,
          backgroundColor: activeColor,
        }}
      />
    </div>
  );
}
