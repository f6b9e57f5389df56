import { type ReactNode, useRef, useState } from 'react';
import css from './custom_swiper.module.css';
import { useAutoplay } from './use_autoplay';

type CustomSwiperProps = {
  itemCount: number;
  itemBuilder: (index: number) => ReactNode;
  /** Milliseconds that an item stands. */
  autoplayInterval?: number;
  onIndexChanged?: (index: number) => void;
};

/** Shows its items in turn, each pushing the last one up; a finger can't move it. One item stands still. */
export function CustomSwiper({
  itemCount,
  itemBuilder,
  autoplayInterval = 3000,
  onIndexChanged,
}: CustomSwiperProps) {
  const root = useRef<HTMLDivElement>(null);
  const [turn, setTurn] = useState(0);

  useAutoplay(root, itemCount > 1 ? autoplayInterval : undefined, () => {
    setTurn(turn + 1);
    onIndexChanged?.((turn + 1) % itemCount);
  });

  return (
    <div ref={root} className={css.swiper}>
      {itemCount > 0 &&
        [turn - 1, turn].map(
          (each) =>
            each >= 0 && (
              <div key={each} className={each < turn ? css.leaving : turn ? css.entering : css.item}>
                {itemBuilder(each % itemCount)}
              </div>
            ),
        )}
    </div>
  );
}
