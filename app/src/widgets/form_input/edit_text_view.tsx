import { isEnter } from '@atrio/basics';
import { FittingHint, useFormattedText } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { type ComponentProps, type KeyboardEvent, useEffect, useId, useState } from 'react';
import { besideField } from './beside_field';
import { EditTextModel } from './edit_text_model';
import css from './edit_text_view.module.css';

/** A password can be made readable; a code is asked for beside its field. */
type LoginInputType = 'Account' | 'Password' | 'VerificationCode';

export type EditTextViewProps = Pick<ComponentProps<'input'>, 'autoComplete' | 'inputMode' | 'ref'> & {
  label: string;
  placeholder: string;
  value: string;
  onChanged: (text: string) => void;
  type?: LoginInputType;
  /** A white row with the label at its side, instead of a box below the label. */
  isRow?: boolean;
  /** In the box: its name under icon/, and its size in pixels. */
  icon?: string;
  iconSize?: number;
  inputFormatter?: (text: string) => string;
  maxLength?: number;
  onTap?: () => void;
  /** Sends a code; false when none was sent. */
  onSendCode?: () => Promise<boolean>;
};

/** The input of the account forms. Enter goes on to the next one; in the last it sends the form. */
export const EditTextView = observer((props: EditTextViewProps) => {
  const { label, value, type = 'Account', isRow, icon, iconSize = 20, onSendCode } = props;
  const { inputFormatter, maxLength = isRow ? Number.POSITIVE_INFINITY : 30 } = props;
  const id = useId();
  const [model] = useState(() => new EditTextModel());
  useEffect(() => model.dispose, [model]);

  const formatted = useFormattedText({ value, onChanged: props.onChanged, inputFormatter, maxLength });

  return (
    <div className={isRow ? css.row : css.boxed}>
      <label htmlFor={id}>{label}</label>
      <div className={css.field}>
        {icon && (
          <span className={css.icon}>
            <img src={`/assets/images/icon/${icon}.webp`} alt="" style={{ width: iconSize }} />
          </span>
        )}
        <FittingHint text={props.placeholder}>
          <input
            {...formatted}
            id={id}
            ref={props.ref}
            type={type === 'Password' && !model.isPasswordShown ? 'password' : 'text'}
            placeholder={props.placeholder}
            autoComplete={props.autoComplete}
            inputMode={props.inputMode ?? 'text'}
            enterKeyHint={type === 'Account' ? 'next' : 'done'}
            autoCapitalize="none"
            autoCorrect="off"
            spellCheck={false}
            onClick={props.onTap}
            onKeyDown={onEnter}
          />
        </FittingHint>
        {type === 'Password' && (
          <button
            type="button"
            className={css.eye}
            aria-label="顯示密碼"
            aria-pressed={model.isPasswordShown}
            {...besideField(model.clickAction)}
          >
            <img
              src={`/assets/images/icon/${model.isPasswordShown ? 'icon_eye' : 'icon_eye_close'}.webp`}
              alt=""
            />
          </button>
        )}
        {type === 'VerificationCode' && onSendCode && (
          <button
            type="button"
            className={css.send}
            aria-disabled={model.isCounting}
            onClick={() => model.sendCode(onSendCode)}
          >
            {model.buttonText}
          </button>
        )}
      </div>
    </div>
  );
});

function onEnter(event: KeyboardEvent<HTMLInputElement>) {
  if (!isEnter(event)) return;
  const field = event.currentTarget;
  const fields = [
    ...(field.form?.querySelectorAll<HTMLInputElement>('input:not([inert] *, [type=checkbox])') ?? []),
  ];
  const next = fields[fields.indexOf(field) + 1];
  event.preventDefault();
  if (next) next.focus();
  else field.form?.requestSubmit();
}
