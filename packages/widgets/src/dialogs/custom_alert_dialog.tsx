import { sp, u, useLayer } from '@atrio/toolkit';
import type { ReactNode } from 'react';
import css from './custom_alert_dialog.module.css';

type CustomAlertDialogProps = {
  title?: ReactNode;
  content?: ReactNode;
  cancelText?: string;
  cancelColor?: string;
  /** In design units, as is the other label's. */
  cancelFontSize?: number;
  /** Without it the left button closes the dialog. */
  cancelCallback?: () => void;
  confirmText?: string;
  confirmColor?: string;
  confirmFontSize?: number;
  /** Closes the dialog itself, when it is time for that. */
  confirmCallback?: () => void;
  /** Only the confirm button. */
  isSingleBtn?: boolean;
  contentPadding?: string;
  /** Between the dialog and the screen's edges. */
  insetPadding?: string;
  /** In design units. */
  btnHeight?: number;
};

/** The app's question: a title, a message, two buttons side by side. */
export function CustomAlertDialog({
  title,
  content,
  cancelText = '否',
  cancelColor = '#999',
  cancelFontSize = 28,
  cancelCallback,
  confirmText,
  confirmColor = '#25c489',
  confirmFontSize = 28,
  confirmCallback,
  isSingleBtn,
  contentPadding = '20px 24px 24px',
  insetPadding = '24px 80px',
  btnHeight = 90,
}: CustomAlertDialogProps) {
  const layer = useLayer();
  return (
    <div className={css.box} style={{ margin: insetPadding }}>
      {title && <h2 className={css.title}>{title}</h2>}
      {content && (
        <div className={css.content} style={{ padding: contentPadding }}>
          {content}
        </div>
      )}
      <div className={css.buttons} style={{ height: u(btnHeight) }}>
        {!isSingleBtn && (
          <button
            type="button"
            style={{ color: cancelColor, fontSize: sp(cancelFontSize) }}
            onClick={cancelCallback ?? (() => layer?.close())}
          >
            {cancelText}
          </button>
        )}
        <button
          type="button"
          style={{ color: confirmColor, fontSize: sp(confirmFontSize) }}
          onClick={confirmCallback}
        >
          {confirmText}
        </button>
      </div>
    </div>
  );
}
