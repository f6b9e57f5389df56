import { useEffect, useRef } from 'react';
import { contentController } from './content_controller';

/** While there is something to close, the back key calls this instead of closing the panel. */
export function useCloseOnBack(close: (() => void) | undefined) {
  const newest = useRef(close);
  newest.current = close;
  const isOpen = close !== undefined;
  useEffect(() => (isOpen ? contentController.closeOnBack(() => newest.current?.()) : undefined), [isOpen]);
}
