import { isJsonMap } from '@atrio/network';
import { observable } from 'mobx';

/** A line of a JSON tree. */
export type JsonLine = {
  /** 1 for the root. */
  readonly level: number;
  readonly key?: string;
  readonly kind: 'text' | 'number' | 'word' | 'bracket';
  readonly value: string;
  readonly comma: string;
  /** The map or list that begins here. */
  readonly node?: JsonNode;
};

type Place = Pick<JsonLine, 'level' | 'key' | 'comma'>;

/** A map or a list. Each can be folded by itself. */
export class JsonNode {
  @observable accessor isOpen = true;
  private readonly first: JsonLine;
  private readonly members: readonly (JsonLine | JsonNode)[];
  private readonly last: JsonLine;

  constructor(data: object, place: Place) {
    const { level, comma } = place;
    const [open, close] = Array.isArray(data) ? '[]' : '{}';
    const entries = Object.entries(data);
    this.first = { ...place, comma: '', kind: 'bracket', value: open, node: this };
    this.members = entries.map(([key, value], index) =>
      parseJson(value, {
        level: level + 1,
        key: isJsonMap(data) ? key : undefined,
        comma: index < entries.length - 1 ? ',' : '',
      }),
    );
    this.last = { level, comma, kind: 'bracket', value: close };
  }

  get lines(): JsonLine[] {
    return this.isOpen ? [this.first, ...this.members.flatMap(linesOf), this.last] : [this.first, this.last];
  }
}

const kinds = { string: 'text', number: 'number' } as Record<string, JsonLine['kind']>;

export function parseJson(data: unknown, place: Place = { level: 1, comma: '' }): JsonLine | JsonNode {
  if (typeof data === 'object' && data !== null) return new JsonNode(data, place);
  const value = typeof data === 'string' ? `"${data}"` : String(data);
  return { ...place, kind: kinds[typeof data] ?? 'word', value };
}

/** What is to be seen of it, from top to bottom. */
export const linesOf = (item: JsonLine | JsonNode): JsonLine[] =>
  item instanceof JsonNode ? item.lines : [item];
