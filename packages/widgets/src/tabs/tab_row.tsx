import { afterFrame } from '@atrio/toolkit';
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
  const boxes = useRef<Boxes>({ tabs: [], left: 0, width: 0 });
  const shown = useRef(index);

  useLayoutEffect(
    () =>
      position?.follow((now, isSwiped) => {
        shown.current = now;
        row.current!.removeAttribute('data-sliding');
        place(row.current!, boxes.current, now);
        if (isSwiped) centre(row.current!, boxes.current, now, 'instant');
      }),
    [position],
  );

  useLayoutEffect(() => {
    if (shown.current === index) return;
    const come = () => centre(row.current!, boxes.current, index, 'smooth');
    // The pages are on their way, and tell. To scroll now would make the browser lay out the frame twice.
    if (position) return afterFrame(come);
    shown.current = index;
    row.current!.setAttribute('data-sliding', '');
    place(row.current!, boxes.current, index);
    come();
  }, [index, position]);

  // A tab's width changes with its text, its badge and the screen. The first call comes before the first frame.
  useLayoutEffect(() => {
    let isPlaced = false;
    const observer = new ResizeObserver(() => {
      boxes.current = measure(row.current!);
      place(row.current!, boxes.current, shown.current);
      if (!isPlaced) centre(row.current!, boxes.current, shown.current, 'instant');
      isPlaced = true;
    });
    for (const box of [row.current!.parentElement!, ...tabsOf(row.current!)]) observer.observe(box);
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

/** Where the tabs stand in the row, and the row in the bar, which is so wide. */
type Boxes = { tabs: { left: number; width: number }[]; left: number; width: number };

/** Done only when the page has just been laid out: at any other time it would have to be, for this alone. */
const measure = (row: HTMLElement): Boxes => ({
  tabs: Array.from(tabsOf(row), ({ offsetLeft, offsetWidth }) => ({ left: offsetLeft, width: offsetWidth })),
  left: row.offsetLeft,
  width: row.parentElement!.clientWidth,
});

/** The box of the chosen tab; between two tabs, a box between theirs. */
function boxAt({ tabs }: Boxes, position: number) {
  const from = tabs[Math.floor(position)];
  const to = tabs[Math.ceil(position)] ?? from;
  if (!from || !to) return undefined;
  const between = (a: number, b: number) => a + (b - a) * (position % 1);
  return { left: between(from.left, to.left), width: between(from.width, to.width) };
}

/** Variables reach all that is inside their element: each is set where it is needed, and only when it changes. */
function place(row: HTMLElement, boxes: Boxes, position: number) {
  const box = boxAt(boxes, position);
  const slot = row.querySelector<HTMLElement>(`:scope > .${css.slot}`);
  if (box && slot) {
    slot.style.setProperty('--middle', `${box.left + box.width / 2}px`);
    slot.style.setProperty('--tab-width', `${box.width}px`);
  }
  for (const [i, { style }] of tabsOf(row).entries()) {
    const on = String(Math.max(0, 1 - Math.abs(position - i)));
    if (style.getPropertyValue('--on') !== on) style.setProperty('--on', on);
  }
}

function centre(row: HTMLElement, boxes: Boxes, position: number, behavior: ScrollBehavior) {
  const box = boxAt(boxes, position);
  if (box) {
    const left = boxes.left + box.left + (box.width - boxes.width) / 2;
    row.parentElement!.scrollTo({ left, behavior });
  }
}
