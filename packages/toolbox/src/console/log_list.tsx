import { hideKeyboard, screenHeight } from '@atrio/toolkit';
import { memo, useLayoutEffect, useRef, useState } from 'react';
import { parseAnsi } from './ansi_parser';
import type { LogEntry } from './log_entry';
import css from './log_list.module.css';

/** In pixels, as in the styles. */
const lineHeight = 24;
/** So much is drawn beyond either end of the screen. */
const ahead = 240;

/**
 * Records in their colours, of which only those near the window are drawn. It begins at its end and stays there
 * while more arrive, unless somebody has scrolled up to read.
 */
export function LogList({ entries }: { entries: LogEntry[] }) {
  const box = useRef<HTMLDivElement>(null);
  const isAtEnd = useRef(true);
  const [from, setFrom] = useState(0);
  const to = from + screenHeight() + 2 * ahead;

  const follow = () => {
    const { scrollTop, clientHeight, scrollHeight } = box.current!;
    isAtEnd.current = scrollHeight - scrollTop - clientHeight < lineHeight;
    setFrom((Math.floor(scrollTop / ahead) - 1) * ahead);
  };

  useLayoutEffect(() => {
    if (!isAtEnd.current) return;
    box.current!.scrollTop = box.current!.scrollHeight;
    follow();
  }, [entries]);

  let [above, below] = [0, 0];
  let bottom = 0;
  const shown = entries.filter(({ lineCount }) => {
    const height = lineCount * lineHeight;
    bottom += height;
    const isAbove = bottom <= from;
    const isBelow = bottom - height >= to;
    if (isAbove) above += height;
    if (isBelow) below += height;
    return !isAbove && !isBelow;
  });

  // Not one tall box: the browser keeps the row in place that is being read when the oldest ones go.
  return (
    <div ref={box} className={css.list} onScroll={follow} onPointerDown={hideKeyboard}>
      <div style={{ height: above }} />
      {shown.map((entry) => (
        <Row key={entry.id} entry={entry} />
      ))}
      <div style={{ height: below }} />
    </div>
  );
}

const Row = memo(({ entry }: { entry: LogEntry }) => (
  <p className={css.row}>
    {parseAnsi(entry.text).map(({ text, foreground, background }, index) => (
      <span key={index} style={{ color: foreground, background }}>
        {text}
      </span>
    ))}
  </p>
));
