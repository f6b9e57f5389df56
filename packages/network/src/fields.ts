// The kinds of fields that a Model is declared with.

import { isJsonMap, type JsonMap } from './json';
import type { ModelClass } from './model';
import { type Readers, toList, toMap } from './readers';

/** How one field is read from its JSON value, and written back where that isn't the value itself. */
export interface Field<T> {
  read(value: unknown, readers: Readers): T;
  write?(value: T): unknown;
  /** The JSON key where it isn't the field's name. */
  key?: string;
  isLive?: boolean;
  /** Of the thing whose value it is, where that belongs to no single record. */
  kind?: Kind;
}

/** What a record tells of, in the platform's word. */
export type Kind = string | ((json: JsonMap) => string);

interface Writable {
  toJson(): JsonMap;
}

// biome-ignore lint/suspicious/noExplicitAny: in a declaration each field has a type of its own
export type AnyField = Field<any>;

/** A field of one plain value; `flag.or(true)` says what a missing one reads as. */
interface PlainField<T> extends Field<T> {
  or(missing: T): Field<T>;
}

function plain<T>(read: (readers: Readers, value: unknown, missing?: T) => T): PlainField<T> {
  const or = (missing?: T): Field<T> => ({ read: (value, readers) => read(readers, value, missing) });
  return { ...or(), or };
}

export const int = plain<number>((readers, value, missing) => readers.int(value ?? missing));
export const text = plain<string>((readers, value, missing) => readers.text(value ?? missing));
export const flag = plain<boolean>((readers, value, missing) => readers.flag(value, missing));
export const double = plain<number>((readers, value, missing) => readers.double(value, missing));

export const ints = listOf((value, readers) => readers.int(value));
export const texts = listOf((value, readers) => readers.text(value));

export const map: Field<JsonMap> = { read: toMap };

/** A record inside this one; a missing one is a record of empty values. */
export const one = <T extends Writable>(model: ModelClass<T>): Field<T> => ({
  read: (value) => new model(value),
  write: (record) => record.toJson(),
});

/** A record inside this one, or nothing when it is missing or empty. */
export const maybe = <T extends Writable>(model: ModelClass<T>): Field<T | undefined> => ({
  read: (value) => (isJsonMap(value) && Object.keys(value).length ? new model(value) : undefined),
  write: (record) => record?.toJson(),
});

/**
 * A list of records; what is no object in it is left out. A model that holds its own kind names itself late:
 * `children: many((): ModelClass<RegionModel> => RegionModel)`.
 */
export const many = <T extends Writable>(model: ModelClass<T> | (() => ModelClass<T>)): Field<T[]> => ({
  read(value) {
    const Item = isClass(model) ? model : model();
    return toList(value)
      .filter(isJsonMap)
      .map((json) => new Item(json));
  },
  write: (records) => records.map((record) => record.toJson()),
});

/** Reads the field from another key; "links.next" looks into the object under "links". */
export const from = <T>(key: string, field: Field<T>): Field<T> => ({ ...field, key });

/** A field that the client changes later: what shows it follows. */
export const live = <T>(field: Field<T>): Field<T> => ({ ...field, isLive: true });

/**
 * A live field that belongs to the thing itself, such as whether a work is kept: all records of this kind that have
 * the same id show it, and the newest one that the server sends tells it to all. For plain values.
 */
export const shared = <T>(kind: Kind, field: Field<T>): Field<T> => ({ ...field, isLive: true, kind });

function listOf<T>(read: Field<T>['read']): Field<T[]> {
  return { read: (value, set) => toList(value).map((item) => read(item, set)) };
}

// An arrow function has no prototype.
const isClass = <T>(model: ModelClass<T> | (() => ModelClass<T>)): model is ModelClass<T> =>
  'prototype' in model;
