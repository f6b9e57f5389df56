/*
 * Checks the manager over stores in memory. It is given a function that opens its store, so two
 * managers sharing one store play an app before and after a restart, and a rejected promise plays
 * storage that is blocked. The last two tests deal with secrets, whose writing takes time.
 */
import { describe, expect, it, vi } from 'vitest';
import { memoryStore } from './preference_store';
import { PreferenceManager } from './sp_manager';

describe('preferences', () => {
  it('answer with defaults and ignore writes until they are open', async () => {
    const preferences = new PreferenceManager(async () => memoryStore());
    preferences.setBool('Decoration', true);
    expect(preferences.getBool('Decoration')).toBe(false);
    expect(preferences.getBool('ShowGuidePage', true)).toBe(true);

    await preferences.init();
    // The early write was dropped, not put off: opening the store doesn't bring it back.
    expect(preferences.getBool('Decoration')).toBe(false);
  });

  it('keep each kind over a restart', async () => {
    const store = memoryStore();
    const before = new PreferenceManager(async () => store);
    await before.init();
    before.setBool('ShowGuidePage', false);
    before.setInt('Env', 3);
    before.setString('Env_Cookie', '台北=1');
    // The comma inside an entry shows that a list isn't simply joined and split at commas.
    before.setStringList('PopupOnce', ['7', 'a,b']);
    before.setString('proxyPort', '8888');
    before.remove('proxyPort');

    const after = new PreferenceManager(async () => store);
    await after.init();
    expect(after.getBool('ShowGuidePage', true)).toBe(false);
    expect(after.getInt('Env')).toBe(3);
    expect(after.getString('Env_Cookie')).toBe('台北=1');
    expect(after.getStringList('PopupOnce')).toEqual(['7', 'a,b']);
    expect(after.getString('proxyPort', 'none')).toBe('none');
  });

  it('forget also what nobody knows any more, but for what is named', async () => {
    const store = memoryStore();
    for (const name of ['Env', 'OfAnOlderVersion']) void store.set(name, '3');
    const preferences = new PreferenceManager(async () => store);
    await preferences.init();
    // Written past the manager after it has loaded, so it can't know this name until it follows
    // it; then the name is removed with the rest.
    void store.set('ChatDrafts', 'from another tab');
    preferences.follow('ChatDrafts');
    preferences.removeAllBut(['Env']);
    expect([...(await store.load()).keys()]).toEqual(['Env']);
  });

  it('give the default for what another kind or a fault left in the store', async () => {
    const store = memoryStore();
    // The text is no number, no list and no boolean, so each getter has to fall back. The default
    // true for the last one tells a fallback from a plain false.
    for (const name of ['Env', 'PopupOnce', 'ShowTabMask']) void store.set(name, '{oops');
    const preferences = new PreferenceManager(async () => store);
    await preferences.init();
    expect(preferences.getInt('Env')).toBe(0);
    expect(preferences.getStringList('PopupOnce')).toEqual([]);
    expect(preferences.getBool('ShowTabMask', true)).toBe(true);
  });

  it('work in memory when the store refuses', async () => {
    const preferences = new PreferenceManager(() => Promise.reject(new Error('blocked')));
    // Must resolve although opening failed; afterwards values are kept for as long as the manager
    // lives.
    await preferences.init();
    preferences.setInt('Env', 2);
    expect(preferences.getInt('Env')).toBe(2);
  });

  it('do not bring back a secret that was removed while it was being sealed', async () => {
    const store = memoryStore();
    const preferences = new PreferenceManager(async () => store);
    preferences.keepSecret('accessToken202309');
    await preferences.init();
    preferences.setString('accessToken202309', 'first');
    // Waiting for the first secret shows that sealing works here, and gives the removal something
    // to delete.
    await vi.waitFor(async () => expect((await store.load()).size).toBe(1));

    preferences.setString('accessToken202309', 'second');
    // Follows in the same turn, while the second value is still being sealed.
    preferences.remove('accessToken202309');
    // Gives a late write time to arrive; checked at once, the store could look empty too early.
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect((await store.load()).size).toBe(0);
  });

  it('keep secrets until the app is closed where nothing can be encrypted', async () => {
    // Leaves out crypto.subtle, without which nothing can be encrypted. The function is bound
    // because it refuses to run on any object but the real crypto.
    vi.stubGlobal('crypto', { getRandomValues: crypto.getRandomValues.bind(crypto) });
    const store = memoryStore();
    const restart = async () => {
      // Loads the modules afresh, so nothing they held in memory survives, just as when the app is
      // closed.
      vi.resetModules();
      const preferences = new (await import('./sp_manager')).PreferenceManager(async () => store);
      preferences.keepSecret('accessToken202309');
      await preferences.init();
      return preferences;
    };
    const preferences = await restart();
    preferences.setString('accessToken202309', 'my-token');
    await vi.waitFor(async () => expect((await store.load()).size).toBe(1));
    expect([...(await store.load()).values()].join()).not.toContain('my-token');
    expect(preferences.getString('accessToken202309')).toBe('my-token');
    // Something was stored, but it can't be opened after the restart and counts as absent.
    expect((await restart()).getString('accessToken202309')).toBe('');
    vi.unstubAllGlobals();
  });
});
