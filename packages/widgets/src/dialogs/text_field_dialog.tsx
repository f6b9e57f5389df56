import { hideKeyboard, useLayer } from '@atrio/toolkit';
import { WrapperTextField } from '../text/wrapper_text_field';
import css from './text_field_dialog.module.css';

type TextFieldDialogProps = {
  hintText?: string;
  text: string;
  onChanged: (text: string) => void;
  /** Gets the text as it was typed. Whoever opened the dialog closes it. */
  onSend: (text: string) => void;
};

/** A line to write on, right above the keyboard. A tap above it closes it. */
export function TextFieldDialog({ hintText, text, onChanged, onSend }: TextFieldDialogProps) {
  const layer = useLayer();
  const send = () => {
    hideKeyboard();
    onSend(text);
  };
  return (
    <div className={css.dialog}>
      {/* biome-ignore lint/a11y: the back key closes the dialog as well */}
      <div className={css.rest} onClick={() => layer?.close()} />
      <div className={css.bar}>
        <WrapperTextField
          className={css.field}
          autoFocus
          minLines={1}
          maxLines={3}
          placeholder={hintText}
          aria-label={hintText}
          value={text}
          onChanged={onChanged}
        />
        <button type="button" className={css.send} disabled={!text} onClick={send}>
          發送
        </button>
      </div>
    </div>
  );
}
