import { clamp } from '@atrio/basics';
import { type CSSProperties, useId, useLayoutEffect, useRef, useState } from 'react';
import css from './wheel_picker.module.css';

export type Wheel = {
  items: readonly string[];
  /** Where the wheel stands; later changes turn it there. */
  index: number;
  /** Called for every item that comes under the line, also while the wheel still turns. */
  onChanged: (index: number) => void;
  /** What the wheel chooses, for screen readers. */
  label: string;
  /** Its share of the width. */
  flex?: number;
};

/** One or more wheels side by side, filling the height they are given; the text size is the caller's. */
export function WheelPicker({ wheels }: { wheels: readonly Wheel[] }) {
  return (
    <div className={css.picker}>
      {wheels.map((wheel) => (
        <WheelView key={wheel.label} {...wheel} />
      ))}
    </div>
  );
}

function WheelView({ items, index, onChanged, label, flex = 1 }: Wheel) {
  const list = useRef<HTMLDivElement>(null);
  const id = useId();
  const [current, setCurrent] = useState(index);
  const itemHeight = () => list.current!.firstElementChild?.clientHeight ?? 1;
  const turnTo = (item: number, behavior: ScrollBehavior) =>
    list.current!.scrollTo({ top: item * itemHeight(), behavior });

  useLayoutEffect(() => {
    if (index !== current || !list.current!.scrollTop) turnTo(index, 'instant');
  }, [index]);

  const didScroll = () => {
    if (!list.current) return; // its sheet has closed while it still turned
    const next = clamp(Math.round(list.current.scrollTop / itemHeight()), 0, items.length - 1);
    if (next === current || next < 0) return;
    setCurrent(next);
    onChanged(next);
  };

  return (
    <div
      ref={list}
      className={css.wheel}
      style={{ flex, '--letters': Math.max(0, ...items.map(({ length }) => length)) } as CSSProperties}
      role="listbox"
      aria-label={label}
      aria-activedescendant={`${id}-${current}`}
      tabIndex={0}
      onScroll={didScroll}
    >
      {items.map((item, i) => (
        // biome-ignore lint/a11y: the wheel itself takes the keys
        <div
          key={item}
          id={`${id}-${i}`}
          role="option"
          aria-selected={i === current}
          onClick={() => turnTo(i, 'smooth')}
        >
          <span>{item}</span>
        </div>
      ))}
    </div>
  );
}
