import css from './video_detail_skeleton.module.css';

/** Grey lines of all lengths, below the video that may play already. */
export const VideoDetailSkeleton = () => (
  <div className={css.lines} aria-busy="true">
    {Array.from({ length: 15 }, (_, index) => (
      <i key={index} style={{ marginRight: `${((index + 1) % 6) * 10}%` }} />
    ))}
  </div>
);
