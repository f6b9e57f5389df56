import { CloseButton } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { CommentItemModel } from '../../models/comment_model';
import css from './reply_sheet_head.module.css';

/** How many replies there are, and the way out of the sheet that shows them. */
export const ReplySheetHead = observer(({ comment }: { comment: CommentItemModel }) => (
  <header className={css.head}>
    <h2>{comment.replyCount}條回覆</h2>
    <CloseButton size={20} />
  </header>
));
