import { useEffect, useRef } from 'react';
import { contentController } from './content_controller';

/** While the component is there, the back key calls this instead of closing the panel. */
export function useCloseOnBack(close: () => void) {
  const newest = useRef(close);
  newest.current = close;
  useEffect(() => contentController.closeOnBack(() => newest.current()), []);
}
