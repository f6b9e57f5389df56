import { type SyntheticEvent, useState } from 'react';

type Field = HTMLInputElement | HTMLTextAreaElement;

type FormattedText = {
  value: string;
  onChanged: (text: string) => void;
  /** What a new text becomes before anyone sees it, e.g. its digits only. */
  inputFormatter?: (text: string) => string;
};

/**
 * For a native text field whose text keeps a form. While an input method composes a character, the field shows
 * what is typed, and its owner hears what the formatter makes of it.
 */
export function useFormattedText({ value, onChanged, inputFormatter = (text) => text }: FormattedText) {
  const [composed, setComposed] = useState<string>();
  const take = (field: Field) => {
    setComposed(undefined);
    field.value = inputFormatter(field.value); // what was refused changes no state, so nothing would draw it away
    onChanged(field.value);
  };
  return {
    value: value && composed !== undefined ? composed : value, // an owner that empties the field means it
    onChange: ({ target, nativeEvent }: { target: Field; nativeEvent: Event }) => {
      if (!(nativeEvent as InputEvent).isComposing) return take(target);
      setComposed(target.value);
      onChanged(inputFormatter(target.value));
    },
    onCompositionEnd: ({ currentTarget }: SyntheticEvent<Field>) => take(currentTarget),
  };
}
