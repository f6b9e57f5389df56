import { type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { keyboard } from './keyboard';
import { useLayer } from './page_scope';

/**
 * What comes to the front takes the focus, unless something in it has it already. Who comes back to it finds the
 * focus where it was; only a field doesn't bring up the on-screen keyboard again. `begin` says what takes it in a
 * place where nothing had it.
 */
export function useFocus(
  place: RefObject<HTMLElement | null>,
  isInFront: boolean,
  begin = () => place.current,
) {
  const goBack = useRef<() => void>(undefined);
  useLayoutEffect(() => {
    const element = place.current;
    if (!isInFront || !element) return;
    const hasFocus = () => element.contains(document.activeElement);
    if (!hasFocus()) goBack.current?.();
    if (!hasFocus()) begin()?.focus({ preventScroll: true });
    return () => {
      goBack.current = !keyboard.isOpen && hasFocus() ? wayBack() : undefined;
    };
  }, [place, isInFront]);
}

/** To what has the focus now. Who tapped it finds no frame around it for having typed somewhere else. */
function wayBack() {
  const element = document.activeElement as HTMLElement | null;
  const focusVisible = element?.matches(':focus-visible');
  return () => element?.focus({ preventScroll: true, focusVisible });
}

type Cover = {
  /** What is open; another menu in the same place takes the focus anew. */
  shows: unknown;
  /** A selector: what can still be used beside it. */
  free?: string;
  /** It lies over all of its page, not only over what stands beside it. */
  isWhole?: boolean;
  /** What the back key does first, before it leaves the page. */
  close?: () => void;
};

/** For what lies over a part of its page while it `shows` something: what is beneath can't be read or reached. */
export function useCover(view: RefObject<HTMLElement | null>, { shows, free, isWhole, close }: Cover) {
  useLayoutEffect(() => {
    const element = view.current;
    if (shows === undefined || !element) return;
    const goBack = wayBack();
    const place = isWhole && element.closest<HTMLElement>('[data-modal]');
    const shut = shutBeside(element, free, place || undefined);
    if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
    return () => {
      for (const one of shut) one.inert = false;
      const isFocusLost =
        document.activeElement === document.body || element.contains(document.activeElement);
      if (isFocusLost) goBack();
    };
  }, [view, shows, free, isWhole]);

  const layer = useLayer();
  const mayLeave = useEffectEvent(() => {
    const isSeen = isInSight(view.current);
    close?.();
    // On another tab, or scrolled away: the key was meant for what is seen.
    return !isSeen;
  });
  const isClosable = shows !== undefined && close !== undefined;
  useLayoutEffect(() => {
    if (!isClosable || !layer) return;
    const guard = () => mayLeave();
    layer.guards.push(guard);
    return () => void layer.guards.splice(layer.guards.indexOf(guard), 1);
  }, [layer, isClosable]);
}

function isInSight(element: Element | null): boolean {
  if (!element?.checkVisibility({ visibilityProperty: true })) return false;
  const { top, bottom, left, right } = element.getBoundingClientRect();
  return bottom > 0 && top < innerHeight && right > 0 && left < innerWidth;
}

function shutBeside(element: Element, free = ':not(*)', parent = element.parentElement!): HTMLElement[] {
  return ([...parent.children] as HTMLElement[]).flatMap((one) => {
    if (one === element || one.inert || one.matches(free)) return [];
    if (one.contains(element) || one.querySelector(free)) return shutBeside(element, free, one);
    one.inert = true;
    return [one];
  });
}
