import { type Layer, layers } from '@atrio/toolkit';
import css from './alert_manager.module.css';

type Alert = {
  title?: string;
  message?: string;
  /** An action without a text is not offered. */
  confirmText?: string;
  cancelText?: string;
};

/** Asks one short question in the middle of the screen. */
export const AlertManager = {
  /** Settles when the alert has closed: true for the confirm action, false for the other, nothing for the back key. */
  show(alert: Alert): Promise<boolean | undefined> {
    const layer: Layer<boolean> = layers.show(() => <AlertBox {...alert} answer={layer.close} />, {
      kind: 'dialog',
      transition: 'fade',
      isDismissible: false,
    });
    return layer.closed;
  },
};

type AlertBoxProps = Alert & { answer: (isConfirmed: boolean) => void };

const AlertBox = ({ title, message, confirmText, cancelText, answer }: AlertBoxProps) => (
  <div className={css.box}>
    <div className={css.texts}>
      {title && <h2 className={css.title}>{title}</h2>}
      {message && <p className={css.message}>{message}</p>}
    </div>
    <div className={css.actions}>
      {confirmText && (
        <button type="button" className={css.confirm} onClick={() => answer(true)}>
          {confirmText}
        </button>
      )}
      {cancelText && (
        <button type="button" onClick={() => answer(false)}>
          {cancelText}
        </button>
      )}
    </div>
  </div>
);
