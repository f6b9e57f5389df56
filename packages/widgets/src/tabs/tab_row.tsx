import { type CSSProperties, type KeyboardEvent, type ReactNode, useLayoutEffect, useRef } from 'react';
import type { TabPosition } from './tab_position';
import css from './tab_row.module.css';

export type TabRowProps = {
  /** Titles, or whatever else names a tab. */
  tabs: readonly ReactNode[];
  /** -1 while none is chosen. */
  index: number;
  /** Also for the tab that is chosen already. */
  onTap: (index: number) => void;
  /** Of the pages under the tabs: the row then follows the finger. */
  position?: TabPosition;
  className?: string;
};

type TabRowLook = {
  tabClassName: string;
  style?: CSSProperties;
  /** Moves under the chosen tab. */
  indicator?: ReactNode;
  /** The tabs share the row instead of scrolling in it. */
  isEven?: boolean;
};

/**
 * What all tab bars have in common. It says by CSS variables what to draw: each tab knows in `--on` how much of
 * the choice is its own, from 0 to 1. The chosen tab comes to the middle of the row where it can.
 */
export function TabRow(props: TabRowProps & TabRowLook) {
  const { tabs, index, onTap, position, className = '', tabClassName, style, indicator, isEven } = props;
  const row = useRef<HTMLDivElement>(null);
  const shown = useRef(index);

  useLayoutEffect(
    () =>
      position?.follow((now, isSwiped) => {
        shown.current = now;
        row.current!.removeAttribute('data-sliding');
        place(row.current!, now);
        if (isSwiped) centre(row.current!, now, 'instant');
      }),
    [position],
  );

  useLayoutEffect(() => {
    if (shown.current === index) return;
    centre(row.current!, index, 'smooth');
    if (position) return; // the pages are on their way and tell
    shown.current = index;
    row.current!.setAttribute('data-sliding', '');
    place(row.current!, index);
  }, [index, position]);

  // A tab's width changes with its text, its badge and the screen. The first call comes before the first frame,
  // once the page is laid out; to measure earlier would lay it out twice.
  useLayoutEffect(() => {
    let isPlaced = false;
    const observer = new ResizeObserver(() => {
      place(row.current!, shown.current);
      if (!isPlaced) centre(row.current!, shown.current, 'instant');
      isPlaced = true;
    });
    for (const tab of tabsOf(row.current!)) observer.observe(tab);
    return () => observer.disconnect();
  }, [tabs.length]);

  const onKeyDown = ({ key, currentTarget }: KeyboardEvent<HTMLElement>) => {
    const next = index + (key === 'ArrowRight' ? 1 : key === 'ArrowLeft' ? -1 : 0);
    if (next === index || !(next in tabs)) return;
    tabsOf(currentTarget)[next]!.focus();
    onTap(next);
  };

  return (
    <div className={`${css.bar} ${className}`} style={style}>
      <div ref={row} role="tablist" className={css.row} data-even={isEven || undefined} onKeyDown={onKeyDown}>
        {tabs.map((tab, i) => (
          <button
            key={i}
            type="button"
            role="tab"
            aria-selected={i === index}
            tabIndex={i === Math.max(index, 0) ? 0 : -1}
            className={tabClassName}
            onClick={() => onTap(i)}
          >
            {tab}
          </button>
        ))}
        {indicator && <div className={css.slot}>{indicator}</div>}
      </div>
    </div>
  );
}

const tabsOf = (row: HTMLElement) => row.querySelectorAll<HTMLElement>(':scope > [role=tab]');

/** The box of the chosen tab; between two tabs, a box between theirs. */
function boxAt(row: HTMLElement, position: number) {
  const tabs = tabsOf(row);
  const from = tabs[Math.floor(position)];
  const to = tabs[Math.ceil(position)] ?? from;
  if (!from || !to) return undefined;
  const between = (a: number, b: number) => a + (b - a) * (position % 1);
  return {
    left: between(from.offsetLeft, to.offsetLeft),
    width: between(from.offsetWidth, to.offsetWidth),
  };
}

function place(row: HTMLElement, position: number) {
  const box = boxAt(row, position);
  if (box) {
    row.style.setProperty('--left', `${box.left}px`);
    row.style.setProperty('--width', `${box.width}px`);
  }
  for (const [i, tab] of tabsOf(row).entries()) {
    tab.style.setProperty('--on', String(Math.max(0, 1 - Math.abs(position - i))));
  }
}

function centre(row: HTMLElement, position: number, behavior: ScrollBehavior) {
  const box = boxAt(row, position);
  const bar = row.parentElement!;
  if (box) bar.scrollTo({ left: row.offsetLeft + box.left + (box.width - bar.clientWidth) / 2, behavior });
}
