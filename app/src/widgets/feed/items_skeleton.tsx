/*
 * Draws an empty card with a picture box and bars in place of its texts, hidden from screen
 * readers.
 */
import { WrapperImage } from '@atrio/widgets';
import card from '../cards/card.module.css';
import css from './items_skeleton.module.css';

/**
 * Width to height. They repeat after four cards: index 5 gives 5 % 4 = 1, so 1 / 1.3.
 */
const ratios = [1, 1 / 1.3, 1 / 1.2, 1 / 1.1];

/** Stands where a card will be, while a waterfall loads. */
export const ItemsSkeleton = ({ index }: { index: number }) => (
  <div className={card.card} aria-hidden>
    <div className={css.picture} style={{ aspectRatio: ratios[index % ratios.length] }}>
      <WrapperImage name="icon/item_loading_logo_white" fit="contain" />
    </div>
    <div className={card.text}>
      <i className={css.bar} />
      <i className={css.bar} />
      <div className={css.foot}>
        <i className={css.bar} />
        <i className={css.count} />
      </div>
    </div>
  </div>
);
