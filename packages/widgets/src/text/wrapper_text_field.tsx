import {
  type ComponentProps,
  type KeyboardEvent,
  type ReactNode,
  type Ref,
  useEffect,
  useRef,
  useState,
} from 'react';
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
  /** The keyboard's action key; not while a character is still being composed. Without it, lines break. */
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

/**
 * A text field without a look of its own but for the line around or below it. While an input method composes a
 * character, the field shows what is typed, and its owner hears what the formatter makes of it.
 */
export function WrapperTextField({
  value,
  onChanged,
  onSubmitted,
  border = 'none',
  maxLines = 1,
  minLines = maxLines,
  autoFocus,
  inputFormatter = (text) => text,
  hasCounter = true,
  prefixWidget,
  suffixWidget,
  className = '',
  ...rest
}: WrapperTextFieldProps) {
  const box = useRef<HTMLDivElement>(null);
  const [composed, setComposed] = useState<string>();
  // The browser's own `autofocus` works once a page.
  useEffect(() => {
    if (autoFocus) box.current!.querySelector<Field>('input, textarea')!.focus({ preventScroll: true });
  }, []);

  const take = (field: Field) => {
    setComposed(undefined);
    field.value = inputFormatter(field.value); // what was refused changes no state, so nothing would draw it away
    onChanged(field.value);
  };
  const input = {
    ...rest,
    value: value && composed !== undefined ? composed : value, // an owner that empties the field means it
    className: css.input,
    onChange: ({ target, nativeEvent }: { target: Field; nativeEvent: Event }) => {
      if (!(nativeEvent as InputEvent).isComposing) return take(target);
      setComposed(target.value);
      onChanged(inputFormatter(target.value));
    },
    onCompositionEnd: ({ currentTarget }: { currentTarget: Field }) => take(currentTarget),
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key !== 'Enter' || event.nativeEvent.isComposing || !onSubmitted) return;
      event.preventDefault();
      onSubmitted();
    },
  };
  return (
    <div ref={box} className={`${css.field} ${css[border]} ${className}`}>
      {prefixWidget}
      {maxLines > 1 ? (
        <textarea
          {...input}
          rows={minLines}
          data-grows={minLines < maxLines || undefined}
          style={{ minHeight: `${minLines}lh`, maxHeight: `${maxLines}lh` }}
        />
      ) : (
        <input {...input} type="text" />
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
