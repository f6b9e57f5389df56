// The fields of a call, whichever way they travel: query, form, multipart or JSON.

import { ApiError } from './api_error';

type Group = { [key: string]: unknown };

const isGroup = (value: unknown): value is Group => typeof value === 'object' && value !== null;

/** Values that are missing or of another kind read as "", 0, false or an empty list. */
export class Fields {
  readonly #values: Group;

  constructor(values: unknown) {
    this.#values = isGroup(values) ? values : {};
  }

  has(key: string): boolean {
    return Object.hasOwn(this.#values, key);
  }

  text(key: string): string {
    return asText(this.value(key));
  }

  int(key: string): number {
    return Math.trunc(Number(this.text(key))) || 0;
  }

  flag(key: string): boolean {
    return ['1', 'true'].includes(this.text(key));
  }

  texts(key: string): string[] {
    return this.#members(key).map(asText);
  }

  /** The groups under a key; without one, those at the top. */
  groups(key?: string): Fields[] {
    const members = key === undefined ? Object.values(this.#values) : this.#members(key);
    return members.map((member) => new Fields(member));
  }

  /** As it came. */
  value(key: string): unknown {
    return this.has(key) ? this.#values[key] : undefined;
  }

  file(key: string): Blob | undefined {
    const value = this.value(key);
    return value instanceof Blob ? value : undefined;
  }

  toJSON(): unknown {
    return withLists(this.#values);
  }

  #members(key: string): unknown[] {
    const value = this.value(key);
    return isGroup(value) ? Object.values(value) : [];
  }
}

function asText(value: unknown): string {
  return typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean'
    ? `${value}`
    : '';
}

/** Groups that a form numbered from 0 become the lists that they were. */
function withLists(value: unknown): unknown {
  if (!isGroup(value) || Array.isArray(value) || value instanceof Blob) return value;
  const members = Object.entries(value).map(([key, member]) => [key, withLists(member)] as const);
  const isList = members.length > 0 && members.every(([key], index) => key === `${index}`);
  return isList ? members.map(([, member]) => member) : Object.fromEntries(members);
}

// Far beyond what any client sends.
const mostPairs = 10_000;
const deepest = 20;

/** Reads bracketed names: `data[0][id]=7` gives data.0.id, and every `name[]=x` adds to name. */
export function groupPairs(pairs: Iterable<[string, unknown]>): Group {
  const root = emptyGroup();
  /** Where the next nameless member of each group goes. */
  const ends = new Map<Group, number>();
  let count = 0;
  for (const [name, value] of pairs) {
    if (++count > mostPairs) throw new ApiError(413, '請求的欄位太多了');
    const [first, ...inner] = name.split('[').map((key) => key.replace(/\]$/, ''));
    if (inner.length > deepest) throw new ApiError(400, '請求格式不正確');
    let group = root;
    let key = first;
    for (const next of inner) {
      const known = group[key];
      group = isGroup(known) && !(known instanceof Blob) ? known : (group[key] = emptyGroup());
      const end = ends.get(group) ?? 0;
      key = next || `${end}`;
      if (Number(key) >= end) ends.set(group, Number(key) + 1);
    }
    group[key] = value;
  }
  return root;
}

/** Whether so much is nested in each other that it couldn't be written out again. */
export const isTooDeep = (value: unknown, left = deepest): boolean =>
  isGroup(value) && (left === 0 || Object.values(value).some((member) => isTooDeep(member, left - 1)));

/** Without a prototype, so that no name in a call can reach one. */
const emptyGroup = (): Group => Object.create(null);
