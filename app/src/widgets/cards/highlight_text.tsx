import css from './highlight_text.module.css';

/** A title of up to two lines with the searched word marked. */
export function HighlightText({ text, keyword }: { text: string; keyword: string }) {
  return (
    <p className={`${css.text} line2`}>
      {splitAtKeyword(text, keyword).map((part, index) =>
        index % 2 ? <mark key={index}>{part}</mark> : part,
      )}
    </p>
  );
}

/** The text cut at each occurrence of the keyword: every second part is one. */
export function splitAtKeyword(text: string, keyword: string): string[] {
  const literal = keyword.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  return literal ? text.split(new RegExp(`(${literal})`, 'gi')) : [text];
}
