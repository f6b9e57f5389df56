/*
 * Offers one interface over three places for preferences: the phone's plugin, the browser's local
 * storage, or a map in memory where there is no window. Values are plain strings throughout. A
 * caller loads everything once, then writes or removes single names.
 */
import { Capacitor } from '@capacitor/core';

/** Where preferences outlive the app. */
export interface PreferenceStore {
  load(): Promise<Map<string, string>>;
  set(name: string, value: string): void | Promise<void>;
  remove(name: string): void | Promise<void>;
  /** Tells what others who share the store do to it: other tabs of the browser. */
  watch?(tell: (name: string, value?: string) => void): void;
}

export async function openPreferenceStore(): Promise<PreferenceStore> {
  // Asked first, because a native app has a window too and would otherwise end up with the
  // browser's storage.
  if (Capacitor.isNativePlatform()) return phoneStore();
  return typeof window === 'undefined' ? memoryStore() : browserStore(window.localStorage);
}

export function memoryStore(): PreferenceStore {
  const values = new Map<string, string>();
  return {
    // A copy: what the caller does to its map leaves the store as it was.
    load: async () => new Map(values),
    set: (name, value) => void values.set(name, value),
    remove: (name) => void values.delete(name),
  };
}

async function phoneStore(): Promise<PreferenceStore> {
  const { Preferences } = await import('@capacitor/preferences');
  return {
    async load() {
      const { keys } = await Preferences.keys();
      const read = async (key: string) => [key, (await Preferences.get({ key })).value ?? ''] as const;
      return new Map(await Promise.all(keys.map(read)));
    },
    set: (key, value) => Preferences.set({ key, value }),
    remove: (key) => Preferences.remove({ key }),
  };
}

/** Uses the names of the phone's plugin, but reads them at once: start-up waits for this. */
function browserStore(storage: Storage): PreferenceStore {
  const prefix = 'CapacitorStorage.';
  return {
    async load() {
      // Names without the prefix belong to other code on the same origin and are left out.
      const names = Object.keys(storage).filter((name) => name.startsWith(prefix));
      return new Map(names.map((name) => [name.slice(prefix.length), storage.getItem(name) ?? '']));
    },
    set: (name, value) => storage.setItem(prefix + name, value),
    remove: (name) => storage.removeItem(prefix + name),
    watch: (tell) =>
      addEventListener('storage', ({ storageArea, key, newValue }) => {
        // Session storage sends this event too. A removed name has the new value null, which is
        // passed on as undefined.
        if (storageArea === storage && key?.startsWith(prefix))
          tell(key.slice(prefix.length), newValue ?? undefined);
      }),
  };
}
