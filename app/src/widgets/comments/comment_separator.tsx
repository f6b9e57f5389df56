import css from './comment_separator.module.css';

/** The line between two comments. */
export const CommentSeparator = () => <hr className={css.line} aria-hidden />;
