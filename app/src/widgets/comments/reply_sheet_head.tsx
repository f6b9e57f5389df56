import { useLayer } from '@atrio/toolkit';
import { WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import type { CommentItemModel } from '../../models/comment_model';
import css from './reply_sheet_head.module.css';

/** How many replies there are, and the way out of the sheet that shows them. */
export const ReplySheetHead = observer(({ comment }: { comment: CommentItemModel }) => {
  const layer = useLayer();
  return (
    <header className={css.head}>
      <h2>{comment.replyCount}條回覆</h2>
      <button type="button" aria-label="關閉" onClick={() => layer?.close()}>
        <WrapperImage name="icon/icon_close" size={20} />
      </button>
    </header>
  );
});
