/*
 * Checks what `watchPresence` reports for one layer while others open and close above it and a
 * stubbed document turns hidden and visible. The layers lie on the shared stack, and the answers
 * gather in `told`, so the order of the steps decides what it holds.
 */
import { configure } from 'mobx';
import { expect, it, vi } from 'vitest';
import { watchPresence } from './presence';
import { layers } from './route_manager';

configure({ enforceActions: 'never' });

it('misses a layer that a page covers or whose app is away, not one below a dialog', () => {
  const screen = Object.assign(new EventTarget(), { hidden: false });
  vi.stubGlobal('document', screen);
  const turnAway = (hidden: boolean) => {
    screen.hidden = hidden;
    screen.dispatchEvent(new Event('visibilitychange'));
  };
  const show = (options: Parameters<typeof layers.show>[1]) => {
    const layer = layers.show(() => null, options);
    layers.didEnter(layer);
    return layer;
  };
  const told: boolean[] = [];
  const stop = watchPresence(show({ transition: 'right' }), (isThere) => told.push(isThere));

  show({ kind: 'dialog' }).close();
  expect(told).toEqual([]);
  const page = show({ transition: 'right' });
  // The page already covers the layer, so the watched value stays false through both turns and
  // nothing new is told.
  turnAway(true);
  turnAway(false);
  expect(told).toEqual([false]);
  page.close();
  expect(told).toEqual([false, true]);
  turnAway(true);
  expect(told).toEqual([false, true, false]);
  stop();
  turnAway(false);
  expect(told).toHaveLength(3);
});
