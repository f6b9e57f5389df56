/*
 * Keeps the replies to one comment and answers the taps on that comment and its replies. Each
 * handler leaves the dialogue to the shared CommentActions and hands it a callback, which then
 * brings both the comment's model and the list of replies into line. The comment is the opener's
 * own object, so a change of its count here is a change there as well.
 */
import { BaseController } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { type CommentItemModel, ReplyItemModel } from '../../models/comment_model';
import { fromType } from '../../models/resource_type';
import { CommentActions, type CommentPlace } from './comment_actions';

/** All replies to one comment. */
export class CommentReplyController extends BaseController {
  readonly list: RefreshNotifier<ReplyItemModel>;
  readonly actions: CommentActions;

  constructor(
    /** The one that the opener shows, too. */
    readonly comment: CommentItemModel,
    place: CommentPlace,
    private readonly onDeleted: () => void,
  ) {
    super();
    this.actions = new CommentActions(place, 'user,receiver');
    this.list = new RefreshNotifier({
      path: 'api/comments',
      params: {
        actionType: 'comment',
        comment_type: fromType(place.type, 'theme'), // whatever is commented on
        include: 'user,receiver',
        id_value: place.id,
        ancestorId: comment.id,
      },
      item: ReplyItemModel,
      growsAtTop: true,
    });
  }

  onCommentReplyTap = (): void => {
    this.actions.reply(this.comment, (reply) => {
      this.comment.addReply(reply);
      this.list.addFirst(reply);
    });
  };

  onCommentContentTap = (): void => {
    // When the comment itself goes, the list is left alone and the opener is told through
    // onDeleted.
    this.actions.showMenu(this.comment, { onReply: this.onCommentReplyTap, onGone: this.onDeleted });
  };

  onReplyBtnTap = (answered: ReplyItemModel): void => {
    this.actions.replyToReply(this.comment, answered, (reply) => {
      // Both counts are raised here, because the sheet works out its result from the comment's
      // count.
      answered.replyCount++;
      this.comment.replyCount++;
      this.list.addFirst(reply);
    });
  };

  onReplyContentTap = (reply: ReplyItemModel): void => {
    this.actions.showMenu(reply, {
      onReply: () => this.onReplyBtnTap(reply),
      onGone: () => {
        this.comment.removeReply(reply);
        this.list.remove([reply.id]);
      },
    });
  };
}
