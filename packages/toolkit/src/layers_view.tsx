import { clock } from '@atrio/basics';
import { autorun } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ReactNode, Suspense, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useFocus } from './focus';
import type { Layer } from './layer';
import { LayerBoundary } from './layer_boundary';
import type { LayerStack } from './layer_stack';
import css from './layers_view.module.css';
import { LayerContext } from './page_scope';
import { rested } from './rest';
import { swallowTaps, TapShield } from './tap_shield';
import { playTransition } from './transitions';

type LayersViewProps = {
  layers: LayerStack;
  /** Shown in place of a page that could not be opened or broke; a tap on it tries again. */
  broken: (retry: () => void) => ReactNode;
};

/** Draws the pages, dialogs and sheets that lie on the screen, and moves them in and out. */
export const LayersView = observer(({ layers, broken }: LayersViewProps) => {
  const { mounted, top, usable } = layers;
  // A page that hides all below it needs no more: to make a long list inert takes longer than to open a page.
  const isReachable = (layer: Layer) => usable.includes(layer) || top?.isOpaque;
  useEffect(() => nameWindow(layers), [layers]);
  return (
    <>
      {mounted.map((layer) => (
        <LayerView
          key={layer.id}
          layer={layer}
          layers={layers}
          broken={broken}
          isCovered={layers.isCovered(layer)}
          isInert={!isReachable(layer)}
          isInFront={layer === usable[0]}
        />
      ))}
      <TapShield />
    </>
  );
});

/** The browser's window, tab and history tell which page is open. */
function nameWindow(layers: LayerStack) {
  const appName = document.title;
  return autorun(() => {
    const title = layers.open.findLast(({ kind }) => kind === 'page')?.title;
    document.title = title ? `${title} · ${appName}` : appName;
  });
}

/** How a button is read out, or whatever else has a label. */
const nameOf = (element: Element | null) =>
  element?.ariaLabel ||
  (element?.matches('button') && (element.textContent || element.querySelector('img')?.alt)) ||
  '';

type LayerViewProps = LayersViewProps & {
  layer: Layer;
  isCovered: boolean;
  isInert: boolean;
  /** The lowest layer that can be used: another one may lie over a part of it. */
  isInFront: boolean;
};

const LayerView = observer(({ layer, layers, broken, isCovered, isInert, isInFront }: LayerViewProps) => {
  const root = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const opener = useRef(document.activeElement);
  const isPage = layer.kind === 'page';
  const isLeaving = layer.phase === 'leaving';
  const isDue = useTurn(isCovered);

  useLayoutEffect(swallowTaps, [isLeaving]);

  useLayoutEffect(() => {
    const element = content.current!;
    if (!isPage) layer.title ||= element.querySelector('h1, h2, h3')?.textContent ?? '';
    if (layer.kind === 'sheet') layer.title ||= nameOf(opener.current);
    // The heading of a popup can be a picture.
    if (layer.kind === 'dialog')
      layer.title ||= element.querySelector<HTMLImageElement>('[alt]:not([alt=""])')?.alt ?? '';
    return autorun(() => {
      if (!layer.title) return;
      element.setAttribute('aria-label', layer.title);
      if (document.activeElement === root.current) element.focus({ preventScroll: true });
    });
  }, [layer, isPage]);
  // A page is read out by its name as it takes the focus: until its code is there, what is around it has it.
  useFocus(content, isInFront, () => (isPage && !layer.title ? root : content).current);

  useEffect(() => {
    if (layer.phase === 'shown') return; // it was there before anything was drawn
    const direction = isLeaving ? 'out' : 'in';
    const moves = [playTransition(content.current!, layer.transition, direction, isPage)];
    if (!isPage) moves.push(playTransition(root.current!.firstElementChild!, 'fade', direction));
    void Promise.all(moves).then(() => (isLeaving ? layers.didLeave(layer) : layers.didEnter(layer)));
  }, [layer, layers, isLeaving, isPage]);

  return (
    <div
      ref={root}
      className={css.layer}
      data-covered={isCovered || undefined}
      data-modal={layer.isModal}
      data-name={layer.name}
      inert={isInert}
      tabIndex={-1}
    >
      {!isPage && (
        // biome-ignore lint/a11y: the back key closes the layer as well
        <div
          className={css.barrier}
          style={{ backgroundColor: layer.barrierColor }}
          onClick={() => layer.isDismissible && layer.close()}
        />
      )}
      <div
        ref={content}
        className={css[layer.kind]}
        data-opaque={layer.isOpaque || undefined}
        {...(isPage ? { role: 'group' } : { role: 'dialog', 'aria-modal': layer.isModal })}
        tabIndex={-1}
      >
        <LayerContext value={layer}>
          <LayerBoundary broken={broken}>
            <Suspense>{isDue && layer.render()}</Suspense>
          </LayerBoundary>
        </LayerContext>
      </div>
    </div>
  );
});

/** So many milliseconds the page above has for itself, as many again while it loads, and until nothing moves. */
const patience = 2000;

/** Something that is on its way can be seen. */
const isLoading = () =>
  [...document.querySelectorAll('[aria-busy=true]')].some((place) => {
    const { top, height } = place.getBoundingClientRect();
    return height > 0 && top < innerHeight;
  });

/** A page that lay beneath another one before anything was drawn is drawn later, or when somebody goes back to it. */
function useTurn(isCovered: boolean): boolean {
  const [isDue, setDue] = useState(!isCovered);
  useEffect(() => {
    if (isDue) return;
    if (!isCovered) return setDue(true);
    return clock.every(patience, () => {
      if (!isLoading()) void rested(patience).then(() => setDue(true));
    });
  }, [isDue, isCovered]);
  return isDue || !isCovered;
}
