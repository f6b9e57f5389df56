// Server records. One declaration gives a record its fields, the lenient reader and the writer:
//
//     export class WorkModel extends Model({
//       title: text,
//       style: from('style_cn', texts),
//       cover: from('cover_img', one(ImageModel)),
//       isCollect: shared('work', from('is_collect', flag)),
//     }) {
//       get hasCover() {
//         return this.cover.url !== '';
//       }
//     }
//
//     const work = new WorkModel(json); // never fails: what is missing or mistyped reads as empty
//     work.cover.width;                 // a number, also to the compiler
//     work.isCollect = true;            // now all records of this work say so, and what shows them follows

import { type IObservableValue, observable } from 'mobx';
import type { AnyField, Field, Kind } from './fields';
import type { JsonMap } from './json';
import { type Readers, strict, toMap } from './readers';
import { sharedValue } from './shared_values';

/** By name a field, or a function that works the value out of the whole object when it is read. */
type Fields = Record<string, AnyField | ((json: JsonMap) => unknown)>;

type Values<F extends Fields> = {
  [Name in keyof F]: F[Name] extends Field<infer T>
    ? T
    : F[Name] extends (json: JsonMap) => infer T
      ? T
      : never;
};

/** A model of which only the instances matter, such as one that holds a list of its own kind. */
export interface ModelClass<T> {
  new (json?: unknown): T;
}

/** The base class of a record with these fields, read with the `strict` or the `loose` readers. */
export function Model<F extends Fields>(fields: F, readers: Readers = strict) {
  const steps = Object.entries(fields).map(([name, field]) => planStep(name, field, readers));

  class Base {
    /** For models that share fields: `Model({ ...WorkModel.fields, rank: int })`. */
    static readonly fields = fields;

    constructor(json?: unknown) {
      const source = toMap(json);
      const target = this as JsonMap;
      for (const { name, isLive, kind, pick, read } of steps) {
        const value = pick(source);
        if (kind) share(target, name, read, value, keyOf(source, kind, name));
        else if (isLive) makeLive(target, name, observable.box(read(value), { deep: false }));
        else target[name] = read(value);
      }
    }

    /** What the server would send for this record. */
    toJson(): JsonMap {
      const json: JsonMap = {};
      for (const { name, write } of steps) write(json, (this as JsonMap)[name]);
      return json;
    }
  }
  return Base as unknown as ModelClass<Values<F> & Pick<Base, 'toJson'>> & { readonly fields: F };
}

/** Looks everything up once, so that reading a record is a plain walk over its fields. */
function planStep(name: string, field: Fields[string], readers: Readers) {
  if (typeof field === 'function') {
    const read = (json: unknown) => field(json as JsonMap);
    return { name, pick: (json: JsonMap) => json, read, write: () => {} };
  }

  const { isLive, kind, key = name, write = (value) => value } = field;
  const parents = key.split('.');
  const last = parents.pop()!;
  return {
    name,
    isLive,
    kind,
    pick: (json: JsonMap) => parents.reduce((outer, parent) => toMap(outer[parent]), json)[last],
    read: (value: unknown) => field.read(value, readers),
    write(json: JsonMap, value: unknown) {
      const holder = parents.reduce((outer, parent) => (outer[parent] ??= {}) as JsonMap, json);
      holder[last] = write(value);
    },
  };
}

type Box = Pick<IObservableValue<unknown>, 'get' | 'set'>;

function makeLive(target: object, name: string, box: Box) {
  Object.defineProperty(target, name, {
    enumerable: true,
    get: () => box.get(),
    set: (next) => box.set(next),
  });
}

/** Kept as the server sent it: one record may show as text what another counts with. */
function share(
  target: object,
  name: string,
  read: (value: unknown) => unknown,
  value: unknown,
  key?: string,
) {
  const box = sharedValue(key);
  if (value !== undefined && value !== null) box.learn(value);
  makeLive(target, name, { get: () => read(box.get()), set: (next) => box.set(next) });
}

/** Nothing for a record that doesn't say which thing it tells of. */
function keyOf(json: JsonMap, kind: Kind, name: string): string | undefined {
  const ofThing = typeof kind === 'string' ? kind : kind(json);
  return ofThing && json.id ? `${ofThing} ${json.id} ${name}` : undefined;
}
