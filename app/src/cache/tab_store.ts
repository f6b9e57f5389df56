import { random, readJson } from '@atrio/basics';
import { SpManager } from '@atrio/cache';
import { type JsonMap, loose, toList, toMap } from '@atrio/network';

const tabOf = (entry: JsonMap) => loose.text(entry.tab);

/**
 * One setting in which all tabs of a browser remember something. Each stores its own entries, and takes over what
 * others leave when they are closed.
 */
export class TabStore {
  private readonly tab = random.id();
  /** Tabs whose entries are this one's by now. */
  private readonly mine = new Set([this.tab]);
  /** They, and tabs whose end is waited for. */
  private readonly watched = new Set([this.tab]);
  /** As long as it holds its name, others leave its entries alone. */
  private holding?: Promise<void>;

  constructor(
    private readonly name: 'ChatOutbox' | 'BoardPhotos',
    /** What this tab has to remember now. */
    private readonly own: () => JsonMap[],
  ) {}

  private read(): JsonMap[] {
    return toList(readJson(SpManager.getString(this.name))).map(toMap);
  }

  write(): void {
    const own = this.own().map((entry) => ({ ...entry, tab: this.tab }));
    if (own.length) this.holding ??= hold(this.tab);
    const all = [...this.read().filter((entry) => !this.mine.has(tabOf(entry))), ...own];
    if (all.length) SpManager.setString(this.name, JSON.stringify(all));
    else SpManager.remove(this.name);
  }

  /** `take` makes this tab's own what others have left, and leave from now on. */
  async takeOver(take: (left: JsonMap[]) => Promise<void>): Promise<void> {
    // Before there is anything to take: a tab that is busy when it writes would get its own name last.
    this.holding ??= hold(this.tab);
    const watch = async (tab: string) => {
      if (this.watched.has(tab)) return;
      this.watched.add(tab);
      await hold(tab);
      await take(this.read().filter((entry) => tabOf(entry) === tab));
      this.mine.add(tab);
      this.write();
    };
    const watchAll = () => Promise.all(this.read().map(tabOf).map(watch));
    SpManager.follow(this.name, () => void watchAll());
    await watchAll();
  }
}

/** Settles when no other tab holds this name; from then on this one does, as long as it is open. */
const hold = (tab: string) =>
  new Promise<void>((settle) => {
    const forEver = () => new Promise(() => settle());
    // A page without https has no locks.
    void (globalThis.navigator?.locks?.request(`tab_${tab}`, forEver) ?? forEver());
  });
