import { limitText } from '@atrio/basics';
import { type SyntheticEvent, useState } from 'react';

type Field = HTMLInputElement | HTMLTextAreaElement;

type FormattedText = {
  value: string;
  onChanged: (text: string) => void;
  onBlur?: () => void;
  /** What a new text becomes before anyone sees it, e.g. its digits only. */
  inputFormatter?: (text: string) => string;
  /** Counted after the formatter: a browser would cut a number that is pasted with its spaces. */
  maxLength?: number;
};

/**
 * For a native text field whose text keeps a form. While an input method composes a character, the field shows
 * what is typed, and its owner hears what the formatter makes of it.
 */
export function useFormattedText({
  value,
  onChanged,
  onBlur,
  inputFormatter,
  maxLength = Infinity,
}: FormattedText) {
  /** What stands in the field, where that isn't its text. */
  const [unheard, setUnheard] = useState<string>();
  const format = (text: string) => limitText(value, inputFormatter?.(text) ?? text, maxLength);
  const take = (field: Field) => {
    const typed = field.value;
    const text = format(typed);
    const shown = inputFormatter ? withEnd(text, typed, unheard) : text;
    if (shown !== typed) {
      const behindCaret = typed.length - field.selectionEnd!;
      field.value = shown; // what was refused changes no state, so nothing would draw it away
      const caret = Math.max(0, shown.length - behindCaret);
      // What the browser fills in elsewhere must not take the focus, as this would in Safari.
      if (field === document.activeElement) field.setSelectionRange(caret, caret);
    }
    setUnheard(shown === text ? undefined : shown);
    onChanged(text);
  };
  return {
    value: value && unheard !== undefined ? unheard : value, // an owner that empties the field means it
    onChange: ({ target, nativeEvent }: { target: Field; nativeEvent: Event }) => {
      if (!(nativeEvent as InputEvent).isComposing) return take(target);
      setUnheard(target.value);
      onChanged(format(target.value));
    },
    onCompositionEnd: ({ currentTarget }: SyntheticEvent<Field>) => take(currentTarget),
    onBlur: () => {
      setUnheard(undefined);
      onBlur?.();
    },
  };
}

/**
 * What ends a number, such as a point that it can't have or the dash of "28-30", stays in sight until the field is left.
 * What is typed behind it is refused there, where it would join the digits before it. Behind a comma digits stay in sight,
 * too: they may become a thousand.
 */
function withEnd(text: string, typed: string, before = ''): string {
  const ends = /^(?:[.．。~～–\s-]|[,，][\d０-９]{0,2})/;
  const endOf = (shown: string) => ends.exec(shown.slice(text.length))?.[0].replace(/[．。]/, '.');
  const end = endOf(typed);
  const isRefused = end && (typed.length === text.length + 1 || endOf(before));
  return isRefused ? text + end : text;
}
