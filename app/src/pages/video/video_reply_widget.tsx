/*
 * Opens the replies to a comment in a sheet that leaves the video in view. The app's own comments
 * get a controller, a list that loads more, and a bar for answering, liking and sharing. Those
 * from YouTube already carry their replies, so they are drawn at once, without controller or bar.
 * Both kinds share the frame `VideoReplyWidget` and the height worked out in `showBelowVideo`.
 */
import { BaseBottomSheetDialog, type Layer, screenHeight, screenWidth, u } from '@atrio/toolkit';
import { showSheet, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { CommentItemModel } from '../../models/comment_model';
import { CommentItemWidget, ReplySheetHead, TimeLine } from '../../widgets/comments';
import { ListEnd } from './list_end';
import type { VideoCommentController } from './video_comment_controller';
import { VideoReplyController } from './video_reply_controller';
import css from './video_reply_widget.module.css';

/** Shows a comment with all its replies below the video, which plays on; settles when the sheet has closed. */
export async function showReplies(
  comment: CommentItemModel,
  comments: VideoCommentController,
  onShareTap: () => void,
): Promise<void> {
  // Made once for each opening and outside any rendering, so the component stays the same while
  // the sheet is open and its controller belongs to this comment.
  const Sheet = BaseBottomSheetDialog({
    backgroundColor: '#fff',
    binding: () => new VideoReplyController(comment, comments),
    content: (controller) => <Replies panel={controller} onShareTap={onShareTap} />,
  });
  // Whoever opened the sheet waits for this before bringing the list of comments up to date.
  await showBelowVideo(<Sheet />).closed;
}

/** The same for a comment of the video platform, where nothing can be added. */
export function showYoutubeReplies(comment: CommentItemModel): void {
  // Nothing is handed back, since nothing can have changed when this sheet closes. The replies
  // have no ids, so their places serve as keys, which is enough for a list that isn't added to.
  showBelowVideo(
    <VideoReplyWidget
      comment={comment}
      head={
        <CommentItemWidget said={comment} hasAuthor={false}>
          <TimeLine time={comment.createdAt} />
        </CommentItemWidget>
      }
    >
      {comment.replyList.map((reply, index) => (
        <CommentItemWidget key={index} said={reply} isSmall>
          <TimeLine time={reply.createdAt} />
        </CommentItemWidget>
      ))}
      <p className={css.end}>沒有更多了~</p>
    </VideoReplyWidget>,
  );
}

function showBelowVideo(content: ReactNode): Layer {
  // The video takes the full width at 16:9, so a screen 360 wide gives it a height of 202.5.
  const video = (screenWidth() * 9) / 16;
  // `parseFloat` drops the unit, so "24px" gives 24. If the property isn't set it gives NaN, which
  // would spoil the height, hence the 0.
  const statusBar = Number.parseFloat(getComputedStyle(document.body).getPropertyValue('--status-bar')) || 0;
  // The height is a share of the screen: at 360 by 800 with a status bar of 24, 1 - 226.5 / 800
  // leaves about 0.72.
  const height = 1 - (video + statusBar) / screenHeight();
  // With a clear barrier and no modal, the video above is neither dimmed nor shut off.
  return showSheet(content, { height, barrierColor: 'transparent', isModal: false });
}

type VideoReplyWidgetProps = {
  comment: CommentItemModel;
  head: ReactNode;
  /**
   * Left out for comments from YouTube, which can't be answered.
   */
  bar?: ReactNode;
  children: ReactNode;
};

/**
 * The head lies inside the list, with the replies, while the bar stands outside it.
 */
const VideoReplyWidget = ({ comment, head, bar, children }: VideoReplyWidgetProps) => (
  <div className={css.panel}>
    <ReplySheetHead comment={comment} />
    <div className={css.list}>
      {head}
      <h3 className={css.all}>全部回覆</h3>
      {children}
    </div>
    {bar}
  </div>
);

type RepliesProps = { panel: VideoReplyController; onShareTap: () => void };

/**
 * Likes go to the controller of all comments, but taps on the text go to the panel, which has its
 * own list to keep in step.
 */
const Replies = observer(({ panel, onShareTap }: RepliesProps) => {
  const { comment, comments, replyList } = panel;
  return (
    <VideoReplyWidget
      comment={comment}
      head={
        <CommentItemWidget
          said={comment}
          isSmall
          hasHeart
          onFavorTap={comments.onFavorIconTap}
          onContentTap={panel.onCommentContentTap}
        >
          <TimeLine time={comment.createdAt} />
        </CommentItemWidget>
      }
      bar={<ReplyBar panel={panel} onShareTap={onShareTap} />}
    >
      {replyList.items.map((reply) => (
        <CommentItemWidget
          key={reply.id}
          said={reply}
          isSmall
          hasHeart
          onFavorTap={comments.onFavorIconTap}
          onContentTap={panel.onReplyContentTap}
        >
          <TimeLine time={reply.createdAt} />
        </CommentItemWidget>
      ))}
      <ListEnd
        list={replyList}
        onMoreTap={() => replyList.loadMore()}
        icon={<WrapperImage name="icon/icon_drop_down_green" size={u(30)} />}
      />
    </VideoReplyWidget>
  );
});

const ReplyBar = observer(({ panel, onShareTap }: RepliesProps) => {
  const { comment, comments } = panel;
  // Both are read from the comment's record while rendering, so a like redraws the heart and the
  // number. With no likes the button shows its word instead of a 0.
  const { isFavor, favorCount } = comment;
  return (
    <footer className={css.bar}>
      <button type="button" className={css.box} onClick={panel.onReplyEditTap}>
        <WrapperImage name="icon/icon_comment_grey" size={u(36)} color="#b3b3b3" />
        寫回覆...
      </button>
      <button type="button" aria-pressed={isFavor} onClick={() => comments.onFavorIconTap(comment)}>
        <WrapperImage name={isFavor ? 'comment/icon_love_press' : 'comment/icon_love_normal'} size={u(36)} />
        {favorCount < 1 ? '點贊' : favorCount}
      </button>
      <button type="button" onClick={onShareTap}>
        <WrapperImage name="icon/icon_share" size={u(36)} />
        分享
      </button>
    </footer>
  );
});
