/*
 * Loads the first page of an article's comments and keeps it in step with what the reader adds,
 * answers or removes. Changes are made to the loaded record first, and the owner is told the
 * difference in number through onCountChange.
 */
import { toList } from '@atrio/network';
import { RecordLoader } from '@atrio/toolkit';
import { CommentItemModel, shownIn } from '../../models/comment_model';
import { formClient } from '../../network';
import { CommentActions, showCommentReplySheet } from '../../widgets/comments';

/** The last one only tells that there are more. */
const asked = 6;

/** The first comments on an article, at its end. */
export class EmbedCommentController {
  readonly list = new RecordLoader(async (bind): Promise<readonly CommentItemModel[]> => {
    const params = {
      page: 1,
      perPage: asked,
      parentId: 0,
      actionType: 'comment',
      idValue: this.articleId,
      include: 'user,latestReplies',
      comment_type: 'article',
    };
    const { data } = await formClient.get('api/comments', { params, bind });
    return toList(data).map((comment) => new CommentItemModel(comment));
  });
  readonly actions: CommentActions;

  constructor(
    private readonly articleId: string,
    strategyName: string,
    /** Told by how many there are more, replies included. */
    private readonly onCountChange: (change: number) => void,
  ) {
    this.actions = new CommentActions({ type: 'article', id: articleId, strategyName });
  }

  /**
   * Of six loaded, five are shown; the sixth only makes hasMore true.
   */
  get shown(): readonly CommentItemModel[] {
    return this.all.slice(0, asked - 1);
  }

  get hasMore(): boolean {
    return this.all.length >= asked;
  }

  private get all(): readonly CommentItemModel[] {
    return this.list.record ?? [];
  }

  /**
   * With five loaded, a new one makes six: the last drops out of shown and hasMore turns true.
   */
  add(comment: CommentItemModel): void {
    this.list.record = [comment, ...this.all];
    this.onCountChange(1);
  }

  /**
   * The list is read when the reply arrives, so one reloaded in the meantime is the one searched.
   */
  onItemReplyTap = (comment: CommentItemModel): void => {
    this.actions.reply(comment, (reply) => {
      shownIn(this.all, comment).addReply(reply);
      this.onCountChange(1);
    });
  };

  onContentTap = (comment: CommentItemModel): void => {
    const onGone = () => {
      // Must come before the filter: six less one is five, and hasMore would already be false.
      if (this.hasMore) void this.list.refresh(); // another one takes its place
      this.list.record = this.all.filter(({ id }) => id !== comment.id);
      // A comment with 3 replies changes the count by -4.
      this.onCountChange(-1 - comment.replyCount);
    };
    this.actions.showMenu(comment, { onReply: () => this.onItemReplyTap(comment), onGone });
  };

  /**
   * The sheet's result is the change in number; the reload then fetches the replies anew.
   */
  onReplyListTap = async (comment: CommentItemModel): Promise<void> => {
    this.onCountChange(await showCommentReplySheet(comment, this.actions.place));
    void this.list.refresh();
  };
}
