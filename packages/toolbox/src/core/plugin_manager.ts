import { SpManager } from '@atrio/cache';
import type { Pluggable } from './pluggable';

/** The tools there are, their order in the menu, and how many messages each has had since it was last opened. */
export class PluginManager {
  private readonly plugins = new Map<string, Pluggable>();
  private readonly counters = new Map<string, number>();

  registerAll(plugins: readonly Pluggable[]): void {
    for (const plugin of plugins) {
      this.plugins.set(plugin.name, plugin);
      plugin.listen?.(() => this.counters.set(plugin.name, this.count(plugin) + 1));
    }
  }

  /** As the tester has put them; tools that are new since then come last. */
  get inMenuOrder(): Pluggable[] {
    const names = new Set([...SpManager.getStringList('PluginStoreKey'), ...this.plugins.keys()]);
    return [...names].flatMap((name) => this.plugins.get(name) ?? []);
  }

  storePlugins(plugins: readonly Pluggable[]): void {
    SpManager.setStringList(
      'PluginStoreKey',
      plugins.map(({ name }) => name),
    );
  }

  count = ({ name }: Pluggable): number => this.counters.get(name) ?? 0;

  resetCounter = ({ name }: Pluggable): void => void this.counters.delete(name);
}

export const pluginManager = new PluginManager();
