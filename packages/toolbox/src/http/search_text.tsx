import { Fragment } from 'react';
import css from './search_text.module.css';

type SearchTextProps = { content: string; keyword?: string };

/** A text in which each occurrence of the keyword is marked. */
export const SearchText = ({ content, keyword }: SearchTextProps) =>
  keyword
    ? content.split(keyword).map((part, index) => (
        <Fragment key={index}>
          {index > 0 && <mark className={css.found}>{keyword}</mark>}
          {part}
        </Fragment>
      ))
    : content;
