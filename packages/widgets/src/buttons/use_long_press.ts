import { clock } from '@atrio/basics';
import { type MouseEvent, type PointerEvent, useRef } from 'react';

const holdTime = 500;
const tolerance = 10;

/** Handlers for an element that answers to being held down; the tap that may follow is swallowed. */
export function useLongPress(onLongPress: (element: HTMLElement) => void) {
  const press = useRef({ x: 0, y: 0, isHeld: false, cancel: () => {} });
  const cancel = () => press.current.cancel();
  return {
    onPointerDown({ clientX: x, clientY: y, currentTarget }: PointerEvent<HTMLElement>) {
      cancel();
      const hold = () => {
        press.current.isHeld = true;
        onLongPress(currentTarget);
      };
      press.current = { x, y, isHeld: false, cancel: clock.after(holdTime, hold) };
    },
    onPointerMove({ clientX, clientY }: PointerEvent) {
      const { x, y } = press.current;
      if (Math.hypot(clientX - x, clientY - y) > tolerance) cancel();
    },
    onPointerUp: cancel,
    onPointerCancel: cancel,
    onClickCapture(event: MouseEvent) {
      if (press.current.isHeld) event.stopPropagation();
    },
  };
}
