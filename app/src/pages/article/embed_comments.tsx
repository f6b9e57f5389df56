/*
 * Shows the state of the controller's comment list: nothing while it loads, a retry button after
 * an error, a notice when it is empty, and otherwise the first comments with the way to the rest.
 * Taps on a comment go to the controller, whose changes to the record bring about a new drawing.
 */
import { observer } from 'mobx-react-lite';
import { CommentListItemWidget, NoComments } from '../../widgets/comments';
import type { EmbedCommentController } from './embed_comment_controller';
import css from './embed_comments.module.css';

type EmbedCommentsProps = { comments: EmbedCommentController; onMoreTap: () => void };

/** The first comments on an article, and the way to all of them. */
export const EmbedComments = observer(({ comments, onMoreTap }: EmbedCommentsProps) => {
  const { status, record } = comments.list;
  if (status === 'loading') return null;
  if (status === 'error') {
    return (
      <button type="button" className={css.more} onClick={() => comments.list.retry()}>
        請求錯誤，請重試
      </button>
    );
  }
  // Reached only after loading and error are ruled out, so a missing record isn't taken for an
  // article without comments.
  if (!record?.length) return <NoComments />;
  return (
    <>
      {comments.shown.map((comment) => (
        <CommentListItemWidget
          key={comment.id}
          comment={comment}
          onFavorTap={(said) => comments.actions.like(said, { isQuiet: true })}
          onContentTap={comments.onContentTap}
          onReplyTap={comments.onItemReplyTap}
          onReplyListTap={comments.onReplyListTap}
        />
      ))}
      {comments.hasMore ? (
        <button type="button" className={css.more} onClick={onMoreTap}>
          查看更多&gt;&gt;
        </button>
      ) : (
        <p className={css.end}>沒有更多了~</p>
      )}
    </>
  );
});
