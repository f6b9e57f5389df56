import { BaseListController } from '@atrio/ostra_mvc';
import {
  type CommentItemModel,
  type ReplyItemModel,
  ResourcesReplyListBean,
} from '../../models/comment_model';
import { fromType } from '../../models/resource_type';
import { CommentActions, type CommentPlace } from './comment_actions';

/** All replies to one comment. */
export class CommentReplyController extends BaseListController<ReplyItemModel, ResourcesReplyListBean> {
  readonly loadApi = 'api/comments';
  readonly data = ResourcesReplyListBean;
  readonly actions: CommentActions;

  constructor(
    /** The one that the opener shows, too. */
    readonly comment: CommentItemModel,
    place: CommentPlace,
    private readonly onDeleted: () => void,
  ) {
    super();
    this.actions = new CommentActions({ ...place, page: 'CommentListPage' }, 'user,receiver');
    this.params = {
      actionType: 'comment',
      comment_type: fromType(place.type, 'theme'), // whatever is commented on
      include: 'user,receiver',
      id_value: place.id,
      ancestorId: comment.id,
    };
  }

  onCommentReplyTap = (): void => {
    this.actions.reply(this.comment, (reply) => {
      this.comment.addReply(reply);
      this.refreshController.addFirst(reply);
    });
  };

  onCommentContentTap = (): void => {
    this.actions.showMenu(this.comment, { onReply: this.onCommentReplyTap, onGone: this.onDeleted });
  };

  onReplyBtnTap = (answered: ReplyItemModel): void => {
    this.actions.replyToReply(this.comment, answered, (reply) => {
      answered.replyCount++;
      this.comment.replyCount++;
      this.refreshController.addFirst(reply);
    });
  };

  onReplyContentTap = (reply: ReplyItemModel): void => {
    this.actions.showMenu(reply, {
      onReply: () => this.onReplyBtnTap(reply),
      onGone: () => {
        this.comment.removeReply(reply);
        this.refreshController.remove([reply.id]);
      },
    });
  };
}
