import { type RefObject, useEffect } from 'react';
import { type Axis, pageAt } from './scroll_axis';

/**
 * Lets a slow finger turn the page after this share of it; the browser alone wants half. While the finger is
 * down, the page that it would turn to is the only one at which the pager can come to rest.
 */
export function useLightTurn(pager: RefObject<HTMLElement | null>, axis: Axis, share?: number): void {
  useEffect(() => (share ? watch(pager.current!, axis, share) : undefined), [pager, axis, share]);
}

function watch(pager: HTMLElement, axis: Axis, share: number): () => void {
  /** The page from which a finger draws. */
  let start: number | undefined;
  let goal: Element | undefined;

  const aimAt = (page?: Element) => {
    if (page === goal) return;
    goal?.removeAttribute('data-goal');
    goal = page;
    goal?.setAttribute('data-goal', '');
    pager.toggleAttribute('data-aims', goal !== undefined);
  };
  const begin = () => {
    start = Math.round(pageAt(pager, axis));
  };
  const move = () => {
    if (start === undefined) return;
    const way = pageAt(pager, axis) - start;
    aimAt(pager.children[start + (Math.abs(way) > share ? Math.sign(way) : 0)]);
  };
  const end = () => {
    start = undefined;
  };

  const listening = new AbortController();
  const options = { passive: true, signal: listening.signal };
  pager.addEventListener('touchstart', begin, options);
  pager.addEventListener('scroll', move, options);
  pager.addEventListener('touchend', end, options);
  pager.addEventListener('scrollend', () => aimAt(), options);
  return () => listening.abort();
}
