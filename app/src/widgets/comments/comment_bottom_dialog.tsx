import { clock } from '@atrio/basics';
import { useLayer } from '@atrio/toolkit';
import css from './comment_bottom_dialog.module.css';

type CommentBottomDialogProps = {
  /** The comment's text. */
  content: string;
  showReply?: boolean;
  /** Offers to delete the comment instead of reporting it. */
  canDelete?: boolean;
  onReply?: () => void;
  onCopy: () => void;
  onDelete: () => void;
  onReport: () => void;
  onCancel?: () => void;
};

/** What can be done with a comment. Only "取消" closes it; the actions decide for themselves. */
export function CommentBottomDialog({
  content,
  showReply,
  canDelete,
  onReply,
  onCopy,
  onDelete,
  onReport,
  onCancel,
}: CommentBottomDialogProps) {
  const layer = useLayer();
  const cancel = () => {
    layer?.close();
    onCancel?.();
  };
  return (
    <div className={css.sheet}>
      <p className={css.content}>{content}</p>
      {showReply && (
        <button type="button" onClick={() => onReply && clock.after(200, onReply)}>
          回覆
        </button>
      )}
      <button type="button" onClick={onCopy}>
        複製
      </button>
      <button type="button" className={css.warning} onClick={canDelete ? onDelete : onReport}>
        {canDelete ? '刪除' : '舉報'}
      </button>
      <button type="button" className={css.cancel} onClick={cancel}>
        取消
      </button>
    </div>
  );
}
