/*
 * Draws the two sections of comments under a video. The first shows the app's own comments, hands
 * taps to the controller and ends either in a note that there are none or in a `ListEnd` that can
 * ask for more. The second shows what came from YouTube, offers no way to like or answer, and
 * vanishes when there is nothing to show. Replies open in a sheet of their own, from either
 * section.
 */
import { u } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { Fragment } from 'react';
import type { CommentItemModel } from '../../models/comment_model';
import {
  CommentItemWidget,
  CommentListItemWidget,
  CommentSeparator,
  LatestReplies,
  NoComments,
  TimeLine,
} from '../../widgets/comments';
import { ListEnd } from './list_end';
import type { VideoCommentController } from './video_comment_controller';
import css from './video_comment_widget.module.css';
import { showReplies, showYoutubeReplies } from './video_reply_widget';

/**
 * Both sections take the whole controller and read its lists while they render. `observer` has to
 * see those reads, or new comments would not redraw the section.
 */
type CommentsProps = { comments: VideoCommentController };

/** What people say about the video in the app. */
export const VideoCommentWidget = observer(
  ({ comments, onShareTap }: CommentsProps & { onShareTap: () => void }) => {
    const { commentList } = comments;
    const openReplies = async (comment: CommentItemModel) => {
      // This settles when the sheet closes, so the list is not fetched anew while the reader is
      // still in the replies.
      await showReplies(comment, comments, onShareTap);
      comments.onCommentRefresh();
    };
    // A separator stands before every comment but the first, so three comments get two. Any status
    // other than 'empty' leads to `ListEnd`, loading included.
    return (
      <section className={css.comments} aria-label="留言內容">
        <h2>留言內容</h2>
        {commentList.items.map((comment, index) => (
          <Fragment key={comment.id}>
            {index > 0 && <CommentSeparator />}
            <CommentListItemWidget
              comment={comment}
              onFavorTap={comments.onFavorIconTap}
              onContentTap={() => comments.onCommentContentTap(comment)}
              onReplyTap={comments.onCommentReplyIconTap}
              onReplyListTap={openReplies}
            />
          </Fragment>
        ))}
        {commentList.status === 'empty' ? (
          <NoComments />
        ) : (
          <ListEnd list={commentList} onMoreTap={comments.onCommentLoadMore} />
        )}
      </section>
    );
  },
);

/** From so many replies on, the last line of a comment leads to all of them. */
const tooManyReplies = 3;

/** What was written on the video platform, to be read only. */
export const VideoCommentYoutubeWidget = observer(({ comments: { youtubeList } }: CommentsProps) =>
  youtubeList.length ? (
    <section className={css.youtube} aria-label="YouTube留言">
      <h2>
        <WrapperImage name="icon/icon_youtube" size={u(50)} />
        YouTube留言
      </h2>
      {youtubeList.map((comment, index) => (
        <Fragment key={index}>
          {index > 0 && <CommentSeparator />}
          <CommentItemWidget said={comment} isSmall>
            <TimeLine time={comment.createdAt} />
            {comment.replyList.length > 0 && (
              <LatestReplies
                comment={comment}
                tooMany={tooManyReplies}
                onTap={() => showYoutubeReplies(comment)}
              />
            )}
          </CommentItemWidget>
        </Fragment>
      ))}
      <p className={css.end}>沒有更多了~</p>
    </section>
  ) : null,
);
