/*
 * Builds the grey placeholders for the two kinds of construction page, the feeds and the timeline,
 * out of the same text lines and pictures. The feed variant repeats a whole post three times. The
 * timeline has one block at the top and repeats its step below it.
 */
import { Bone, Skeleton } from '@atrio/widgets';
import css from './construction_skeleton.module.css';

/**
 * The first line stands 24 from what is above it, the others 16 from each other.
 */
const Lines = () => (
  <>
    <Bone height={28} top={24} />
    <Bone height={28} top={16} />
    <Bone height={28} top={16} />
    <Bone height={28} top={16} />
  </>
);

/**
 * Three squares, as the ratio of 1 makes each as high as it is wide.
 */
const Pictures = () => (
  <div className={css.pictures}>
    <Bone aspectRatio={1} radius={8} />
    <Bone aspectRatio={1} radius={8} />
    <Bone aspectRatio={1} radius={8} />
  </div>
);

/** Stands where news from building sites will be; those of all companies begin with the company. */
export const ConstructionSkeleton = ({ hasCompanies }: { hasCompanies?: boolean }) => (
  <Skeleton count={3} gap={24}>
    <div className={css.post}>
      {hasCompanies ? (
        <div className={css.company}>
          <Bone width={80} height={80} radius={40} />
          <div>
            <Bone width={240} height={28} />
            <Bone width={400} height={24} top={14} />
          </div>
        </div>
      ) : (
        <Bone width={240} height={36} />
      )}
      <Lines />
      <Pictures />
      <Bone width={260} height={24} top={24} />
    </div>
  </Skeleton>
);

/** Stands where the course of one building site will be. */
export const TimelineSkeleton = () => (
  <div className={css.post}>
    <Bone height={120} radius={12} />
    <Skeleton count={3}>
      <div className={css.step}>
        <Bone width={240} height={36} top={48} />
        <Lines />
        <Pictures />
      </div>
    </Skeleton>
  </div>
);
