import type { Comment } from './world_types';

/** Answers go with the comment that they answer. */
export function dropComments(comments: Comment[], isGone: (comment: Comment) => boolean): Comment[] {
  const gone = new Set<number>();
  // Oldest first: an answer is always younger.
  for (const comment of comments.toReversed()) {
    if (isGone(comment) || gone.has(comment.topId) || gone.has(comment.answeredId)) gone.add(comment.id);
  }
  return comments.filter(({ id }) => !gone.has(id));
}
