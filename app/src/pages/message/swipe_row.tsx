import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import css from './swipe_row.module.css';

type SwipeRowProps = {
  /** Stands behind the row. */
  hint: string;
  /** The finger has let the row go far enough to the left. */
  onSwipe: () => void;
  children: ReactNode;
};

/** A finger that moves so many pixels sideways means the row, not the list. */
const slop = 8;
/** This share of the row's width has to be uncovered. */
const threshold = 0.25;

/** A row that can be drawn to the left and comes back by itself. */
export function SwipeRow({ hint, onSwipe, children }: SwipeRowProps) {
  const root = useRef<HTMLDivElement>(null);
  const front = useRef<HTMLDivElement>(null);
  const didSwipe = useEffectEvent(onSwipe);

  useEffect(() => {
    // A row may go while a finger still holds it.
    const [row, pane] = [root.current!, front.current!];
    const listening = new AbortController();
    let start: PointerEvent | undefined;
    let offset = 0;
    const place = (next: number) => {
      offset = next;
      pane.style.transform = next ? `translateX(${next}px)` : '';
      row.toggleAttribute('data-open', next !== 0); // stays beneath the finger, glides back
    };
    const on = <Name extends keyof HTMLElementEventMap>(
      name: Name,
      act: (event: HTMLElementEventMap[Name]) => void,
      capture = false,
    ) => row.addEventListener(name, act, { signal: listening.signal, capture });

    on('pointerdown', (event) => {
      start = event;
    });
    on('pointermove', (event) => {
      if (!start) return;
      const moved = Math.min(0, event.clientX - start.clientX);
      if (!offset && moved > -slop) return;
      row.setPointerCapture(event.pointerId);
      place(moved);
    });
    const end = (isLetGo: boolean) => {
      const isFar = -offset > row.clientWidth * threshold;
      start = undefined;
      if (isLetGo && isFar) didSwipe();
      setTimeout(() => place(0)); // after the click that ends the movement, which isn't one
    };
    on('pointerup', () => end(true));
    on('pointercancel', () => end(false));
    on('click', (event) => offset && event.stopPropagation(), true);
    return () => listening.abort();
  }, []);

  return (
    <div ref={root} className={css.row}>
      <span className={css.hint}>{hint}</span>
      <div ref={front} className={css.front}>
        {children}
      </div>
    </div>
  );
}
