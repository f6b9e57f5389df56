/*
 * Holds the replies to one comment while their sheet is open. Writing and removing go through the
 * video's comment controller, which keeps the comment and the count right; this one then brings
 * its own `replyList` into line.
 */
import { BaseController } from '@atrio/toolkit';
import { type CommentItemModel, ReplyItemModel } from '../../models/comment_model';
import type { VideoCommentController } from './video_comment_controller';
import { loadComments } from './video_comments';

/** All replies to one comment on a video. */
export class VideoReplyController extends BaseController {
  readonly replyList;

  constructor(
    /** The one that the page shows, too. */
    readonly comment: CommentItemModel,
    readonly comments: VideoCommentController,
  ) {
    super();
    const params = { ancestorId: comment.id, include: 'user,receiver', idValue: comments.videoId };
    this.replyList = loadComments(ReplyItemModel, params);
  }

  override onReady(): void {
    void this.replyList.refresh();
  }

  onCommentContentTap = (): void => {
    // The shared controller removes the comment itself, so all that is left to do here is to close
    // the sheet.
    this.comments.onCommentContentTap(this.comment, { onReplied: this.add, onGone: () => this.pop() });
  };

  onReplyEditTap = (): void => this.comments.reply(this.comment, this.add);

  onReplyContentTap = (reply: ReplyItemModel): void => {
    // The reply is held twice, in the comment's record and in this list, and has to leave both.
    const onGone = () => {
      this.comments.removeReply(this.comment, reply);
      this.replyList.remove([reply.id]);
    };
    this.comments.actions.showMenu(reply, { onGone });
  };

  /**
   * Declared after the handlers that pass it on, which works because they read it only when
   * tapped.
   */
  private readonly add = (reply: ReplyItemModel): void => this.replyList.addFirst(reply);
}
