import { renderTagsCountWithMaxLines, renderWidth } from '@atrio/basics';
import { sp, textScale, u } from '@atrio/toolkit';
import type { ReactNode } from 'react';
import css from './tags.module.css';

/** All sizes are in design units. */
type TagsProps = {
  tags: readonly string[];
  /** Shows the leading tags that fit into so many lines; all of them when absent. */
  maxLines?: number;
  /** Room for a line. */
  maxWidth?: number;
  fontSize?: number;
  /** At either side of a tag's text. */
  tagPadding?: number;
  /** Between the tags of a line, and between the lines. */
  spacing?: number;
  runSpacing?: number;
  /** What `itemBuilder` puts beside a text. */
  iconWidth?: number;
  /** What a tag shows; its text when absent. */
  itemBuilder?: (tag: string, index: number) => ReactNode;
  /** Makes the tags buttons. */
  onTap?: (tag: string, index: number) => void;
  isSelected?: (tag: string, index: number) => boolean;
  /** The look of a tag; one that is selected also matches `[aria-pressed='true']`. */
  className?: string;
};

/** Words in wrapping lines. */
export function Tags({
  tags,
  maxLines,
  maxWidth = 686,
  fontSize = 28,
  tagPadding = 32,
  spacing = 16,
  runSpacing = spacing,
  iconWidth = 0,
  itemBuilder = (tag) => tag,
  onTap,
  isSelected,
  className = '',
}: TagsProps) {
  const count = maxLines
    ? renderTagsCountWithMaxLines(
        tags.map((tag) => renderWidth(tag, fontSize * textScale())),
        { maxLines, maxWidth, spacing, tagPadding: 2 * tagPadding + iconWidth },
      )
    : tags.length;
  if (!count) return null;

  const look = { fontSize: sp(fontSize), paddingInline: u(tagPadding) };
  return (
    <div className={css.lines} style={{ gap: `${u(runSpacing)} ${u(spacing)}` }}>
      {tags.slice(0, count).map((tag, i) => {
        const key = `${i} ${tag}`;
        const content = <span className={css.text}>{itemBuilder(tag, i)}</span>;
        return onTap ? (
          <button
            key={key}
            type="button"
            className={`${css.tag} ${className}`}
            style={look}
            aria-pressed={isSelected?.(tag, i)}
            onClick={() => onTap(tag, i)}
          >
            {content}
          </button>
        ) : (
          <span key={key} className={`${css.tag} ${className}`} style={look}>
            {content}
          </span>
        );
      })}
    </div>
  );
}
