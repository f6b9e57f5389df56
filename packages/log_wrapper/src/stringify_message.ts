/** Lists and maps as indented JSON, all else as its text. */
export function stringifyMessage(message: unknown): string {
  if (typeof message !== 'object' || message === null || message instanceof Error) return String(message);
  try {
    return JSON.stringify(message, encodable, 2);
  } catch {
    return String(message);
  }
}

function encodable(_key: string, value: unknown): unknown {
  if (value instanceof Map) return Object.fromEntries(value);
  if (value instanceof Set) return [...value];
  if (value instanceof Error || ['bigint', 'function', 'symbol'].includes(typeof value)) return String(value);
  return value;
}
