/*
 * Opens a bottom sheet over one comment and turns what happened in it into a single number for the
 * caller. The sheet's controller changes the very comment object that was passed in, so the result
 * is a difference between two readings of its count. Deleting the comment closes the sheet with
 * true, which selects the other way of counting.
 */
import { BaseBottomSheetDialog } from '@atrio/toolkit';
import { ScrollingList, showSheet } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { CommentItemModel } from '../../models/comment_model';
import type { CommentPlace } from './comment_actions';
import { CommentListItemWidget, ReplyListItemWidget } from './comment_list_item_widget';
import { CommentReplyController } from './comment_reply_controller';
import css from './comment_reply_sheet.module.css';
import { CommentSeparator } from './comment_separator';
import { ReplySheetHead } from './reply_sheet_head';

/** Shows a comment with all its replies; once closed, it answers how many comments and replies have been added. */
export async function showCommentReplySheet(comment: CommentItemModel, place: CommentPlace): Promise<number> {
  // Has to be read before the sheet opens, since replies added there change this same object.
  const before = comment.replyCount;
  const Sheet = BaseBottomSheetDialog({
    backgroundColor: '#fff',
    // The layer is declared further down, which works because the inner function reads it only
    // when a deletion calls it.
    binding: () => new CommentReplyController(comment, place, () => layer.close(true)),
    content: (controller) => <Replies controller={controller} />,
  });
  const layer = showSheet<boolean>(<Sheet />, { height: 0.75 });
  const isDeleted = await layer.closed;
  // A deleted comment takes itself and the replies the caller knew of along: with 8 before, the
  // answer is -9, even if two were added meanwhile, as the caller never counted those. Otherwise 8
  // growing to 10 gives 2.
  return isDeleted ? -1 - before : comment.replyCount - before;
}

const Replies = observer(({ controller }: { controller: CommentReplyController }) => {
  const { comment, actions, list } = controller;
  return (
    <div className={css.sheet}>
      <ReplySheetHead comment={comment} />
      <div className={css.list}>
        <ScrollingList
          list={list}
          onRefresh={false}
          skeleton={null}
          empty={null}
          header={
            <div className={css.comment}>
              <CommentListItemWidget
                comment={comment}
                onFavorTap={(said) => actions.like(said)}
                onContentTap={controller.onCommentContentTap}
                onReplyTap={controller.onCommentReplyTap}
              />
            </div>
          }
        >
          {(reply, index) => (
            <>
              {index > 0 && <CommentSeparator />}
              <ReplyListItemWidget
                reply={reply}
                onFavorTap={(said) => actions.like(said)}
                onContentTap={controller.onReplyContentTap}
                onReplyTap={controller.onReplyBtnTap}
              />
            </>
          )}
        </ScrollingList>
      </div>
    </div>
  );
});
