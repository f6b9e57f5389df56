/*
 * Keeps two lists of comments on one video, the app's own and those read from the video platform,
 * and carries out what the reader does with the former. `load` starts both lists. Writing,
 * replying and the menu go through `actions`, whose callbacks then change `commentList` and pass
 * the difference to `onCountChange`, so list and count move together. The sheet of replies works
 * on the same controller, and so its changes reach this list too.
 */
import { toList } from '@atrio/network';
import { RecordLoader } from '@atrio/toolkit';
import { CommentItemModel, type ReplyItemModel, shownIn } from '../../models/comment_model';
import { formClient } from '../../network';
import { AdEvent, type AdUserAction } from '../../statistics/ad_event';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { CommentActions, replyHint } from '../../widgets/comments';
import { fromYoutube, loadComments } from './video_comments';

export const tellConversion = (CONVERSION: AdUserAction): void =>
  AdEvent.logEvent('VIEW_VIDEO', { CONVERSION });

/** What follows where the comment is shown with all its replies. */
type PanelSteps = { onReplied?: (reply: ReplyItemModel) => void; onGone?: () => void };

/** What is said about a video, here and on the video platform. */
export class VideoCommentController {
  readonly commentList;
  /** Those of the video platform. */
  private readonly youtube = new RecordLoader(async (bind) => {
    const params = { videoId: this.videoId };
    const { data } = await formClient.get('api/videos/:videoId/youtube_comments', {
      params,
      bind,
    });
    return toList(data).map(fromYoutube);
  });
  readonly actions: CommentActions;

  constructor(
    readonly videoId: string,
    strategyName: string,
    /** Told by how many there are more, replies included. */
    private readonly onCountChange: (change: number) => void,
  ) {
    const params = { parentId: 0, include: 'user,latestReplies', idValue: videoId };
    this.commentList = loadComments(CommentItemModel, params);
    this.actions = new CommentActions({ type: 'video', id: videoId, strategyName });
  }

  get youtubeList(): readonly CommentItemModel[] {
    return this.youtube.record ?? [];
  }

  get isLoading(): boolean {
    // One list still on its way is enough. A list that has failed or come back empty no longer
    // counts as loading.
    return [this.commentList, this.youtube].some(({ status }) => status === 'loading');
  }

  load(): void {
    void this.commentList.refresh();
    void this.youtube.refresh();
  }

  onCommentBoxTap = (): void => {
    FirebaseEvent.add('YX_SRKDJ');
    // The list and the count change in the first callback, which gets the finished comment, and
    // not at the tap.
    this.actions.write(
      (comment) => {
        this.commentList.addFirst(comment);
        this.onCountChange(1);
      },
      () => tellConversion('COMMENT'),
    );
  };

  onCommentLoadMore = (): void => {
    FirebaseEvent.add('YX_GDPLZKDJ');
    void this.commentList.loadMore();
  };

  /** Others may have said something meanwhile. Further pages would go, and with them the reader's place. */
  onCommentRefresh(): void {
    // A list at page 2 is fetched anew, while one at page 3 is left as it is.
    const hasFurtherPages = this.commentList.page > 2;
    if (!hasFurtherPages) void this.commentList.refresh();
  }

  onCommentReplyIconTap = (comment: CommentItemModel): void => {
    FirebaseEvent.add('YX_HFTBDJ');
    this.reply(comment);
  };

  onFavorIconTap = (said: CommentItemModel | ReplyItemModel): void => {
    void this.actions.like(said, { isQuiet: true });
  };

  /**
   * The steps default to none, so the list of comments can call this with the comment alone, while
   * the sheet adds its own.
   */
  onCommentContentTap = (comment: CommentItemModel, { onReplied, onGone }: PanelSteps = {}): void => {
    FirebaseEvent.add('YX_PLNRDJ');
    this.actions.showMenu(comment, {
      onReply: () => {
        FirebaseEvent.add('YX_PLNRDCK_HFDJ');
        this.reply(comment, onReplied);
      },
      onGone: () => {
        this.commentList.remove([comment.id]);
        // The replies go with their comment: one with 4 replies changes the count by -5.
        this.onCountChange(-1 - comment.replyCount);
        onGone?.();
      },
      onCopied: () => FirebaseEvent.add('YX_PLNRDCK_FZDJ'),
      onCancel: () => FirebaseEvent.add('YX_PLNRDCK_QXDJ'),
    });
  };

  reply(comment: CommentItemModel, onReplied?: PanelSteps['onReplied']): void {
    const add = (reply: ReplyItemModel) => {
      // The record is looked up when the reply arrives, not when the box opens, because the list
      // may hold other records by then.
      shownIn(this.commentList.items, comment).addReply(reply);
      this.onCountChange(1);
      onReplied?.(reply);
    };
    this.actions.reply(comment, add, replyHint(comment));
  }

  removeReply(comment: CommentItemModel, reply: ReplyItemModel): void {
    shownIn(this.commentList.items, comment).removeReply(reply);
    // The comment itself stays, so one reply less is all that the count loses.
    this.onCountChange(-1);
  }
}
