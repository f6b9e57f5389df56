import { Skeleton } from '@atrio/widgets';
import { WorksItemSkeleton } from '../../widgets/cards/works_item';
import css from './send_works.module.css';

/** Stands where tiles of works will be. */
export const SendMessageSkeleton = () => (
  <div className={css.grid}>
    <Skeleton count={10}>
      <WorksItemSkeleton />
    </Skeleton>
  </div>
);
