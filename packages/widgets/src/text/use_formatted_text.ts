import { limitText } from '@atrio/basics';
import { type SyntheticEvent, useState } from 'react';

type Field = HTMLInputElement | HTMLTextAreaElement;

type FormattedText = {
  value: string;
  onChanged: (text: string) => void;
  /** What a new text becomes before anyone sees it, e.g. its digits only. */
  inputFormatter?: (text: string) => string;
  /** Counted after the formatter: a browser would cut a number that is pasted with its spaces. */
  maxLength?: number;
};

/**
 * For a native text field whose text keeps a form. While an input method composes a character, the field shows
 * what is typed, and its owner hears what the formatter makes of it.
 */
export function useFormattedText({ value, onChanged, inputFormatter, maxLength = Infinity }: FormattedText) {
  const [composed, setComposed] = useState<string>();
  const format = (text: string) => limitText(value, inputFormatter?.(text) ?? text, maxLength);
  const take = (field: Field) => {
    setComposed(undefined);
    const typed = field.value;
    const text = format(typed);
    if (text !== typed) {
      const behindCaret = typed.length - field.selectionEnd!;
      field.value = text; // what was refused changes no state, so nothing would draw it away
      const caret = Math.max(0, text.length - behindCaret);
      // What the browser fills in elsewhere must not take the focus, as this would in Safari.
      if (field === document.activeElement) field.setSelectionRange(caret, caret);
    }
    onChanged(text);
  };
  return {
    value: value && composed !== undefined ? composed : value, // an owner that empties the field means it
    onChange: ({ target, nativeEvent }: { target: Field; nativeEvent: Event }) => {
      if (!(nativeEvent as InputEvent).isComposing) return take(target);
      setComposed(target.value);
      onChanged(format(target.value));
    },
    onCompositionEnd: ({ currentTarget }: SyntheticEvent<Field>) => take(currentTarget),
  };
}
