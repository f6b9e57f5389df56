import css from './feed_skeleton.module.css';
import { ItemsSkeleton } from './items_skeleton';

/** Six cards in two columns, of which the second hangs lower than the first. */
export const FeedSkeleton = () => (
  <div className={css.skeleton} aria-busy="true">
    {[0, 1].map((column) => (
      <div key={column}>
        {[0, 2, 4].map((row) => (
          <ItemsSkeleton key={row} index={row + column} />
        ))}
      </div>
    ))}
  </div>
);
