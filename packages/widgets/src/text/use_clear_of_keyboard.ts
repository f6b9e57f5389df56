import { keyboard } from '@atrio/toolkit';
import { reaction } from 'mobx';
import { type RefObject, useEffect } from 'react';

/** Not in every browser; the others do by themselves what it is for here. */
type Row = Element & { scrollIntoViewIfNeeded?(): void };

/** Scrolls a field, with the row it is in, out from under the keyboard that came up for it. */
export function useClearOfKeyboard(field: RefObject<Element | null>): void {
  useEffect(() => {
    const show = () => {
      if (!field.current?.contains(document.activeElement)) return;
      const row: Row = field.current.closest('label') ?? field.current;
      row.scrollIntoViewIfNeeded?.();
    };
    return reaction(
      () => keyboard.isOpen,
      (isOpen) => isOpen && requestAnimationFrame(show),
    );
  }, [field]);
}
