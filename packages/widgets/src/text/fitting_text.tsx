import css from './fitting_text.module.css';

/**
 * One line in a place that can't grow with the text size that people have set: the line grows as far as there is
 * room. For Chinese texts, whose letters are as wide as they are high.
 */
export const FittingText = ({ text }: { text: string }) => (
  <span className={css.place} style={{ '--letters': text.length } as object}>
    <span className={css.line}>{text}</span>
  </span>
);
