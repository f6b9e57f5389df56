/*
 * Plays two tabs in one process with a faked lock manager that gives each name out once and leaves
 * later requests waiting.
 */
import { SpManager } from '@atrio/cache';
import { expect, it, vi } from 'vitest';
import { TabStore } from './tab_store';

const pause = (length: number) => new Promise((resolve) => setTimeout(resolve, length));

it('leaves to a tab what it has written, however busy that is', async () => {
  await SpManager.init();
  const held = new Set<string>();
  let delay = 0;
  const request = async (name: string, run: () => Promise<unknown>) => {
    await pause(delay);
    if (held.has(name)) return new Promise(() => {});
    held.add(name);
    return run();
  };
  vi.stubGlobal('navigator', { locks: { request } });
  const writing = new TabStore('ChatOutbox', () => [{ text: '我還在嗎' }]);
  await writing.takeOver(async () => {});
  await pause(20);
  // The delay is read when a lock is requested: were `write` the first to ask, the second store
  // would get the name before it and take the entries.
  delay = 50;
  writing.write();
  delay = 0;
  const take = vi.fn();
  void new TabStore('ChatOutbox', () => []).takeOver(take);
  await pause(100);
  expect(take).not.toHaveBeenCalled();
});
