import { Bone, Skeleton } from '@atrio/widgets';
import css from './theme_list_skeleton.module.css';

/** Stands where topics will be, while their list loads. */
export const ThemeListSkeleton = () => (
  <Skeleton count={3}>
    <div className={css.theme}>
      <Bone width={500} height={24} />
      <div className={css.row}>
        <Bone aspectRatio={1.2} radius={5} />
        <Bone aspectRatio={1.2} radius={5} />
        <Bone aspectRatio={1.2} radius={5} />
      </div>
      <Bone height={24} />
      <Bone width={400} height={48} />
      <div className={css.row}>
        <Bone width={200} height={48} />
        <Bone width={300} height={48} />
      </div>
    </div>
  </Skeleton>
);
