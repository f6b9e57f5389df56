import { toList } from '@atrio/network';
import { observable, observableRef } from 'mobx';
import { CommentItemModel } from '../../models/comment_model';
import { formClient } from '../../network';
import { CommentActions, showCommentReplySheet } from '../../widgets/comments';

/** The last one only tells that there are more. */
const asked = 6;

/** The first comments on an article, at its end. */
export class EmbedCommentController {
  /** None until they have been loaded. */
  @observableRef accessor commentList: readonly CommentItemModel[] | undefined;
  @observable accessor hasFailed = false;
  readonly actions: CommentActions;

  constructor(
    private readonly articleId: string,
    strategyName: string,
    private readonly signal: AbortSignal,
    /** Told by how many there are more, replies included. */
    private readonly onCountChange: (change: number) => void,
  ) {
    this.actions = new CommentActions({ type: 'article', id: articleId, strategyName });
  }

  get shown(): readonly CommentItemModel[] {
    return this.commentList?.slice(0, asked - 1) ?? [];
  }

  get hasMore(): boolean {
    return (this.commentList?.length ?? 0) >= asked;
  }

  loadCommentData = async (): Promise<void> => {
    this.hasFailed = false;
    const params = {
      page: 1,
      perPage: asked,
      parentId: 0,
      actionType: 'comment',
      idValue: this.articleId,
      include: 'user,latestReplies',
      comment_type: 'article',
    };
    await formClient.get('api/comments', {
      params,
      bind: this.signal,
      callBack: (reply) =>
        (this.commentList = toList(reply.data).map((comment) => new CommentItemModel(comment))),
      errorCallBack: () => (this.hasFailed = true),
    });
  };

  add(comment: CommentItemModel): void {
    this.commentList = [comment, ...(this.commentList ?? [])];
    this.onCountChange(1);
  }

  onItemReplyTap = (comment: CommentItemModel): void => {
    this.actions.reply(comment, (reply) => {
      comment.addReply(reply);
      this.onCountChange(1);
    });
  };

  onContentTap = (comment: CommentItemModel): void => {
    const onGone = () => {
      if (this.hasMore) void this.loadCommentData(); // another one takes its place
      this.commentList = this.commentList?.filter((other) => other !== comment);
      this.onCountChange(-1 - comment.replyCount);
    };
    this.actions.showMenu(comment, { onReply: () => this.onItemReplyTap(comment), onGone });
  };

  onReplyListTap = async (comment: CommentItemModel): Promise<void> => {
    this.onCountChange(await showCommentReplySheet(comment, this.actions.place));
    void this.loadCommentData();
  };
}
