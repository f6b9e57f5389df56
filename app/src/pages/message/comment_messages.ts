/*
 * Loads the comments on the user's content and decides where a tap on one leads. `CommentMessage`
 * reads the nested reply into flat fields, and `CommentMessages` owns the list of them along with
 * the handlers for the views. A fresh load of the list also brings the unread counts up to date.
 */
import { flag, from, Model, one, text } from '@atrio/network';
import { routeManager, ToastManager } from '@atrio/toolkit';
import { RefreshNotifier } from '@atrio/widgets';
import { userUnreadManager } from '../../account/user_unread';
import { appJump } from '../../actions/app_jump_manager';
import { WorksBrowserManager } from '../../actions/works_browser_manager';
import { AppJumpModel } from '../../models/app_jump_model';
import { toType } from '../../models/resource_type';
import { FirebaseEvent } from '../../statistics/firebase_event';
import { loginManager } from '../../user/login_manager';

/** What somebody wrote about the user's content, or answered to a comment. */
export class CommentMessage extends Model({
  nickname: from('user.nickname', text),
  avatar: from('user.avatar', text),
  action: text,
  /** The comment that is answered. */
  commentContent: from('comment_content', text),
  content: text,
  createdAt: from('created_at', text),
  /** "0" for a comment on the content itself. */
  parentId: from('parent_id', text),
  idValue: from('id_value', text),
  commentType: from('comment_type', text),
  isDeleted: from('is_deleted', flag),
  coverImg: from('commentable.cover_img', text),
  openAppParams: from('commentable.open_app_params', one(AppJumpModel)),
}) {
  /** The platform gives it none. */
  get id(): string {
    // Two messages that agree in all four parts count as the same one. "09:30", "Ann", "12" and
    // "Hi" give "09:30,Ann,12,Hi".
    return [this.createdAt, this.nickname, this.idValue, this.content].join();
  }
}

/**
 * The handlers are arrow functions in fields, so a view can pass them on without binding them.
 */
export class CommentMessages {
  readonly list = new RefreshNotifier<CommentMessage>({
    path: 'api/usercenter/messages',
    item: CommentMessage,
    growsAtTop: true,
    didLoad: (_, isLoadMore) => {
      // Further pages don't ask for the counts again. The list doesn't wait for the answer.
      if (!isLoadMore) void userUnreadManager.load();
    },
  });

  readonly onSignClick = (): void => loginManager.jumpLogin();

  readonly onListCoverSelect = (item: CommentMessage): void => appJump(item.openAppParams);

  readonly onListItemClick = ({ isDeleted, parentId, commentType, idValue }: CommentMessage): void => {
    FirebaseEvent.add('XX_DTTAB_DTNRDJ');
    FirebaseEvent.add('XY_PL_TAB_PLKP_DJ');
    // Has to come before the routing, which would otherwise open the content of a deleted comment.
    if (isDeleted) return ToastManager.show('該條評論已經刪除，無法查看');
    // An answer, such as one with parent "7" on a video, skips this block and opens the list of
    // comments whatever its type.
    if (parentId === '0') {
      if (commentType === 'work') return void WorksBrowserManager.redirect(idValue);
      if (commentType === 'video') {
        return void routeManager.pushPage('VideoDetailPage', { videoId: idValue, jumpToComment: true });
      }
      // Images and articles go on to the list of comments below; an unknown type leads nowhere.
      if (commentType !== 'img' && commentType !== 'article') return;
    }
    void routeManager.pushPage('CommentListPage', {
      comment_resources_id: idValue,
      comment_resources_type: toType(commentType),
    });
  };
}
