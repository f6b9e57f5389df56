import { hideKeyboard, screenHeight } from '@atrio/toolkit';
import { memo, useLayoutEffect, useRef, useState } from 'react';
import { parseAnsi } from './ansi_parser';
import type { LogEntry } from './log_entry';
import css from './log_list.module.css';

/** In pixels, as in the styles. */
const lineHeight = 24;
/** So much is drawn beyond either end of the screen. */
const ahead = 240;

const heightOf = (entries: LogEntry[]) =>
  entries.reduce((height, { lineCount }) => height + lineCount * lineHeight, 0);

/**
 * Records in their colours, of which only those near the window are drawn. It begins at its end and stays there
 * while more arrive. Who has scrolled up reads on undisturbed, also while the oldest records go.
 */
export function LogList({ entries }: { entries: LogEntry[] }) {
  const box = useRef<HTMLDivElement>(null);
  const isAtEnd = useRef(true);
  const last = useRef(entries);
  const [from, setFrom] = useState(0);
  const to = from + screenHeight() + 2 * ahead;

  const follow = ({ scrollTop, clientHeight, scrollHeight }: HTMLElement) => {
    isAtEnd.current = scrollHeight - scrollTop - clientHeight < lineHeight;
    setFrom((Math.floor(scrollTop / ahead) - 1) * ahead);
  };

  useLayoutEffect(() => {
    const scroller = box.current!;
    const gone = last.current.slice(0, Math.max(0, last.current.indexOf(entries[0])));
    last.current = entries;
    if (isAtEnd.current) scroller.scrollTop = scroller.scrollHeight;
    else scroller.scrollTop -= heightOf(gone);
    follow(scroller);
  }, [entries]);

  let [above, below] = [0, 0];
  let bottom = 0;
  const shown = entries.filter((entry) => {
    const height = heightOf([entry]);
    bottom += height;
    const isAbove = bottom <= from;
    const isBelow = bottom - height >= to;
    if (isAbove) above += height;
    if (isBelow) below += height;
    return !isAbove && !isBelow;
  });

  return (
    <div
      ref={box}
      className={css.list}
      onScroll={({ currentTarget }) => follow(currentTarget)}
      onPointerDown={hideKeyboard}
    >
      <div style={{ height: above }} />
      {shown.map((entry) => (
        <Row key={entry.id} entry={entry} />
      ))}
      <div style={{ height: below }} />
    </div>
  );
}

const Row = memo(({ entry }: { entry: LogEntry }) => (
  <div className={css.row}>
    {parseAnsi(entry.text).map(({ text, foreground, background }, index) => (
      <span key={index} style={{ color: foreground, background }}>
        {text}
      </span>
    ))}
  </div>
));
