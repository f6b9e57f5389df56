import { type IObservableValue, observable, runInAction } from 'mobx';

/** What the server last said of a thing, by its kind, id and field; kept for as long as a record tells of it. */
const values = new Map<string, WeakRef<IObservableValue<unknown>>>();
const gone = new FinalizationRegistry<string>((key) => {
  if (!values.get(key)?.deref()) values.delete(key);
});

/** The one place of a value that several records show. */
export function sharedValue(key: string): IObservableValue<unknown> {
  const known = values.get(key)?.deref();
  if (known) return known;
  const value = observable.box<unknown>(undefined, { deep: false });
  values.set(key, new WeakRef(value));
  gone.register(value, key);
  return value;
}

/** For who signs out: nothing is liked, kept or written by them any more. */
export function forgetMarks(): void {
  const marks = [...values.values()].map((value) => value.deref()).filter((value) => value?.get() === true);
  runInAction(() => marks.forEach((mark) => void mark!.set(false)));
}
