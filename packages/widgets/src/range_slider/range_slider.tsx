/*
 * Draws a two-thumb slider whose values belong to the caller: a pointer or key press leads to a
 * new pair, which goes out through `onChanged` and moves the thumbs once it returns as `values`.
 * Pointer events are handled on the whole slider, in the order take, follow, let go, while two
 * range inputs serve the keys. Both ways end in `report`. The measured track width turns pixels
 * into values and also places the tooltips.
 */
import { type PointerEvent, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import css from './range_slider.module.css';
import {
  type CustomRangeValues,
  type CustomThumb,
  getFactorFromValue,
  moveThumb,
  placeTooltips,
  thumbAt,
} from './range_slider_rules';

type CustomRangeSliderProps = {
  min: number;
  max: number;
  values: CustomRangeValues;
  /** Gets every new pair that the user picks; the thumbs move once it comes back as `values`. */
  onChanged: (values: CustomRangeValues) => void;
  tooltipTextFormatterCallback?: (value: number) => string;
  /** What stands on the thumbs, 20 by 20 pixels; by default a white disc with a coloured ring. */
  startThumbIcon?: ReactNode;
  endThumbIcon?: ReactNode;
};

/**
 * Where the finger came down, in client coordinates, and whether it has been found to move
 * sideways.
 */
type Press = { x: number; y: number; isFollowing: boolean };

/**
 * Picks a part of a range with two thumbs, each under its tooltip. The colours come from
 * --slider-active and --slider-inactive where they are set.
 */
export function CustomRangeSlider({
  min,
  max,
  values,
  onChanged,
  tooltipTextFormatterCallback = String,
  startThumbIcon,
  endThumbIcon,
}: CustomRangeSliderProps) {
  const track = useRef<HTMLDivElement>(null);
  const [width, setWidth] = useState(0);
  // Kept after the finger is gone: the thumb moved last lies on top and wins when both are equally
  // near.
  const [activeThumb, setActiveThumb] = useState<CustomThumb>();
  // A ref, so that a move sees `isFollowing` at once and changing it draws nothing.
  const press = useRef<Press>(undefined);
  const [isPressed, setIsPressed] = useState(false);
  const isDisabled = min === max;

  // The observer also reports once when it starts, which replaces the initial width of 0.
  useLayoutEffect(() => {
    const observer = new ResizeObserver(([entry]) => setWidth(entry.contentRect.width));
    observer.observe(track.current!);
    return () => observer.disconnect();
  }, []);

  // Skips a pair equal to the current one, as when the finger goes on while its thumb is held at a
  // limit.
  const report = (next: CustomRangeValues) => {
    if (next.start !== values.start || next.end !== values.end) onChanged(next);
  };

  // Counts from the track's start, which is its right edge in right-to-left text. The result may
  // be negative or beyond the width; `moveThumb` limits it.
  const positionOf = ({ clientX }: PointerEvent) => {
    const { left, right } = track.current!.getBoundingClientRect();
    const isInversed = getComputedStyle(track.current!).direction === 'rtl';
    return isInversed ? right - clientX : clientX - left;
  };

  // Capturing the pointer keeps its events coming when the finger leaves the slider, and losing
  // the capture is what ends the press.
  const take = (event: PointerEvent) => {
    if (!event.isPrimary || isDisabled) return;
    event.currentTarget.setPointerCapture(event.pointerId);
    press.current = { x: event.clientX, y: event.clientY, isFollowing: false };
    setActiveThumb(thumbAt({ min, max, width }, values, positionOf(event), activeThumb));
    setIsPressed(true);
  };

  const follow = (event: PointerEvent) => {
    const from = press.current;
    if (!from || !event.isPrimary || !activeThumb) return;
    // A finger that sets off up or down scrolls what the slider stands in.
    from.isFollowing ||= Math.abs(event.clientX - from.x) > Math.abs(event.clientY - from.y);
    // A finger that never set off sideways still moves the thumb when lifted. If the browser takes
    // the gesture for scrolling, no pointerup comes and the values stay.
    const isTap = event.type === 'pointerup';
    if (from.isFollowing || isTap)
      report(moveThumb({ min, max, width }, values, activeThumb, positionOf(event)));
  };

  const letGo = () => {
    press.current = undefined;
    setIsPressed(false);
  };

  // Called as a plain function: as a component defined in here it would be mounted anew on each
  // render, and its input would lose the focus.
  const thumb = (name: CustomThumb, icon: ReactNode) => (
    <>
      <input
        type="range"
        className={css.control}
        data-thumb={name}
        min={min}
        max={max}
        value={values[name]}
        disabled={isDisabled}
        aria-label={name === 'start' ? '最小值' : '最大值'}
        aria-valuetext={`the ${name} value is ${values[name]}`}
        onChange={({ target }) => {
          const next = { ...values, [name]: Number(target.value) };
          // Keys may bring the thumbs together, closer than a finger can, but not past each other:
          // with both at 300, a step of the start to 301 is refused and the input gets 300 back.
          if (next.start <= next.end) report(next);
          else target.value = String(values[name]);
        }}
      />
      <span
        className={css.thumb}
        style={{ insetInlineStart: `${getFactorFromValue({ min, max }, values[name]) * 100}%` }}
        data-top={name === (activeThumb ?? 'end') || undefined}
        data-pressed={(isPressed && name === activeThumb) || undefined}
      >
        {icon ?? <i className={css.disc} />}
      </span>
    </>
  );

  const start = getFactorFromValue({ min, max }, values.start);
  const end = getFactorFromValue({ min, max }, values.end);
  return (
    <div
      className={css.slider}
      data-disabled={isDisabled || undefined}
      onPointerDown={take}
      onPointerMove={follow}
      onPointerUp={follow}
      onLostPointerCapture={letGo}
    >
      <div ref={track} className={css.track}>
        <i className={css.selected} style={{ insetInline: `${start * 100}% ${(1 - end) * 100}%` }} />
        {thumb('start', startThumbIcon)}
        {thumb('end', endThumbIcon)}
        <Tooltips
          trackWidth={width}
          centres={[start * width, end * width]}
          texts={[tooltipTextFormatterCallback(values.start), tooltipTextFormatterCallback(values.end)]}
        />
      </div>
    </div>
  );
}

type TooltipsProps = { trackWidth: number; centres: [number, number]; texts: [string, string] };

function Tooltips({ trackWidth, centres, texts }: TooltipsProps) {
  const start = useRef<HTMLSpanElement>(null);
  const end = useRef<HTMLSpanElement>(null);

  // Runs after each render, as new texts change the widths, and before the browser paints, so the
  // tooltips aren't seen in their old places.
  useLayoutEffect(() => {
    const [first, second] = [start.current!, end.current!];
    const places = placeTooltips(trackWidth, centres, [first.offsetWidth, second.offsetWidth]);
    first.style.insetInlineStart = `${places[0]}px`;
    second.style.insetInlineStart = `${places[1]}px`;
  });

  return (
    <>
      <span ref={start} className={css.tooltip} aria-hidden>
        {texts[0]}
      </span>
      <span ref={end} className={css.tooltip} aria-hidden>
        {texts[1]}
      </span>
    </>
  );
}
