import type { Review, World } from '../world';
import { day } from './taiwan_time';

/** What home owners say about a company, as far as it has been checked; newest first. */
export const reviewsOf = ({ reviews }: World, companyId: number) =>
  reviews.filter((review) => review.companyId === companyId && review.status === '審核通過');

export function review({ author, avatar, content, photos, total, scores, publishedAt }: Review) {
  return {
    comments: content,
    comments_author: author,
    author_avatar: avatar,
    publish_time: day(publishedAt),
    images: photos.map(({ url }) => url),
    comments_score: { total, top_three: scores.slice(0, 3) },
  };
}
