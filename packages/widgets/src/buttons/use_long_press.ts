import { clock } from '@atrio/basics';
import { type PointerEvent, useRef } from 'react';

const holdTime = 500;
const tolerance = 10;

/** Handlers for an element that answers to being held down; lifting the finger then taps nothing. */
export function useLongPress(onLongPress: (element: HTMLElement) => void) {
  const press = useRef({ x: 0, y: 0, cancel: () => {} });
  const cancel = () => press.current.cancel();
  return {
    onPointerDown({ clientX: x, clientY: y, currentTarget }: PointerEvent<HTMLElement>) {
      cancel();
      const hold = () => {
        swallowTap();
        onLongPress(currentTarget);
      };
      press.current = { x, y, cancel: clock.after(holdTime, hold) };
    },
    onPointerMove({ clientX, clientY }: PointerEvent) {
      const { x, y } = press.current;
      if (Math.hypot(clientX - x, clientY - y) > tolerance) cancel();
    },
    onPointerUp: cancel,
    onPointerCancel: cancel,
  };
}

/** Once a finger is held down: its tap may land on what has just opened under it. Not every browser sends one. */
export function swallowTap() {
  const swallow = (event: Event) => event.stopPropagation();
  const once = { capture: true, once: true };
  addEventListener('click', swallow, once);
  addEventListener('pointerdown', () => removeEventListener('click', swallow, once), once);
}
