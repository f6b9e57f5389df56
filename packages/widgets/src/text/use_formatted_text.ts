import { cutText } from '@atrio/basics';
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
  const format = (text: string) => {
    const formatted = inputFormatter?.(text) ?? text;
    if (formatted.length <= maxLength) return formatted;
    return value.length < maxLength ? cutText(formatted, maxLength) : value; // a full field takes nothing more
  };
  const take = (field: Field) => {
    setComposed(undefined);
    field.value = format(field.value); // what was refused changes no state, so nothing would draw it away
    onChanged(field.value);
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
