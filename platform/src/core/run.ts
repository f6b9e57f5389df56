import type { World } from '../world';

/** One life of the platform: from its start, or the last reset, to the next. */
export interface Run {
  readonly world: World;
  readonly signingKey: string;
  now(): number;
  /** Starts anew: the next call meets a fresh world that has forgotten this one. */
  restart(): void;
  /** Remembers what the outside services know; platforms that stand side by side share them. */
  readonly outside: Run;
  /** Tells whoever runs the platform something, such as a one-time code. */
  say(line: string): void;
}

/**
 * What an area remembers during a run. An area declares its own memory beside its endpoints:
 * `const drafts = perRun(() => new Map<string, Draft>())`, then `drafts(call.run).get(id)`.
 */
export function perRun<T>(create: (run: Run) => T): (run: Run) => T {
  const memories = new WeakMap<Run, { value: T }>();
  return (run) => {
    let memory = memories.get(run);
    if (!memory) memories.set(run, (memory = { value: create(run) }));
    return memory.value;
  };
}
