/*
 * Shows the comments of a CommentListController as a scrolling list, with a bar below for writing
 * one. The page keeps no state: rows and bar pass taps to the controller, and the list is drawn
 * from its notifier.
 */
import { BasePage, u } from '@atrio/toolkit';
import { NavBar, ScrollingList, WrapperImage } from '@atrio/widgets';
import { CommentListItemWidget, CommentSeparator } from '../../widgets/comments';
import { CommentListController } from './comment_list_controller';
import css from './comment_list_page.module.css';

/** What people say about something, with a place to say more. */
export const CommentListPage = BasePage({
  name: 'CommentListPage',
  binding: () => new CommentListController(),
  appBar: () => <NavBar title="評論" />,
  // The controller's handlers are arrow functions and can be passed as they are, while like is
  // called on actions so that it keeps its this. The separator goes above each row but the first,
  // so none hangs at the end.
  body: (comments) => (
    <ScrollingList list={comments.list} emptyText="暫無評論">
      {(comment, index) => (
        <>
          {index > 0 && <CommentSeparator />}
          <CommentListItemWidget
            comment={comment}
            onFavorTap={(said) => comments.actions.like(said)}
            onContentTap={comments.onCommentContentTap}
            onReplyTap={comments.onCommentReplyTap}
            onReplyListTap={comments.onCommentReplyListTap}
          />
        </>
      )}
    </ScrollingList>
  ),
  // A button that stands in for an input: the tap leads to the controller, which has the writing
  // done through its actions.
  bottomBar: (comments) => (
    <div className={css.bar}>
      <button type="button" className={css.box} onClick={comments.onCommentBoxTap}>
        <WrapperImage name="icon/icon_comment_grey" size={u(36)} color="#b3b3b3" />
        <span className="line1">評論內容請勿留下個人資料</span>
      </button>
    </div>
  ),
});
