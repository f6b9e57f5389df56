/*
 * Draws a fresh `LayerStack` with `LayersView` in a real browser, then opens and closes layers on
 * the stack and checks what the user meets: taps, names and focus. Phases move on only as the view
 * reports back, so the tests poll for them before the next step.
 */
import { configure } from 'mobx';
import { createRoot } from 'react-dom/client';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import type { LayerOptions } from './layer';
import { LayerStack } from './layer_stack';
import { LayersView } from './layers_view';

// `show` and the setting of `late.title` change observables outside an action, which MobX would
// otherwise warn about.
configure({ enforceActions: 'never' });

test.each<[string, LayerOptions]>([
  ['back button closes one page', { transition: 'sysDefault' }],
  ['choice in a sheet leaves the page below alone', { kind: 'sheet', transition: 'bottom' }],
])('a double tap on a %s', async (_, options) => {
  const layers = new LayerStack();
  const host = document.body.appendChild(document.createElement('div'));
  host.style.cssText = 'position: relative; height: 400px';
  const root = createRoot(host);
  root.render(<LayersView layers={layers} broken={() => null} />);
  // Each layer draws this same button, and it closes whatever is on top: a second tap that got
  // through would take one more layer.
  const button = () => (
    <button type="button" style={{ height: 400 }} onClick={() => layers.top!.close()}>
      close
    </button>
  );
  // Two plain pages and then the case's own layer make three; after the double tap two must be
  // left, not one.
  for (const each of [{}, {}, options]) {
    layers.show(button, each);
    await expect.poll(() => layers.top!.phase).toBe('shown');
  }
  await expect.poll(() => host.querySelector(':scope > i')).toBeNull(); // nothing settles any more
  await userEvent.dblClick(host, { position: { x: 10, y: 10 } });
  expect(layers.open).toHaveLength(2);
  root.unmount();
});

test.each([
  ['sheet', 'its heading', <h2>分享到</h2>, '分享到'],
  ['sheet', 'what opened it', <p>LINE</p>, '更多'],
  ['dialog', 'its first picture', <img alt="三秒算報價" />, '三秒算報價'],
] as const)('a %s is named by %s', async (kind, _, content, name) => {
  const layers = new LayerStack();
  const host = document.body.appendChild(document.createElement('div'));
  const root = createRoot(host);
  root.render(<LayersView layers={layers} broken={() => null} />);
  const share = () => layers.show(() => content, { kind });
  // The button has no text, only its picture's `alt`. That is the name by which the click finds
  // it, and the one expected for the sheet whose content has no heading.
  layers.show(() => (
    <button type="button" onClick={share}>
      <img alt="更多" />
    </button>
  ));
  await userEvent.click(page.getByRole('button', { name: '更多' }));
  await expect.element(page.getByRole('dialog', { name })).toBeVisible();
  root.unmount();
});

test('a page whose name comes late takes the focus by that name', async () => {
  const layers = new LayerStack();
  const host = document.body.appendChild(document.createElement('div'));
  const root = createRoot(host);
  const heard: (string | null)[] = [];
  // `focusin` bubbles, so the host hears of focus anywhere inside it; targets without a role are
  // left out.
  host.addEventListener('focusin', ({ target }) => {
    const { role, ariaLabel } = target as HTMLElement;
    if (role) heard.push(ariaLabel);
  });
  root.render(<LayersView layers={layers} broken={() => null} />);
  const known = layers.show(() => null, { title: '首頁' });
  await expect.poll(() => heard).toEqual(['首頁']);
  const late = layers.show(() => null);
  await expect.poll(() => known.phase).toBe('shown');
  await expect.poll(() => late.phase).toBe('shown');
  late.title = '搜索';
  // The whole list is compared: had the second page taken the focus while still unnamed, an extra
  // entry would stand between the two.
  await expect.poll(() => heard).toEqual(['首頁', '搜索']);
  root.unmount();
});

// The last value tells whether the button matches `:focus-visible` at the end: not after a tap,
// but after Tab and Enter.
test.each([
  ['tap', () => userEvent.click(page.getByRole('button', { name: '搜索' })), false],
  ['key', () => userEvent.keyboard('{Tab}{Enter}'), true],
])(
  'who opened a page with a %s and typed there comes back to a button that looks as before',
  async (_, open, isFramed) => {
    const layers = new LayerStack();
    const host = document.body.appendChild(document.createElement('div'));
    const root = createRoot(host);
    root.render(<LayersView layers={layers} broken={() => null} />);
    const search = () => layers.show(() => <input />);
    layers.show(() => (
      <button type="button" onClick={search}>
        搜索
      </button>
    ));
    await expect.poll(() => layers.top?.phase).toBe('shown');
    await open();
    // A text field matches `:focus-visible` however it got the focus, and a button focused from it
    // by script can take that over; the tap case would then end with a frame.
    await userEvent.type(page.getByRole('textbox'), 'a');
    layers.top!.close();
    await expect.poll(() => document.activeElement?.localName).toBe('button');
    expect(document.activeElement!.matches(':focus-visible')).toBe(isFramed);
    root.unmount();
  },
);
