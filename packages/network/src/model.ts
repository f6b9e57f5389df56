// Server records. One declaration gives a record its fields, the lenient reader and the writer:
//
//     export class OldWorkModel extends Model({
//       title: text,
//       style: from('style_cn', texts),
//       cover: from('cover_img', one(ImageModel)),
//       isCollect: live(from('is_collect', flag)),
//     }) {
//       get hasCover() {
//         return this.cover.url !== '';
//       }
//     }
//
//     const work = new OldWorkModel(json); // never fails: what is missing or mistyped reads as empty
//     work.cover.width;                 // a number, also to the compiler

import { observable } from 'mobx';
import type { AnyField, Field } from './fields';
import type { JsonMap } from './json';
import { type Readers, strict, toMap } from './readers';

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
    /** For models that share fields: `Model({ ...OldWorkModel.fields, rank: int })`. */
    static readonly fields = fields;

    constructor(json?: unknown) {
      const source = toMap(json);
      const target = this as JsonMap;
      for (const { name, isLive, read } of steps) {
        if (isLive) makeLive(target, name, read(source));
        else target[name] = read(source);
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
  if (typeof field === 'function') return { name, read: field, write: () => {} };

  const { isLive, key = name, write = (value) => value } = field;
  const parents = key.split('.');
  const last = parents.pop()!;
  return {
    name,
    isLive,
    read: (json: JsonMap) =>
      field.read(parents.reduce((outer, parent) => toMap(outer[parent]), json)[last], readers),
    write(json: JsonMap, value: unknown) {
      const holder = parents.reduce((outer, parent) => (outer[parent] ??= {}) as JsonMap, json);
      holder[last] = write(value);
    },
  };
}

function makeLive(target: object, name: string, value: unknown) {
  const box = observable.box(value, { deep: false });
  Object.defineProperty(target, name, {
    enumerable: true,
    get: () => box.get(),
    set: (next) => box.set(next),
  });
}
