import { u } from '@atrio/toolkit';
import css from './article_skeleton.module.css';

/** Until the article is there. */
export const ArticleDetailSkeleton = () => (
  <div className={css.skeleton} aria-busy="true">
    <i className={css.cover} />
    {Array.from({ length: 15 }, (_, index) => (
      <i key={index} style={{ marginRight: `calc(${u(32)} + ${((index + 1) % 6) * 10}%)` }} />
    ))}
  </div>
);
