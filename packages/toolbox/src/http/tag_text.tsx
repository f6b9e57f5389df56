/*
 * Puts a bold tag before a text and marks the search in that text; the tag itself isn't searched.
 */
import { SearchText } from './search_text';
import css from './tag_text.module.css';

type TagTextProps = { tag: string; content: string; search?: string };

export const TagText = ({ tag, content, search }: TagTextProps) => (
  <p className={css.text}>
    <b>{tag}: </b>
    <SearchText content={content} keyword={search} />
  </p>
);
