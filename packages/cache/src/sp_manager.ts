import { readJson } from '@atrio/basics';
import { logW } from '@atrio/log_wrapper';
import { memoryStore, openPreferenceStore, type PreferenceStore } from './preference_store';
import { isSealed, seal, unseal } from './secret_box';

/**
 * The stored names and their kinds. The app adds its own by declaring this interface again, so that the
 * compiler knows them. 'on' and 'off' are truth values, named after what holds while nothing is stored.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the app fills it
export interface Preferences {}

type Named<Kind> = {
  [Name in keyof Preferences]: Preferences[Name] extends Kind ? Name : never;
}[keyof Preferences];

/**
 * Small lasting settings. Reads are answered from memory and never fail; before `init` they give their
 * default, and writes are ignored. Writes are handed to the store and not waited for.
 */
export class PreferenceManager {
  private store?: PreferenceStore;
  private opening?: Promise<void>;
  private values = new Map<string, string>();
  private secrets = new Set<string>();
  private waiting: (() => void)[] = [];
  private followed = new Map<string, () => void>();
  private following = Promise.resolve();

  constructor(private openStore: () => Promise<PreferenceStore> = openPreferenceStore) {}

  init(): Promise<void> {
    return (this.opening ??= this.open());
  }

  /** Runs the task as soon as preferences can be read, before `init` is over. */
  whenReady(task: () => void): void {
    if (this.store) task();
    else this.waiting.push(task);
  }

  /** From now on these are stored sealed. Called before `init`, it also seals what an older version left. */
  keepSecret(...names: Named<'text'>[]): void {
    for (const name of names) this.secrets.add(name);
  }

  /** What other tabs of the browser store under this name holds here, too, and `tell` hears of it. */
  follow(name: keyof Preferences, tell = () => {}): void {
    const others = this.followed.get(name);
    this.followed.set(name, () => {
      others?.();
      tell();
    });
    // Whoever begins later may have missed something.
    if (this.store?.watch) void this.store.load().then((values) => this.hear(name, values.get(name)));
  }

  getBool(name: Named<'on'>, defaultValue: true): boolean;
  getBool(name: Named<'off'>, defaultValue?: false): boolean;
  getBool(name: string, defaultValue = false): boolean {
    const value = this.values.get(name);
    return value === 'true' || (value !== 'false' && defaultValue);
  }

  getString(name: Named<'text'>, defaultValue = ''): string {
    return this.values.get(name) ?? defaultValue;
  }

  getInt(name: Named<'int'>): number {
    const value = Number(this.values.get(name));
    return Number.isSafeInteger(value) ? value : 0;
  }

  getStringList(name: Named<'texts'>): string[] {
    const list = readJson(this.values.get(name) ?? '');
    return Array.isArray(list) ? list.filter((item) => typeof item === 'string') : [];
  }

  setBool(name: Named<'on' | 'off'>, value: boolean): void {
    this.write(name, String(value));
  }

  setString(name: Named<'text'>, value: string): void {
    this.write(name, value);
  }

  setInt(name: Named<'int'>, value: number): void {
    this.write(name, String(value));
  }

  setStringList(name: Named<'texts'>, value: readonly string[]): void {
    this.write(name, JSON.stringify(value));
  }

  remove(name: keyof Preferences): void {
    this.values.delete(name);
    void this.handOn((store) => store.remove(name));
  }

  /** Also what an older version left, and what another tab stores at this moment. */
  removeAllBut(kept: readonly string[]): void {
    const names = [...this.values.keys(), ...this.followed.keys()] as (keyof Preferences)[];
    for (const name of names) if (!kept.includes(name)) this.remove(name);
  }

  private async open(): Promise<void> {
    let store: PreferenceStore;
    let values = new Map<string, string>();
    try {
      store = await this.openStore();
      values = await store.load();
    } catch (error) {
      logW(`Preferences can't be read; changes are kept until the app is closed. ${error}`);
      store = memoryStore();
    }
    const inClear = [...this.secrets].filter((name) => values.has(name) && !isSealed(values.get(name)!));
    this.values = await unsealAll(values);
    this.store = store;
    store.watch?.((name, value) => this.followed.has(name) && this.hear(name, value));
    for (const name of inClear) this.write(name, values.get(name)!);
    for (const task of this.waiting.splice(0)) task();
  }

  /** One after the other: what was stored last holds. */
  private hear(name: string, stored?: string): void {
    this.following = this.following.then(() => this.adopt(name, stored));
  }

  private async adopt(name: string, stored?: string): Promise<void> {
    const value = stored && isSealed(stored) ? await unseal(stored) : stored;
    if (value === undefined) this.values.delete(name);
    else this.values.set(name, value);
    this.followed.get(name)?.();
  }

  private write(name: string, value: string): void {
    if (!this.store || !name) return;
    this.values.set(name, value);
    if (this.secrets.has(name)) void this.writeSealed(name, value);
    else void this.handOn((store) => store.set(name, value));
  }

  private async writeSealed(name: string, value: string): Promise<void> {
    const sealed = await seal(value);
    // A sign-out in the meantime must not be undone.
    if (this.values.get(name) === value) await this.handOn((store) => store.set(name, sealed));
  }

  private async handOn(change: (store: PreferenceStore) => void | Promise<void>): Promise<void> {
    try {
      if (this.store) await change(this.store);
    } catch (error) {
      logW(`A preference can't be stored. ${error}`);
    }
  }
}

/** What can't be opened counts as absent. */
async function unsealAll(values: Map<string, string>): Promise<Map<string, string>> {
  const texts = await Promise.all(
    [...values].map(async ([name, value]) => [name, isSealed(value) ? await unseal(value) : value] as const),
  );
  return new Map(texts.filter((entry): entry is [string, string] => entry[1] !== undefined));
}

export const SpManager = new PreferenceManager();
