import { configure } from 'mobx';
import { createRoot } from 'react-dom/client';
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { LayerStack } from './layer_stack';
import { LayersView } from './layers_view';

configure({ enforceActions: 'never' });

test('a double tap on a back button closes one page', async () => {
  const layers = new LayerStack();
  const host = document.body.appendChild(document.createElement('div'));
  host.style.cssText = 'position: relative; height: 400px';
  const root = createRoot(host);
  root.render(<LayersView layers={layers} broken={() => null} />);
  for (const name of ['first', 'second', 'third']) {
    const back = () => (
      <button type="button" onClick={() => layers.top!.close()}>
        {name}
      </button>
    );
    layers.show(back, { name, transition: 'sysDefault' });
    await expect.poll(() => layers.top!.phase).toBe('shown');
  }
  await userEvent.dblClick(host, { position: { x: 10, y: 10 } });
  expect(layers.open.map(({ name }) => name)).toEqual(['first', 'second']);
  root.unmount();
});
