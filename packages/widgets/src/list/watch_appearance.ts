// All statistics of what the user has seen stand on this: an element counts once it is in view, wholly or so much
// of it as is asked for, and nothing scrolls, so that what only flies past doesn't.
import { isAtRest, onRest } from '@atrio/toolkit';

/** How much of an element must be in view: any, most or all. Rounding may cost a hair of one that is wholly there. */
export type SeenShare = 0.01 | 0.8 | 0.99;

type Watched = { onAppear: () => void; share: SeenShare; state: 'away' | 'there' | 'seen' };

const watched = new Map<Element, Watched>();
let observer: IntersectionObserver | undefined;

/** Runs `onAppear` each time the element has come into view. */
export function watchAppearance(element: Element, onAppear: () => void, share: SeenShare = 0.99): () => void {
  observer ??= start();
  watched.set(element, { onAppear, share, state: 'away' });
  observer.observe(element);
  return () => {
    watched.delete(element);
    observer?.unobserve(element);
  };
}

function start() {
  onRest(report);
  return new IntersectionObserver(onChange, { threshold: [0.01, 0.8, 0.99] satisfies SeenShare[] });
}

function onChange(entries: IntersectionObserverEntry[]) {
  for (const { target, intersectionRatio, boundingClientRect } of entries) {
    const element = watched.get(target);
    if (!element) continue;
    const isThere = intersectionRatio >= element.share && boundingClientRect.height > 0;
    if (!isThere) element.state = 'away';
    else if (element.state === 'away') element.state = 'there';
  }
  if (isAtRest()) report();
}

function report() {
  for (const element of [...watched.values()]) {
    if (element.state !== 'there') continue;
    element.state = 'seen';
    element.onAppear();
  }
}
