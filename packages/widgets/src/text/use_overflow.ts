import { type RefObject, useLayoutEffect, useState } from 'react';

/** Whether a text is longer than the lines it is cut to. While it isn't cut, the last answer holds. */
export function useOverflow(text: string, box: RefObject<HTMLElement | null>, isCut: boolean): boolean {
  const [isOverflowing, setOverflowing] = useState(false);

  useLayoutEffect(() => {
    if (!isCut) return;
    const element = box.current!;
    const measure = () => setOverflowing(element.scrollHeight > element.clientHeight + 1);
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(element);
    return () => observer.disconnect();
  }, [text, box, isCut]); // another text may overflow in a box of the same size

  return isOverflowing;
}
