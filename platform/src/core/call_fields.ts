// The fields of a call, whichever way they travel: query, form, multipart or JSON.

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

/** Reads bracketed names: `data[0][id]=7` gives data.0.id, and every `name[]=x` adds to name. */
export function groupPairs(pairs: Iterable<[string, unknown]>): Group {
  const root = emptyGroup();
  for (const [name, value] of pairs) {
    const [first, ...inner] = name.split('[').map((key) => key.replace(/\]$/, ''));
    let group = root;
    let key = first;
    for (const next of inner) {
      const known = group[key];
      group = isGroup(known) && !(known instanceof Blob) ? known : (group[key] = emptyGroup());
      key = next || `${Object.keys(group).length}`;
    }
    group[key] = value;
  }
  return root;
}

/** Without a prototype, so that no name in a call can reach one. */
const emptyGroup = (): Group => Object.create(null);
