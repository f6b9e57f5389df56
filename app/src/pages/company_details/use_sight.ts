import { type RefObject, useEffect, useEffectEvent } from 'react';

/** Tells whether at least half of an element is in sight, each time that changes. */
export function useSight(
  element: RefObject<HTMLElement | null>,
  onChange: (isInSight: boolean) => void,
): void {
  const tell = useEffectEvent(onChange);
  useEffect(() => {
    const sight = new IntersectionObserver((entries) => tell(entries.at(-1)!.intersectionRatio >= 0.5), {
      threshold: 0.5,
    });
    sight.observe(element.current!);
    return () => sight.disconnect();
  }, [element]);
}
