import { isEnter } from '@atrio/basics';
import { hideKeyboard } from '@atrio/toolkit';
import {
  type ComponentProps,
  type KeyboardEvent,
  type ReactNode,
  type Ref,
  useEffect,
  useLayoutEffect,
  useRef,
} from 'react';
import { FittingHint } from './fitting_text';
import { useClearOfKeyboard } from './use_clear_of_keyboard';
import { useFormattedText } from './use_formatted_text';
import css from './wrapper_text_field.module.css';

export type InputBorderType = 'none' | 'underline' | 'outline';

type NativeProps = Pick<
  ComponentProps<'input'>,
  | 'aria-invalid'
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
  /**
   * The keyboard's action key; not while a character is still being composed. Without it, lines break, or the keyboard
   * goes where there is but one line.
   */
  onSubmitted?: () => void;
  onBlur?: () => void;
  border?: InputBorderType;
  maxLines?: number;
  /** Fewer than `maxLines`, and the field grows with its text. */
  minLines?: number;
  /** What a new text becomes before anyone sees it, e.g. its digits only. */
  inputFormatter?: (text: string) => string;
  /** Counts the characters below the field when there is a `maxLength`. */
  hasCounter?: boolean;
  prefixWidget?: ReactNode;
  suffixWidget?: ReactNode;
  /** The look of the field; text styles are handed on to what is typed. */
  className?: string;
};

type Field = HTMLInputElement | HTMLTextAreaElement;

/** A text field without a look of its own but for the line around or below it. */
export function WrapperTextField({
  value,
  onChanged,
  maxLines = 1,
  onSubmitted = maxLines > 1 ? undefined : hideKeyboard,
  onBlur,
  enterKeyHint = maxLines > 1 ? undefined : 'done',
  border = 'none',
  minLines = maxLines,
  autoFocus,
  inputFormatter,
  maxLength,
  hasCounter = true,
  prefixWidget,
  suffixWidget,
  className = '',
  ...rest
}: WrapperTextFieldProps) {
  const box = useRef<HTMLDivElement>(null);
  // The browser's own `autofocus` works once a page.
  useEffect(() => {
    if (autoFocus) box.current!.querySelector<Field>('input, textarea')!.focus({ preventScroll: true });
  }, []);

  const grows = minLines < maxLines;
  useLayoutEffect(() => {
    if (grows && !CSS.supports('field-sizing', 'content')) fitToText(box.current!.querySelector('textarea')!);
  }, [grows, value]);

  useClearOfKeyboard(box);
  const formatted = useFormattedText({ value, onChanged, onBlur, inputFormatter, maxLength });
  const input = {
    ...rest,
    ...formatted,
    enterKeyHint,
    className: css.input,
    onKeyDown: (event: KeyboardEvent) => {
      if (!isEnter(event) || !onSubmitted) return;
      event.preventDefault();
      onSubmitted();
    },
  };
  return (
    <div ref={box} className={`${css.field} ${css[border] ?? ''} ${className}`}>
      {prefixWidget}
      {maxLines > 1 ? (
        <textarea
          {...input}
          rows={minLines}
          data-grows={grows || undefined}
          style={{ minHeight: `${minLines}lh`, maxHeight: `${maxLines}lh` }}
        />
      ) : (
        <FittingHint text={rest.placeholder}>
          <input {...input} type="text" />
        </FittingHint>
      )}
      {suffixWidget}
      {hasCounter && maxLength && (
        <span className={css.counter}>
          {value.length}/{maxLength}
        </span>
      )}
    </div>
  );
}

/** For Safari before 26.2 and Firefox before 152, where fields don't grow by themselves. */
function fitToText(field: HTMLTextAreaElement) {
  field.style.height = 'auto';
  field.style.height = `${field.scrollHeight}px`;
}
