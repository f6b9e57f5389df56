import { swallowTap } from '@atrio/widgets';
import { type PointerEvent, useRef } from 'react';

type Drag = {
  /** The finger's way since the last call, in pixels; told once it has left the place it came down on. */
  onMove: (way: { x: number; y: number }) => void;
  onEnd: () => void;
};

/** A finger that moves less than this taps. */
const tolerance = 6;

/** Handlers for an element that follows the finger. Its style wants `touch-action: none`. */
export function useDrag({ onMove, onEnd }: Drag) {
  const last = useRef<{ x: number; y: number; isDrag: boolean }>(undefined);

  const end = ({ pointerType }: PointerEvent) => {
    const hasMoved = last.current?.isDrag;
    last.current = undefined;
    if (!hasMoved) return;
    if (pointerType === 'mouse') swallowTap(); // it clicks when it is let go
    onEnd();
  };

  return {
    onPointerDown({ isPrimary, clientX: x, clientY: y, target, pointerId }: PointerEvent) {
      if (!isPrimary) return;
      last.current = { x, y, isDrag: false };
      // A mouse may leave it with its first step; fingers hold what they come down on anyway.
      (target as Element).setPointerCapture(pointerId);
    },
    onPointerMove({ isPrimary, clientX: x, clientY: y }: PointerEvent) {
      const from = last.current;
      if (!from || !isPrimary) return;
      const way = { x: x - from.x, y: y - from.y };
      if (!from.isDrag && Math.hypot(way.x, way.y) < tolerance) return;
      last.current = { x, y, isDrag: true };
      onMove(way);
    },
    onPointerUp: end,
    onPointerCancel: end,
  };
}
