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

/** What can be done with a comment. It closes before anything else happens, and so does only one thing. */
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
  const choose = (step?: () => void) => () => {
    if (!layer?.isOpen) return;
    layer.close();
    step?.();
  };
  return (
    <div className={css.sheet}>
      <p className={css.content}>{content}</p>
      {showReply && (
        <button type="button" onClick={choose(onReply)}>
          回覆
        </button>
      )}
      <button type="button" onClick={choose(onCopy)}>
        複製
      </button>
      <button type="button" className={css.warning} onClick={choose(canDelete ? onDelete : onReport)}>
        {canDelete ? '刪除' : '舉報'}
      </button>
      <button type="button" className={css.cancel} onClick={choose(onCancel)}>
        取消
      </button>
    </div>
  );
}
