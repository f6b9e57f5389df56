import type { ReactNode } from 'react';
import css from './fitting_text.module.css';

// A line in a place that can't grow with the text size that people have set grows as far as there is room. For
// Chinese texts, whose letters are as wide as they are high.

const lettersOf = (text: string) => ({ '--letters': text.length }) as object;

export const FittingText = ({ text }: { text: string }) => (
  <span className={css.place} style={lettersOf(text)}>
    <span className={css.line}>{text}</span>
  </span>
);

/** Around an input, for its placeholder. */
export const FittingHint = ({ text = '', children }: { text?: string; children: ReactNode }) => (
  <span className={`${css.place} ${css.field}`} style={lettersOf(text)}>
    {children}
  </span>
);
