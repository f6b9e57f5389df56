// All statistics of what the user has seen stand on this: an element counts once it is wholly in view and
// nothing scrolls, so that what only flies past doesn't.
import { isAtRest, onRest } from '@atrio/toolkit';

type Watched = { onAppear: () => void; state: 'away' | 'whole' | 'seen' };

/** Rounding may cost a hair of an element that is wholly there. */
const whole = 0.99;

const watched = new Map<Element, Watched>();
let observer: IntersectionObserver | undefined;

/** Runs `onAppear` each time the element has come wholly into view. */
export function watchAppearance(element: Element, onAppear: () => void): () => void {
  observer ??= start();
  watched.set(element, { onAppear, state: 'away' });
  observer.observe(element);
  return () => {
    watched.delete(element);
    observer?.unobserve(element);
  };
}

function start() {
  onRest(report);
  return new IntersectionObserver(onChange, { threshold: whole });
}

function onChange(entries: IntersectionObserverEntry[]) {
  for (const { target, intersectionRatio, boundingClientRect } of entries) {
    const element = watched.get(target);
    if (!element) continue;
    const isWhole = intersectionRatio >= whole && boundingClientRect.height > 0;
    if (!isWhole) element.state = 'away';
    else if (element.state === 'away') element.state = 'whole';
  }
  if (isAtRest()) report();
}

function report() {
  for (const element of [...watched.values()]) {
    if (element.state !== 'whole') continue;
    element.state = 'seen';
    element.onAppear();
  }
}
