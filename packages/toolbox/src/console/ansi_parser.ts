import { ESC } from '@atrio/log_wrapper';

/** A run of text in one pair of colours; without one it has that of what surrounds it. */
type Span = { text: string; foreground?: string; background?: string };

/** The colours of the log's levels, by their numbers in the terminal palette. */
const colors: Record<number, string> = {
  12: '#4fc3f7',
  35: '#f06292',
  196: '#e57373',
  208: '#ffb74d',
  244: '#bdbdbd',
  250: '#fff',
};

/** A whole sequence, or one that the text ends in. Whatever else begins like one stays in the text. */
const sequence = new RegExp(`${ESC}(?:\\[([\\d;]*)m|(?:\\[[\\d;]*)?$)`);

/** Turns the colour codes of a text into spans. Each text starts in the colours of what surrounds it. */
export function parseAnsi(text: string): Span[] {
  const [first, ...rest] = text.split(sequence);
  const spans: Span[] = [{ text: first }];
  for (let index = 0; index < rest.length; index += 2) {
    const { foreground, background } = spans.at(-1)!;
    spans.push({ foreground, background, ...readCodes(rest[index]), text: rest[index + 1] });
  }
  return spans.filter((span) => span.text);
}

/** What a sequence changes. Of the palette only the levels' colours are known. */
function readCodes(codes = ''): Partial<Span> {
  const [kind, , color] = codes.split(';').map(Number);
  const isComplete = color !== undefined;
  switch (kind) {
    case 0:
      return { foreground: undefined, background: undefined };
    case 38:
      return isComplete ? { foreground: colors[color] } : {};
    case 39:
      return { foreground: undefined };
    case 48:
      return isComplete ? { background: colors[color] } : {};
    case 49:
      return { background: undefined };
    default:
      return {};
  }
}
