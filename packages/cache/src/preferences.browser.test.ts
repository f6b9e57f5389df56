/*
 * Checks secrets against real encryption and the browser's local storage. A new manager over the
 * same storage stands for a restart, and the raw entry is read beside it to see what was really
 * written.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { seal, unseal } from './secret_box';
import { PreferenceManager } from './sp_manager';

const stored = () => localStorage.getItem('CapacitorStorage.accessToken202309');

async function restart() {
  const preferences = new PreferenceManager();
  // The name is declared secret before init, so that init already treats the loaded value as one.
  preferences.keepSecret('accessToken202309');
  await preferences.init();
  return preferences;
}

beforeEach(() => localStorage.clear());

it('keeps a secret sealed over a restart', async () => {
  (await restart()).setString('accessToken202309', 'token-祕密');
  // Sealing is asynchronous: setString returns before anything is stored.
  await vi.waitFor(() => expect(stored()).toBeTruthy());
  expect(stored()).not.toContain('token');
  expect((await restart()).getString('accessToken202309')).toBe('token-祕密');
});

it('finds the key again after a reload', async () => {
  const sealed = await seal('0912345678');
  // The query makes it another module to the browser, with state of its own, so the key has to
  // come from somewhere that outlives the page.
  const reloaded = './secret_box.ts?reloaded'; // a second copy of the module, as a new page has it
  const again = (await import(/* @vite-ignore */ reloaded)) as typeof import('./secret_box');
  expect(again.unseal).not.toBe(unseal);
  expect(await again.unseal(sealed)).toBe('0912345678');
});

it('reads a secret that an older version left in the clear, and seals it', async () => {
  localStorage.setItem('CapacitorStorage.accessToken202309', 'old-token');
  expect((await restart()).getString('accessToken202309')).toBe('old-token');
  await vi.waitFor(() => expect(stored()).not.toContain('old-token'));
  expect((await restart()).getString('accessToken202309')).toBe('old-token');
});

it('treats a secret that cannot be opened as absent', async () => {
  localStorage.setItem('CapacitorStorage.accessToken202309', 'sealed:bm90IHNlYWxlZCB3aXRoIG91ciBrZXk=');
  expect((await restart()).getString('accessToken202309')).toBe('');
});

// A page gets no storage event for its own writes, so here the manager learns of the value through
// follow alone.
it('knows what another tab has stored under a name that it follows', async () => {
  const here = await restart();
  (await restart()).setString('accessToken202309', 'from there');
  await vi.waitFor(() => expect(stored()).toBeTruthy());
  expect(here.getString('accessToken202309')).toBe('');
  here.follow('accessToken202309');
  await vi.waitFor(() => expect(here.getString('accessToken202309')).toBe('from there'));
});
