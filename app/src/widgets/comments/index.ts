export { CommentActions, replyHint } from './comment_actions';
export {
  CommentItemWidget,
  CommentListItemWidget,
  LatestReplies,
  TimeLine,
} from './comment_list_item_widget';
export { showCommentReplySheet } from './comment_reply_sheet';
export { CommentSeparator } from './comment_separator';
export { NoComments } from './no_comments';
export { ReplySheetHead } from './reply_sheet_head';
