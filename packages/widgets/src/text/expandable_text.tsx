import { type ReactNode, useRef, useState } from 'react';
import css from './expandable_text.module.css';
import { useOverflow } from './use_overflow';

type ExpandableTextProps = {
  text: string;
  /** Shown until someone asks for more. */
  maxLines: number;
  className?: string;
  /** Told after each change. */
  onExpand?: (isExpanded: boolean) => void;
};

type WithIconProps = ExpandableTextProps & { upIcon: ReactNode; downIcon: ReactNode };

/** A long text cut to a few lines, with an icon below it that opens and closes it. */
export function ExpandableTextWithIcon({
  text,
  maxLines,
  className = '',
  upIcon,
  downIcon,
  onExpand,
}: WithIconProps) {
  const [isExpanded, setExpanded] = useState(false);
  const box = useRef<HTMLParagraphElement>(null);
  const isLong = useOverflow(text, box, !isExpanded);
  const toggle = () => {
    setExpanded(!isExpanded);
    onExpand?.(!isExpanded);
  };
  return (
    <div className={css.column}>
      <p
        ref={box}
        className={`${css.text} ${className}`}
        style={{ WebkitLineClamp: isExpanded ? 'none' : maxLines }}
      >
        {text}
      </p>
      {isLong && (
        <button
          type="button"
          className={css.toggle}
          aria-expanded={isExpanded}
          aria-label={isExpanded ? '收起' : '展開'}
          onClick={toggle}
        >
          {isExpanded ? upIcon : downIcon}
        </button>
      )}
    </div>
  );
}

type OneLineProps = ExpandableTextProps & {
  /** How it begins. */
  isExpand: boolean;
  /** Covers the end of the last line, in the size of the text. */
  more: string;
};

/** A text cut to a number of lines, 0 for all of them, with a "more" in its corner that opens it for good. */
export function ExpandableTextOneLine({
  text,
  maxLines,
  className = '',
  isExpand,
  more,
  onExpand,
}: OneLineProps) {
  const [isExpanded, setExpanded] = useState(isExpand || !maxLines);
  const box = useRef<HTMLParagraphElement>(null);
  const isLong = useOverflow(text, box, !isExpanded);
  const expand = () => {
    setExpanded(true);
    onExpand?.(true);
  };
  return (
    <div className={`${css.corner} ${className}`}>
      <p ref={box} className={css.clipped} style={{ maxHeight: isExpanded ? 'none' : `${maxLines}lh` }}>
        {text}
      </p>
      {isLong && !isExpanded && (
        <button type="button" className={css.more} aria-expanded={false} onClick={expand}>
          {more}
        </button>
      )}
    </div>
  );
}
