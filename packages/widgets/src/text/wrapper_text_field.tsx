import type { ComponentProps, KeyboardEvent, ReactNode, Ref } from 'react';
import css from './wrapper_text_field.module.css';

export type InputBorderType = 'none' | 'underline' | 'outline';

type NativeProps = Pick<
  ComponentProps<'input'>,
  | 'aria-label'
  | 'autoComplete'
  | 'autoFocus'
  | 'disabled'
  | 'enterKeyHint'
  | 'id'
  | 'inputMode'
  | 'maxLength'
  | 'placeholder'
>;

type WrapperTextFieldProps = NativeProps & {
  ref?: Ref<HTMLInputElement & HTMLTextAreaElement>;
  value: string;
  onChanged: (text: string) => void;
  /** The keyboard's action key; not while a character is still being composed. */
  onSubmitted?: () => void;
  border?: InputBorderType;
  maxLines?: number;
  /** What a new text becomes before anyone sees it, e.g. its digits only. */
  inputFormatter?: (text: string) => string;
  /** Counts the characters below the field when there is a `maxLength`. */
  hasCounter?: boolean;
  prefixWidget?: ReactNode;
  suffixWidget?: ReactNode;
  /** The look of the field; text styles are handed on to what is typed. */
  className?: string;
};

/** A text field without a look of its own but for the line around or below it. */
export function WrapperTextField({
  value,
  onChanged,
  onSubmitted,
  border = 'none',
  maxLines = 1,
  inputFormatter = (text) => text,
  hasCounter = true,
  prefixWidget,
  suffixWidget,
  className = '',
  ...rest
}: WrapperTextFieldProps) {
  const input = {
    ...rest,
    value,
    className: css.input,
    onChange: ({ target }: { target: { value: string } }) => {
      target.value = inputFormatter(target.value); // what was refused changes no state, so nothing would draw it away
      onChanged(target.value);
    },
  };
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Enter' && !event.nativeEvent.isComposing) onSubmitted?.();
  };
  return (
    <div className={`${css.field} ${css[border]} ${className}`}>
      {prefixWidget}
      {maxLines > 1 ? (
        <textarea {...input} rows={maxLines} />
      ) : (
        <input {...input} type="text" onKeyDown={onKeyDown} />
      )}
      {suffixWidget}
      {hasCounter && rest.maxLength && (
        <span className={css.counter}>
          {value.length}/{rest.maxLength}
        </span>
      )}
    </div>
  );
}
