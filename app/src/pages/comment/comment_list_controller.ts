/*
 * Holds the comments on one resource and what can be done with them. Taps go through
 * CommentActions or the reply sheet, whose callbacks or result change the list and keep a running
 * difference in commentCount. On going back, that difference is handed to whoever opened the page.
 */
import { BaseController } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { CommentItemModel, type ReplyItemModel, shownIn } from '../../models/comment_model';
import { fromType, type ResourceType } from '../../models/resource_type';
import { AdEvent, type AdEventName } from '../../statistics/ad_event';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { FirebaseEventV2 } from '../../statistics/firebase_event_v2';
import { CommentActions, replyHint, showCommentReplySheet } from '../../widgets/comments';

/**
 * A type without an entry sends no advertising event when a comment is written.
 */
const viewEvents: Partial<Record<ResourceType, AdEventName>> = {
  image: 'VIEW_WORKS',
  works: 'VIEW_WORKS',
  article: 'VIEW_ARTICLE',
  theme: 'VIEW_VIDEO',
  video: 'VIEW_VIDEO',
};

/** All comments on something. */
export class CommentListController extends BaseController<'CommentListPage'> {
  /**
   * Has to stay above actions and list: fields are set in the order they are written, and both
   * read it.
   */
  readonly place = {
    type: this.args.comment_resources_type,
    id: this.args.comment_resources_id,
    strategyName: this.args.strategyName,
  };
  readonly actions = new CommentActions(this.place);

  readonly list = new RefreshNotifier({
    path: 'api/comments',
    params: {
      actionType: 'comment',
      comment_type: fromType(this.place.type),
      parentId: 0,
      include: 'user,latestReplies',
      idValue: this.place.id,
    },
    item: CommentItemModel,
    growsAtTop: true,
  });

  /** So many comments and replies more than when the page was opened: told to whoever opened it. */
  private commentCount = 0;

  /**
   * The page pops itself here in order to give the count as its result, and so returns false.
   */
  override onBackPress(): boolean {
    this.pop(this.commentCount);
    return false;
  }

  onCommentBoxTap = (): void => {
    const isArticle = this.place.type === 'article';
    if (isArticle) FirebaseEvent.add('WP_SRKDJ');
    const add = (comment: CommentItemModel) => {
      this.list.addFirst(comment);
      this.commentCount++;
      if (isArticle) FirebaseEventV2.articleDetailInteractive('評論');
    };
    this.actions.write(add, () => {
      const event = viewEvents[this.place.type];
      if (event) AdEvent.logEvent(event, { CONVERSION: 'COMMENT' });
    });
  };

  onCommentReplyTap = (comment: CommentItemModel): void => {
    if (this.place.type === 'article') FirebaseEvent.add('WP_HFTBDJ');
    this.reply(comment);
  };

  onCommentContentTap = (comment: CommentItemModel): void => {
    // A comment takes its replies with it: removing one with 3 replies lowers the count by 4. The
    // total may fall below zero, as it is a difference and not a number of comments.
    const onGone = () => {
      this.list.remove([comment.id]);
      this.commentCount -= 1 + comment.replyCount;
    };
    this.actions.showMenu(comment, { onReply: () => this.reply(comment), onGone });
  };

  /**
   * Waits until the sheet gives the number of replies added there. The list is renewed even when
   * that is 0.
   */
  onCommentReplyListTap = async (comment: CommentItemModel): Promise<void> => {
    const added = await showCommentReplySheet(comment, this.place);
    this.commentCount += added;
    void this.list.renew();
  };

  private reply(comment: CommentItemModel): void {
    const add = (reply: ReplyItemModel) => {
      // The list may have been loaded anew while the answer was written. The comment is therefore
      // looked up among the present items when the answer arrives; adding to the captured one
      // could change an object no longer on screen.
      shownIn(this.list.items, comment).addReply(reply);
      this.commentCount++;
    };
    this.actions.reply(comment, add, replyHint(comment));
  }
}
