import { type RefObject, useEffect } from 'react';

/** Who sees the end of a list still does when the list gets lower, as over a growing input. */
export function useLastingEnd(list: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    const view = list.current!;
    let height = view.clientHeight;
    const resizing = new ResizeObserver(() => {
      if (view.scrollTop + height > view.scrollHeight - 2) view.scrollTop = view.scrollHeight;
      height = view.clientHeight;
    });
    resizing.observe(view);
    return () => resizing.disconnect();
  }, [list]);
}
