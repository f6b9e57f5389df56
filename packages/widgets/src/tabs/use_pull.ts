import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { Axis } from './scroll_axis';

/** `distance`: pixels beyond the end, or below 0 beyond the start. Told once more when the finger lets go. */
export type OnPull = (distance: number, isLetGo: boolean) => void;

/** What is pulled follows the finger at half its pace. */
const resistance = 0.5;

/** Pixels within which a finger counts as resting. */
const tremble = 8;

/**
 * Lets a row, list or pager be pulled beyond its ends, and tells how far. It springs back by itself; what lies
 * behind it comes into view meanwhile.
 */
export function usePull(scroller: RefObject<HTMLElement | null>, axis: Axis, onPull?: OnPull): void {
  const tell = useEffectEvent((distance: number, isLetGo: boolean) => onPull?.(distance, isLetGo));
  const isOn = onPull !== undefined;
  useEffect(() => (isOn ? watchPull(scroller.current!, axis, tell) : undefined), [scroller, axis, isOn]);
}

function watchPull(scroller: HTMLElement, axis: Axis, tell: OnPull): () => void {
  /** Where the finger was when the end was reached; none for one that moves across. */
  let from: { x: number; y: number; isAlong?: boolean } | undefined;
  let distance = 0;

  const show = (next: number, isLetGo: boolean) => {
    if (next === distance && !isLetGo) return;
    distance = next;
    const shift = `${isLetGo ? 0 : -next}px`;
    scroller.style.transition = isLetGo ? 'translate 0.3s ease-out' : 'none';
    scroller.style.translate = axis === 'x' ? shift : `0 ${shift}`;
    tell(next, isLetGo);
  };

  const begin = ({ touches, target }: TouchEvent) => {
    const [{ clientX: x, clientY: y }] = touches as unknown as [Touch];
    const isAlone = touches.length === 1 && mayScroll(scroller, axis, target as Element);
    from = isAlone ? { x, y } : undefined;
  };

  const move = (event: TouchEvent) => {
    if (!from || event.touches.length > 1) return;
    const { clientX: x, clientY: y } = event.touches[0]!;
    const moved = { x: from.x - x, y: from.y - y };
    if (from.isAlong === undefined) {
      if (Math.hypot(moved.x, moved.y) < tremble) return;
      from.isAlong = Math.abs(moved[axis]) > Math.abs(moved[axis === 'x' ? 'y' : 'x']);
    }
    if (!from.isAlong) return;
    const { isAtStart, isAtEnd } = endsOf(scroller, axis);
    const isBeyond = moved[axis] > 0 ? isAtEnd : isAtStart;
    if (!isBeyond && !distance) {
      from = { x, y, isAlong: true };
      return;
    }
    if (event.cancelable) event.preventDefault(); // else the way back would scroll as well
    show(isBeyond ? moved[axis] * resistance : 0, false);
  };

  const end = ({ touches }: TouchEvent) => {
    if (touches.length) return;
    from = undefined;
    if (distance) show(distance, true);
    distance = 0;
  };

  const listening = new AbortController();
  const { signal } = listening;
  scroller.addEventListener('touchstart', begin, { passive: true, signal });
  scroller.addEventListener('touchmove', move, { passive: false, signal });
  scroller.addEventListener('touchend', end, { signal });
  scroller.addEventListener('touchcancel', end, { signal });
  return () => listening.abort();
}

/** A finger on what keeps it for itself, such as a zoomed picture, doesn't move what is around that. */
function mayScroll(scroller: HTMLElement, axis: Axis, target: Element): boolean {
  const free = ['auto', 'manipulation', `pan-${axis}`];
  for (let place = target; place !== scroller; place = place.parentElement!) {
    const { touchAction } = getComputedStyle(place);
    if (!free.some((word) => touchAction.includes(word))) return false;
  }
  return true;
}

function endsOf(scroller: HTMLElement, axis: Axis) {
  const { scrollLeft, scrollTop, scrollWidth, scrollHeight, clientWidth, clientHeight } = scroller;
  const [offset, last] =
    axis === 'x' ? [scrollLeft, scrollWidth - clientWidth] : [scrollTop, scrollHeight - clientHeight];
  return { isAtStart: offset < 2, isAtEnd: offset > last - 2 }; // all of them are rounded
}
