import { Bone, Skeleton } from '@atrio/widgets';
import css from './send_works.module.css';

/** Stands where tiles of works will be. */
export const SendMessageSkeleton = () => (
  <div className={css.grid}>
    <Skeleton count={10}>
      <div className={css.tile}>
        <Bone aspectRatio={1.78} />
        <Bone width={260} height={16} top={24} />
        <Bone width={180} height={16} top={24} />
      </div>
    </Skeleton>
  </div>
);
