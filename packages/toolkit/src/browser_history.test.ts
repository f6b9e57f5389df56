/*
 * Runs `BrowserHistory` on a real `LayerStack` with stubbed browser globals: the test keeps the
 * `popstate` listener and calls it itself, while `traverseTo` rejects as a broken-off step does.
 */
import { configure } from 'mobx';
import { expect, test, vi } from 'vitest';
import { BrowserHistory } from './browser_history';
import { LayerStack } from './layer_stack';

configure({ enforceActions: 'never' });

test('a way back that the browser breaks off for the back key leaves that key its work', async () => {
  let press = (_event: { state: unknown; hasUAVisualTransition?: boolean }) => {};
  let run: unknown;
  const breakOff = () => Promise.reject(new Error('aborted'));
  const traverseTo = vi.fn(() => ({ committed: breakOff(), finished: breakOff() }));
  vi.stubGlobal('addEventListener', (name: string, listener: typeof press) => {
    if (name === 'popstate') press = listener;
  });
  vi.stubGlobal('navigation', { currentEntry: { index: 3 }, entries: () => [{}, {}, {}, {}], traverseTo });
  // Keeps the `run` that `begin` writes; an event with another one would count as depth -1.
  vi.stubGlobal('history', { replaceState: (state: { run: unknown }) => (run = state.run), pushState() {} });

  const layers = new LayerStack();
  new BrowserHistory(layers);
  const [first, , last] = [0, 1, 2].map(() => layers.show(() => null));
  // The history follows after a delay of 1 ms. Closing before that would leave it at depth 2 from
  // the start, with no step back to break off.
  await new Promise((resolve) => setTimeout(resolve, 10));
  last.close();
  await vi.waitFor(() => expect(traverseTo).toHaveBeenCalled());
  press({ state: { run, depth: 2 }, hasUAVisualTransition: true });
  await vi.waitFor(() => expect(layers.open).toEqual([first]));
  expect(layers.mounted).toEqual([first, last]); // only the one closed in the app is still seen leaving
});
