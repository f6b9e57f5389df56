import { clock } from '@atrio/basics';
import { observable, runInAction } from 'mobx';

/** A list's answer may wait so many milliseconds for the end of a scroll before it is read. */
const longestRest = 2000;

let lastQuestion = 0;
/** The questions whose answers may still come in. */
const open = new Set<number>();

/** Whoever asks the server says so here: what is changed meanwhile holds against the answer. */
export async function asking<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  const question = ++lastQuestion;
  open.add(question);
  try {
    return await ask();
  } finally {
    clock.after(longestRest, () => open.delete(question));
  }
}

class SharedValue {
  private readonly box = observable.box<unknown>(undefined, { deep: false });
  /** The last question that was asked before it was changed here. */
  private changedAfter = 0;

  get = () => this.box.get();

  /** Somebody has changed it here. */
  set(value: unknown) {
    this.changedAfter = lastQuestion;
    this.box.set(value);
  }

  /** The server says so, unless it was asked before the change. */
  learn(value: unknown) {
    for (const question of open) if (question <= this.changedAfter) return;
    this.box.set(value);
  }

  /** For the next person. */
  forget() {
    this.changedAfter = 0;
    if (this.get() === true) this.box.set(false);
  }
}

/** What the server last said of a thing, by its kind, id and field; kept for as long as a record tells of it. */
const values = new Map<string, WeakRef<SharedValue>>();
const gone = new FinalizationRegistry<string>((key) => {
  if (!values.get(key)?.deref()) values.delete(key);
});

/** The one place of a value that several records show; without a key it is one record's own. */
export function sharedValue(key?: string): SharedValue {
  const known = key && values.get(key)?.deref();
  if (known) return known;
  const value = new SharedValue();
  if (key) {
    values.set(key, new WeakRef(value));
    gone.register(value, key);
  }
  return value;
}

/** For who signs out: nothing is liked, kept or written by them any more. */
export function forgetMarks(): void {
  runInAction(() => {
    for (const value of values.values()) value.deref()?.forget();
  });
}
