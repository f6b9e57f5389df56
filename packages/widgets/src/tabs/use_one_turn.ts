import { type RefObject, useEffect } from 'react';
import { type Axis, pageAt } from './scroll_axis';

/**
 * However fast a finger is, it turns one page: while it is down, the pager can come to rest only at the page it
 * draws from and at those beside it. With `share`, a slow finger turns the page after this share of it; the
 * browser alone wants half.
 */
export function useOneTurn(pager: RefObject<HTMLElement | null>, axis: Axis, share?: number): void {
  useEffect(() => watch(pager.current!, axis, share), [pager, axis, share]);
}

function watch(pager: HTMLElement, axis: Axis, share?: number): () => void {
  /** The page from which a finger draws; others may come in front of it meanwhile. */
  let start: Element | undefined;
  let goals: readonly Element[] = [];

  const aimAt = (...places: number[]) => {
    const pages = places.flatMap((place) => pager.children[place] ?? []);
    if (pages.length === goals.length && pages.every((page, i) => page === goals[i])) return;
    for (const page of goals) page.removeAttribute('data-goal');
    for (const page of pages) page.setAttribute('data-goal', '');
    goals = pages;
    pager.toggleAttribute('data-aims', pages.length > 0);
  };
  const begin = ({ target }: TouchEvent) => {
    start = pager.children[Math.round(pageAt(pager, axis))];
    // There also when it has left the page meanwhile.
    for (const end of ['touchend', 'touchcancel']) target!.addEventListener(end, forget, { once: true });
  };
  const forget = () => {
    start = undefined;
  };
  const move = () => {
    if (!start?.isConnected) return;
    const from = [...pager.children].indexOf(start);
    if (share === undefined) return aimAt(from - 1, from, from + 1);
    const way = pageAt(pager, axis) - from;
    aimAt(from + (Math.abs(way) > share ? Math.sign(way) : 0));
  };

  const listening = new AbortController();
  const options = { passive: true, signal: listening.signal };
  pager.addEventListener('touchstart', begin, options);
  pager.addEventListener('scroll', move, options);
  pager.addEventListener('scrollend', () => aimAt(), options);
  return () => listening.abort();
}
